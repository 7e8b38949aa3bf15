namespace Vesk.Team;

/// <summary>Says where skills are learned, and leads there.</summary>
sealed class NoSkills : Component
{
    const float Left = 188;

    /// <summary>Hidden where the user can't leave for a training.</summary>
    public required SimplePressButtonPane Button { get; init; }

    public static NoSkills Build()
    {
        var card = Ui.Card(1008, 200);
        Ui.Picture(Draw.Disc(Icons.Cone, Palette.Turf100, Palette.TextOnLightAccent, 0)).On(card).At(36, 40, 120, 120);
        Ui.Text(TextStyles.Row.InOneLine(), GameText.GetText("Skill_Has_NoSkill")).On(card).At(Left, 28, 784, 56);
        var where = GameText.GetText("Label_Skill_Where", GameText.GetText("Label_Stadium_Training"));
        Ui.Text(TextStyles.Body with { MaxLines = 2, MinSize = 28 }, where, Palette.TextOnLightSecond).On(card).At(Left, 88, 784, 94);
        var button = Ui.Button(ButtonKind.Primary, ButtonSize.Medium, "", Icons.Stadium).On(card).Pin(Corner.Bottom, 0, 36, 936, 98);
        button.Actor.ActiveSelf = false;
        return card.Actor.Add(new NoSkills { Button = button });
    }

    public void Offer(string text, Action go)
    {
        Button.Actor.ActiveSelf = true;
        Button.Face().Text = text;
        Button.OnReactionComplete = _ => go();
        Rect.Height = 340;
    }
}
