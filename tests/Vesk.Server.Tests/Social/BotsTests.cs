/*
 * Checks the users whom the server plays by what a real player sees of them: visits, chat lines,
 * follow requests, rivals on the map and battles. A typical test joins a player, moves the
 * server's clock in steps and asks the hub after each step, collecting answers in sets or
 * dictionaries because they overlap. Many expectations are ranges, as the number of visits and
 * lines depends on day and hour. Tests that need a certain day set the clock before anybody joins.
 */
namespace Vesk.Server.Tests.Social;

/// <summary>Users whom the server plays.</summary>
public class BotsTests
{
    /// <summary>
    /// Where the user stands in most map and chat calls here.
    /// </summary>
    static readonly Place start = new(35.6812, 139.7671);

    /// <summary>What a client asks for by itself, for five minutes, at all times of the day.</summary>
    [Fact]
    public async Task Who_only_waits_has_company_within_five_minutes()
    {
        await using var server = await TestServer.Start();
        for (var hour = 0; hour < 24; hour += 3)
        {
            // The hour is added as days too, so hour 6 means 7 May, 06:17. The clock thus only
            // moves forward, and each new player arrives on a day of its own.
            server.Clock.SetTo(new DateTime(2030, 5, 1, hour, 17, 0, DateTimeKind.Utc).AddDays(hour));
            var player = await server.Join();
            var stadium = (await player.Hub.GetUserDetail(default))!.HomeStadium!.StadiumKey;
            var arrival = server.Clock.GetUtcNow().UtcDateTime;
            var (isVisited, news, requests) = (false, new HashSet<Ulid>(), 0);
            for (var seconds = 0; seconds < 300; seconds += 30)
            {
                server.Clock.Advance(TimeSpan.FromSeconds(30));
                // A visitor may have left by the next look, so one sighting in the ten is enough.
                isVisited |= await player.Hub.GetStadiumUserCount(stadium) > 0;
                var chat = (await player.Hub.SearchChatMessages2(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.KM_100, start.Latitude, start.Longitude))!;
                // A client shows the writer beside each line, so each writer must be among the
                // users sent along, and the lines must be in order of time.
                Assert.All(chat.ChatMessageList!, line => Assert.Contains(chat.UserSimpleInfoList!, user => user.Key == line.UserKey));
                Assert.Equal(chat.ChatMessageList!.OrderBy(line => line.CreateTime), chat.ChatMessageList!);
                // The chat also shows what was said before the player came. Only later lines count
                // as company.
                news.UnionWith(chat.ChatMessageList!.Where(line => line.CreateTime > arrival).Select(line => line.MessageKey));
                // Keeps the last count only: after five minutes one request is waiting, not one
                // for each look.
                requests = (await player.Hub.GetUnapprovedFollowRequestList())!.UserList!.Length;
            }

            Assert.True(isVisited, $"Nobody came at {hour} o'clock.");
            Assert.NotEmpty(news);
            Assert.Equal(1, requests);
        }
    }

    [Fact]
    public async Task A_beginner_always_meets_somebody_to_play_and_nobody_out_of_reach_or_with_the_same_team()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        // Compares the base players, so another card of the same player also counts as the same.
        var team = (await player.Hub.GetFriendList())!.FriendList!.Where(card => card.InDeck).Select(card => card.BaseMasterId).ToList();
        for (var hour = 0; hour < 24; hour++)
        {
            server.Clock.Advance(TimeSpan.FromHours(1));
            // Moves 0.01 degrees north with each hour, so 24 places are tried at 24 times, the
            // last 0.23 degrees away.
            var map = (await player.Hub.GetTileStadiumsListWaiting(start.Latitude + hour * 0.01, start.Longitude, true))!;
            var rivals = map.Tiles!.SelectMany(tile => tile.StadiumList!).SelectMany(stadium => stadium.ChallengerUserList!).ToList();
            Assert.NotEmpty(rivals);
            foreach (var rival in rivals)
            {
                // A beginner must be able to win, so the rivals' levels have to stay low.
                Assert.InRange((await player.Hub.GetUserDetail(rival.UserKey))!.Level, 2, 8);
                Assert.DoesNotContain(rival.Players!, member => team.Contains(member!.BaseId));
            }
        }
    }

    [Fact]
    public async Task Visitors_now_and_then_take_on_the_users_team()
    {
        await using var server = await TestServer.Start();
        // Other days bring other visitors.
        server.Clock.SetTo(new(2031, 5, 7, 9, 0, 0));
        var player = await server.Join();
        var home = (await player.Hub.GetUserDetail(default))!.HomeStadium!.StadiumKey;
        for (var quarter = 0; quarter < 24; quarter++)
        {
            await player.Hub.TestCheckInStadium(home, start.Latitude, start.Longitude);
            server.Clock.Advance(Bots.VisitEvery);
            // The count itself isn't used. It is the look at the stadium after each step of the
            // clock.
            await player.Hub.GetStadiumUserCount(home);
        }

        var received = (await player.Hub.GetChallengerGameBattleRecords())!.ChallengedRecords!;
        // 24 steps must bring at least 3 battles, but no more than 16, so that not each visit is a
        // challenge.
        Assert.InRange(received.BattleList!.Length, 3, 16);
        // Three matches without a draw leave a winner each time, so the wins can be counted by
        // comparing the two numbers.
        Assert.All(received.BattleList, battle => Assert.Equal(3, battle.WinCount + battle.LoseCount));
        Assert.Equal(received.BattleList.Count(battle => battle.WinCount > battle.LoseCount), received.TotalWin);
    }

    [Theory]
    [InlineData(LANG_CODE.DE)]
    [InlineData(LANG_CODE.JA)]
    public async Task Who_skips_the_tutorial_supports_a_club_whose_fans_speak_the_same_language(LANG_CODE language)
    {
        await using var server = await TestServer.Start();
        var player = server.NewPlayer();
        var offer = await player.AskToStart();
        var user = await TestPlayer.SignIn(offer.LoginUrlInfoList![0].Url!);

        // Start is called directly because the language belongs to its request. The user key comes
        // from the sign-in just before.
        var start = await player.Rest.Connection.Start(new() { TerminalKey = player.Terminal, ClientVersion = "73.5", ClientLang = language }, user);
        var club = start!.UserDetail!.SupportTeamId;
        // The club may be any of several, so the test asks for a candidate with both this language
        // and this club.
        Assert.Contains(server.World.Bots.CandidatesFor(new(default, 1), language), bot => bot.Speaks == language && bot.SupportTeamId == club);
    }

    [Fact]
    public async Task They_are_users_like_all_others_and_answer_follow_requests()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var chat = (await player.Hub.SearchChatMessages2(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.World, start.Latitude, start.Longitude))!;
        var asking = Assert.Single((await player.Hub.GetUnapprovedFollowRequestList())!.UserList!);
        // Somebody other than the one who is asking, so that a request can be tried in each
        // direction.
        var other = chat.UserSimpleInfoList!.First(user => user.Key != asking.Key);

        var detail = (await player.Hub.GetUserDetail(other.Key))!;
        Assert.True(detail.Level > 1 && detail.Avatar is not null && detail.HomeStadium!.Name != "");
        Assert.Equal(3, detail.OtherUserState!.Deck!.Players!.Length);
        // Whole-number division: level 14 has no special skill, 44 has two, and from 45 on it
        // stays at three.
        Assert.Equal(Math.Min(3, detail.Level / 15), detail.DuelParameter!.SpecialSkills!.Length);
        Assert.True((await player.Hub.AllowUnapprovedFollowRequest(asking.Key))!.Ok);
        // The request is only pending at first. The answer comes within the five minutes by which
        // the clock then moves.
        Assert.Equal(FOLLOW_STATUS.Applying, (await player.Hub.SendFollowRequest(other.Key))!.FollowInfo!.FollowStatus);
        server.Clock.Advance(TimeSpan.FromMinutes(5));
        var news = (await player.Hub.GetChatInformation2(0, new()))!.NotificationList!;
        await server.Restart();
        await player.Connect();

        Assert.Contains(news, line => line.NotificationValue!.NotificationType == NOTIFICATION_TYPE.FollowRequestAccepted);
        // The list holds the one whose request was allowed too, so allowing it makes the user
        // follow back. Both must have survived the restart.
        Assert.Equal([asking.Key, other.Key], (await player.Hub.GetFollowList())!.UserList!.Select(user => user.Key));
        var again = (await player.Hub.SearchChatMessages2(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.World, start.Latitude, start.Longitude))!;
        // The restart must not change what was said. New lines may have followed, so only as many
        // as before are compared.
        Assert.Equal(chat.ChatMessageList!, again.ChatMessageList!.Take(chat.ChatMessageList!.Length));
    }

    /// <summary>An evening with the map open, in both chats, with a line of one's own each half hour.</summary>
    [Theory]
    [InlineData(LANG_CODE.DE, 16, 50.94, 6.96)]
    [InlineData(LANG_CODE.JA, 9, 35.6812, 139.7671)]
    [InlineData(LANG_CODE.EN, 17, 51.5, -0.12)]
    public async Task They_talk_in_the_language_of_the_user_and_answer_and_hardly_repeat_themselves(LANG_CODE language, int hour, double latitude, double longitude)
    {
        await using var server = await TestServer.Start();
        // The hours are in UTC and all mean six in the evening, with summer time in May: 16 for
        // Cologne, 9 for Tokyo, 17 for London.
        server.Clock.SetTo(new DateTime(2031, 5, 7, hour, 0, 0, DateTimeKind.Utc));
        var player = await server.Join();
        await player.Rest.Terminal.SetClientLang(language, player.Terminal);
        await player.Connect();
        // A club from a country where they speak otherwise.
        const long tranviaSur = 4062325168658186240;
        await player.Hub.ChangeSupportTeam(tranviaSur);
        var (home, club) = (new Dictionary<Ulid, ChatMessage2Value>(), new Dictionary<Ulid, ChatMessage2Value>());
        // The third value is one hour from now, the moment at which somebody is muted in the loop.
        var (answers, muted, from) = (0, Ulid.Empty, server.Clock.GetUtcNow().UtcDateTime.AddHours(1));
        // 480 steps of 30 seconds are four hours.
        for (var half = 0; half < 480; half++)
        {
            // Step 120 is one hour in. The first writer heard who isn't the user is muted and must
            // then fall silent.
            if (half == 120)
                Assert.True((await player.Hub.SetMute(muted = home.Values.First(line => line.UserKey != player.Key).UserKey, true))!.IsMute);
            // Every 30 minutes, so eight times, by turns a question (0, 120, 240, 360) and a
            // statement (60, 180, 300, 420).
            if (half % 60 == 0)
                await player.Hub.ChatSendMessage2(CHAT_TYPE.HomeStadiumChat, latitude, longitude, half % 120 == 0 ? $"Who is here {half}?" : $"I like it here {half}.");
            server.Clock.Advance(TimeSpan.FromSeconds(30));
            // Counts a step when somebody else speaks within 30 seconds of the user's line. Listen
            // stands first in the condition so that it runs in each step; behind the other test,
            // most lines would be missed.
            answers += await Listen(CHAT_TYPE.HomeStadiumChat, home) > 0 && half % 60 == 0 ? 1 : 0;
            await Listen(CHAT_TYPE.SupportTeamChat, club);
        }

        var lines = home.Values.Where(line => line.UserKey != player.Key).ToList();
        var speakers = server.World.Bots.Travellers(new(default, 1)).Where(bot => bot.Speaks == language).Select(bot => bot.Key).ToHashSet();
        // One for each of the user's eight lines, so none was left without an answer.
        Assert.Equal(8, answers);
        Assert.InRange(lines.Count, 70, 130);
        Assert.InRange(club.Count, 30, 90);
        // Fans are fewer, and run out of words earlier.
        foreach (var chat in new[] { lines, [.. club.Values.Where(line => line.CreateTime < from.AddHours(1))] })
        {
            var own = chat.Count(line => speakers.Contains(line.UserKey));
            // Of 100 lines at least 60 must come from speakers of the user's language; the rest
            // may be travellers from elsewhere.
            Assert.True(own >= 0.6 * chat.Count, $"{own} of {chat.Count} lines");
        }

        Assert.DoesNotContain(lines, line => line.UserKey == muted && line.CreateTime > from.AddMinutes(1));
        // In four hours no text may come twice in the stadium's chat, and at most four may turn up
        // in both chats.
        Assert.Equal(lines.Count, lines.Select(line => line.Message).Distinct().Count());
        Assert.InRange(lines.Select(line => line.Message).Intersect(club.Values.Select(line => line.Message)).Count(), 0, 4);

        async Task<int> Listen(CHAT_TYPE type, Dictionary<Ulid, ChatMessage2Value> heard)
        {
            var answer = (await player.Hub.SearchChatMessages2(type, CHAT_FIND_DISTANCE.KM_100, latitude, longitude))!;
            if (type == CHAT_TYPE.SupportTeamChat) Assert.All(answer.UserSimpleInfoList!, fan => Assert.Equal(tranviaSur, fan.SupportTeamId));
            // TryAdd fails for lines heard before, so overlapping answers count once. It stands
            // first so that the user's own lines are kept as well, though not counted.
            return answer.ChatMessageList!.Count(line => heard.TryAdd(line.MessageKey, line) && line.UserKey != player.Key);
        }
    }

    /// <summary>Whatever the hour is where they live.</summary>
    [Theory]
    [InlineData(LANG_CODE.DE, 1)]
    [InlineData(LANG_CODE.EN, -8)]
    public async Task Late_at_night_they_go_on_talking_but_nobody_greets_or_tells_the_time(LANG_CODE language, int hoursAhead)
    {
        await using var server = await TestServer.Start();
        server.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Here", TimeSpan.FromHours(hoursAhead), "", "");
        // Sets one o'clock at night in the zone given: with 1 hour ahead that is midnight UTC,
        // with -8 it is 9:00.
        server.Clock.SetTo(new DateTime(2031, 5, 7, 1, 0, 0, DateTimeKind.Utc).AddHours(-hoursAhead));
        var player = await server.Join();
        await player.Rest.Terminal.SetClientLang(language, player.Terminal);
        await player.Connect();
        var heard = new HashSet<string>();
        // 21 steps of ten minutes lead from 1:00 to 4:30, local time.
        for (var minute = 0; minute < 210; minute += 10)
        {
            server.Clock.Advance(TimeSpan.FromMinutes(10));
            var chat = (await player.Hub.SearchChatMessages2(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.World, start.Latitude, start.Longitude))!;
            heard.UnionWith(chat.ChatMessageList!.Select(line => line.Message!));
        }

        Assert.InRange(heard.Count, 45, 120);
        // Of each traveller's lines only those at index 5 to 14 may be heard at night; the first
        // five and those from 15 on must not.
        Assert.All(server.World.Bots.Travellers(new(default, 1)), bot => Assert.Empty(bot.Lines[..5].Concat(bot.Lines[15..]).Intersect(heard)));
    }

    [Fact]
    public async Task They_talk_of_what_the_user_has_done()
    {
        await using var server = await TestServer.Start();
        server.Clock.SetTo(new(2031, 5, 7, 9, 0, 0));
        var player = await server.Join();
        var name = (await player.Hub.GetUserDetail(default))!.Name!;
        var won = server.World.Master.Players.Rows.Last();
        // A look before the card is given. What was said until then is not collected.
        await Listen();
        server.World.Do(player.Key, call => call.GiveFriendPlayer(won.MasterId));

        var heard = new HashSet<string>();
        for (var minute = 0; minute < 10; minute++)
        {
            server.Clock.Advance(TimeSpan.FromMinutes(1));
            heard.UnionWith(await Listen());
        }

        // One line has to name both the user and the new player, in English or Japanese, as
        // speakers differ. The set holds a text once, though several looks return it.
        Assert.Single(heard, line => line.Contains(name) && (line.Contains(won.ShortNames!.EN!) || line.Contains(won.ShortNames.JA!)));

        async Task<IEnumerable<string>> Listen() =>
            (await player.Hub.SearchChatMessages2(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.World, start.Latitude, start.Longitude))!.ChatMessageList!
                .Select(line => line.Message!);
    }

    [Fact]
    public async Task Their_names_may_be_taken_already()
    {
        await using var server = await TestServer.Start();
        // Tomo isn't there every day.
        server.Clock.SetTo(new(2031, 5, 7, 9, 0, 0));
        var player = await server.Join();
        server.World.Do(player.Key, call => call.GiveItem(30003, 1));
        // The user takes the name before the chat is read, so the one whom the server plays has to
        // get another: Tomo 2.
        Assert.True((await player.Hub.ChangeUserName("Tomo"))!.Ok);

        var names = new HashSet<string>();
        for (var hour = 0; hour < 24; hour++)
        {
            server.Clock.Advance(TimeSpan.FromHours(1));
            var chat = await player.Hub.SearchChatMessages2(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.World, start.Latitude, start.Longitude);
            // Different people talk at different hours, so the names of a whole day are gathered
            // before Tomo 2 is looked for.
            names.UnionWith(chat!.UserSimpleInfoList!.Select(user => user.Name!));
        }

        Assert.Contains("Tomo 2", names);
        Assert.InRange(names.Count, 20, 41);
    }
}
