namespace Vesk;

/// <summary>Counts the rounds of a match. Who loses one may try again while some are left.</summary>
public sealed class RoundCounter
{
    int maxCount;
    bool isSpecialCase;

    public int NowCount { get; private set; }
    public bool CanNextRound => !isSpecialCase && NowCount < maxCount;

    public void Setup(int count) => (maxCount, NowCount, isSpecialCase) = (count, 0, false);

    /// <summary>For developers: fewer rounds, and more where the referee allows it.</summary>
    public void Limit(int count, bool canBeMore) => maxCount = canBeMore ? count : Math.Min(maxCount, count);

    public void CountUp() => NowCount++;

    /// <summary>Two special skills met: that settles the match.</summary>
    public void SetSpecialCase() => isSpecialCase = true;
}
