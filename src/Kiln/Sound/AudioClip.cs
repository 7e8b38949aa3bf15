namespace Kiln;

/// <summary>A sound as samples, the channels of each moment side by side. 44,100 frames a second are played as they are.</summary>
/// <param name="LoopFrom">The frame to go on from when a looping source reaches the end: what lies before it is the intro.</param>
public sealed record AudioClip(string Name, int Rate, int Channels, short[] Samples, int LoopFrom = 0)
{
    readonly short[] samples = Samples;
    readonly Task<short[]>? rendering;

    /// <summary>A clip whose samples are still being made. It can be played at once, and begins when they are there.</summary>
    public AudioClip(string name, int rate, int channels, int frames, Task<short[]> rendering, int loopFrom = 0) : this(name, rate, channels, [], loopFrom)
    {
        Frames = frames;
        this.rendering = rendering;
    }

    /// <summary>Waits for them if they are still being made.</summary>
    public short[] Samples => rendering?.GetAwaiter().GetResult() ?? samples;

    /// <summary>How loud a sample of 1 is. Whole numbers take half the memory of broken ones.</summary>
    public float Unit { get; init; } = 1;

    public int Frames { get; } = Samples.Length / Channels;

    public double Seconds => (double)Frames / Rate;

    /// <summary>Ends when the samples are there. Await it before you schedule clips to meet each other.</summary>
    public Task Ready => rendering ?? Task.CompletedTask;

    public bool Equals(AudioClip? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}
