/*
 * Holds a left and a right channel of equal length, rented from a pool until Dispose gives them
 * back; spans taken from Left and Right must not be used after that.
 */
using System.Buffers;

namespace Vesk.Content.Sound.Mixing;

/// <summary>Two channels in pooled memory, silent at first.</summary>
sealed class Stereo : IDisposable
{
    readonly ArrayPool<float> pool = Scratch<float>.Pool;
    readonly float[] left, right;

    public Stereo(int frames)
    {
        Frames = frames;
        left = pool.Rent(frames);
        right = pool.Rent(frames);
        // Rented arrays may hold old sound and be longer than asked, hence the clearing here and
        // the slices in Left and Right.
        Left.Clear();
        Right.Clear();
    }

    public int Frames { get; }
    public Span<float> Left => left.AsSpan(0, Frames);
    public Span<float> Right => right.AsSpan(0, Frames);

    public void Add(Stereo other, float gain)
    {
        Samples.Add(Left, other.Left, gain);
        Samples.Add(Right, other.Right, gain);
    }

    public void Dispose()
    {
        pool.Return(left);
        pool.Return(right);
    }
}
