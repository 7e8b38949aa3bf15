using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Vesk.Content.Sound.Synthesis;

/// <summary>How loud a layer is at the beginning of each block: its own fading in and out and its tremolo.</summary>
struct Fading(Layer layer, float level)
{
    const double BlockSeconds = (double)Samples.Block / Samples.Rate;

    /// <summary>After this many times its decay, at -90 dB, a layer may end.</summary>
    const double Unheard = 1.5;

    readonly float shrink = layer.Decay is { } decay ? (float)Math.Pow(10, -3 * BlockSeconds / decay) : 1;
    float left = level;
    double seconds;

    /// <summary>The samples of a layer that can be heard in a sound.</summary>
    public static int LengthOf(Layer layer, int all) =>
        layer.Decay is { } decay ? Math.Min(all, Samples.WholeBlocks(Samples.Count(decay * Unheard))) : all;

    /// <summary>Adds a layer to the sound of its instrument.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Add(Span<float> sound, ReadOnlySpan<float> own, Layer layer, double delay, float level)
    {
        sound = sound[Math.Min(Samples.Count(delay), sound.Length)..];
        own = own[..Math.Min(own.Length, sound.Length)];
        if (layer is { Decay: null, FadeIn: 0, Tremolo: null })
        {
            Samples.Add(sound, own, level);
            return;
        }
        var fading = new Fading(layer, level);
        var from = Samples.Vectors(own);
        var to = Samples.Vectors(sound);
        var gain = fading.Next();
        for (var i = 0; i < from.Length;)
        {
            var next = fading.Next();
            var slope = (next - gain) / Samples.Block;
            var line = Vector256.Create(gain) + Samples.Steps(slope);
            var eight = Vector256.Create(slope * 8);
            for (var end = Math.Min(i + Samples.Block / 8, from.Length); i < end; i++)
            {
                to[i] = Vector256.MultiplyAddEstimate(from[i], line, to[i]);
                line += eight;
            }
            gain = next;
        }
    }

    float Next()
    {
        var now = left;
        if (layer.FadeIn > 0) now *= (float)Math.Min(1, seconds / layer.FadeIn);
        if (layer.Tremolo is [var hz, var depth]) now *= 1 - depth * (.5f + .5f * MathF.Sin((float)(2 * Math.PI * (hz * seconds % 1))));
        left *= shrink;
        seconds += BlockSeconds;
        return now;
    }
}
