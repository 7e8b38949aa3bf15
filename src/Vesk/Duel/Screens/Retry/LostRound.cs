/*
 * Compares the two throws of a judged round on a small card, with a piece of advice above it.
 * Build makes both sides with the same helper, mirrored, and leaves them empty. Show then fills
 * them from the round and may be called again for another one.
 */
namespace Vesk.Duel;

/// <summary>Why the last round was lost: what both have thrown, what it was worth, and what would have helped most.</summary>
sealed class LostRound : Component
{
    public const float Width = 840, Height = 150;

    public required (Image Energy, Label Points) You { get; init; }
    public required (Image Energy, Label Points) Vs { get; init; }
    public required Chip Advice { get; init; }

    public static LostRound Build()
    {
        var card = Ui.Picture(Draw.DarkCard(30));
        Ui.Text(TextStyles.ButtonL, GameText.GetText("Label_Common_Versus"), Palette.TextOnDark).On(card).Pin(Corner.Middle, 0, -14, 120, 70);
        var (you, vs) = (Side(card, isUser: true), Side(card, isUser: false));
        var advice = Ui.Tag("", Palette.Chalk0, Palette.TextOnLight, 72).On(card).Pin(Corner.Top, 0, 44);
        return card.Actor.Add(new LostRound { You = you, Vs = vs, Advice = advice });
    }

    public void Show(JudgedRound round)
    {
        Show(You, round.Player);
        Show(Vs, round.Enemy);
        // Advice alone would mean the chip of this class, hence the qualified name. For returns a
        // text key, which GetText turns into words.
        Advice.Label.Text = GameText.GetText(Duel.Advice.For(round));
    }

    static void Show((Image Energy, Label Points) side, EnergyBattleResultData result)
    {
        var thrown = result.Battle.Throw;
        // Without an energy the picture is cleared, so none stays from an earlier round. Levels
        // outside 1 to 5 are drawn as the nearest card: 0 as 1, 7 as 5.
        side.Energy.Picture = thrown.Type == POWER_TYPE.None ? null : Draw.EnergyCard(thrown.Type, Math.Clamp(thrown.Level, 1, 5));
        side.Points.Text = result.Point.Show();
    }

    static (Image Energy, Label Points) Side(Component card, bool isUser)
    {
        var (corner, sign) = isUser ? (Corner.Left, 1) : (Corner.Right, -1);
        var style = TextStyles.NumberM with { Size = 72, Wraps = false };
        return (Ui.Picture(null).On(card).Pin(corner, 30 * sign, 0, 124, 124),
            Ui.Text(isUser ? style.Left() : style.Right(), "", isUser ? Palette.TextOnDarkAccent : Palette.Rival200).On(card).Pin(corner, 174 * sign, -14, 180, 84));
    }
}
