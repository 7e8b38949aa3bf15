using System.Buffers;

namespace Vesk.Content.Sound.Mixing;

/// <summary>Two long, borrowed channels.</summary>
sealed class Stereo : IDisposable
{
    readonly float[] left, right;

    public Stereo(int frames)
    {
        Frames = frames;
        left = ArrayPool<float>.Shared.Rent(frames);
        right = ArrayPool<float>.Shared.Rent(frames);
        Left.Clear();
        Right.Clear();
    }

    public int Frames { get; }
    public Span<float> Left => left.AsSpan(0, Frames);
    public Span<float> Right => right.AsSpan(0, Frames);

    /// <summary>Adds a sound between the loudspeakers, -1 is left. What goes over the end comes in again at the beginning.</summary>
    public void Add(ReadOnlySpan<float> sound, int frame, double pan, float gain, bool wraps)
    {
        var angle = (pan + 1) * Math.PI / 4;
        Add(Left, sound, frame, gain * (float)(Math.Sqrt(2) * Math.Cos(angle)), wraps);
        Add(Right, sound, frame, gain * (float)(Math.Sqrt(2) * Math.Sin(angle)), wraps);
    }

    static void Add(Span<float> to, ReadOnlySpan<float> sound, int frame, float gain, bool wraps)
    {
        if (wraps) frame = (frame % to.Length + to.Length) % to.Length;
        else if (frame < 0) frame = 0;
        while (frame < to.Length)
        {
            var fits = Math.Min(sound.Length, to.Length - frame);
            Samples.Add(to.Slice(frame, fits), sound[..fits], gain);
            sound = sound[fits..];
            if (!wraps || sound.IsEmpty) return;
            frame = 0;
        }
    }

    public void Dispose()
    {
        ArrayPool<float>.Shared.Return(left);
        ArrayPool<float>.Shared.Return(right);
    }
}
