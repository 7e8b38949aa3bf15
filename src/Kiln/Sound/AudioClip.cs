namespace Kiln;

/// <summary>A sound as interleaved samples. At 44,100 frames a second, it is played without resampling.</summary>
/// <param name="LoopFrom">The frame at which a looping source continues after the end: everything before it is the intro.</param>
public sealed record AudioClip(string Name, int Rate, int Channels, short[] Samples, int LoopFrom = 0)
{
    readonly short[] samples = Samples;
    readonly Task<short[]>? rendering;

    /// <summary>A clip whose samples are still being made. It can be played right away, and starts once they are ready.</summary>
    public AudioClip(string name, int rate, int channels, int frames, Task<short[]> rendering, int loopFrom = 0) : this(name, rate, channels, [], loopFrom)
    {
        Frames = frames;
        this.rendering = rendering;
    }

    /// <summary>Waits for them if they are still being made.</summary>
    public short[] Samples => rendering?.GetAwaiter().GetResult() ?? samples;

    /// <summary>The amplitude of a sample of 1. Whole numbers take half the memory of floating-point ones.</summary>
    public float Unit { get; init; } = 1;

    public int Frames { get; } = Samples.Length / Channels;

    public double Seconds => (double)Frames / Rate;

    /// <summary>Completes when the samples are ready. Await it before scheduling clips in sync with each other.</summary>
    public Task Ready => rendering ?? Task.CompletedTask;

    public bool Equals(AudioClip? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}
