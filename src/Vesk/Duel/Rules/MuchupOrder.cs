namespace Vesk.Duel;

/// <summary>What an opponent means to do in a round.</summary>
/// <param name="ByRing">Whether to prefer the colour of the ring over the strongest one.</param>
/// <param name="Overlap">The level to stack up to.</param>
/// <param name="Timing">The grade to aim for; TimeOver throws nothing.</param>
public sealed record MuchupOrder(float Interval, bool ByRing, int Overlap, TIMING_TYPE Timing)
{
    public static MuchupOrder Draw(EnemyThinkPattern pattern, Random dice) => new(
        pattern.Interval,
        dice.Draw(pattern.Priority) > 0,
        dice.Draw(pattern.Overlap) + 1,
        (TIMING_TYPE)Math.Max(0, dice.Draw(pattern.Timing)));
}
