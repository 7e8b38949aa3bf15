namespace Vesk.Content.Sound.Synthesis;

/// <summary>How a note rises, holds and ends.</summary>
static class Envelope
{
    /// <param name="times">Seconds to rise, seconds to sink, the level to sink to, seconds to end.</param>
    /// <param name="held">Samples until the note is let go.</param>
    public static void Shape(Span<float> sound, float[] times, int held)
    {
        var rise = Math.Max(1, Samples.Count(times[0]));
        var risen = Math.Min(held, rise);
        var level = (float)risen / rise;
        Samples.Ramp(sound[..risen], 0, level);
        if (times[2] < 1) level = Fall(sound[risen..held], level, times[2] * level, times[1] / 3);
        Fall(sound[held..], level, 0, times[3] / 5);
        // However slowly it ends, it ends without a click.
        Samples.Ramp(sound[^Math.Min(sound.Length, Samples.Count(.004))..], 1, 0);
    }

    /// <summary>Goes from one level towards another, two thirds of the way in the given time. Returns the level it has reached.</summary>
    static float Fall(Span<float> sound, float from, float to, float seconds)
    {
        var shrink = MathF.Exp(-Samples.Block / (seconds * Samples.Rate));
        var above = from - to;
        while (sound.Length > Samples.Block)
        {
            Samples.Ramp(sound[..Samples.Block], to + above, to + above * shrink);
            above *= shrink;
            sound = sound[Samples.Block..];
        }
        var rest = above * MathF.Exp(-sound.Length / (seconds * Samples.Rate));
        Samples.Ramp(sound, to + above, to + rest);
        return to + rest;
    }
}
