/*
 * Builds a yes-or-no dialog from one or two skill cards and leaves it to the stage to wait until a
 * button calls answer. Without a skill to replace, the new card stands alone in the middle; with
 * one, the cards move apart and an arrow goes between them. Only the choice is returned, so the
 * caller has to make the change.
 */
namespace Vesk.Team;

/// <summary>Asks whether the user wants to play with a skill, beside the one that it replaces.</summary>
static class SkillQuestion
{
    const float Width = 360, Height = 428, Gap = 54;

    public static Task<bool> AskForSkill(this DialogStage stage, SkillData? before, SkillData after) => stage.Ask(false, answer =>
    {
        var cards = Actor.WithRect("Skills", rect => rect.SizeDelta = new(DialogParts.Width, Height));
        var next = Card(after, Draw.Card(30, chosen: true)).On(cards).Pin(Corner.Middle);
        if (before != null)
        {
            // Half a card and half the gap, (360 + 54) / 2 = 207 to either side, which leaves 54
            // between the cards.
            var aside = (Width + Gap) / 2;
            next.Pin(Corner.Middle, aside);
            Card(before, Draw.Strip()).On(cards).Pin(Corner.Middle, -aside);
            // At 88 wide in a gap of 54, the arrow overlaps each card by 17.
            var arrow = Ui.Picture(Draw.RoundButton(RoundButtonKind.Dark)).On(cards).Pin(Corner.Middle, 0, 0, 88, 88);
            Ui.Icon(Icons.Next, 52, Palette.TextOnDark).On(arrow).Pin(Corner.Middle);
        }
        return Ui.PlainDialog(GameText.GetText(before == null ? "Label_Skill_Set" : "Label_Skill_Change"), cards,
            DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(false)),
            DialogStage.Button(ButtonKind.Primary, GameText.GetText(before == null ? "Word_Use" : "Word_ChangeButton"), () => answer(true)));
    });

    static Image Card(SkillData skill, Picture ground)
    {
        var card = Ui.Picture(ground);
        card.Rect.SizeDelta = new(Width, Height);
        var master = skill.BaseMaster;
        Ui.Picture(Draw.Skill(master.SkillType, skill.PowerType, master.Ability, skill.Share)).On(card).Pin(Corner.Top, 0, -30, 240, 240);
        Ui.Text(TextStyles.Row.Centered().InOneLine(), master.Names.ToLString()).On(card).Pin(Corner.Bottom, 0, 90, Width - 32, 56);
        Ui.Picture(Draw.Rank(master.Ability)).On(card).Pin(Corner.Bottom, 0, 22);
        return card;
    }
}
