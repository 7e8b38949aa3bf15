/*
 * Checks the present box and the daily login bonus from the player's side, against a server that
 * each test starts for itself. A test joins a player, prepares the bag or the box through Test
 * operations or directly in the server's world, moves the server's clock, and reads the outcome
 * through the player's hub. Tests share no state, but within one the order of steps counts, since
 * free room and time decide what becomes of a present.
 */
namespace Vesk.Server.Tests.Economy;

public class PresentTests
{
    const int EnergyBall = 10001;

    /// <summary>
    /// DateTime.MaxValue alone has an unspecified kind, so it is marked as UTC like the clock times
    /// it is passed along with.
    /// </summary>
    static readonly DateTime never = DateTime.SpecifyKind(DateTime.MaxValue, DateTimeKind.Utc);

    [Fact]
    public async Task As_many_presents_as_fit_are_received_and_the_rest_waits()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        await player.Hub.TestSetUserItem(player.Key, EnergyBall, 0);
        var others = (await player.Hub.GetGlobalShopItemList())!.BagUsed;
        // The bag holds 300, and everything else in it was counted while the balls stood at 0.
        // With 40 other items, say, this sets 255 balls, so that 295 places are taken and exactly
        // 5 are free.
        await player.Hub.TestSetUserItem(player.Key, EnergyBall, 300 - others - 5);
        var now = server.Clock.GetUtcNow().UtcDateTime;
        // Lasts one hour while the clock moves on by two, so it must count nowhere: were it still
        // there, the room needed would be 9 instead of 8.
        await player.Hub.TestAddPresentBox(player.Key, new() { Type = PRESENT_TYPE.Item, Id = EnergyBall, Number = 1 }, now, now.AddHours(1));
        await player.Hub.TestAddPresentBox(player.Key, new() { Type = PRESENT_TYPE.Item, Id = EnergyBall, Number = 8 }, now, never);
        await player.Hub.TestAddPresentBox(player.Key, new() { Type = PRESENT_TYPE.FreeCoin, Number = 70 }, now, never);

        server.Clock.Advance(TimeSpan.FromHours(2));
        Assert.Equal((ERROR_CODE.UserItemLimitOfItemTotalCount, 295, 300, 8), Room(await player.Hub.OpenAllPresentBox(dryRun: true)));
        // The dry run has moved nothing, so this one still starts at 295. It takes the coins,
        // which need no room, and 5 of the 8 balls, and answers Ok although 3 stay behind. The run
        // after it can move nothing and gets the error.
        Assert.Equal((ERROR_CODE.Ok, 300, 300, 3), Room(await player.Hub.OpenAllPresentBox(dryRun: false)));
        Assert.Equal((ERROR_CODE.UserItemLimitOfItemTotalCount, 300, 300, 3), Room(await player.Hub.OpenAllPresentBox(dryRun: false)));
        var left = Assert.Single((await player.Hub.GetPresentBoxList())!.ItemList!);
        Assert.Equal(ERROR_CODE.UserItemLimitOfItemTotalCount, (await player.Hub.OpenPresentBox(left.PresentBoxKey))!.ErrorCode);

        await player.Hub.DropItem(new() { ItemId = EnergyBall, Number = 2 });
        // Two free places take 2 of the 3 waiting balls. Opening a single present thus also
        // succeeds in part, and the box keeps the remaining 1.
        Assert.True((await player.Hub.OpenPresentBox(left.PresentBoxKey))!.Ok);
        Assert.Equal(1, Assert.Single((await player.Hub.GetPresentBoxList())!.ItemList!).Number);

        static (ERROR_CODE, int, int, int) Room(PresentBoxOpenAllResponse? answer) => (answer!.ErrorCode, answer.BagUsed, answer.BagMax, answer.NeedBag);
    }

    [Fact]
    public async Task Every_kind_of_present_reaches_whom_it_is_for()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var friends = (await player.Hub.GetFriendList())!.FriendList!.Select(friend => friend.MasterId).ToArray();
        // Somebody whose card the player does not have yet, because a longer list of cards is how
        // Belongings notices this present.
        var footballer = server.World.Master.Players.Rows.First(row => !friends.Contains(row.MasterId));
        var award = server.World.Awards.All.Rows.First(row => row.Deed == Deed.DuelWon);
        const int bagPocket = 40001;
        (PRESENT_TYPE Type, long Id, int Number)[] presents =
        [
            (PRESENT_TYPE.Item, EnergyBall, 2), (PRESENT_TYPE.Item, bagPocket, 1), (PRESENT_TYPE.FreeCoin, 0, 3), (PRESENT_TYPE.PaidCoin, 0, 4),
            (PRESENT_TYPE.FriendPlayer, footballer.MasterId, 1), (PRESENT_TYPE.FriendHeart, footballer.BaseId, 5), (PRESENT_TYPE.Emblem, award.AwardId, 1),
        ];
        foreach (var (type, id, number) in presents)
        {
            await player.Hub.TestAddPresentBox(player.Key, new() { Type = type, Id = id, Number = number }, server.Clock.GetUtcNow().UtcDateTime, never);
            // Taken when the present is already in the box, so that a difference can come only
            // from opening it. Single holds below because each present is opened before the next
            // is added.
            var before = await Belongings();
            Assert.True((await player.Hub.OpenPresentBox((await player.Hub.GetPresentBoxList())!.ItemList!.Single().PresentBoxKey))!.Ok);
            Assert.NotEqual(before, await Belongings());
        }

        // Two results differ as soon as one value does, so 2 balls show in Balls and a pocket
        // shows in Room. A new kind of present needs a value here that it changes, or the loop
        // fails even when the present arrives.
        async Task<(int Balls, int Room, int Free, int Paid, int Cards, int Hearts, int Awards)> Belongings()
        {
            var (state, cards) = ((await player.Hub.GetUserDetail(default))!.UserState!, (await player.Hub.GetFriendList())!);
            return (
                server.World.Do(player.Key, call => call.CountItem(EnergyBall)), state.ItemBoxMax, state.FreeCoin, state.PaidCoin, cards.FriendList!.Length,
                cards.FriendBaseList!.Sum(person => person.Heart), (await player.Hub.GetEmblemList(EMBLEM_TYPE.None, EMBLEM_RANK.None))!.EmblemList!.Length);
        }
    }

    /// <summary>Also for whoever never looks into the box, and whatever a wrong clock says.</summary>
    [Fact]
    public async Task Nothing_earned_is_lost_when_the_bag_is_full()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        await player.Hub.TestSetUserItem(player.Key, EnergyBall, 0);
        // The argument is worked out before the call is made, so BagUsed is read while the player
        // has no balls. The bag ends up at 297 of 300.
        await player.Hub.TestSetUserItem(player.Key, EnergyBall, 297 - (await player.Hub.GetGlobalShopItemList())!.BagUsed);
        var now = server.Clock.GetUtcNow().UtcDateTime;
        await player.Hub.TestAddPresentBox(player.Key, new() { Type = PRESENT_TYPE.FreeCoin, Number = 70 }, now, now.AddDays(30));

        // The coins have a limit of 30 days and are long past it now. The gifts that follow must
        // not clear them away, because the clock returns to day 1 and they are valid again.
        server.Clock.Advance(TimeSpan.FromDays(1000));
        for (var gift = 0; gift < 400; gift++)
            server.World.Do(player.Key, call => call.Give(PRESENT_TYPE.Item, EnergyBall, 10));
        // Present is the part of a gift that went to the box. The bag has long been full, so that
        // is all 10.
        Assert.Equal(10, server.World.Do(player.Key, call => call.Give(PRESENT_TYPE.Item, EnergyBall, 10)).Present);
        server.Clock.Advance(TimeSpan.FromDays(-999));

        var presents = (await player.Hub.GetPresentBoxList())!.ItemList!;
        // 401 gifts of 10 make 4010 balls, of which 3 filled the bag. The other 4007 form one
        // present instead of one for each gift.
        Assert.Equal([(PRESENT_TYPE.FreeCoin, 70), (PRESENT_TYPE.Item, 4010 - 3)], presents.Select(present => (present.Type, present.Number)));
        Assert.Equal(never, presents[1].LimitTime);
        Assert.Equal(2, (await player.Hub.GetMapMenuInformation())!.NewCounts!.PresentBoxCount);
    }

    [Fact]
    public async Task Presents_are_told_once_and_only_as_long_as_one_waits()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        // Three sends of different items must lead to one notice, so a notice speaks for the box
        // and not for a single present.
        foreach (var item in new[] { EnergyBall, 10002, 10003 })
            server.World.Do(player.Key, call => call.SendPresent(PRESENT_TYPE.Item, item, 1));
        Assert.Equal(1, await Told());
        Assert.True((await player.Hub.OpenAllPresentBox(dryRun: false))!.Ok);
        Assert.Equal(0, await Told());

        async Task<int> Told() =>
            (await player.Hub.GetChatInformation2(0, new()))!.NotificationList!.Count(notice => notice.NotificationValue!.NotificationType == NOTIFICATION_TYPE.NewUserPresentBox);
    }

    /// <summary>Those who play past midnight were last here on the day on which they come back.</summary>
    [Fact]
    public async Task Each_day_on_which_somebody_plays_counts_also_past_midnight()
    {
        const long playOnSevenDays = 300000008;
        await using var server = await TestServer.Start();
        // An hour before midnight, so that the 1.5 hours below carry each evening into the next
        // day.
        server.Clock.SetTo(new(2031, 5, 7, 23, 0, 0));
        var player = await server.Join();
        for (var evening = 0; evening < 3; evening++)
        {
            // The map opens at the start and after each visit to a stadium.
            await player.Hub.CheckLoginBonus();
            await player.Hub.CheckLoginBonus();
            // The visit ends at 00:30 and the player is back at 23:00 on that same date. A count
            // that only looked for a new date since the last visit would stay at 1.
            server.Clock.Advance(TimeSpan.FromHours(1.5));
            await server.Restart();
            server.Clock.Advance(TimeSpan.FromHours(22.5));
            await player.Connect();
        }

        var missions = (await player.Hub.GetMissionProgressList(MISSION_TYPE.Achievements, 0, -1))!.MissionList!;
        // The evenings of 7, 8 and 9 May count once each, despite two checks. The last Connect
        // falls on 10 May but no check follows it, so the progress is 3 and not 4.
        Assert.Equal(3, missions.Single(mission => mission.MissionId == playOnSevenDays).Progress);
    }

    [Fact]
    public async Task Each_day_brings_one_login_bonus_and_the_second_bonus_never_ends()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var days = new List<int>();
        // Seven days of the first bonus, fourteen of the second, and one more to see the second
        // start over at day 1.
        for (var day = 0; day < 7 + 14 + 1; day++)
        {
            var bonus = Assert.Single((await player.Hub.CheckLoginBonus())!.BonusList!);
            // BonusDay counts from 1, the list of presents from 0.
            Assert.Equal(bonus.PresentItemList![bonus.BonusDay - 1].Id, bonus.GetItem!.Id);
            days.Add(bonus.BonusDay);
            Assert.Null((await player.Hub.CheckLoginBonus())!.BonusList);
            server.Clock.Advance(TimeSpan.FromDays(1));
        }

        Assert.Equal([.. Enumerable.Range(1, 7), .. Enumerable.Range(1, 14), 1], days);
    }
}
