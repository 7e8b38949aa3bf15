/*
 * Turns the text of a piece into timed notes, for one track at a time. The constructor cuts the
 * form into passages. Notes goes through them in order, lets Read choose a reader by the track's
 * kind, and shifts what comes back by the steps already passed. Chords and Tones share a notation
 * in which a sign begins a note, '-' holds it and '.' is silence, while Tune reads bars of words.
 */
namespace Vesk.Content.Sound.Scores;

/// <summary>Reads what each track plays in a row of sections.</summary>
sealed class Score
{
    readonly Piece piece;
    readonly Scale scale;
    readonly Passage[] passages;

    public Score(Piece piece, string form)
    {
        this.piece = piece;
        scale = new(piece.Key);
        passages = [.. form.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => new Passage(piece, name))];
        Steps = passages.Sum(passage => passage.Steps);
    }

    public int Steps { get; }

    public List<Note> Notes(string name)
    {
        var track = piece.Band[name];
        var notes = new List<Note>();
        var start = 0;
        foreach (var passage in passages)
        {
            if (passage.Plays(name)) notes.AddRange(Read(passage, name, track).Select(note => note with { Step = note.Step + start }));
            // Passages in which the track is silent count too, or it would come in early after
            // them.
            start += passage.Steps;
        }
        return notes;
    }

    IEnumerable<Note> Read(Passage passage, string name, Track track) => track.Kind switch
    {
        TrackKind.Drum => Drums(passage.Signs(name), track),
        TrackKind.Chord => Chords(passage, passage.Signs(name), track),
        TrackKind.Tone => Tones(passage, passage.Signs(name), track),
        _ => Tune(passage, name, track)
    };

    static IEnumerable<Note> Drums(string signs, Track track) =>
        from step in Enumerable.Range(0, signs.Length)
        where signs[step] != '.'
        select new Note(step, 1, track.Centre, Strength(signs[step]));

    /// <summary>Each tone lies in the octave around the track's middle. If the chord changes while it is held, only what differs moves.</summary>
    IEnumerable<Note> Chords(Passage passage, string signs, Track track)
    {
        for (var step = 0; step < signs.Length; step++)
        {
            if (signs[step] is '.' or '-') continue;
            var end = EndOf(signs, step);
            foreach (var note in Held(passage, step, end, track)) yield return note with { Velocity = Strength(signs[step]) };
        }
    }

    /// <summary>
    /// If the voicing goes from 55 60 64 to 57 60 65 at step 8 of a chord held for 16, then 60 is
    /// one note of 16 steps, 55 and 64 end after 8, and 57 and 65 begin at step 8. Velocity is left
    /// at 0 here, since Chords sets it.
    /// </summary>
    IEnumerable<Note> Held(Passage passage, int start, int end, Track track)
    {
        int[] before = [];
        for (var step = start; step < end; step++)
        {
            if (step > start && passage.Chords[step] == passage.Chords[step - 1]) continue;
            var tones = Voicing(passage.Chords[step], track);
            // Even beats of the passage are strummed from the lowest tone, odd ones from the
            // highest. With three tones the delays are 0, 1, 2 or 2, 1, 0 times Strum.
            var downwards = step / piece.Beat % 2 == 1;
            for (var i = 0; i < tones.Length; i++)
            {
                if (before.Contains(tones[i])) continue;
                var until = step + 1;
                while (until < end && Voicing(passage.Chords[until], track).Contains(tones[i])) until++;
                yield return new(step, until - step, tones[i], 0, track.Strum * (downwards ? tones.Length - 1 - i : i));
            }
            before = tones;
        }
    }

    static int[] Voicing(Chord chord, Track track) => [.. chord.Classes.Select(tone => Pitches.From(track.Centre - 6, tone)).Order()];

    IEnumerable<Note> Tones(Passage passage, string signs, Track track)
    {
        for (var step = 0; step < signs.Length; step++)
        {
            if (signs[step] is '.' or '-') continue;
            // The chord at the first step decides the pitch; unlike in Chords, a change while the
            // tone is held doesn't move it.
            yield return new(step, EndOf(signs, step) - step, Degree(passage.Chords[step], signs[step], track), .8);
        }
    }

    int Degree(Chord chord, char sign, Track track)
    {
        var bass = Pitches.From(track.Centre - 5, chord.Bass);
        // Letters go down the scale from the bass: 'a' is one step below it, 'b' two.
        if (sign >= 'a') return scale.Step(bass, 'a' - 1 - sign);
        var degree = sign - '0';
        if (degree == 8) return bass + 12;
        // The chord's own tone goes before the scale's. If it has none for '3', the tone is two
        // scale steps above the bass.
        return chord.Own(degree) is { } own ? Pitches.From(bass, own) : scale.Step(bass, degree - 1);
    }

    IEnumerable<Note> Tune(Passage passage, string name, Track track)
    {
        // A length stays in force until another is given, for rests and across bars too: in "x:4 .
        // y" all three take 4 steps.
        var (step, steps) = (0, piece.Beat);
        var bars = passage.Bars(name).ToArray();
        for (var i = 0; step < passage.Steps; i++)
        {
            var bar = bars[i % bars.Length];
            foreach (var word in bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                var parts = word.Split(':');
                if (parts.Length > 1) steps = int.Parse(parts[1]);
                if (parts[0] != ".")
                {
                    var pitch = Pitches.Parse(parts[0]);
                    yield return new(step, steps, pitch, .8);
                    foreach (var harmony in track.Harmony) yield return new(step, steps, scale.Step(pitch, harmony), .6);
                }
                step += steps;
            }
            // The sum runs on through the passage, so the bars before this one are already known
            // to fit. Notes are made lazily, so this is thrown while Notes collects them.
            if (step % piece.Grid != 0) throw new FormatException($"{piece.Name}: the bar \"{bar.Trim()}\" of {name} doesn't add up.");
        }
    }

    /// <summary>
    /// Returns the step after the last '-', at least one further on: for "5--." from 0 it is 3.
    /// </summary>
    static int EndOf(string signs, int step)
    {
        do step++;
        while (step < signs.Length && signs[step] == '-');
        return step;
    }

    static double Strength(char sign) => (sign - '0') / 9.0;
}
