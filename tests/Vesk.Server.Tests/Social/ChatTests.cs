/*
 * Tests chat from the outside: players join a test server and send, search and mute through their
 * hubs. Each test starts a server of its own, so lines and mutes of one test are not seen by
 * another. A sent line comes back with a key, and Read turns a later search into such keys, so a
 * test can tell whether one line is in reach.
 */
namespace Vesk.Server.Tests.Social;

public class ChatTests
{
    /// <summary>
    /// Both are latitudes. The calls share longitude 139.77, so the two places lie 0.99 degrees
    /// apart on one meridian, about 110 km, just outside KM_100.
    /// </summary>
    const double Tokyo = 35.68;
    const double Osaka = 34.69;

    [Fact]
    public async Task A_line_reaches_those_who_are_near_enough_or_support_the_same_club()
    {
        await using var server = await TestServer.Start();
        var (anna, ben) = (await server.Join(), await server.Join());
        // The last assertion needs Ben in another club than Anna, or her line for fans would reach
        // him.
        await ben.Hub.ChangeSupportTeam(server.World.Master.Teams.Rows[5].TeamId);

        var sent = await anna.Hub.ChatSendMessage2(CHAT_TYPE.HomeStadiumChat, Tokyo, 139.77, "  Who is  there? ");
        await anna.Hub.ChatSendMessage2(CHAT_TYPE.SupportTeamChat, Tokyo, 139.77, "For fans");
        // The searches run after a restart, so they also show that lines outlast it. Ben needs a
        // new connection before he can ask.
        await server.Restart();
        await ben.Connect();

        // Spaces at the ends are cut and a double space inside becomes a single one.
        Assert.Equal("Who is there?", sent!.Message);
        Assert.Contains(sent.MessageKey, await Read(ben, CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.KM_5, Tokyo));
        Assert.DoesNotContain(sent.MessageKey, await Read(ben, CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.KM_100, Osaka));
        Assert.Contains(sent.MessageKey, await Read(ben, CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.World, Osaka));
        var club = (await ben.Hub.SearchChatMessages2(CHAT_TYPE.SupportTeamChat, CHAT_FIND_DISTANCE.World, Tokyo, 139.77))!;
        Assert.DoesNotContain(club.ChatMessageList!, line => line.UserKey == anna.Key);
    }

    [Fact]
    public async Task Lines_are_checked()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        (CHAT_TYPE Type, double Latitude, string Text, ERROR_CODE Reason)[] cases =
        [
            (CHAT_TYPE.HomeStadiumChat, Tokyo, " ", ERROR_CODE.ChatMessageIsEmpty),
            (CHAT_TYPE.HomeStadiumChat, Tokyo, "two\nlines", ERROR_CODE.ChatHasInvalidChar),
            (CHAT_TYPE.HomeStadiumChat, Tokyo, new string('a', 100_000), ERROR_CODE.ChartTooLong),
            (CHAT_TYPE.SystemNotification, Tokyo, "I am the server", ERROR_CODE.ChatTypeIsInvalid),
            (CHAT_TYPE.HomeStadiumChat, double.NaN, "Nowhere", ERROR_CODE.UnknownStadium),
        ];
        // A refusal is an ordinary reply with an ErrorCode, not an exception, so one player can go
        // through all cases on the same connection.
        foreach (var (type, latitude, text, reason) in cases)
            Assert.Equal(reason, (await player.Hub.ChatSendMessage2(type, latitude, 139.77, text))!.ErrorCode);
    }

    [Fact]
    public async Task Muted_users_are_listed_until_they_are_heard_again()
    {
        await using var server = await TestServer.Start();
        var (anna, ben) = (await server.Join(), await server.Join());

        Assert.True((await anna.Hub.SetMute(ben.Key, true))!.IsMute);
        // No user has this key. The next check expects Ben alone, so a failed mute must leave
        // nothing in the list.
        Assert.False((await anna.Hub.SetMute(Ulid.MaxValue, true))!.Ok);
        Assert.Equal([ben.Key], (await anna.Hub.GetMuteUserList())!.MuteUsers!);
        Assert.Equal(ben.Key, Assert.Single((await anna.Hub.GetMuteUserSimpleInfoList())!.MuteUsers!).Key);
        Assert.True((await anna.Hub.GetUserDetail(ben.Key))!.OtherUserState!.IsMute);

        await anna.Hub.SetMute(ben.Key, false);
        Assert.Empty((await anna.Hub.GetMuteUserList())!.MuteUsers!);
    }

    /// <summary>
    /// The longitude is fixed, so callers vary distance by latitude alone. A reply without a
    /// message list makes this throw.
    /// </summary>
    static async Task<IEnumerable<Ulid>> Read(TestPlayer player, CHAT_TYPE type, CHAT_FIND_DISTANCE distance, double latitude) =>
        (await player.Hub.SearchChatMessages2(type, distance, latitude, 139.77))!.ChatMessageList!.Select(line => line.MessageKey);
}
