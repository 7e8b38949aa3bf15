/*
 * Converts times to sample counts and holds the inner loops for adding, fading and measuring
 * sound. The loops view a span as vectors of eight through Vectors and then handle the remaining
 * samples, fewer than eight, one by one, so lengths need not be multiples of eight. Add and Ramp
 * change their first span in place.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Vesk.Content.Sound;

/// <summary>Arithmetic on stretches of sound, eight samples at a time.</summary>
static class Samples
{
    public const int Rate = Filters.Biquad.Rate;

    /// <summary>What changes slowly (pitch, filters, loudness) gets a new value this often.</summary>
    public const int Block = 32;

    /// <summary>0 to 7 times a step.</summary>
    public static Vector256<float> Steps(float step) => Vector256.Create(0f, 1, 2, 3, 4, 5, 6, 7) * step;

    /// <summary>
    /// Leaves out a remainder: 20 samples give 2 vectors, and the caller has to see to the last 4.
    /// </summary>
    public static Span<Vector256<float>> Vectors(Span<float> sound) => MemoryMarshal.Cast<float, Vector256<float>>(sound);

    public static ReadOnlySpan<Vector256<float>> Vectors(ReadOnlySpan<float> sound) => MemoryMarshal.Cast<float, Vector256<float>>(sound);

    public static int Count(double seconds) => (int)Math.Round(seconds * Rate);

    /// <summary>
    /// Rounds up: 33 becomes 64, while 0 and 32 stay as they are.
    /// </summary>
    public static int WholeBlocks(int count) => (count + Block - 1) / Block * Block;

    /// <summary>Adds a sound to another of the same length.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Add(Span<float> to, ReadOnlySpan<float> sound, float gain)
    {
        var source = Vectors(sound);
        var target = Vectors(to)[..source.Length];
        var factor = Vector256.Create(gain);
        for (var i = 0; i < target.Length; i++) target[i] = Vector256.MultiplyAddEstimate(source[i], factor, target[i]);
        for (var i = source.Length * Vector256<float>.Count; i < sound.Length; i++) to[i] += sound[i] * gain;
    }

    /// <summary>Multiplies by a gain that changes evenly.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Ramp(Span<float> sound, float from, float to)
    {
        if (sound.IsEmpty) return;
        // Dividing by the full length stops one step short of the end value: eight samples from 1
        // to 0 get 1, .875 and so on down to .125, so that a following ramp can start at 0 without
        // repeating a gain.
        var slope = (to - from) / sound.Length;
        var gain = Vector256.Create(from) + Steps(slope);
        var step = Vector256.Create(slope * Vector256<float>.Count);
        var vectors = Vectors(sound);
        foreach (ref var vector in vectors)
        {
            vector *= gain;
            gain += step;
        }
        for (var i = vectors.Length * Vector256<float>.Count; i < sound.Length; i++) sound[i] *= from + slope * i;
    }

    /// <summary>
    /// Gives the sum of the squares, not their mean, so it grows with the length: two samples of .5
    /// give .5. Eight sums run side by side and are joined at the end.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static float Energy(ReadOnlySpan<float> sound)
    {
        var sum = Vector256<float>.Zero;
        var vectors = Vectors(sound);
        foreach (var vector in vectors) sum += vector * vector;
        var rest = 0f;
        foreach (var sample in sound[(vectors.Length * Vector256<float>.Count)..]) rest += sample * sample;
        return Vector256.Sum(sum) + rest;
    }
}
