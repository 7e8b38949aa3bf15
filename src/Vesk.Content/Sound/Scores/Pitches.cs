namespace Vesk.Content.Sound.Scores;

/// <summary>Names of notes. Note 60 is C4; its class is 0.</summary>
static class Pitches
{
    public static int ClassOf(string name)
    {
        var natural = "C D EF G A B".IndexOf(name[0]);
        if (natural < 0 || name.Length > 2) throw new FormatException($"{name} is no note.");
        return (natural + (name.Length < 2 ? 0 : name[1] == '#' ? 1 : 11)) % 12;
    }

    /// <summary>"F#5" is 78.</summary>
    public static int Parse(string name) => ClassOf(name[..^1]) + 12 * (name[^1] - '0' + 1);

    /// <summary>The note of a class that lies in the octave from the given note upwards.</summary>
    public static int From(int lowest, int noteClass) => lowest + ((noteClass - lowest) % 12 + 12) % 12;
}
