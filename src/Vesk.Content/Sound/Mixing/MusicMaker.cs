using Vesk.Content.Sound.Filters;
using Vesk.Content.Sound.Scores;
using Vesk.Content.Sound.Synthesis;

namespace Vesk.Content.Sound.Mixing;

/// <summary>Plays, mixes and levels a piece.</summary>
sealed class MusicMaker(Piece piece, IReadOnlyDictionary<string, Instrument> instruments)
{
    public const float Highest = .4f;

    const double UsualLoudness = -20;
    const float Bent = Highest / 2;

    readonly Voices voices = new();

    public int IntroFrames { get; } = FramesOf(piece, piece.Intro);
    public int LoopFrames { get; } = FramesOf(piece, piece.Form);

    public Recording Make()
    {
        using var loop = Play(piece.Form, loops: true);
        var gain = (float)Math.Pow(10, (UsualLoudness - Loudness.Of(loop.Sound.Left, loop.Sound.Right)) / 20);
        using var intro = piece.Intro == "" ? null : Play(piece.Intro, loops: false);
        var recording = new Recording(IntroFrames + LoopFrames, Highest);
        if (intro != null)
        {
            LeadOver(intro.Sound, loop.Sound);
            recording.Write(0, intro.Sound, gain, Bent);
        }
        recording.Write(IntroFrames, loop.Sound, gain, Bent);
        return recording;
    }

    static int FramesOf(Piece piece, string form) => Samples.Count(new Score(piece, form).Steps * piece.StepSeconds) / 8 * 8;

    Desk Play(string form, bool loops)
    {
        var score = new Score(piece, form);
        var desk = new Desk(loops ? LoopFrames : IntroFrames, piece.Band.Values.Any(track => track.Echo > 0));
        foreach (var name in piece.Band.Keys.Where(name => piece.Band[name].Duck)) Play(name, score, desk, loops);
        if (piece.Duck > 0 && piece.Band.ContainsKey("kick"))
            Ducking.Apply(desk.Sound, score.Notes("kick").Select(note => Samples.Count(Player.TimeOf(piece, note.Step))), piece.Duck, loops);
        foreach (var name in piece.Band.Keys.Where(name => !piece.Band[name].Duck)) Play(name, score, desk, loops);
        desk.Finish(piece, loops);
        return desk;
    }

    void Play(string name, Score score, Desk desk, bool loops)
    {
        var track = piece.Band[name];
        var instrument = instruments[track.Instrument];
        var level = Math.Pow(10, track.Decibels / 20);
        var toRoom = track.Room ?? instrument.Room;
        foreach (var hits in Player.Play(piece, name, score.Notes(name), instrument))
            foreach (var side in instrument.Sides)
            {
                var sample = hits.Key;
                var sound = voices.Make(instrument, sample.Pitch, sample.Milliseconds / 1000.0, sample.Fifths / 5.0, sample.Take * 2 + side.Take, out var usual);
                var pan = Math.Clamp(track.Pan + side.Pan, -1, 1);
                foreach (var hit in hits)
                {
                    var gain = (float)(usual * side.Gain * level * hit.Velocity);
                    desk.Sound.Add(sound, hit.Frame, pan, gain, loops);
                    if (toRoom > 0) desk.ToRoom.Add(sound, hit.Frame, pan, gain * toRoom, loops);
                    if (track.Echo > 0) desk.ToEcho!.Add(sound, hit.Frame, pan, gain * track.Echo, loops);
                }
            }
    }

    /// <summary>In its last beat the intro turns into the last beat of the loop, so that the loop follows as it always does.</summary>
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
            var x = (i + 1f) / intro.Length;
            intro[i] += x * x * (3 - 2 * x) * (loop[i] - intro[i]);
        }
    }
}
