namespace Vesk.Tutorial;

/// <summary>What the game relies on when it plays the script. Plain rows may stand wherever nothing here forbids it.</summary>
static class ScriptRules
{
    /// <summary>The duels pause five times, three times and once; each pause ends with the hook of its last row.</summary>
    static readonly string[] order =
    [
        Hooks.Start, Hooks.CreateName, Hooks.CreateAvatar, Hooks.CreatePosition, Hooks.CreateSupporterTeam, Hooks.Stadium,
        Hooks.StadiumMenu, Hooks.EnergyBall, Hooks.CPExplanation, Hooks.InGameStart, Hooks.Example, Hooks.Example, Hooks.Example, Hooks.Example,
        Hooks.StadiumMenu, Hooks.InGameStart, Hooks.Example, Hooks.Example,
        Hooks.StadiumMenu, Hooks.InGameStart,
        Hooks.HomeStadium, Hooks.SearchStadium, Hooks.NotStadium, Hooks.NotStadium, Hooks.Finish, Hooks.Title
    ];

    /// <summary>How many plain rows follow a hook at least, and how many at most.</summary>
    static readonly (int Hook, int Least, int Most)[] plainRows =
    [
        (7, 0, 0), (8, 4, 4), // what energy is, then the strength of a player
        (13, 3, int.MaxValue), (17, 1, int.MaxValue), (19, 1, int.MaxValue), // the words after each duel; at the first also those at its result
        (20, 0, 0), (21, 0, 0) // the map waits
    ];

    /// <summary>For each level, the hook at which the script resumes, as an index into the order.</summary>
    static readonly int[] levels = [0, 2, 3, 4, 5, 14, 18, 20, 24];

    public static IReadOnlyList<string> FindFaults(TutorialText script)
    {
        var rows = script.ParamList;
        var faults = new List<string>();
        Expect(rows.Select((row, place) => row.ID == $"{place + 1}").All(isRight => isRight), "Its rows aren't numbered from 1 on.");
        Expect(script.GetParam(TutorialText.WellThrown) != null, "It has no words for throws.");
        var hooks = Enumerable.Range(0, rows.Count).Where(place => rows[place].Hook.Length > 0).ToArray();
        Expect(hooks.Select(place => rows[place].Hook).SequenceEqual(order), "Its hooks aren't in the order of the game.");
        Expect(script.SavePoints.Count == TutorialText.Levels, $"It needs {TutorialText.Levels} rows after which play goes on.");
        if (faults.Count > 0) return faults;

        foreach (var (hook, least, most) in plainRows)
            Expect(hooks[hook + 1] - hooks[hook] - 1 is var plain && plain >= least && plain <= most, $"Too many or too few rows follow row {hooks[hook] + 1}.");
        for (var level = 0; level < levels.Length; level++)
            Expect(hooks.First(place => place >= script.RowAfter(level)) == hooks[levels[level]], $"Who has reached level {level} would go on at the wrong row.");
        return faults;

        void Expect(bool isRight, string fault)
        {
            if (!isRight) faults.Add(fault);
        }
    }
}
