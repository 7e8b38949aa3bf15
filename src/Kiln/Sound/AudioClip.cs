namespace Kiln;

/// <summary>A sound as samples from -1 to 1, the channels of each moment side by side.</summary>
/// <param name="LoopFrom">The frame to go on from when a looping source reaches the end: what lies before it is the intro.</param>
public sealed record AudioClip(string Name, int Rate, int Channels, float[] Samples, int LoopFrom = 0)
{
    public int Frames => Samples.Length / Channels;
    public double Seconds => (double)Frames / Rate;
}
