namespace Vesk.Content.Sound.Scores;

/// <summary>A chord by its usual name: "Em7", "Asus4", "D/F#".</summary>
/// <param name="Root">From 0 for C to 11 for B, like <paramref name="Bass"/>.</param>
/// <param name="Tones">Semitones above the root.</param>
sealed record Chord(int Root, int[] Tones, int Bass)
{
    static readonly Dictionary<string, int[]> kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["5"] = [0, 7],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["9"] = [0, 4, 7, 10, 2],
        ["m9"] = [0, 3, 7, 10, 2],
        ["add9"] = [0, 4, 7, 2],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["7sus4"] = [0, 5, 7, 10]
    };

    public static Chord Parse(string name)
    {
        var (chord, bass) = name.Split('/') is [var upper, var lower] ? (upper, lower) : (name, null);
        var rootLength = chord.Length > 1 && chord[1] is '#' or 'b' ? 2 : 1;
        if (!kinds.TryGetValue(chord[rootLength..], out var tones)) throw new FormatException($"Nobody knows the chord {name}.");
        var root = Pitches.ClassOf(chord[..rootLength]);
        return new(root, tones, bass == null ? root : Pitches.ClassOf(bass));
    }

    public IEnumerable<int> Classes => Tones.Select(tone => (Root + tone) % 12);

    /// <summary>The chord's own third, fifth or seventh, if it has one, or what stands in its place.</summary>
    public int? Own(int degree) => degree switch
    {
        3 => Find(2, 5),
        5 => Find(7, 7),
        7 => Find(9, 11),
        _ => null
    };

    int? Find(int from, int to) => Tones.Where(tone => tone >= from && tone <= to).Max(tone => (int?)tone) is { } found ? (Root + found) % 12 : null;
}
