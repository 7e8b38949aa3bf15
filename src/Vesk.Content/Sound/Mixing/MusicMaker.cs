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

    public Recording Make()
    {
        using var loop = Play(piece.Form, loops: true);
        var gain = (float)Math.Pow(10, (UsualLoudness - Loudness.Of(loop.Sound.Left, loop.Sound.Right)) / 20);
        using var intro = piece.Intro == "" ? null : Play(piece.Intro, loops: false);
        var introFrames = intro?.Sound.Frames ?? 0;
        if (intro != null) LeadOver(intro.Sound, loop.Sound);

        var recording = new Recording(introFrames + loop.Sound.Frames, introFrames, Highest);
        if (intro != null) recording.Write(0, intro.Sound, gain, Bent);
        recording.Write(introFrames, loop.Sound, gain, Bent);
        return recording;
    }

    Desk Play(string form, bool loops)
    {
        var score = new Score(piece, form);
        var desk = new Desk(Samples.Count(score.Steps * piece.StepSeconds) / 8 * 8);
        foreach (var name in piece.Band.Keys.Where(name => piece.Band[name].Duck)) Play(name, score, desk, loops);
        if (piece.Duck > 0 && piece.Band.ContainsKey("kick")) GiveWay(desk.Sound, score, loops);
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
            for (var side = instrument.Wide > 0 ? -1 : 0; side < 2; side += 2)
            {
                var sample = hits.Key;
                var sound = voices.Make(instrument, sample.Pitch, sample.Milliseconds / 1000.0, sample.Fifths / 5.0, sample.Take * 2 + (side + 1) / 2, out var usual);
                var pan = Math.Clamp(track.Pan + side * instrument.Wide, -1, 1);
                foreach (var hit in hits)
                {
                    var gain = (float)(usual * level * hit.Velocity * (side == 0 ? 1 : .71));
                    desk.Sound.Add(sound, hit.Frame, pan, gain, loops);
                    if (toRoom > 0) desk.ToRoom.Add(sound, hit.Frame, pan, gain * toRoom, loops);
                    if (track.Echo > 0) desk.ToEcho.Add(sound, hit.Frame, pan, gain * track.Echo, loops);
                }
            }
    }

    /// <summary>What has been played so far steps back at each stroke of the kick drum.</summary>
    void GiveWay(Stereo sound, Score score, bool loops)
    {
        const double attack = .005;
        const double recovery = .1;
        var kicks = score.Notes("kick").Select(note => Samples.Count(Player.TimeOf(piece, note.Step)) / Samples.Block).ToHashSet();
        var shrink = (float)Math.Exp(-Samples.Block / (recovery * Samples.Rate));
        var (depth, sinceKick) = (0f, 1.0);
        // The first round of a loop only finds out how it begins.
        for (var round = loops ? 0 : 1; round < 2; round++)
            for (var at = 0; at < sound.Frames; at += Samples.Block)
            {
                sinceKick = kicks.Contains(at / Samples.Block) ? 0 : sinceKick + (double)Samples.Block / Samples.Rate;
                var next = depth * shrink;
                if (sinceKick < attack) next = Math.Max(next, (float)(sinceKick / attack));
                if (round == 1)
                {
                    var length = Math.Min(Samples.Block, sound.Frames - at);
                    Samples.Ramp(sound.Left.Slice(at, length), 1 - piece.Duck * depth, 1 - piece.Duck * next);
                    Samples.Ramp(sound.Right.Slice(at, length), 1 - piece.Duck * depth, 1 - piece.Duck * next);
                }
                depth = next;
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
