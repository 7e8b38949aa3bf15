namespace Vesk.Content.Sound.Mixing;

/// <summary>Lets a sound step back at each stroke of the kick drum.</summary>
static class Ducking
{
    const double Attack = .005;
    const double Recovery = .1;

    /// <param name="kicks">The frames of the strokes.</param>
    /// <param name="amount">From 0 to 1, silent.</param>
    public static void Apply(Stereo sound, IEnumerable<int> kicks, float amount, bool loops)
    {
        var blocks = kicks.Select(frame => frame / Samples.Block).ToHashSet();
        var shrink = (float)Math.Exp(-Samples.Block / (Recovery * Samples.Rate));
        var (depth, sinceKick) = (0f, 1.0);
        // The first round of a loop only finds out how it begins.
        for (var round = loops ? 0 : 1; round < 2; round++)
            for (var at = 0; at < sound.Frames; at += Samples.Block)
            {
                sinceKick = blocks.Contains(at / Samples.Block) ? 0 : sinceKick + (double)Samples.Block / Samples.Rate;
                var next = depth * shrink;
                if (sinceKick < Attack) next = Math.Max(next, (float)(sinceKick / Attack));
                if (round == 1)
                {
                    var length = Math.Min(Samples.Block, sound.Frames - at);
                    Samples.Ramp(sound.Left.Slice(at, length), 1 - amount * depth, 1 - amount * next);
                    Samples.Ramp(sound.Right.Slice(at, length), 1 - amount * depth, 1 - amount * next);
                }
                depth = next;
            }
    }
}
