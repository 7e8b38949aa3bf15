/*
 * Tests the users whom the server itself plays, as a real player meets them: as visitors, authors
 * of chat lines and senders or receivers of follow requests. Nothing here starts them; the tests
 * join, move the clock and ask the hub, and the company has to show up in the replies. Later
 * replies are compared with earlier ones, so the order of reading, advancing and restarting
 * matters.
 */
namespace Vesk.Server.Tests.Social;

/// <summary>Users whom the server plays.</summary>
public class PeopleTests
{
    static readonly Place Start = new(35.6812, 139.7671);

    /// <summary>What a client asks for by itself, for five minutes, at all times of the day.</summary>
    [Fact]
    public async Task Who_only_waits_has_company_within_five_minutes()
    {
        await using var server = await TestServer.Start();
        for (var hour = 0; hour < 24; hour += 3)
        {
            // Adding as many days as hours keeps the clock going forward on the shared server: 1
            // May 00:17, 4 May 03:17, and so on to 22 May 21:17.
            server.Clock.SetTo(new DateTime(2030, 5, 1, hour, 17, 0, DateTimeKind.Utc).AddDays(hour));
            var player = await server.Join();
            // The default key stands for the player who asks.
            var stadium = (await player.Hub.GetUserDetail(default))!.HomeStadium!.StadiumKey;
            // Chat may hold older lines already. Only those written after this moment count as
            // company.
            var arrival = server.Clock.GetUtcNow().UtcDateTime;
            var (isVisited, news, requests) = (false, new HashSet<Ulid>(), 0);
            // Ten rounds of 30 seconds make up the five minutes.
            for (var seconds = 0; seconds < 300; seconds += 30)
            {
                server.Clock.Advance(TimeSpan.FromSeconds(30));
                // Visitors may leave again, so one sighting in any round is enough. The player
                // never checks in and is not counted.
                isVisited |= await player.Hub.GetStadiumUserCount(stadium) > 0;
                var chat = (await player.Hub.SearchChatMessages2(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.KM_100, Start.Latitude, Start.Longitude))!;
                // The authors come along with the lines, so that a client can show a name for each
                // without asking again.
                Assert.All(chat.ChatMessageList!, line => Assert.Contains(chat.UserSimpleInfoList!, user => user.Key == line.UserKey));
                // Lines are expected from the oldest to the newest.
                Assert.Equal(chat.ChatMessageList!.OrderBy(line => line.CreateTime), chat.ChatMessageList!);
                news.UnionWith(chat.ChatMessageList!.Where(line => line.CreateTime > arrival).Select(line => line.MessageKey));
                // Overwritten in each round: what counts is that exactly one request is waiting at
                // the end.
                requests = (await player.Hub.GetUnapprovedFollowRequestList())!.UserList!.Length;
            }

            Assert.True(isVisited, $"Nobody came at {hour} o'clock.");
            Assert.NotEmpty(news);
            Assert.Equal(1, requests);
        }
    }

    [Fact]
    public async Task They_are_users_like_all_others_and_answer_follow_requests()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var chat = (await player.Hub.SearchChatMessages2(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.World, Start.Latitude, Start.Longitude))!;
        var asking = Assert.Single((await player.Hub.GetUnapprovedFollowRequestList())!.UserList!);
        // Somebody other than the asker, so that a request received and a request sent are tested
        // on two users.
        var other = chat.UserSimpleInfoList!.First(user => user.Key != asking.Key);

        var detail = (await player.Hub.GetUserDetail(other.Key))!;
        Assert.True(detail.Level > 5 && detail.Avatar is not null && detail.HomeStadium!.Name != "");
        Assert.Equal(3, detail.OtherUserState!.Deck!.Players!.Length);
        Assert.True((await player.Hub.AllowUnapprovedFollowRequest(asking.Key))!.Ok);
        // The answer does not come at once. The request waits like one to a real user and is
        // accepted while the clock moves on five minutes.
        Assert.Equal(FOLLOW_STATUS.Applying, (await player.Hub.SendFollowRequest(other.Key))!.FollowInfo!.FollowStatus);
        server.Clock.Advance(TimeSpan.FromMinutes(5));
        var news = (await player.Hub.GetChatInformation2(0, new()))!.NotificationList!;
        // The notice was read before the restart; the follow list and the chat are read after it
        // and must have been kept.
        await server.Restart();
        await player.Connect();

        Assert.Contains(news, line => line.NotificationValue!.NotificationType == NOTIFICATION_TYPE.FollowRequestAccepted);
        Assert.Equal([asking.Key, other.Key], (await player.Hub.GetFollowList())!.UserList!.Select(user => user.Key));
        var again = (await player.Hub.SearchChatMessages2(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.World, Start.Latitude, Start.Longitude))!;
        // New lines may have been added at the end, so only as many as were there before are
        // compared.
        Assert.Equal(chat.ChatMessageList!, again.ChatMessageList!.Take(chat.ChatMessageList!.Length));
    }

    [Fact]
    public async Task Their_names_may_be_taken_already()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        server.World.Do(player.Key, call => call.GiveItem(30003, 1));
        // The player takes the name before the played user turns up, who must then appear as "Tomo
        // 2".
        Assert.True((await player.Hub.ChangeUserName("Tomo"))!.Ok);

        var names = new HashSet<string>();
        // Not everybody writes at the same time, so the names are gathered over a whole day.
        for (var hour = 0; hour < 24; hour++)
        {
            server.Clock.Advance(TimeSpan.FromHours(1));
            var chat = await player.Hub.SearchChatMessages2(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.World, Start.Latitude, Start.Longitude);
            names.UnionWith(chat!.UserSimpleInfoList!.Select(user => user.Name!));
        }

        Assert.Contains("Tomo 2", names);
        Assert.True(names.Count > 30);
    }
}
