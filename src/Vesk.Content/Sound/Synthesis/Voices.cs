/*
 * Renders one note into a reused buffer and works out the gain that evens its loudness. The public
 * Make measures the instrument's reference note once, then has the private Make render the wanted
 * one. That method sums the layers through Add, then applies vowel, low pass, high pass, drive and
 * envelope in this order, all in place. The mix lies in sum, while part is scratch space, first
 * for a layer in Add and then for the upper bands in Speak. The returned span points into sum, so
 * the next rendering overwrites it.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Vesk.Content.Sound.Filters;

namespace Vesk.Content.Sound.Synthesis;

/// <summary>Makes single notes. It keeps its buffers, so each thread needs one of its own.</summary>
sealed class Voices
{
    const double UsualLoudness = -20;
    const double Leeway = 5;

    float[] sum = [], part = [];

    /// <summary>Makes one note, and the gain that brings it to the same loudness as every other. The samples are valid until the next call.</summary>
    /// <param name="velocity">Only changes the tone; the caller decides how loud the note is.</param>
    public ReadOnlySpan<float> Make(Instrument instrument, int note, double seconds, double velocity, int take, out float gain)
    {
        // NaN marks an instrument not yet measured. This must come before the wanted note is
        // rendered, as both use the same buffer.
        if (double.IsNaN(instrument.UsualGain)) instrument.UsualGain = GainOf(Make(instrument, instrument.Reference, .5, .8, 0));
        var usual = instrument.UsualGain;
        var sound = Make(instrument, note, seconds, velocity, take);
        // In decibels, a note may stray from the instrument's usual gain by at most Leeway. With a
        // usual gain of -4 and a note that needs 3, the difference of 7 is cut to 5, giving 1 dB
        // or a factor of about 1.12; a drum takes half, giving -1.5 dB or about 0.84.
        var correction = Math.Clamp(GainOf(sound) - usual, -Leeway, Leeway);
        gain = (float)Math.Pow(10, (usual + (instrument.IsDrum ? correction / 2 : correction)) / 20);
        return sound;
    }

    static double GainOf(ReadOnlySpan<float> sound) => UsualLoudness - Loudness.OfLoudest(sound);

    ReadOnlySpan<float> Make(Instrument instrument, int note, double seconds, double velocity, int take)
    {
        var dice = new Dice(instrument.Name, note, take);
        var hz = instrument.Frequency(note);
        if (instrument.Wide > 0) hz *= Math.Pow(2, 3 * dice.Next() / 1200.0);

        var held = Samples.Count(instrument.Ring ?? seconds);
        // Whole blocks let Soften cut the sound into full slices without a remainder.
        var length = Samples.WholeBlocks(held + Samples.Count(instrument.Envelope[3]));
        // Both buffers grow together and never shrink, so part can hold a whole sound. Old samples
        // stay in them, hence the Clear below.
        if (sum.Length < length) (sum, part) = (new float[length], new float[length]);
        var sound = sum.AsSpan(0, length);
        sound.Clear();

        foreach (var layer in instrument.Layers) Add(sound, layer, layer.Hz ?? hz * layer.Ratio, velocity, instrument.Vibrato, ref dice);
        if (instrument.Vowel.Length > 0) Speak(sound, instrument.Vowel);
        if (instrument.LowPass is { } tone) Soften(sound, tone, hz, velocity);
        if (instrument.HighPass is { } low) new FixedFilter(Biquad.SoftHighPass(low)).Run(sound);
        if (instrument.Drive > 0) Saturate(sound, instrument.Drive);
        Envelope.Shape(sound, instrument.Envelope, held);
        return sound;
    }

    void Add(Span<float> sound, Layer layer, double hz, double velocity, float[]? vibrato, ref Dice dice)
    {
        var own = part.AsSpan(0, Fading.LengthOf(layer, sound.Length));
        if (layer.Kind == LayerKind.Noise)
        {
            // Noise gets the mix itself and a scratch span that may still hold an earlier layer;
            // the other kinds start from silence and are mixed in by Fading.
            Noise.Add(sound, own, layer, hz, ref dice);
            return;
        }
        own.Clear();
        switch (layer.Kind)
        {
            case LayerKind.Osc: Oscillators.Add(own, layer, hz, vibrato, ref dice); break;
            case LayerKind.Fm: Oscillators.AddBent(own, layer, hz); break;
            case LayerKind.Pluck: Strings.Write(own, layer, hz, velocity, ref dice); break;
            case LayerKind.Modal: Bars.Add(own, layer, hz, velocity); break;
        }
        Fading.Add(sound, own, layer, layer.Delay, layer.Level);
    }

    /// <summary>Filters a sound with the bands of a vowel, side by side.</summary>
    void Speak(Span<float> sound, double[][] vowel)
    {
        // The extra default filter fills the second place of a pair when a vowel has one or three
        // bands.
        var bands = vowel.Select(band => Biquad.BandPass(band[0], band[2]).Times(band[1])).Append(default).ToArray();
        var upper = part.AsSpan(0, sound.Length);
        // The copy must be taken first, since the filter below overwrites the sound that the upper
        // bands need as input.
        sound.CopyTo(upper);
        new FixedFilter(bands[0], bands[1], FilterRouting.Parallel).Run(sound);
        if (vowel.Length < 3) return;
        new FixedFilter(bands[2], bands[3], FilterRouting.Parallel).Run(upper);
        Samples.Add(sound, upper, 1);
    }

    static void Soften(Span<float> sound, Instrument.Tone tone, double hz, double velocity)
    {
        // At 261.6 Hz and velocity .75 the centre is tone.Hz. An octave higher with a Key of .5
        // multiplies it by about 1.41.
        var centre = tone.Hz * Math.Pow(hz / 261.6, tone.Key) * Math.Pow(2, 2 * tone.Velocity * (velocity - .75));
        if (tone.Sweep == 0)
        {
            new FixedFilter(Biquad.LowPass(centre, tone.Q)).Run(sound);
            return;
        }
        var filter = new SweptFilter();
        // The sweep fades exponentially: after SweepTime seconds about 37% of its octaves are
        // left, so 2 octaves become 0.74.
        var shrink = Math.Exp(-Samples.Block / (tone.SweepTime * Samples.Rate));
        var octaves = tone.Sweep;
        for (var i = 0; i < sound.Length; i += Samples.Block, octaves *= shrink)
            filter.Run(sound.Slice(i, Samples.Block), Biquad.LowPass(centre * Math.Pow(2, octaves), tone.Q));
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Saturate(Span<float> sound, float drive)
    {
        // Full scale stays at 1 while quieter samples rise: with a drive of 1, .5 becomes 1 / 1.5,
        // about .67.
        foreach (ref var vector in Samples.Vectors(sound))
            vector = vector * (1 + drive) / (Vector256<float>.One + Vector256.Abs(vector) * drive);
    }
}
