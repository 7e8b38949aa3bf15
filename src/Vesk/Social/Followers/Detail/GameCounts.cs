/*
 * Shows four numbers, of which only the games won and lost are passed in; the games played and the
 * percentage are worked out from them.
 */
namespace Vesk.Social;

/// <summary>How many games were played and won.</summary>
sealed class GameCounts : Component
{
    public required Stat Count { get; init; }
    public required Stat Win { get; init; }
    public required Stat Lose { get; init; }
    public required Stat Percent { get; init; }

    /// <param name="size">Of the numbers.</param>
    public static GameCounts Build(float size)
    {
        var (count, win, lose, percent) = (Number("Played"), Number("Won", Palette.TextOnLightAccent), Number("Lost", Palette.TextOnLightSecond), Number("WinRate"));
        return Ui.Stats(count, win, lose, percent).Add(new GameCounts { Count = count, Win = win, Lose = lose, Percent = percent });

        Stat Number(string name, Color? color = null) => Ui.Stat(GameText.GetText("Label_Log_" + name), "0", size: size, color: color);
    }

    public void Show(long won, long lost)
    {
        (Count.Text, Win.Text, Lose.Text) = ((won + lost).Show(), won.Show(), lost.Show());
        // No games give 0.0 instead of a division by zero. The float 100f keeps the fraction: 2
        // won and 1 lost give 66.7, where whole numbers would give 66.
        Percent.Text = GameText.GetText("Percent", $"{(won + lost == 0 ? 0 : 100f * won / (won + lost)):f1}");
    }
}
