using Vesk.Tutorial;

namespace Vesk.Tests.Tutorial;

/// <summary>A script that would leave a player without a way on is noticed before it is played.</summary>
public class ScriptRulesTests
{
    static readonly IReadOnlyList<TutorialParameter> script = TutorialText.Read().ParamList;

    public static TheoryData<string, int, string, bool> Changes => new()
    {
        { "a hook is gone", 10, "", false },
        { "a hook stands where the map waits for words", 34, "Finish", false },
        { "the words between two hooks have become one", 13, "Example", false },
        { "play would go on with the name after it was given", 2, "CreateName", true },
        { "one resume point is missing", 23, "", false }
    };

    [Theory, MemberData(nameof(Changes))]
    public void A_broken_script_is_found(string change, int id, string hook, bool save)
    {
        var rows = script.Select(row => row.ID != $"{id}" ? row : new TutorialParameter { ID = row.ID, Hook = hook, Save = save });
        Assert.True(ScriptRules.FindFaults(TutorialText.Of([.. rows])).Count > 0, change);
    }

    [Fact]
    public void More_words_are_welcome_where_nothing_waits_for_a_row()
    {
        // After the third row; the last filler before the two rows for throws makes room.
        var rows = script.Take(3).Append(new TutorialParameter()).Concat(script.Skip(3).Take(95)).Concat(script.Skip(99));
        var renumbered = rows.Select((row, place) => new TutorialParameter { ID = $"{place + 1}", Hook = row.Hook, Save = row.Save });
        Assert.Empty(ScriptRules.FindFaults(TutorialText.Of([.. renumbered])));
    }
}
