namespace Vesk.Duel;

/// <summary>What an opponent means to do in a round.</summary>
/// <param name="ByRing">He prefers the colour in which he waits, not the one that he is strong in.</param>
/// <param name="Overlap">The level that he stacks up to.</param>
/// <param name="Timing">Too late: he doesn't throw at all.</param>
public sealed record MuchupOrder(float Interval, bool ByRing, int Overlap, TIMING_TYPE Timing)
{
    public static MuchupOrder Draw(EnemyThinkPattern pattern, Random dice) => new(
        pattern.Interval,
        dice.Draw(pattern.Priority) > 0,
        dice.Draw(pattern.Overlap) + 1,
        (TIMING_TYPE)Math.Max(0, dice.Draw(pattern.Timing)));
}
