/*
 * Checks how the written score of a small piece becomes notes. One shared piece has a track of
 * each kind tested and two sections, of which B takes over from A what it does not write itself.
 * The first test reads a track through Score and compares steps, lengths and pitches as text; the
 * second puts one faulty text into a copy of the piece and expects a FormatException.
 */
using Vesk.Content.Sound.Scores;

namespace Vesk.Content.Tests;

public class ScoreTests
{
    /// <summary>
    /// Bars have 16 steps here. In the tune, E5 has no length and keeps the 2 of the note before,
    /// so 2 + 2 + 12 fill the first bar. Harmony -2 adds a voice two steps lower in the scale: 78
    /// (F#) brings 74 (D).
    /// </summary>
    static readonly Piece piece = new()
    {
        Key = "D major",
        Bpm = 120,
        Band = new()
        {
            ["drum"] = new() { Centre = 50 },
            ["chord"] = new() { Kind = TrackKind.Chord, Strum = .01 },
            ["tone"] = new() { Kind = TrackKind.Tone, Centre = 40 },
            ["tune"] = new() { Kind = TrackKind.Tune, Harmony = [-2] }
        },
        Sections = new()
        {
            ["A"] = new()
            {
                ["chords"] = "D | Asus4 A",
                ["drum"] = "9...............*2",
                ["chord"] = "................|5-----------....",
                ["tone"] = "1---5-......a...|3...............",
                ["tune"] = "F#5:2 E5 .:12 | A4:16"
            },
            ["B"] = new() { ["like"] = "A", ["drum"] = "", ["tune"] = "D5:16" }
        }
    };

    /// <summary>
    /// A note is written as step+length:pitch, without the length if it is 1. B starts at step 32
    /// in the form A B, and its one bar of tune is played twice to fill the two bars.
    /// </summary>
    [Theory]
    [InlineData("A", "drum", "0:50 16:50")]
    [InlineData("B", "drum", "")]
    // The suspended fourth goes to the third, the other two tones stay.
    [InlineData("A", "chord", "16+12:57 16+8:62 16+12:64 24+4:61")]
    [InlineData("A", "tone", "0+4:38 4+2:45 12:37 16:50")]
    [InlineData("A", "tune", "0+2:78 0+2:74 2+2:76 2+2:73 16+16:69 16+16:66")]
    [InlineData("A B", "tune", "0+2:78 0+2:74 2+2:76 2+2:73 16+16:69 16+16:66 32+16:74 32+16:71 48+16:74 48+16:71")]
    public void Reads_what_a_track_plays(string form, string track, string expected)
    {
        var notes = new Score(piece, form).Notes(track).Select(note => $"{note.Step}{(note.Steps > 1 ? $"+{note.Steps}" : "")}:{note.Pitch}");
        Assert.Equal(expected, string.Join(' ', notes));
    }

    [Theory]
    [InlineData("tune", "D5:15")]
    [InlineData("drum", "9....")]
    [InlineData("chords", "Dm7b5")]
    public void A_slip_of_the_pen_is_found(string track, string text)
    {
        // The section is copied before the text is replaced, so the shared piece stays whole for
        // the other cases.
        var wrong = piece with { Sections = new() { ["A"] = new(piece.Sections["A"]) { [track] = text } } };
        // The chords are no track of their own, so a wrong chord name is looked for through the
        // chord track that plays them.
        Assert.Throws<FormatException>(() => new Score(wrong, "A").Notes(track == "chords" ? "chord" : track));
    }
}
