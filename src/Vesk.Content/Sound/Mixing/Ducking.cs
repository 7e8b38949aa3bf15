/*
 * Lowers the gain block by block: depth climbs after a kick and then decays, and both channels get
 * the same ramps. Depth and the time since the kick carry over, so parts have to come in order.
 */
namespace Vesk.Content.Sound.Mixing;

/// <summary>Makes a sound quieter at each stroke of the kick drum.</summary>
/// <param name="kicks">The frames of the strokes.</param>
/// <param name="amount">From 0 to 1 (silent).</param>
sealed class Ducking(IEnumerable<int> kicks, float amount)
{
    const double Attack = .005;
    const double Recovery = .1;
    const double BlockSeconds = (double)Samples.Block / Samples.Rate;

    readonly HashSet<int> blocks = [.. kicks.Select(frame => frame / Samples.Block)];
    readonly float shrink = (float)Math.Exp(-BlockSeconds / Recovery);
    float depth;
    /// <summary>
    /// Longer than the attack, so that nothing is ducked before the first kick.
    /// </summary>
    double sinceKick = 1;

    public void Run(Span<float> left, Span<float> right, int frame)
    {
        if (blocks.Count == 0) return;
        for (var at = 0; at < left.Length; at += Samples.Block)
        {
            sinceKick = blocks.Contains((frame + at) / Samples.Block) ? 0 : sinceKick + BlockSeconds;
            var next = depth * shrink;
            // Halfway through the attack, at .0025 s, depth is at least .5; a deeper rest of the
            // last kick wins.
            if (sinceKick < Attack) next = Math.Max(next, (float)(sinceKick / Attack));
            var length = Math.Min(Samples.Block, left.Length - at);
            Samples.Ramp(left.Slice(at, length), 1 - amount * depth, 1 - amount * next);
            Samples.Ramp(right.Slice(at, length), 1 - amount * depth, 1 - amount * next);
            depth = next;
        }
    }
}
