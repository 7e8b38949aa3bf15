namespace Vesk.Content.People;

/// <summary>A posture in the words of an animator: degrees, and metres against the place at rest. All 0 is standing with hanging arms.</summary>
sealed class Pose
{
    readonly float[] numbers = new float[Channel.Total];

    public ReadOnlySpan<float> this[string channel] => this[Channel.Of(channel)];

    public Span<float> this[Channel channel] => numbers.AsSpan(channel.First, channel.Count);

    /// <summary>Half way and other mixtures. Mixing bones instead would cross the legs.</summary>
    public static Pose Mix(Pose a, Pose b, float share)
    {
        var mixed = new Pose();
        for (var i = 0; i < mixed.numbers.Length; i++) mixed.numbers[i] = a.numbers[i] + (b.numbers[i] - a.numbers[i]) * share;
        return mixed;
    }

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
