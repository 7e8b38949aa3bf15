using Vesk.Content.Sound.Filters;
using Vesk.Content.Sound.Scores;
using Vesk.Content.Sound.Synthesis;

namespace Vesk.Content.Sound.Mixing;

/// <summary>Makes a short sound in a few milliseconds.</summary>
static class EffectMaker
{
    const float Highest = .7f;
    const float Bent = .4f;

    public static Recording Make(Effect effect, IReadOnlyDictionary<string, Instrument> instruments)
    {
        var frames = Samples.WholeBlocks(Samples.Count(effect.Milliseconds / 1000.0));
        using var sound = new Stereo(frames);
        Strike(sound, effect, instruments);
        if (effect.ToRoom > 0) AddRoom(sound, effect);
        if (!effect.Loop) FadeOut(sound);

        var gain = Math.Pow(10, (effect.Loudness - Loudness.OfLoudest(sound.Left, sound.Right, 10)) / 20);
        var recording = new Recording(frames, Highest);
        recording.Write(0, sound, (float)gain, Bent);
        return recording;
    }

    static void Strike(Stereo sound, Effect effect, IReadOnlyDictionary<string, Instrument> instruments)
    {
        var voices = new Voices();
        foreach (var (hit, number) in effect.Hits.Select((hit, number) => (hit, number)))
        {
            var instrument = instruments[hit.Instrument];
            foreach (var side in instrument.Sides)
            {
                var note = voices.Make(instrument, hit.Pitch, hit.Length / 1000.0, hit.Velocity, number * 2 + side.Take, out var usual);
                var pan = Math.Clamp(hit.Pan + side.Pan, -1, 1);
                sound.Add(note, Samples.Count(hit.Milliseconds / 1000.0), pan, (float)(usual * side.Gain * hit.Velocity), effect.Loop);
            }
        }
    }

    static void AddRoom(Stereo sound, Effect effect)
    {
        using var room = new Stereo(sound.Frames);
        sound.Left.CopyTo(room.Left);
        sound.Right.CopyTo(room.Right);
        new Reverb(effect.Room, .35f).Run(room.Left, room.Right);
        Samples.Add(sound.Left, room.Left, effect.ToRoom);
        Samples.Add(sound.Right, room.Right, effect.ToRoom);
    }

    static void FadeOut(Stereo sound)
    {
        var length = Math.Min(sound.Frames, Samples.Count(.03));
        Samples.Ramp(sound.Left[^length..], 1, 0);
        Samples.Ramp(sound.Right[^length..], 1, 0);
    }
}
