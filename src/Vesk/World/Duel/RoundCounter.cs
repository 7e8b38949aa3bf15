namespace Vesk;

/// <summary>Counts the rounds of a match. After a lost round the user may try again while any are left.</summary>
public sealed class RoundCounter
{
    int maxCount;
    bool isSpecialCase;

    public int NowCount { get; private set; }
    public bool CanNextRound => !isSpecialCase && NowCount < maxCount;

    public void Setup(int count) => (maxCount, NowCount, isSpecialCase) = (count, 0, false);

    /// <summary>For developers: allows fewer rounds, or also more where the referee permits it.</summary>
    public void Limit(int count, bool canBeMore) => maxCount = canBeMore ? count : Math.Min(maxCount, count);

    public void CountUp() => NowCount++;

    /// <summary>Ends the match, because two special skills have met.</summary>
    public void SetSpecialCase() => isSpecialCase = true;
}
