/*
 * Holds the installed sounds against their recipes. Effects and music are made, split into
 * channels by Channels and measured for length, loudness, peak, seams and the power in each
 * octave, the last with Hearing. CheckAll runs such checks in parallel and reports all failures
 * together, by name. Other tests look for the sounds the game needs, compare music made with music
 * from a folder, and measure the tuning of plucked and struck instruments.
 */
using System.Text.Json;
using Kiln;
using Vesk.Content.Sound;
using Vesk.Content.Sound.Filters;
using Vesk.Content.Sound.Scores;
using Vesk.Content.Sound.Synthesis;
using Vesk.Town;

namespace Vesk.Content.Tests;

public sealed class SoundTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so each has an empty folder of its own, which
    /// Dispose deletes.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("vesk-sound-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void Every_sound_that_the_game_asks_for_exists()
    {
        string[] music = ["01", "03", "04", "05", "06", "07", "08", "09", "10", "11", "12", "13", "14", "16", "17", "19", "20", "21"];
        string[] effects =
        [
            "01", "02", "04", "05", "1", "10", "11", "12", "13", "14", "15", "16", "17", "18", "19", "20", "21", "23", "31",
            "39", "40", "41", "42", "43", "53", "54", "55", "Battle_LvUp", "Battle_Energy_Release", "Battle_Aim", "Battle_Ring", "Battle_Count", .. CutSceneSounds()
        ];

        // Except leaves what is wanted and not there, so the failure names the missing keys.
        // Sounds beyond these lists do no harm.
        Assert.Empty(music.Select(number => "BGM_" + number).Except(Sounds.Music.Select(sound => sound.Key)));
        Assert.Empty(effects.Except(Sounds.Effects.Select(sound => sound.Key)));

        // Loading by path comes after registering. An unknown number and a music number without
        // its BGM_ have to give null.
        Sounds.Register();
        Assert.All(Sounds.Effects, sound => Assert.NotNull(Assets.Load<AudioClip>(sound.Path)));
        Assert.Null(Assets.Load<AudioClip>("SoundData/SE/99"));
        Assert.Null(Assets.Load<AudioClip>("SoundData/BGM/01"));
    }

    /// <summary>
    /// The peak may pass .7 by a hair for rounding. A looped effect is judged at its seam, while
    /// another has to start near zero and end even nearer.
    /// </summary>
    [Fact]
    public void Effects_sound_as_written() => CheckAll(Recipes.Installed.Effects.Values, effect => effect.Name, effect =>
    {
        var clip = Sounds.EffectOf(effect);
        var (left, right, both) = Channels(clip, 0);
        return
        [
            (Math.Abs(clip.Seconds * 1000 - effect.Milliseconds) < 1, "length"),
            (Math.Abs(Loudness.OfLoudest(left, right, 10) - effect.Loudness) < 1, "loudness"),
            (clip.Samples.Max(sample => Math.Abs(sample * clip.Unit)) <= .7001f, "peak"),
            (Math.Abs(both.Average()) < .01f * both.Max(), "rests on zero"),
            (effect.Loop ? StepAtSeam(both, both) <= 1 : Math.Abs(both[0]) < .02f && Math.Abs(both[^1]) < .001f, "begins and ends without a click"),
            (Resembles(both, effect.Octaves, 4), "colour")
        ];
    });

    [Fact]
    public void Music_is_level_in_tone_and_joins() => CheckAll(Recipes.Installed.Pieces.Values, piece => piece.Name, piece =>
    {
        // Channels from LoopFrom on are the part that repeats, and intro is what comes before it.
        // Without an intro LoopFrom has to be 0.
        var clip = Sounds.MusicOf(piece, new(null));
        var (left, right, both) = Channels(clip, clip.LoopFrom);
        var intro = Channels(clip, 0).Both[..clip.LoopFrom];
        var steps = new Score(piece, piece.Form).Steps;
        // The length counts the loop alone: the steps of the form times the seconds of a step,
        // within a millisecond. Two seams are tested, from the end of the loop to its start and
        // from the end of the intro to the same start; an empty intro passes the second.
        return
        [
            (Math.Abs((clip.Frames - clip.LoopFrom) / 44100.0 - steps * piece.StepSeconds) < .001, "length"),
            ((clip.LoopFrom > 0) == (piece.Intro != ""), "intro"),
            (Math.Abs(Loudness.Of(left, right) - piece.Loudness) < .5, "loudness"),
            (clip.Samples.Max(sample => Math.Abs(sample * clip.Unit)) <= .4001f, "peak"),
            (StepAtSeam(both, both) <= 1, "loop goes on"),
            (StepAtSeam(intro, both) <= 1, "intro leads over"),
            (Resembles(both, piece.Octaves, 2), "colour")
        ];
    });

    [Fact]
    public void Music_is_the_same_whether_made_or_read_and_a_damaged_file_is_made_again()
    {
        var piece = Recipes.Installed.Pieces["BGM_21"];
        var made = Sounds.MusicOf(piece, new(folder)).Samples;
        var read = Sounds.MusicOf(piece, new(folder)).Samples;
        // Single also shows that both calls left one file between them. OpenWrite does not shorten
        // the file, so its beginning is overwritten with zeros and the rest stays. The file has to
        // be closed before the next call reads it.
        using (var file = File.OpenWrite(Directory.GetFiles(folder).Single())) file.Write(new byte[1000]);
        var again = Sounds.MusicOf(piece, new(folder)).Samples;

        Assert.True(made.AsSpan().SequenceEqual(read));
        Assert.True(made.AsSpan().SequenceEqual(again));
    }

    [Fact]
    public void Strings_and_bars_are_in_tune()
    {
        // The first layer decides whether an instrument counts as plucked or struck.
        var struck = Recipes.Installed.Instruments.Values.Where(instrument => !instrument.IsDrum && instrument.Layers[0].Kind is LayerKind.Pluck or LayerKind.Modal);
        CheckAll(struck, instrument => instrument.Name, instrument => new[] { instrument.Reference, instrument.Reference + 12 }.Select(note =>
        {
            // Each instrument is tried at its reference note and an octave above. Up to 16000
            // samples, about a third of a second, are compared; CentsOff searches 40 cents to both
            // sides, well beyond the 5 allowed.
            var sound = new Voices().Make(instrument with { Wide = 0 }, note, .4, .8, 0, out _);
            return (Math.Abs(Hearing.CentsOff(sound[..Math.Min(sound.Length, 16000)], instrument.Frequency(note))) <= 5, $"note {note}");
        }));
    }

    /// <summary>
    /// A scene may have no sound. Where it has, each entry is an array with the key of the effect
    /// in second place.
    /// </summary>
    static IEnumerable<string> CutSceneSounds() =>
        from scene in GameData.Installed.Read<JsonElement>("cutscenes/scenes.json").GetProperty("scenes").EnumerateObject()
        where scene.Value.TryGetProperty("sound", out _)
        from sound in scene.Value.GetProperty("sound").EnumerateArray()
        select sound[1].GetString();

    /// <summary>Names each thing that fails a check, and the check.</summary>
    static void CheckAll<T>(IEnumerable<T> things, Func<T, string> name, Func<T, IEnumerable<(bool Holds, string Check)>> check) =>
        Assert.Empty(things.AsParallel().SelectMany(thing => check(thing).Where(result => !result.Holds).Select(result => $"{name(thing)}: {result.Check}")));

    /// <summary>
    /// Samples lie in pairs, left before right, and Unit scales them to floats. Both is the mean of
    /// the two; from counts pairs, not single samples.
    /// </summary>
    static (float[] Left, float[] Right, float[] Both) Channels(AudioClip clip, int from)
    {
        var left = new float[clip.Frames - from];
        var (right, both) = (new float[left.Length], new float[left.Length]);
        for (var i = 0; i < left.Length; i++)
        {
            (left[i], right[i]) = (clip.Samples[2 * (from + i)] * clip.Unit, clip.Samples[2 * (from + i) + 1] * clip.Unit);
            both[i] = (left[i] + right[i]) / 2;
        }
        return (left, right, both);
    }

    /// <summary>The step from the last sample to the first, as a part of the largest one near it.</summary>
    static float StepAtSeam(float[] before, float[] after)
    {
        // 10 ms at 44100 Hz. Unless before is empty, both arrays need at least this many samples,
        // or the ranges throw. A result up to 1 means that the seam jumps no further than the
        // sound does nearby.
        const int near = 441;
        if (before.Length == 0) return 0;
        var largest = Steps(before[^near..]).Concat(Steps(after[..near])).Max();
        return Math.Abs(after[0] - before[^1]) / largest;
    }

    static IEnumerable<float> Steps(float[] sound) => sound.Zip(sound.Skip(1), (a, b) => Math.Abs(a - b));

    /// <summary>
    /// Compares in decibels, band by band. Bands expected below -30 dB are passed over, so a faint
    /// octave may differ freely; with -12 expected and a tolerance of 2, -13.5 passes and -15 does
    /// not.
    /// </summary>
    static bool Resembles(float[] sound, double[] octaves, double tolerance) =>
        Hearing.Octaves(sound).Zip(octaves).All(pair => pair.Second < -30 || Math.Abs(pair.First - pair.Second) <= tolerance);
}
