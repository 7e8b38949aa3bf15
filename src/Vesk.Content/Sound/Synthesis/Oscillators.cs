/*
 * Adds periodic waves to a sound, eight samples at a time. The public Add sets up each detuned
 * copy, the switch below it picks the wave, and the generic Add runs it block by block with a
 * Pitch that is asked once for each block. AddBent stands apart: it makes frequency modulation at
 * a fixed pitch. The layer's Level and fading are not applied here.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Vesk.Content.Sound.Synthesis;

/// <summary>Steady waves, alone or as a choir of slightly different copies.</summary>
static class Oscillators
{
    public static void Add(Span<float> sound, Layer layer, double hz, float[]? vibrato, ref Dice dice)
    {
        var several = layer.Cents.Length > 1;
        // Copies with unrelated phases add up by power, so four of them get half the level each.
        var level = 1 / MathF.Sqrt(layer.Cents.Length);
        foreach (var cents in layer.Cents)
        {
            var phase = several ? (dice.Next() + 1) / 2 : 0;
            var late = several ? Samples.WholeBlocks(Samples.Count(layer.Scatter * Math.Abs(dice.Next()))) : 0;
            var rate = several ? 1 + .15 * dice.Next() : 1;
            // The dice are thrown before a copy is left out, so the copies after it get the same
            // throws however short the sound is.
            if (late >= sound.Length) continue;
            var pitch = new Pitch(hz * Math.Pow(2, cents / 1200.0), layer.Glide, vibrato, rate);
            // Several copies reach their level after 8 ms; a single one begins at phase 0 and has
            // its full level from the first vector.
            Add(sound[late..], layer, pitch, phase, level, several ? level * 8 / Samples.Count(.008) : level);
        }
    }

    /// <summary>
    /// The wave is a struct and a type argument, so the runtime compiles a loop for each kind and
    /// needs no virtual call in it.
    /// </summary>
    static void Add(Span<float> sound, Layer layer, Pitch pitch, float phase, float level, float rise)
    {
        switch (layer.Wave)
        {
            case WaveForm.Sine: Add(sound, new SineWave(), pitch, phase, level, rise); break;
            case WaveForm.Tri: Add(sound, new TriangleWave(), pitch, phase, level, rise); break;
            case WaveForm.Saw: Add(sound, new SawWave(), pitch, phase, level, rise); break;
            case WaveForm.Pulse: Add(sound, new PulseWave(layer.PulseWidth), pitch, phase, level, rise); break;
        }
    }

    /// <param name="rise">How much the level rises with every eight samples until it is reached: copies that come in late must not click.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Add<TWave>(Span<float> sound, TWave wave, Pitch pitch, double phase, float level, float rise) where TWave : struct, IWave
    {
        var full = Vector256.Create(level);
        var more = Vector256.Create(rise);
        var gain = more;
        var vectors = Samples.Vectors(sound);
        for (var i = 0; i < vectors.Length;)
        {
            var step = pitch.Next();
            var turns = Vector256.Create((float)phase) + Samples.Steps((float)step);
            var eight = Vector256.Create((float)(step * 8));
            var perStep = Vector256.Create((float)(1 / step));
            for (var end = Math.Min(i + Samples.Block / 8, vectors.Length); i < end; i++)
            {
                // Within a block the turns run on past 1, so only their fraction goes to the wave:
                // 3.25 turns are .25.
                vectors[i] = Vector256.MultiplyAddEstimate(wave.At(turns - Vector256.Floor(turns), perStep), gain, vectors[i]);
                gain = Vector256.Min(gain + more, full);
                turns += eight;
            }
            // The phase is carried over from block to block, so that a new pitch bends the wave
            // without a jump. It is kept as a double and below 1, because a growing float would
            // lose the fine steps.
            phase += step * Samples.Block;
            phase -= Math.Floor(phase);
        }
    }

    /// <summary>Adds a sine modulated by another one, less and less.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void AddBent(Span<float> sound, Layer layer, double hz)
    {
        var step = hz / Samples.Rate;
        var (phase, bender) = (0.0, 0.0);
        var eight = Vector256.Create((float)(step * 8));
        var eightOfBender = Vector256.Create((float)(step * layer.Modulator * 8));
        var bend = layer.Index;
        // The bend falls to about 37% in IndexDecay seconds. IndexSustain is added to it
        // afterwards and stays, so the modulation begins at the sum of both and sinks towards
        // IndexSustain.
        var shrink = MathF.Exp(-Samples.Block / (layer.IndexDecay * Samples.Rate));
        var vectors = Samples.Vectors(sound);
        for (var i = 0; i < vectors.Length;)
        {
            var turns = Vector256.Create((float)phase) + Samples.Steps((float)step);
            var benderTurns = Vector256.Create((float)bender) + Samples.Steps((float)(step * layer.Modulator));
            // The index counts in radians but the phase in turns: an index of 6.28 pushes the wave
            // by up to one turn either way.
            var depth = Vector256.Create((bend + layer.IndexSustain) / MathF.Tau);
            for (var end = Math.Min(i + Samples.Block / 8, vectors.Length); i < end; i++)
            {
                vectors[i] += SineWave.Of(Vector256.MultiplyAddEstimate(SineWave.Of(benderTurns), depth, turns));
                turns += eight;
                benderTurns += eightOfBender;
            }
            bend *= shrink;
            phase = (phase + step * Samples.Block) % 1;
            bender = (bender + step * layer.Modulator * Samples.Block) % 1;
        }
    }
}
