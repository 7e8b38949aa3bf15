namespace Vesk.Content.People;

/// <summary>A posture in an animator's terms: degrees, and metres from the place at rest. All zeros is standing with the arms hanging down.</summary>
sealed class Pose
{
    readonly float[] numbers = new float[Channel.Total];

    public ReadOnlySpan<float> this[string channel] => this[Channel.Of(channel)];

    public Span<float> this[Channel channel] => numbers.AsSpan(channel.First, channel.Count);

    public Pose Mirrored()
    {
        var mirrored = new Pose();
        foreach (var channel in Channel.All)
        {
            var from = this[Channel.Of(channel.Twin)];
            var to = mirrored[channel];
            for (var i = 0; i < to.Length; i++) to[i] = from[i] * channel.Signs[i];
        }
        return mirrored;
    }
}
