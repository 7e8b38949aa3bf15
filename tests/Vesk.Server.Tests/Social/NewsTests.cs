/*
 * Checks the notices a player finds on asking, about things that happened while the player was
 * away or that others did. The tests set the clock to a Wednesday noon, cause something through
 * hub calls or directly in the server's world, move the clock and read the list with Told. Notices
 * stay in the list after being read, so the tests count them or compare their keys to find out
 * whether something was told twice.
 */
using Vesk.Server.Tests.Stadiums;

namespace Vesk.Server.Tests.Social;

/// <summary>Notices of what goes on without the user.</summary>
public class NewsTests
{
    [Fact]
    public async Task A_week_at_home_is_told_once()
    {
        await using var server = await TestServer.Start();
        server.Clock.SetTo(new(2031, 5, 7, 12, 0, 0));
        var player = await server.Join();
        var home = await player.Home();
        await player.Hub.TestSetStadiumLevel(home, 40);
        // Nobody else is given points here, so 2000 are meant to put the player first in the
        // week's ranking.
        await player.Hub.TestAddStadiumPoint(player.Key, home, 2000);
        await Told(player);

        // From a Wednesday, seven days pass one Monday, so one week of the ranking closes.
        server.Clock.Advance(TimeSpan.FromDays(7));
        var news = await Told(player);

        var types = news.Select(notice => notice.NotificationValue!.NotificationType).ToList();
        // Passes only if the type occurs exactly once; other types may be in the list beside it.
        Assert.Single(types, NOTIFICATION_TYPE.StadiumLevelDown);
        Assert.Single(types, NOTIFICATION_TYPE.NewStadiumPointRanking);
        Assert.Single(types, NOTIFICATION_TYPE.RewardChangeStadiumName);
        // A brace left in the text would mean that a placeholder was not filled in.
        Assert.All(news, notice => Assert.DoesNotContain("{", notice.Message, StringComparison.Ordinal));
        // Asking again neither removes notices nor adds the same ones a second time.
        Assert.Equal(news.Length, (await Told(player)).Length);
    }

    /// <summary>The right to name a stadium may last longer, and users are reminded of it.</summary>
    [Theory]
    [InlineData(7), InlineData(14)]
    public async Task A_first_place_is_told_once(int daysAway)
    {
        await using var server = await TestServer.Start();
        server.Clock.SetTo(new(2031, 5, 7, 12, 0, 0));
        var player = await server.Join();
        var home = await player.Home();
        await player.Hub.TestAddStadiumPoint(player.Key, home, 2000);

        var told = new List<string>();
        // Only the first step varies. With 14 days, the points of 7 May lie two weeks back on 21
        // May, with an empty week between, and the first place must still be told.
        for (var week = 0; week < 4; week++)
        {
            server.Clock.Advance(TimeSpan.FromDays(week == 0 ? daysAway : 7));
            // Earlier notices of this type remain in the list, so the last one is taken. If there
            // is none at all, this throws.
            told.Add((await Told(player)).Last(notice => notice.NotificationValue!.NotificationType == NOTIFICATION_TYPE.RewardChangeStadiumName).Message!);
            // A single point keeps the player in the ranking of the week that has just begun,
            // ready for the next round.
            await player.Hub.TestAddStadiumPoint(player.Key, home, 1);
        }

        var name = (await player.Hub.GetStadiumSimpleInfo(home))!.Name;
        var reminder = $"You may rename {name}.";
        // The first place is announced once, and the three later weeks bring the reminder only.
        Assert.Equal([$"First place at {name}. You may rename it.", reminder, reminder, reminder], told);
    }

    [Fact]
    public async Task Others_on_the_map_hear_of_supporters_and_boosters_as_long_as_they_help()
    {
        await using var server = await TestServer.Start();
        server.Clock.SetTo(new(2031, 5, 7, 12, 0, 0));
        var (anna, ben) = (await server.Join(), await server.Join());
        var stadium = await anna.Home();
        var place = server.World.Do(ben.Key, call => call.PlaceOf(stadium));
        // Ben has to look at the map around the stadium first, as the notices are for those who
        // are there.
        await ben.Hub.GetTileStadiumsListWaiting(place.Latitude, place.Longitude, true);
        server.World.Do(anna.Key, call =>
        {
            call.GiveItem(10019, 1);
            call.GiveItem(60001, 1);
        });
        Assert.True((await anna.Hub.UseItemOnStadium(stadium, new() { ItemId = 10019, Number = 1 }))!.Ok);
        Assert.True((await anna.Hub.UseItemOnStadium(stadium, new() { ItemId = 60001, Number = 1 }))!.Ok);

        var news = (await Told(ben)).Select(notice => notice.NotificationValue!).ToList();
        Assert.Equal(stadium, news.Single(notice => notice.NotificationType == NOTIFICATION_TYPE.EliteSupporterUsed).StadiumKey);
        var booster = news.Single(notice => notice.NotificationType == NOTIFICATION_TYPE.CheckinBonusStadium);
        // With the DateTime limit, LimitTick is a moment in ticks, so it is compared with the
        // clock.
        Assert.Equal((NOTIFICATION_LIMIT_TYPE.DateTime, true), (booster.LimitType, booster.LimitTick > server.Clock.GetUtcNow().Ticks));
        // Who used the item is not told of it.
        Assert.DoesNotContain(await Told(anna), notice => notice.NotificationValue!.NotificationType == NOTIFICATION_TYPE.EliteSupporterUsed);

        // The notice about the booster lives as long as its effect: once that is switched off, it
        // is gone from Ben's list.
        await anna.Hub.TestDisableStadiumItem(stadium, ITEM_TYPE.CheckinBooster);
        Assert.DoesNotContain(await Told(ben), notice => notice.NotificationValue!.NotificationType == NOTIFICATION_TYPE.CheckinBonusStadium);
    }

    [Fact]
    public async Task A_great_footballer_nearby_is_told_with_the_minutes_left_and_not_too_often()
    {
        await using var server = await TestServer.Start();
        server.Clock.SetTo(new(2031, 5, 7, 12, 0, 0));
        var player = await server.Join();
        await player.Hub.TestSetUserLevel(player.Key, 40);
        var place = server.World.Do(player.Key, call => call.PlaceOf(call.Read<Profile>().HomeStadium));
        await player.Hub.GetTileStadiumsListWaiting(place.Latitude, place.Longitude, true);
        // The same notice comes back in reading after reading while it is valid, so keys are
        // collected instead of counting replies.
        var told = new HashSet<Ulid>();
        // One reading a minute for four hours, so that a notice which lasts some minutes is not
        // missed.
        for (var minute = 0; minute < 240; minute++)
        {
            foreach (var star in (await Told(player)).Where(notice => notice.NotificationValue!.NotificationType == NOTIFICATION_TYPE.AppearSRankStadiumPlayer))
            {
                Assert.Equal(NOTIFICATION_LIMIT_TYPE.Minute, star.NotificationValue!.LimitType);
                // With the Minute limit, LimitTick is a length of time and not a moment: the time
                // left, at most 15 minutes.
                Assert.InRange(TimeSpan.FromTicks(star.NotificationValue.LimitTick!.Value).TotalMinutes, 0, 15);
                told.Add(star.MessageKey);
            }

            server.Clock.Advance(TimeSpan.FromMinutes(1));
        }

        // Two different notices in 240 minutes: more would be too often, fewer would mean that
        // some were not told.
        Assert.Equal(2, told.Count);
    }

    static async Task<ChatMessage2Value[]> Told(TestPlayer player) => (await player.Hub.GetChatInformation2(0, new()))!.NotificationList!;
}
