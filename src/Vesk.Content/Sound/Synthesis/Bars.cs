/*
 * Adds a struck sound mode by mode: the public Add settles how long and how loud each sine is, and
 * the private one makes it by a recurrence instead of working out a sine for each sample.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Vesk.Content.Sound.Synthesis;

/// <summary>Struck wood, metal and glass: a few pure tones that die away, each at its own pace.</summary>
static class Bars
{
    const double Highest = 17000;

    public static void Add(Span<float> sound, Layer layer, double hz, double velocity)
    {
        // Higher notes die away sooner: at 880 Hz the times shrink to about .76. A layer with its
        // own frequency keeps them as written.
        var ring = layer.Hz == null ? Math.Pow(440 / hz, .4) : 1;
        for (var i = 0; i < layer.Modes.Length; i++)
        {
            var (ratio, level, seconds) = (layer.Modes[i][0], layer.Modes[i][1], layer.Modes[i][2] * ring);
            if (hz * ratio > Highest) continue;
            // A mode falls by 60 dB in its seconds, so after 1.5 times that it is at -90 dB and
            // can stop.
            var end = Math.Min(sound.Length, Samples.WholeBlocks(Samples.Count(seconds * 1.5)));
            Add(sound[..end], hz * ratio, seconds, level * (i == 0 ? 1 : .55 + .6 * velocity));
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Add(Span<float> sound, double hz, double seconds, double level)
    {
        var turn = 2 * Math.PI * hz / Samples.Rate;
        var fall = -3 * Math.Log(10) / (seconds * Samples.Rate);

        // Eight samples follow from the sixteen before them.
        Span<float> start = stackalloc float[16];
        // These are samples -16 to -1, so that sample 0 falls on sine 0 and the sound starts
        // without a jump.
        for (var i = 0; i < 16; i++) start[i] = (float)(level * Math.Exp(fall * (i - 16)) * Math.Sin(turn * (i - 16)));
        var (older, old) = (Vector256.Create<float>(start), Vector256.Create<float>(start[8..]));
        var one = Vector256.Create((float)(2 * Math.Exp(fall * 8) * Math.Cos(turn * 8)));
        var two = Vector256.Create((float)-Math.Exp(fall * 16));
        foreach (ref var vector in Samples.Vectors(sound))
        {
            var next = Vector256.MultiplyAddEstimate(one, old, two * older);
            vector += next;
            (older, old) = (old, next);
        }
    }
}
