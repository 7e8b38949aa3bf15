/*
 * Turns an Effect into a finished Recording. Make records the hits onto a tape through Strike,
 * lets a desk mix them, fades the end unless the effect loops, and then measures the loudest
 * moment to find the gain that brings it to the wanted loudness. The strikes only point into the
 * tape's memory, so the tape must stay undisposed until the desk has mixed.
 */
using Vesk.Content.Sound.Filters;
using Vesk.Content.Sound.Scores;
using Vesk.Content.Sound.Synthesis;

namespace Vesk.Content.Sound.Mixing;

/// <summary>Makes a short sound in a few milliseconds.</summary>
static class EffectMaker
{
    public const float Highest = .7f;

    const float Bent = .4f;

    public static Recording Make(Effect effect, IReadOnlyDictionary<string, Instrument> instruments)
    {
        var desk = new Desk(Samples.WholeBlocks(Samples.Count(effect.Milliseconds / 1000.0)), effect.Loop)
        {
            Room = effect.ToRoom > 0 ? new(effect.Room, .35f) : null
        };
        using var tape = new Tape();
        Strike(effect, instruments, tape, desk);
        using var sound = desk.Mix();
        if (!effect.Loop) FadeOut(sound);

        // The difference in decibels becomes a factor: 6 dB too quiet gives 10^(6/20), about 2.
        var gain = Math.Pow(10, (effect.Loudness - Loudness.OfLoudest(sound.Left, sound.Right, 10)) / 20);
        var recording = new Recording(sound.Frames, Highest);
        recording.Write(0, sound, (float)gain, Bent);
        return recording;
    }

    static void Strike(Effect effect, IReadOnlyDictionary<string, Instrument> instruments, Tape tape, Desk desk)
    {
        var voices = new Voices();
        foreach (var (number, hit) in effect.Hits.Index())
        {
            var instrument = instruments[hit.Instrument];
            foreach (var side in instrument.Sides)
            {
                var note = tape.Record(voices.Make(instrument, hit.Pitch, hit.Length / 1000.0, hit.Velocity, number * 2 + side.Take, out var usual));
                var (left, right) = Mixing.Strike.Between(hit.Pan + side.Pan, usual * side.Gain * hit.Velocity);
                desk.Add(new(Samples.Count(hit.Milliseconds / 1000.0), note, left, right, effect.ToRoom));
            }
        }
    }

    static void FadeOut(Stereo sound)
    {
        // Min keeps the slices valid for sounds shorter than 30 ms, which fade over their whole
        // length.
        var length = Math.Min(sound.Frames, Samples.Count(.03));
        Samples.Ramp(sound.Left[^length..], 1, 0);
        Samples.Ramp(sound.Right[^length..], 1, 0);
    }
}
