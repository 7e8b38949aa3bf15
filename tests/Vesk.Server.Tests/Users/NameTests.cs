/*
 * Covers what names are accepted, how they are tidied and who may hold them. The first three tests
 * call TextRules directly, without a server. The last one sends names through two connected
 * players, because uniqueness and the ticket count depend on stored state.
 */
namespace Vesk.Server.Tests.Users;

public class NameTests
{
    /// <summary>
    /// Shared by all cases, since xUnit makes a new instance of the class for each one.
    /// </summary>
    static readonly TextRules rules = new(GameData.Installed);

    /// <summary>
    /// Spaces are trimmed and runs of them joined, and a letter with a separate accent becomes one
    /// character. Joined emoji, markup and harmless words stay as they are.
    /// </summary>
    [Theory]
    [InlineData("  Sofia   Reyes ", "Sofia Reyes")]
    [InlineData("Ame\u0301lie", "Am\u00e9lie")]
    [InlineData("風の子👩‍👧", "風の子👩‍👧")]
    [InlineData("<b>Mika</b>", "<b>Mika</b>")]
    [InlineData("Essexfan", "Essexfan")]
    public void Accepted(string name, string kept) => Assert.Equal(kept, rules.Accept(name, TextLimits.UserName));

    /// <summary>
    /// The wide space U+3000 counts as blank, and half a surrogate pair as an invalid character.
    /// Full-width letters do not hide a forbidden word.
    /// </summary>
    [Theory]
    [InlineData("", ERROR_CODE.UserNameEmpty)]
    [InlineData(" \u3000 ", ERROR_CODE.UserNameEmpty)]
    [InlineData("seventeen letters", ERROR_CODE.UserNameTooLong)]
    [InlineData("a\u202Eb", ERROR_CODE.UserNameHasInvalidChar)]
    [InlineData("two\u0000parts", ERROR_CODE.UserNameHasInvalidChar)]
    [InlineData("half \uD83D", ERROR_CODE.UserNameHasInvalidChar)]
    [InlineData("ＡＲＳＣＨＬＯＣＨ", ERROR_CODE.NgUserName)]
    [InlineData("もう死ねよ", ERROR_CODE.NgUserName)]
    public void Refused(string name, ERROR_CODE reason) =>
        Assert.Equal(reason, Assert.Throws<Refusal>(() => rules.Accept(name, TextLimits.UserName)).Reason);

    /// <summary>
    /// To the eye this is a single letter, but it carries 200 combining marks.
    /// </summary>
    [Fact]
    public void Marks_cannot_pile_up() =>
        Assert.Throws<Refusal>(() => rules.Accept("a" + new string('\u0336', 200), TextLimits.UserName));

    [Fact]
    public async Task A_name_belongs_to_one_user_and_a_bad_one_costs_no_ticket()
    {
        await using var server = await TestServer.Start();
        var (anna, ben) = (await server.Join(), await server.Join());
        server.World.Do(anna.Key, call => call.GiveItem(30003, 2));
        server.World.Do(ben.Key, call => call.GiveItem(30003, 2));

        Assert.True((await anna.Hub.ChangeUserName("Ännchen"))!.Ok);
        // Differs from the taken name in case and in the umlaut, and still counts as the same.
        Assert.Equal(ERROR_CODE.SameUserNameExists, (await ben.Hub.ChangeUserName("annchen"))!.ErrorCode);
        Assert.Equal(ERROR_CODE.SameUserNameExists, (await ben.Hub.CheckUserName("annchen"))!.ErrorCode);
        Assert.Equal(ERROR_CODE.UserNameTooLong, (await ben.Hub.ChangeUserName(new string('b', 500)))!.ErrorCode);
        // Two refused changes and one check later, Ben still has both tickets.
        Assert.Equal(2, server.World.Do(ben.Key, call => call.CountItem(30003)));

        Assert.True((await anna.Hub.ChangeUserName("Anna"))!.Ok);
        // Anna's new name has released the old one, so the same request now succeeds.
        Assert.True((await ben.Hub.ChangeUserName("annchen"))!.Ok);
        Assert.Equal("annchen", (await anna.Hub.GetUserDetail(ben.Key))!.Name);
    }
}
