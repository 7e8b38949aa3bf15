using static Vesk.Content.Sound.Filters.Biquad;

namespace Vesk.Content.Sound.Filters;

/// <summary>How loud a sound is to the ear, in LUFS: its power after the weighting of ITU-R BS.1770.</summary>
static class Loudness
{
    const int Hop = 440;

    /// <summary>The loudness of a stereo sound over its whole length.</summary>
    public static double Of(ReadOnlySpan<float> left, ReadOnlySpan<float> right) => FromPower((Energy(left, []) + Energy(right, [])) / left.Length);

    /// <summary>Loudness of the loudest moment.</summary>
    /// <param name="hops">The length of the moment in hundredths of a second.</param>
    public static double OfLoudest(ReadOnlySpan<float> left, ReadOnlySpan<float> right, int hops)
    {
        Span<float> energy = new float[left.Length / Hop + 1];
        Energy(left, energy);
        Energy(right, energy);
        return FromPower(Loudest(energy, hops) / (hops * Hop));
    }

    /// <summary>The loudness of the loudest 150 ms of a sound that comes out of two loudspeakers.</summary>
    public static double OfLoudest(ReadOnlySpan<float> sound)
    {
        const int hops = 15;
        var length = sound.Length / Hop + 1;
        var energy = length <= 1000 ? stackalloc float[length] : new float[length];
        energy.Clear();
        Energy(sound, energy);
        return FromPower(2 * Loudest(energy, hops) / (hops * Hop));
    }

    public static double FromPower(double power) => -.691 + 10 * Math.Log10(power + 1e-20);

    static double Energy(ReadOnlySpan<float> sound, Span<float> hops)
    {
        var weighting = new FixedFilter(HighShelf(1682, 4), HighPass(38.1, .5));
        Span<float> part = stackalloc float[Hop];
        var sum = 0.0;
        for (var (at, hop) = (0, 0); at < sound.Length; at += Hop, hop++)
        {
            var length = Math.Min(Hop, sound.Length - at);
            sound.Slice(at, length).CopyTo(part);
            weighting.Run(part[..length]);
            var energy = Samples.Energy(part[..length]);
            sum += energy;
            if (hop < hops.Length) hops[hop] += energy;
        }
        return sum;
    }

    static float Loudest(ReadOnlySpan<float> energy, int hops)
    {
        var (now, loudest) = (0f, 0f);
        for (var i = 0; i < energy.Length; i++)
        {
            now += energy[i] - (i >= hops ? energy[i - hops] : 0);
            loudest = Math.Max(loudest, now);
        }
        return loudest;
    }
}
