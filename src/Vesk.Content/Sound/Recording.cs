using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Vesk.Content.Sound.Mixing;

namespace Vesk.Content.Sound;

/// <summary>Finished sound in 16 bits. Its length is a multiple of eight frames.</summary>
/// <param name="highest">The level that no sample exceeds, so that all 16 bits are put to use.</param>
sealed class Recording(int frames, float highest)
{
    public const int Channels = 2;

    public short[] Frames { get; } = new short[frames * Channels];

    /// <summary>Writes a sound, louder or softer, and gently limits what goes beyond a level.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Write(int frame, Stereo sound, float gain, float bent)
    {
        var to = MemoryMarshal.Cast<short, Vector256<int>>(Frames.AsSpan(frame * Channels));
        var left = Samples.Vectors(sound.Left);
        var right = Samples.Vectors(sound.Right);
        var scale = Vector256.Create(short.MaxValue / highest);
        for (var i = 0; i < left.Length; i++)
        {
            var l = Vector256.ConvertToInt32(Vector256.Round(Bend(left[i] * gain, bent) * scale));
            var r = Vector256.ConvertToInt32(Vector256.Round(Bend(right[i] * gain, bent) * scale));
            to[i] = l & Vector256.Create(0xFFFF) | r << 16;
        }
    }

    Vector256<float> Bend(Vector256<float> eight, float bent) =>
        Vector256.GreaterThanAny(Vector256.Abs(eight), Vector256.Create(bent)) ? BendEach(eight, bent) : eight;

    Vector256<float> BendEach(Vector256<float> eight, float bent)
    {
        var room = highest - bent;
        for (var i = 0; i < 8; i++)
        {
            var size = Math.Abs(eight[i]);
            if (size > bent) eight = eight.WithElement(i, MathF.CopySign(bent + room * MathF.Tanh((size - bent) / room), eight[i]));
        }
        return eight;
    }
}
