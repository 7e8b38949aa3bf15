/*
 * Turns the written notes of a track into hits, grouped by the recorded sound they can share. Play
 * shifts time and velocity with dice made from the track's name and the note's number, and takes
 * the accent from Velocity and the swung time from TimeOf. The grouping is lazy: notes are worked
 * out when the caller enumerates it.
 */
using Vesk.Content.Sound.Scores;
using Vesk.Content.Sound.Synthesis;

namespace Vesk.Content.Sound.Mixing;

/// <summary>Plays a track as a person would: a little early or late, louder on the beat, no two strokes alike.</summary>
static class Musician
{
    const double Unsteady = .0035;

    public static IEnumerable<IGrouping<NoteKey, Hit>> Play(Piece piece, string name, List<Note> notes, Instrument instrument)
    {
        var track = piece.Band[name];
        var mean = notes.Count == 0 ? 0 : notes.Average(note => note.Pitch);
        return notes.Select((note, number) =>
        {
            var dice = new Dice(name, number);
            var seconds = TimeOf(piece, note.Step) + note.Late + Unsteady * dice.Next();
            var velocity = Velocity(piece, track, note, mean) * (1 + .05 * dice.Next());
            var length = note.Steps * piece.StepSeconds * track.Gate;
            // The key rounds while the hit stays exact: velocity .87 gives 4 fifths and shares a
            // sound with .8.
            return (Sample: new NoteKey(note.Pitch, (int)(length * 1000), (int)Math.Round(velocity * 5), number % instrument.Takes),
                Hit: new Hit(Samples.Count(seconds), (float)velocity));
        }).GroupBy(played => played.Sample, played => played.Hit);
    }

    /// <summary>
    /// With swing .2 on a grid of 16, step 3 sounds at 3.2 steps; even steps stay straight.
    /// </summary>
    public static double TimeOf(Piece piece, int step) =>
        (step + (piece.Grid == 16 && step % 2 == 1 ? piece.Swing : 0)) * piece.StepSeconds;

    static double Velocity(Piece piece, Track track, Note note, double mean)
    {
        if (track.Kind is TrackKind.Drum or TrackKind.Chord) return note.Velocity;
        var lift = track.Kind == TrackKind.Tune ? Math.Clamp(.015 * (note.Pitch - mean), -.15, .15) : 0;
        var weight = note.Step % piece.Grid == 0 ? 1.06 : note.Step % piece.Beat == 0 ? 1 : piece.Grid == 12 ? .92 : .94;
        return note.Velocity * (1 + lift) * weight;
    }
}
