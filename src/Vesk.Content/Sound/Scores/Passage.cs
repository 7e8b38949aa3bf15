namespace Vesk.Content.Sound.Scores;

/// <summary>A section of a piece, ready to be read: with everything it takes from others, and every text as long as the section.</summary>
sealed class Passage
{
    readonly Piece piece;
    readonly Dictionary<string, string> texts;

    public Passage(Piece piece, string name)
    {
        this.piece = piece;
        texts = Inherit(piece, name);
        Chords = [.. Bars("chords").SelectMany(ReadChords)];
    }

    /// <summary>One for each step.</summary>
    public Chord[] Chords { get; }
    public int Steps => Chords.Length;

    /// <summary>One sign for each step, or nothing if the track rests.</summary>
    public string Signs(string track)
    {
        if (!Plays(track)) return "";
        var text = string.Concat(Bars(track).Select(bar => bar.Trim()));
        if (text.Length % piece.Grid != 0) throw new FormatException($"{piece.Name}: the bars of {track} are {text.Length} steps long.");
        return string.Concat(Enumerable.Repeat(text, (Steps + text.Length - 1) / text.Length))[..Steps];
    }

    public bool Plays(string track) => texts.TryGetValue(track, out var text) && text != "";

    /// <summary>The bars as they are written; those with a number are repeated that often.</summary>
    public IEnumerable<string> Bars(string track) =>
        from bar in texts[track].Split('|')
        let parts = bar.Split('*')
        from again in Enumerable.Range(0, parts.Length > 1 ? int.Parse(parts[1]) : 1)
        select parts[0];

    IEnumerable<Chord> ReadChords(string bar)
    {
        var names = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return names.SelectMany(name => Enumerable.Repeat(Chord.Parse(name), piece.Grid / names.Length));
    }

    static Dictionary<string, string> Inherit(Piece piece, string name)
    {
        var own = piece.Sections[name];
        if (!own.TryGetValue("like", out var model)) return own;
        var all = new Dictionary<string, string>(Inherit(piece, model));
        foreach (var (track, text) in own) all[track] = text;
        return all;
    }
}
