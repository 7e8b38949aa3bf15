/*
 * Renders the intro and the loop of a piece into one Recording, the intro first. Make plays the
 * loop before the intro, because the loop's loudness sets the gain for both and its last beat is
 * what the intro fades into. Play sets up a Desk for a form and lets Record fill it track by
 * track: Musician decides when and how hard notes sound, Voices makes the sounds, and hits with
 * the same key share one recording per side.
 */
using Vesk.Content.Sound.Filters;
using Vesk.Content.Sound.Scores;
using Vesk.Content.Sound.Synthesis;

namespace Vesk.Content.Sound.Mixing;

/// <summary>Plays, mixes and levels a piece.</summary>
sealed class MusicMaker(Piece piece, IReadOnlyDictionary<string, Instrument> instruments)
{
    public const float Highest = .4f;

    /// <summary>
    /// Samples up to half of Highest keep their shape; Recording bends louder ones so that they
    /// approach Highest.
    /// </summary>
    const float Bent = Highest / 2;

    readonly Voices voices = new();

    public int IntroFrames { get; } = FramesOf(piece, piece.Intro);
    public int LoopFrames { get; } = FramesOf(piece, piece.Form);

    public Recording Make()
    {
        using var loop = Play(piece.Form, LoopFrames, loops: true);
        var gain = (float)Math.Pow(10, (piece.Loudness - Loudness.Of(loop.Left, loop.Right)) / 20);
        var recording = new Recording(IntroFrames + LoopFrames, Highest);
        recording.Write(IntroFrames, loop, gain, Bent);
        if (piece.Intro == "") return recording;

        using var intro = Play(piece.Intro, IntroFrames, loops: false);
        LeadOver(intro, loop);
        recording.Write(0, intro, gain, Bent);
        return recording;
    }

    /// <summary>
    /// Rounded down to a multiple of eight, 1003 to 1000, since Recording writes eight frames at a
    /// time and the loop must start right where the intro ends.
    /// </summary>
    static int FramesOf(Piece piece, string form) => Samples.Count(new Score(piece, form).Steps * piece.StepSeconds) / 8 * 8;

    Stereo Play(string form, int frames, bool loops)
    {
        var score = new Score(piece, form);
        var desk = new Desk(frames, loops)
        {
            Ducking = piece.Duck > 0 ? new(KicksOf(score), piece.Duck) : null,
            Echo = piece.Band.Values.Any(track => track.Echo > 0) ? new(Samples.Count(3 * piece.StepSeconds)) : null,
            Room = new(piece.Room, piece.Damp),
            Equaliser = new(piece.Equaliser[0], piece.Equaliser[1], piece.Equaliser[2])
        };
        using var tape = new Tape();
        foreach (var name in piece.Band.Keys) Record(name, score, tape, desk);
        return desk.Mix(before: loops ? 1.6 * piece.Room + 1.5 : 0);
    }

    IEnumerable<int> KicksOf(Score score) => score.Notes("kick").Select(note => Samples.Count(Musician.TimeOf(piece, note.Step)));

    void Record(string name, Score score, Tape tape, Desk desk)
    {
        var track = piece.Band[name];
        var instrument = instruments[track.Instrument];
        var level = Math.Pow(10, track.Decibels / 20);
        foreach (var hits in Musician.Play(piece, name, score.Notes(name), instrument))
            foreach (var side in instrument.Sides)
            {
                var note = hits.Key;
                var sound = tape.Record(voices.Make(instrument, note.Pitch, note.Milliseconds / 1000.0, note.Fifths / 5.0, note.Take * 2 + side.Take, out var usual));
                var (left, right) = Strike.Between(track.Pan + side.Pan, usual * side.Gain * level);
                foreach (var hit in hits)
                    desk.Add(new(hit.Frame, sound, left * hit.Velocity, right * hit.Velocity, track.Room ?? instrument.Room, track.Echo, track.Duck));
            }
    }

    /// <summary>Fades the intro's last beat into that of the loop, so that the loop follows as smoothly as it follows itself.</summary>
    void LeadOver(Stereo intro, Stereo loop)
    {
        var beat = Samples.Count(piece.Beat * piece.StepSeconds);
        LeadOver(intro.Left[^beat..], loop.Left[^beat..]);
        LeadOver(intro.Right[^beat..], loop.Right[^beat..]);
    }

    static void LeadOver(Span<float> intro, Span<float> loop)
    {
        for (var i = 0; i < intro.Length; i++)
        {
            // Ends at exactly 1, so the intro arrives at the loop's own last sample, which the
            // loop's start is made to follow. The curve below gives .16 at a quarter of the way
            // and .5 at half, and is flat at both ends.
            var x = (i + 1f) / intro.Length;
            intro[i] += x * x * (3 - 2 * x) * (loop[i] - intro[i]);
        }
    }
}
