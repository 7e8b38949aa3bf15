/*
 * Counts matches up from zero to the total given to Setup; NowIndex is -1 until the first CountUp,
 * so count before indexing.
 */
namespace Vesk;

public sealed class MatchCounter
{
    public int TotalMatch { get; private set; }
    public int NowCount { get; private set; }

    /// <summary>Whose turn it is in both teams.</summary>
    public int NowIndex => NowCount - 1;

    public int Remaining => TotalMatch - NowCount;
    public bool CanNextMatch => Remaining > 0;

    public void Setup(int maxCount) => (TotalMatch, NowCount) = (maxCount, 0);

    public void CountUp() => NowCount++;
}
