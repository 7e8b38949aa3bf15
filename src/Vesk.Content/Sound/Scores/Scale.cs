namespace Vesk.Content.Sound.Scores;

/// <summary>The seven notes of a key such as "E dorian".</summary>
sealed class Scale
{
    static readonly Dictionary<string, int[]> modes = new()
    {
        ["major"] = [0, 2, 4, 5, 7, 9, 11],
        ["minor"] = [0, 2, 3, 5, 7, 8, 10],
        ["dorian"] = [0, 2, 3, 5, 7, 9, 10],
        ["mixolydian"] = [0, 2, 4, 5, 7, 9, 10]
    };

    readonly bool[] contains = new bool[12];

    public Scale(string key)
    {
        var words = key.Split(' ');
        foreach (var step in modes[words[1]]) contains[(Pitches.ClassOf(words[0]) + step) % 12] = true;
    }

    public bool Contains(int note) => contains[note % 12];

    /// <summary>The note this many steps up or down.</summary>
    public int Step(int note, int steps)
    {
        for (; steps != 0; steps -= Math.Sign(steps))
            do note += Math.Sign(steps);
            while (!Contains(note));
        return note;
    }
}
