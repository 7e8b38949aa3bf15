/*
 * Builds a card that tells where skills are trained, with a button that stays hidden until Offer
 * gives it a text and an action.
 */
namespace Vesk.Team;

/// <summary>Says where skills are learned, and leads there.</summary>
sealed class NoSkills : Component
{
    const float Height = 168;

    /// <summary>Hidden where the user can't leave for a training.</summary>
    public required SimplePressButtonPane Button { get; init; }

    public static NoSkills Build()
    {
        var card = Ui.Card(1008, Height);
        Ui.Picture(Draw.Disc(Icons.Cone, Palette.Turf100, Palette.TextOnLightAccent, 0)).On(card).At(36, 24, 120, 120);
        var where = GameText.GetText("Label_Skill_Where", GameText.GetText("Label_Stadium_Training"));
        Ui.Text(TextStyles.Body with { MaxLines = 2, MinSize = 28 }, where, Palette.TextOnLightSecond).On(card).At(188, 24, 784, 120);
        var button = Ui.Button(ButtonKind.Primary, ButtonSize.Medium, "", Icons.Stadium).On(card).Pin(Corner.Bottom, 0, 36, 936, 98);
        button.Actor.ActiveSelf = false;
        return card.Actor.Add(new NoSkills { Button = button });
    }

    /// <summary>
    /// Can be called again: text and action are replaced, and the height is set from the constant,
    /// so it stays at 308 and doesn't grow.
    /// </summary>
    public void Offer(string text, Action go)
    {
        Button.Actor.ActiveSelf = true;
        Button.Face().Text = text;
        Button.OnReactionComplete = _ => go();
        // The button takes 36 + 98 = 134 units at the bottom; the added 140 keep it clear of the
        // text.
        Rect.Height = Height + 140;
    }
}
