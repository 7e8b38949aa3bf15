using Vesk.Content.Sound.Filters;

namespace Vesk.Content.Sound.Synthesis;

/// <summary>A plucked string: a burst of noise that runs round and round and loses its edge at each turn.</summary>
static class Strings
{
    public static void Write(Span<float> sound, Layer layer, double hz, double velocity, ref Dice dice)
    {
        var softening = Math.Clamp(.5 - .45 * layer.Bright, .02, .5);
        var turn = Samples.Rate / hz - softening;
        var whole = (int)Math.Floor(turn - .3);
        var kept = Math.Pow(10, -3 / (hz * layer.RingTime));

        var first = sound[..Math.Min(whole, sound.Length)];
        Pluck(first, layer, velocity, ref dice);
        if (whole >= sound.Length) return;

        // Each turn goes through the softening and an all-pass that delays by what is missing to the exact pitch.
        var c = (1 - (turn - whole)) / (1 + turn - whole);
        var softener = new Biquad(0, 0, 1, 0, 0, 0, kept * softening, 0, kept * (1 - softening));
        var allPass = new Biquad(-c, 0, 1 - c * c, 0, 0, 0, 1, 0, c);
        var bridge = new FixedFilter(softener, allPass);
        // A whole number of vectors, of which even the highest string has one.
        var stretch = Math.Max(8, whole & ~7);
        for (var at = whole; at < sound.Length; at += stretch)
        {
            var next = sound.Slice(at, Math.Min(stretch, sound.Length - at));
            sound.Slice(at - whole, next.Length).CopyTo(next);
            bridge.Run(next);
        }
    }

    static void Pluck(Span<float> burst, Layer layer, double velocity, ref Dice dice)
    {
        var k = (float)Math.Clamp(.25 + .75 * layer.Bright * (.6 + .5 * velocity), .05, 1);
        var (soft, mean) = (0f, 0f);
        foreach (ref var sample in burst)
        {
            soft += k * (dice.Next() - soft);
            sample = soft;
            mean += soft;
        }
        mean /= burst.Length;
        foreach (ref var sample in burst) sample -= mean;

        // Overtones that have a node where the string is plucked are missing.
        var shift = (int)(layer.PluckedAt * burst.Length);
        Span<float> plain = stackalloc float[burst.Length];
        burst.CopyTo(plain);
        for (var i = 0; i < burst.Length; i++) burst[i] -= .9f * plain[(i + burst.Length - shift) % burst.Length];

        var gain = .35f / MathF.Sqrt(Samples.Energy(burst) / burst.Length + 1e-12f);
        foreach (ref var sample in burst) sample *= gain;
    }
}
