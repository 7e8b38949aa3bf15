/*
 * Adds bursts of filtered noise to a sound: for each burst, or each hand of it, the work buffer is
 * filled afresh, coloured by Colour and mixed in by Fading, with all chance drawn from the
 * caller's dice, so the order of the throws is part of the sound.
 */
using Vesk.Content.Sound.Filters;

namespace Vesk.Content.Sound.Synthesis;

/// <summary>Breath, skins, brushes and hands: white noise, coloured.</summary>
static class Noise
{
    /// <summary>Below this, a frequency is a multiple of the note's.</summary>
    const double Relative = 20;

    /// <param name="own">A buffer to work in.</param>
    public static void Add(Span<float> sound, Span<float> own, Layer layer, double hz, ref Dice dice)
    {
        foreach (var burst in layer.Bursts)
            if (layer.Hands > 1) AddHands(sound, own, layer, hz, layer.Delay + burst, ref dice);
            else
            {
                dice.Fill(own);
                Colour(own, layer, hz, 1);
                Fading.Add(sound, own, layer, layer.Delay + burst, layer.Level);
            }
    }

    /// <summary>Many hands: each is a little late, and some are larger than others.</summary>
    static void AddHands(Span<float> sound, Span<float> own, Layer layer, double hz, double delay, ref Dice dice)
    {
        for (var hand = 0; hand < layer.Hands; hand++)
        {
            dice.Fill(own);
            // A throw of 1 raises the filter's frequency by a factor of about 1.37, and one of -1
            // lowers it to about .73.
            Colour(own, layer, hz, Math.Pow(2, .45 * dice.Next()));
            var late = Math.Abs(dice.Next() + dice.Next()) * layer.Spread;
            // Independent noises add up by power, not by level, hence the root: four hands play at
            // half the level each.
            Fading.Add(sound, own, layer, delay + late, layer.Level * (.75f + .25f * dice.Next()) / MathF.Sqrt(layer.Hands));
        }
    }

    /// <summary>
    /// A band-pass goes before a low-pass if both are set; with neither, the noise stays white. A
    /// frequency of 2 for a note of 440 Hz means 880 Hz.
    /// </summary>
    static void Colour(Span<float> noise, Layer layer, double hz, double shift)
    {
        if ((layer.BandPass ?? layer.LowPass) is not { } centre) return;
        if (centre < Relative) centre *= hz;
        centre *= shift;
        if (layer.Glide.Length > 0) Sweep(noise, layer, centre);
        else if (layer.HighPass is { } low) new FixedFilter(FilterOf(layer, centre), Biquad.SoftHighPass(low)).Run(noise);
        else new FixedFilter(FilterOf(layer, centre)).Run(noise);
    }

    /// <summary>
    /// The buffer must be a whole number of blocks long, or the last Slice throws. One filter
    /// serves all blocks, while its settings follow the glide: 12 semitones over a centre of 1000
    /// Hz begin at 2000 Hz.
    /// </summary>
    static void Sweep(Span<float> noise, Layer layer, double centre)
    {
        var pitch = new Pitch(centre, layer.Glide);
        var filter = new SweptFilter();
        for (var i = 0; i < noise.Length; i += Samples.Block)
            filter.Run(noise.Slice(i, Samples.Block), FilterOf(layer, pitch.Next() * Samples.Rate));
        if (layer.HighPass is { } low) new FixedFilter(Biquad.SoftHighPass(low)).Run(noise);
    }

    static Biquad FilterOf(Layer layer, double hz) =>
        layer.BandPass != null ? Biquad.BandPass(hz, layer.Q) : Biquad.LowPass(hz, layer.Q);
}
