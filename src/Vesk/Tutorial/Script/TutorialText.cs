using Vesk.Town;

namespace Vesk.Tutorial;

/// <summary>All that the guide says, in its order. After the story come two rows that are shown out of turn.</summary>
sealed class TutorialText(IEnumerable<TutorialParameter> rows) : EnumeratableObject<TutorialParameter>(rows)
{
    /// <summary>After a bad throw, and after a good one.</summary>
    public const string TryAgain = "100", WellThrown = "101";

    /// <summary>The number of steps that bring a new player into the game.</summary>
    public const int Levels = 9;

    /// <summary>The rows after which play goes on, one for each level.</summary>
    public IReadOnlyList<int> SavePoints { get; private init; } = [];

    /// <summary>Reads the guide's script. Throws if it would leave the player stuck.</summary>
    public static TutorialText Read()
    {
        var script = Of(GameData.Installed.Read<TutorialParameter[]>("texts/tutorial.json"));
        if (ScriptRules.FindFaults(script) is { Count: > 0 } faults) throw new InvalidDataException($"The tutorial can't be played. {string.Join(' ', faults)}");
        return script;
    }

    public static TutorialText Of(IReadOnlyList<TutorialParameter> rows) =>
        new(rows) { SavePoints = [.. Enumerable.Range(0, rows.Count).Where(place => rows[place].Save)] };

    /// <summary>The first row to be shown to whoever has reached this level.</summary>
    public int RowAfter(int level) => SavePoints[level] is var place and > 0 ? place + 1 : 0;

    /// <summary>The level of players who see this row.</summary>
    public int LevelAt(int row) => SavePoints.Skip(1).Count(place => place < row);
}
