namespace Vesk.Content.Sound.Filters;

/// <summary>
/// One linear filter with two memories a and b, written as what a sample does to them:
/// a' = Aa a + Ab b + Ax x, b' = Ba a + Bb b + Bx x, and out = Oa a + Ob b + Ox x.
/// </summary>
readonly record struct Biquad(double Aa, double Ab, double Ax, double Ba, double Bb, double Bx, double Oa, double Ob, double Ox)
{
    public const int Rate = 44100;

    public static Biquad LowPass(double hz, double q = .7) => Variable(Warp(hz), 1 / q, 0, 0, 1);

    /// <summary>Leaves its centre as loud as it was.</summary>
    public static Biquad BandPass(double hz, double q = .7) => Variable(Warp(hz), 1 / q, 0, 1 / q, 0);

    public static Biquad HighPass(double hz, double q = .7) => Variable(Warp(hz), 1 / q, 1, -1 / q, -1);

    public static Biquad Bell(double hz, double q, double decibels)
    {
        var gain = Math.Pow(10, decibels / 40);
        return Variable(Warp(hz), 1 / (q * gain), 1, (gain * gain - 1) / (q * gain), 0);
    }

    public static Biquad LowShelf(double hz, double decibels, double q = .7071)
    {
        var gain = Math.Pow(10, decibels / 40);
        return Variable(Warp(hz) / Math.Sqrt(gain), 1 / q, 1, (gain - 1) / q, gain * gain - 1);
    }

    public static Biquad HighShelf(double hz, double decibels, double q = .7071)
    {
        var gain = Math.Pow(10, decibels / 40);
        return Variable(Warp(hz) * Math.Sqrt(gain), 1 / q, gain * gain, (1 - gain) * gain / q, 1 - gain * gain);
    }

    /// <summary>Two one-pole high-passes, one after the other.</summary>
    public static Biquad SoftHighPass(double hz)
    {
        var k = 1 - Math.Exp(-2 * Math.PI * hz / Rate);
        var rest = 1 - k;
        return new(rest, 0, k, -k * rest, rest, k * rest, -rest * rest, -rest, rest * rest);
    }

    public Biquad Times(double gain) => this with { Oa = Oa * gain, Ob = Ob * gain, Ox = Ox * gain };

    /// <summary>A state-variable filter: the input and its band and low outputs, mixed.</summary>
    static Biquad Variable(double g, double k, double input, double band, double low)
    {
        var a1 = 1 / (1 + g * (g + k));
        var a2 = g * a1;
        var a3 = g * a2;
        return new(
            2 * a1 - 1, -2 * a2, 2 * a2,
            2 * a2, 1 - 2 * a3, 2 * a3,
            band * a1 + low * a2, low * (1 - a3) - band * a2, input + band * a2 + low * a3);
    }

    static double Warp(double hz) => Math.Tan(Math.PI * Math.Clamp(hz, 5, Rate * .49) / Rate);
}
