/*
 * Tests checking in at a stadium: how near one must be, what it brings and how often, who sees
 * whom there, and what happens to times and counts when the clock jumps. Players act through their
 * hubs, while items and stored data are reached directly through the server's world. Time moves
 * only as a test moves the clock, so each limit by hour, day or week is crossed on purpose.
 * Several steps rely on those before them, as bonuses already taken and items already used count
 * later on.
 */
namespace Vesk.Server.Tests.Stadiums;

public class CheckInTests
{
    /// <summary>Clients open the gate at 60 metres, and at 120 with a candy.</summary>
    [Fact]
    public async Task Near_means_what_it_means_on_the_map_and_a_little_more_for_a_late_phone()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var stadium = await player.Home();
        // The limit lies between 100 and 120 metres, which leaves 40 to 60 more than on the map.
        // The candy moves both by 60: 160 is let in and 180 is not.
        Assert.Equal((true, false), (await IsLetIn(100), await IsLetIn(120)));
        server.World.Do(player.Key, call => call.GiveItem(10016, 1));
        Assert.True((await player.Hub.UseItemOnMap(new() { ItemId = 10016, Number = 1 }))!.Ok);
        Assert.Equal((true, false), (await IsLetIn(160), await IsLetIn(180)));

        async Task<bool> IsLetIn(double metres)
        {
            var place = server.World.Do(player.Key, call => call.PlaceOf(stadium));
            // A degree of latitude is about 111,195 metres, so 100 metres are some 0.0009 degrees
            // to the north. Longitude stays as it is, since the length of its degrees changes with
            // latitude.
            return (await player.Hub.CheckInStadium2(new() { StadiumKey = stadium, Latitude = place.Latitude + metres / 111_195, Longitude = place.Longitude }))!.Ok;
        }
    }

    [Fact]
    public async Task A_check_in_brings_something_when_it_is_near_and_not_too_soon()
    {
        await using var server = await TestServer.Start();
        // Starting at nine leaves room for all visits in one day: 9:00, 10:01, 11:02 and 12:03.
        // Started at the present time, the test could run past midnight and get new bonuses.
        server.Clock.SetTo(DateTime.UtcNow.Date.AddDays(1).AddHours(9));
        var player = await server.Join();
        var stadium = await player.Home();
        var (before, income) = (Fortune(), server.World.Growth.Income);

        var first = await player.CheckIn(stadium);
        // At the same moment as the first: it succeeds, but brings nothing and keeps the key, so
        // it continues the same visit.
        var second = await player.CheckIn(stadium);
        var far = (await player.Hub.CheckInStadium2(new() { StadiumKey = stadium, Latitude = 1, Longitude = 1 }))!;

        Assert.Equal((true, true, 1, 3), (first.Ok, first.HasBonus, first.CheckinBonusCount, first.CheckinBonusMax));
        Assert.Equal([(PRESENT_TYPE.FreeCoin, income.CheckInCoins), (PRESENT_TYPE.Item, income.CheckInBalls)], first.CheckinBonusItems!.Select(item => (item.Type, item.Number)));
        // Read after both check-ins, so it also shows that the second one paid nothing.
        Assert.Equal((before.Coins + income.CheckInCoins, before.Balls + income.CheckInBalls), Fortune());
        Assert.Equal((true, false, first.CheckinKey), (second.Ok, second.HasBonus, second.CheckinKey));
        Assert.Equal((false, ERROR_CODE.StadiumCheckinFarAway), (far.Ok, far.ErrorCode));
        // Even a refusal carries the details of the stadium, so a client can show it from afar.
        Assert.NotEmpty(far.StadiumDetail!.StadiumPlayerList!);

        // Three times a day, an hour apart; a pass makes it once more.
        for (var visit = 2; visit <= 3; visit++)
        {
            server.Clock.Advance(TimeSpan.FromMinutes(61));
            Assert.True((await player.CheckIn(stadium)).HasBonus);
        }

        // More than an hour has passed again, so it is the limit of three a day that withholds the
        // bonus here.
        server.Clock.Advance(TimeSpan.FromMinutes(61));
        Assert.False((await player.CheckIn(stadium)).HasBonus);
        // Two passes, so that the second use is refused because of the first and not for want of
        // an item.
        server.World.Do(player.Key, call => call.GiveItem(30004, 2));
        Assert.True((await player.Hub.UseItemOnStadium(stadium, new() { ItemId = 30004, Number = 1 }))!.Ok);
        Assert.Equal(ERROR_CODE.ItemNotUse, (await player.Hub.UseItemOnStadium(stadium, new() { ItemId = 30004, Number = 1 }))!.ErrorCode);
        // The pass works at once, without another hour of waiting, and for one check-in only.
        Assert.True((await player.CheckIn(stadium)).HasBonus);
        Assert.False((await player.CheckIn(stadium)).HasBonus);

        // From 12:03 this leads to 00:03 of the next day. The count starts again at 1, and the
        // maximum is back at 3 without the pass.
        server.Clock.Advance(TimeSpan.FromHours(12));
        var tomorrow = await player.CheckIn(stadium);
        Assert.Equal((true, 1, 3), (tomorrow.HasBonus, tomorrow.CheckinBonusCount, tomorrow.CheckinBonusMax));

        (int Coins, int Balls) Fortune() => server.World.Do(player.Key, call => (call.Read<Wallet>().FreeCoins, call.CountItem(10001)));
    }

    [Fact]
    public async Task A_clock_that_was_ahead_holds_nothing_up()
    {
        await using var server = await TestServer.Start();

        // In the middle of a week: a new one has hardly any visitors yet.
        server.Clock.SetTo(new(2031, 5, 7, 12, 0, 0));
        var player = await server.Join();
        var stadium = await player.Home();
        // One for each of the two rounds of play.
        server.World.Do(player.Key, call => call.GiveItem(10024, 2));
        await Play();

        // Everything stored in the first round now lies 400 days ahead. Compared carelessly, such
        // times would block bonuses, items and visitors for more than a year.
        server.Clock.Advance(TimeSpan.FromDays(-400));
        await Play();

        // Goes through things that depend on stored times: the check-in bonus, the login bonus, an
        // item, the chat and the visitors. Each must work in both rounds.
        async Task Play()
        {
            Assert.True((await player.CheckIn(stadium)).HasBonus);
            Assert.NotEmpty((await player.Hub.CheckLoginBonus())!.BonusList!);
            Assert.True((await player.Hub.UseItemOnMap(new() { ItemId = 10024, Number = 1 }))!.Ok);
            Assert.NotEmpty((await player.Hub.SearchChatMessages2(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.World, 35.68, 139.77))!.ChatMessageList!);
            var visitors = new HashSet<Ulid>();
            // Four steps of 17 minutes, 68 in all, give visitors time to come and go. Their keys
            // are gathered over all steps.
            for (var quarter = 0; quarter < 4; quarter++)
            {
                server.Clock.Advance(TimeSpan.FromMinutes(17));
                Assert.True((await player.Hub.GetStadiumDetailData(stadium))!.NiceUserList!.Length >= 4);
                // Copied into an array inside the call, so the stored visits are not read after it
                // has ended.
                visitors.UnionWith(server.World.Do(player.Key, call => call.Documents.Read<StadiumVisitors>(stadium).Visits.Select(visit => visit.Key).ToArray()));
            }

            // The player has checked in and may be among the visitors, so a single key would prove
            // nothing.
            Assert.True(visitors.Count > 1, "Nobody comes any more.");
        }
    }

    [Fact]
    public async Task What_comes_after_a_clock_was_ahead_is_marked_as_new()
    {
        await using var server = await TestServer.Start();
        var (player, friend) = (await server.Join(), await server.Join());
        // The view times are set while the clock is ahead. Once it is back, they lie 400 days in
        // the future, and whatever arrives then is older than the last look but must still count
        // as new.
        server.Clock.Advance(TimeSpan.FromDays(400));
        var now = server.Clock.GetUtcNow().UtcDateTime;
        await player.Hub.UpdateInformationViewTime(now);
        await player.Hub.UpdateItemListViewTime(now);
        await player.Hub.UpdatePresentBoxViewTime(now);
        await player.Hub.UpdateUnapprovedFollowRequestViewTime(now);
        await player.Hub.UpdateFriendListViewTime(now);
        server.Clock.Advance(TimeSpan.FromDays(-400));

        server.World.Do(player.Key, call => call.SendPresent(PRESENT_TYPE.FreeCoin, 0, 1));
        server.World.Do(player.Key, call => call.GiveItem(10019, 1));
        await friend.Hub.SendFollowRequest(player.Key);

        var counts = (await player.Hub.GetMapMenuInformation())!.NewCounts!;
        // All five counts must be above zero; one comparison with a view time in the future would
        // leave its count at 0.
        Assert.DoesNotContain(0, new[] { counts.InformationNewsCount, counts.ItemCount, counts.PresentBoxCount, counts.FollowRequestCount, counts.FriendCount });
        Assert.True((await player.Hub.GetPresentBoxList())!.ItemList![0].NewFlag);
    }

    [Fact]
    public async Task What_came_while_a_clock_was_ahead_is_no_longer_new_once_seen()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        // The reverse of the test above: here the things carry a time in the future and the look
        // at them comes at an earlier one. They must not stay new for 400 days.
        server.Clock.Advance(TimeSpan.FromDays(400));
        server.World.Do(player.Key, call => call.GiveItem(10019, 1));
        await player.Hub.TestAddFriendPlayer(player.Key, server.World.Master.Players.Rows[^1].MasterId);
        server.Clock.Advance(TimeSpan.FromDays(-400));

        var now = server.Clock.GetUtcNow().UtcDateTime;
        await player.Hub.UpdateItemListViewTime(now);
        await player.Hub.UpdateFriendListViewTime(now);

        var counts = (await player.Hub.GetMapMenuInformation())!.NewCounts!;
        Assert.Equal((0, 0), (counts.ItemCount, counts.FriendCount));
    }

    [Fact]
    public async Task Days_end_when_the_clock_of_the_player_says_so()
    {
        await using var server = await TestServer.Start();
        server.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Tokyo", TimeSpan.FromHours(9), null, null);
        // The clock is set in UTC: 14:50 is 23:50 in a zone nine hours ahead, ten minutes before
        // the player's day ends.
        server.Clock.SetTo(new(2031, 5, 7, 14, 50, 0));
        var player = await server.Join();
        await player.Hub.CheckLoginBonus();
        // A second call on the same day has no list at all, which is how a bonus already given is
        // told from a new one.
        Assert.Null((await player.Hub.CheckLoginBonus())!.BonusList);

        // Now it is 15:10 in UTC, still 7 May, but 00:10 on 8 May for the player.
        server.Clock.Advance(TimeSpan.FromMinutes(20));

        Assert.NotNull((await player.Hub.CheckLoginBonus())!.BonusList);
        var week = (await player.Hub.GetStadiumContributionRanking(await player.Home()))!;
        // 27 April 15:00 in UTC is midnight of Monday, 28 April, nine hours ahead. The current
        // week began on 5 May, so the ranking is that of the week before.
        Assert.Equal(new DateTime(2031, 4, 27, 15, 0, 0), week.AggregatingStartTime);
    }

    [Fact]
    public async Task Visitors_see_each_other_until_they_leave()
    {
        await using var server = await TestServer.Start();
        var (anna, ben) = (await server.Join(), await server.Join());
        var stadium = await anna.Home();
        await anna.CheckIn(stadium);

        Assert.Contains((await ben.CheckIn(stadium)).StadiumDetail!.NiceUserList!, user => user.Key == anna.Key);
        var waiting = Assert.Single(await Challengers(), challenger => challenger.UserKey == anna.Key);
        // The challenger brings players of the type for other users, with a strength above zero.
        Assert.Contains(waiting.Players!, player => player is { PlayerType: DUEL_PLAYER_TYPE.OtherUser, DuelParameter.Cp: > 0 });
        // Ben has checked in as well, but is not offered himself as a challenger.
        Assert.DoesNotContain(await Challengers(), challenger => challenger.UserKey == ben.Key);

        await anna.Leave(stadium);
        Assert.DoesNotContain(await Challengers(), challenger => challenger.UserKey == anna.Key);
        // Leaving ends the check-in, so leaving a second time finds none.
        Assert.Equal(ERROR_CODE.StadiumCheckinNotFound, (await anna.Hub.LeaveStadium2(new() { StadiumKey = stadium }))!.ErrorCode);

        async Task<IEnumerable<ChallengerUserInfo>> Challengers()
        {
            var (latitude, longitude) = server.World.Do(ben.Key, call => call.PlaceOf(stadium));
            // Asks the server anew at each call, as the answer changes when Anna leaves. Single
            // also demands that the stadium is in just one of the tiles.
            return (await ben.Hub.GetTileStadiumsListWaiting(latitude, longitude, true))!.Tiles!.SelectMany(tile => tile.StadiumList!)
                .Single(found => found.StadiumKey == stadium).ChallengerUserList!;
        }
    }

    [Fact]
    public async Task Who_looks_at_the_map_is_told_when_somebody_comes()
    {
        await using var server = await TestServer.Start();
        var (anna, ben) = (await server.Join(), await server.Join());
        var stadium = await anna.Home();
        var (latitude, longitude) = server.World.Do(ben.Key, call => call.PlaceOf(stadium));
        // Looking at the map is what makes Ben a listener for this area; without it he would have
        // no reason to be told.
        await ben.Hub.GetTileStadiumsListWaiting(latitude, longitude, true);
        // Two minutes without another look must not end his interest.
        server.Clock.Advance(TimeSpan.FromMinutes(2));

        await anna.CheckIn(stadium);

        // The message is pushed to Ben's client and arrives in real time, so this waits up to ten
        // real seconds whatever the test clock says. It takes one message, which has to be the one
        // about the tiles.
        Assert.True(ben.Heard.TryTake(out var message, TimeSpan.FromSeconds(10)));
        Assert.Equal("UpdateTileStadiumList", message);
    }
}
