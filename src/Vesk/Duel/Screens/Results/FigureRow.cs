/*
 * Fills one row of the table with a word and a share per side, and hands each side the other's
 * value too, so that it can tell whether it is better.
 */
namespace Vesk.Duel;

/// <summary>One reason for the points, for both sides. The better one is marked.</summary>
sealed class FigureRow : Component
{
    public required (Label Word, Label Share) You { get; init; }
    public required (Label Word, Label Share) Vs { get; init; }

    public void Show(string youWord, float you, string vsWord, float vs)
    {
        Show(You, youWord, you, vs);
        Show(Vs, vsWord, vs, you);
    }

    public void ShowNothing() => You.Word.Text = You.Share.Text = Vs.Word.Text = Vs.Share.Text = "–";

    static void Show((Label Word, Label Share) side, string word, float value, float other)
    {
        side.Word.Text = word;
        // Rounds down, so 0.257 shows as 25.
        side.Share.Text = GameText.GetText("Percent", (int)MathF.Floor(value * 100));
        // In a tie neither side is better, so both get the second colour.
        side.Share.Color = value > other ? Palette.TextOnDark : Palette.TextOnDarkSecond;
    }
}
