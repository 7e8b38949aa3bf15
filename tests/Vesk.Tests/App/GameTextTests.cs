/*
 * Checks what the text lookups and account names give when there is no entry, and that a missing
 * text is logged only once per ID.
 */
using Kiln;
using Vesk.Contract;

namespace Vesk.Tests;

public sealed class GameTextTests
{
    [Fact]
    public void A_missing_text_shows_its_id_and_is_told_once()
    {
        List<string> told = [];
        Log.Written += Note;
        try
        {
            Assert.Equal("Label_Forgotten", GameText.GetText("Label_Forgotten"));
            // The overload with an argument misses the same ID and must not log it again.
            Assert.Equal("Label_Forgotten", GameText.GetText("Label_Forgotten", 5));
            Assert.Equal("Forgotten", SystemText.GetText("Forgotten"));
            // Neither an empty ID nor TryGetText may add a line to the log.
            Assert.Equal(("", null), (GameText.GetText(""), GameText.TryGetText("Label_Never")));
        }
        finally
        {
            // The event is static and would go on calling the handler during later tests.
            Log.Written -= Note;
        }
        Assert.Equal(["There is no text \"Label_Forgotten\" (Game).", "There is no text \"Forgotten\" (System)."], told);

        void Note(LogLine line)
        {
            if (line.ReportsMissing) told.Add(line.Text);
        }
    }

    /// <summary>
    /// An enum can hold a number that it has no name for; such an account gets the general name.
    /// </summary>
    [Theory]
    [InlineData(LOGIN_TYPE.Line, "LINE")]
    [InlineData((LOGIN_TYPE)60, "Your account")]
    public void Accounts_have_names_also_those_of_a_newer_server(LOGIN_TYPE type, string name) => Assert.Equal(name, AccountNames.NameOf(type));
}
