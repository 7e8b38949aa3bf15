using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Vesk.Content.Sound.Filters;

namespace Vesk.Content.Sound.Synthesis;

/// <summary>Makes single notes. It keeps its buffers, so each thread needs one of its own.</summary>
sealed class Voices
{
    const double UsualLoudness = -20;
    const double LoudnessLeeway = 5;
    const double Unheard = 1.5;

    float[] sum = [], part = [];

    /// <summary>
    /// One note, and the gain that makes it as loud as every other. The samples last until the next call.
    /// </summary>
    /// <param name="velocity">Changes the tone; how loud the note is to be is the caller's business.</param>
    public ReadOnlySpan<float> Make(Instrument instrument, int note, double seconds, double velocity, int take, out float gain)
    {
        if (double.IsNaN(instrument.UsualGain)) instrument.UsualGain = GainOf(Make(instrument, instrument.Reference, .5, .8, 0));
        var usual = instrument.UsualGain;
        var sound = Make(instrument, note, seconds, velocity, take);
        var correction = Math.Clamp(GainOf(sound) - usual, -LoudnessLeeway, LoudnessLeeway);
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
        var length = Samples.WholeBlocks(held + Samples.Count(instrument.Envelope[3]));
        if (sum.Length < length) (sum, part) = (new float[length], new float[length]);
        var sound = sum.AsSpan(0, length);
        sound.Clear();

        foreach (var layer in instrument.Layers) AddLayer(sound, instrument, layer, hz, velocity, ref dice);
        if (instrument.Vowel.Length > 0) Speak(sound, instrument.Vowel);
        if (instrument.LowPass is { } tone) Soften(sound, tone, hz, velocity);
        if (instrument.HighPass is { } low) new FixedFilter(Section.SoftHighPass(low)).Run(sound);
        if (instrument.Drive > 0) Saturate(sound, instrument.Drive);
        Shape(sound, instrument.Envelope, held);
        return sound;
    }

    void AddLayer(Span<float> sound, Instrument instrument, Layer layer, double noteHz, double velocity, ref Dice dice)
    {
        var hz = layer.Hz ?? noteHz * layer.Ratio;
        if (layer.Kind == LayerKind.Noise)
        {
            AddNoise(sound, layer, hz, ref dice);
            return;
        }
        var own = part.AsSpan(0, LengthOf(layer, sound.Length));
        own.Clear();
        switch (layer.Kind)
        {
            case LayerKind.Osc: Oscillators.Add(own, layer, hz, instrument.Vibrato, ref dice); break;
            case LayerKind.Fm: Oscillators.AddBent(own, layer, hz); break;
            case LayerKind.Pluck: Strings.Write(own, layer, hz, velocity, ref dice); break;
            case LayerKind.Modal: Bars.Add(own, layer, hz, velocity); break;
        }
        AddFading(sound, own, layer, layer.Delay, layer.Level);
    }

    void AddNoise(Span<float> sound, Layer layer, double hz, ref Dice dice)
    {
        var level = layer.Level / MathF.Sqrt(layer.Hands);
        foreach (var burst in layer.Bursts)
            for (var hand = 0; hand < layer.Hands; hand++)
            {
                var own = part.AsSpan(0, LengthOf(layer, sound.Length));
                dice.Fill(own);
                if (layer.Hands == 1)
                {
                    Noise.Filter(own, layer, hz, 1);
                    AddFading(sound, own, layer, layer.Delay + burst, level);
                    continue;
                }
                var late = Math.Abs(dice.Next() + dice.Next()) * layer.Spread;
                Noise.Filter(own, layer, hz, Math.Pow(2, .45 * dice.Next()));
                AddFading(sound, own, layer, layer.Delay + burst + late, level * (.75f + .25f * dice.Next()));
            }
    }

    static int LengthOf(Layer layer, int all) =>
        layer.Decay is { } decay ? Math.Min(all, Samples.WholeBlocks(Samples.Count(decay * Unheard))) : all;

    /// <summary>Adds a layer with its own fading in and out and its tremolo.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void AddFading(Span<float> sound, ReadOnlySpan<float> own, Layer layer, double delay, float level)
    {
        var start = Math.Min(Samples.Count(delay), sound.Length);
        sound = sound[start..];
        own = own[..Math.Min(own.Length, sound.Length)];
        if (layer is { Decay: null, FadeIn: 0, Tremolo: null })
        {
            Samples.Add(sound, own, level);
            return;
        }
        var fading = new Fading(layer, level);
        var from = Samples.Vectors(own);
        var to = Samples.Vectors(sound);
        var gain = fading.Next();
        for (var i = 0; i < from.Length;)
        {
            var next = fading.Next();
            var slope = (next - gain) / Samples.Block;
            var line = Vector256.Create(gain) + Samples.Steps(slope);
            var eight = Vector256.Create(slope * 8);
            for (var end = Math.Min(i + Samples.Block / 8, from.Length); i < end; i++)
            {
                to[i] = Vector256.MultiplyAddEstimate(from[i], line, to[i]);
                line += eight;
            }
            gain = next;
        }
    }

    /// <summary>The bands of a mouth, side by side.</summary>
    void Speak(Span<float> sound, double[][] vowel)
    {
        var bands = vowel.Select(band => Section.BandPass(band[0], band[2]).Times(band[1])).Append(default).ToArray();
        var upper = part.AsSpan(0, sound.Length);
        sound.CopyTo(upper);
        new FixedFilter(bands[0], bands[1], Arrangement.SideBySide).Run(sound);
        if (vowel.Length < 3) return;
        new FixedFilter(bands[2], bands[3], Arrangement.SideBySide).Run(upper);
        Samples.Add(sound, upper, 1);
    }

    static void Soften(Span<float> sound, Instrument.Tone tone, double hz, double velocity)
    {
        var centre = tone.Hz * Math.Pow(hz / 261.6, tone.Key) * Math.Pow(2, 2 * tone.Velocity * (velocity - .75));
        if (tone.Sweep == 0)
        {
            new FixedFilter(Section.LowPass(centre, tone.Q)).Run(sound);
            return;
        }
        var filter = new SweptFilter();
        var shrink = Math.Exp(-Samples.Block / (tone.SweepTime * Samples.Rate));
        var octaves = tone.Sweep;
        for (var i = 0; i < sound.Length; i += Samples.Block, octaves *= shrink)
            filter.Run(sound.Slice(i, Samples.Block), Section.LowPass(centre * Math.Pow(2, octaves), tone.Q));
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Saturate(Span<float> sound, float drive)
    {
        foreach (ref var vector in Samples.Vectors(sound))
            vector = vector * (1 + drive) / (Vector256<float>.One + Vector256.Abs(vector) * drive);
    }

    /// <summary>Rises, sinks to the level that is held, and ends after the note; the last 4 ms reach zero in any case.</summary>
    static void Shape(Span<float> sound, float[] envelope, int held)
    {
        var (sustain, level) = (envelope[2], 1f);
        var risen = Math.Min(held, Samples.Count(envelope[0]));
        if (risen > 0) Samples.Ramp(sound[..risen], 0, level = Math.Min(1, (float)(risen / (envelope[0] * Samples.Rate))));
        if (sustain < 1)
            level = Fall(sound[risen..held], level, sustain * level, envelope[1] / 3);
        Fall(sound[held..], level, 0, envelope[3] / 5);
        Samples.Ramp(sound[^Math.Min(sound.Length, Samples.Count(.004))..], 1, 0);
    }

    /// <summary>Goes from one level towards another, most of the way in the given time, and tells where it got.</summary>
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
