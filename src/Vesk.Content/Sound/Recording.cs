using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Vesk.Content.Sound.Mixing;

namespace Vesk.Content.Sound;

/// <summary>Finished sound in 16 bits, as it is kept on disk. Its length is a multiple of eight frames.</summary>
sealed class Recording
{
    public const int Channels = 2;

    const int Header = sizeof(float);

    readonly float highest;

    /// <param name="highest">No sample goes beyond this, so all 16 bits are put to use.</param>
    public Recording(int frames, float highest)
    {
        Bytes = new byte[Header + frames * Channels * sizeof(short)];
        BitConverter.TryWriteBytes(Bytes, this.highest = highest);
    }

    public Recording(byte[] bytes)
    {
        Bytes = bytes;
        highest = BitConverter.ToSingle(bytes);
    }

    public byte[] Bytes { get; }

    Span<short> Frames => MemoryMarshal.Cast<byte, short>(Bytes.AsSpan(Header));

    /// <summary>Writes a sound, louder or softer, and bends what goes beyond a level.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Write(int frame, Stereo sound, float gain, float bent)
    {
        var to = MemoryMarshal.Cast<short, Vector256<int>>(Frames[(frame * Channels)..]);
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

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public float[] ToSamples()
    {
        var from = MemoryMarshal.Cast<short, Vector128<short>>(Frames);
        var samples = new float[from.Length * Vector128<short>.Count];
        var to = Samples.Vectors(samples.AsSpan());
        var scale = highest / short.MaxValue;
        for (var i = 0; i < to.Length; i++) to[i] = Vector256.ConvertToSingle(Vector256.WidenLower(from[i].ToVector256())) * scale;
        return samples;
    }
}
