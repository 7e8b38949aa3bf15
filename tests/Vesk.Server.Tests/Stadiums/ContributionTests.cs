/*
 * Checks what points collected at a stadium bring: a place in the ranking of the week, ownership,
 * gold for the first place, the right to one new name, and presents for points at home. Each test
 * starts a server of its own, lets users join, adds points through the hub and moves the server's
 * clock into later weeks. Calls made after that show what the past week has brought. The gold can
 * be claimed at the stadium or turn up later in the present box, and the tests watch that a week
 * pays it once, whatever happens in between.
 */
namespace Vesk.Server.Tests.Stadiums;

public class ContributionTests
{
    [Fact]
    public async Task The_best_of_the_week_gets_gold_at_home_and_may_rename_the_stadium_once()
    {
        await using var server = await TestServer.Start();
        var (anna, ben) = (await server.Join(), await server.Join());
        var stadium = await anna.Home();
        await anna.Hub.TestAddStadiumPoint(anna.Key, stadium, 900);
        await ben.Hub.TestAddStadiumPoint(ben.Key, stadium, 400);

        var running = (await ben.Hub.GetStadiumContributionRanking2(stadium))!.ProvisionalRanking!;
        // Neighbours can stand in this list as well, so just the first two entries are compared.
        // 900 and 400 points must be enough to beat them.
        Assert.Equal([(anna.Key, 1, 900), (ben.Key, 2, 400)], running.RankingList!.Take(2).Select(user => (user.Key, user.Ranking, user.StadiumPoint)));
        Assert.Equal((2, 400), (running.MyRanking, running.MyPoint));
        // The right to a name comes with the end of the week, so even the leader is refused while
        // it is running.
        Assert.Equal(ERROR_CODE.RewardIsNotFound, (await anna.Hub.ChangeStadiumNameByReward(stadium, "Too early"))!.ErrorCode);

        // Who is still there when the week ends hears of it with the next check-in.
        await anna.CheckIn(stadium);
        server.Clock.Advance(TimeSpan.FromDays(7));
        // This call comes before the check-in of the new week and must not use up the prize, since
        // HasBonusList is still expected to be true below.
        await anna.Hub.GetStadiumContributionReward(stadium);
        Assert.Equal(anna.Key, (await anna.CheckIn(stadium)).StadiumDetail!.Owner!.Key);
        var result = (await anna.Hub.GetStadiumContributionRanking(stadium))!;
        // 910 is 900 points plus 10 for the check-in made before the week ended. The check-in just
        // made belongs to the new week and must not show up here.
        Assert.Equal((true, 1, 910), (result.HasBonusList, result.MyRanking, result.MyPoint));
        Assert.Equal([(2, FirstPrize(server))], result.BonusItemList!.Select(prize => (prize.ItemId, prize.Number)));
        // Read right before the claims, so that the difference is the prize alone.
        var gold = Gold();
        // The second claim gets the same answer as the first, yet the gold may grow by one prize
        // and not by two.
        for (var time = 0; time < 2; time++)
            Assert.Equal(STADIUM_CONTRIBUTION_REWARD_TYPE.NamingRights, (await anna.Hub.GetStadiumContributionReward(stadium))!.Reward);
        Assert.Equal(gold + FirstPrize(server), Gold());
        Assert.False((await anna.Hub.GetStadiumContributionRanking(stadium))!.HasBonusList);

        Assert.Equal(ERROR_CODE.StadiumNameTooLong, (await anna.Hub.CheckStadiumName(new string('x', 31)))!.ErrorCode);
        // Second place brings no name. Neither this refusal nor the check of a name before it uses
        // up Anna's right.
        Assert.Equal(ERROR_CODE.RewardIsNotFound, (await ben.Hub.ChangeStadiumNameByReward(stadium, "Ben's"))!.ErrorCode);
        Assert.True((await anna.Hub.ChangeStadiumNameByReward(stadium, "Anna's Corner"))!.Ok);
        Assert.Equal("Anna's Corner", (await ben.Hub.GetStadiumSimpleInfo(stadium))!.Name);
        Assert.Equal(ERROR_CODE.RewardIsNotFound, (await anna.Hub.ChangeStadiumNameByReward(stadium, "Once more"))!.ErrorCode);

        int Gold() => server.World.Do(anna.Key, call => call.Read<Wallet>().PaidCoins);
    }

    /// <summary>Others may have played meanwhile, until that week was forgotten.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Whoever_stays_away_for_long_finds_the_prize_of_the_week_among_the_presents_once(bool othersPlay)
    {
        await using var server = await TestServer.Start();
        // 7 May 2031 is a Wednesday. The message of the prize names the Monday of its week, hence
        // the 5 May below.
        server.Clock.SetTo(new(2031, 5, 7, 12, 0, 0));
        var (anna, ben) = (await server.Join(), await server.Join());
        await anna.Hub.TestAddStadiumPoint(anna.Key, await anna.Home(), 2000);
        // Six rounds take the clock from 7 May to 18 June, with a restart in each, so the prize
        // cannot depend on what a running server holds in memory.
        for (var week = 0; week < 6; week++)
        {
            server.Clock.Advance(TimeSpan.FromDays(7));
            await server.Restart();
            await ben.Connect();
            // With others playing there are new points in each later week; without them Ben merely
            // connects. Anna's prize must outlast both.
            if (othersPlay) await ben.CheckIn(await ben.Home());
        }

        // The first visit must find the prize and the second the same single one: a restart and a
        // new connection may not pay it again.
        for (var visit = 0; visit < 2; visit++)
        {
            await server.Restart();
            await anna.Connect();
            var prize = Assert.Single((await anna.Hub.GetPresentBoxList())!.ItemList!);
            Assert.Equal((PRESENT_TYPE.PaidCoin, FirstPrize(server), "Prize for the week of 5 May"), (prize.Type, prize.Number, prize.Message!.EN));
        }
    }

    [Fact]
    public async Task A_computer_that_sleeps_for_long_with_the_game_open_loses_no_prize()
    {
        await using var server = await TestServer.Start();
        server.Clock.SetTo(new(2031, 5, 7, 12, 0, 0));
        var player = await server.Join();
        await player.Hub.TestAddStadiumPoint(player.Key, await player.Home(), 2000);
        // Ten weeks pass in one step, with no call and no restart in between, so they have to be
        // caught up all at once.
        server.Clock.Advance(TimeSpan.FromDays(70));

        await server.Restart();
        await player.Connect();

        Assert.Single((await player.Hub.GetPresentBoxList())!.ItemList!);
    }

    /// <summary>First at home in one week and away in the next, with the game left open, or moving before it is told.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Whoever_gets_the_gold_later_may_rename_the_stadium_later(bool moves)
    {
        await using var server = await TestServer.Start();
        server.Clock.SetTo(new(2031, 5, 7, 12, 0, 0));
        var player = await server.Join();
        // The second entry of the list serves as the other stadium. It must not be the home
        // itself, or the move below would change nothing.
        var (home, other) = (await player.Home(), server.World.Do(player.Key, call => call.StadiumsNear(call.PlaceOf(call.Read<Profile>().HomeStadium), 1000)[1]));
        // Round 5 starts on 11 June, 35 days after 7 May, and the Monday of that week is 9 June,
        // the date in the prize's message. Round 6 passes without added points, so at the end the
        // week that was won is no longer the last one but the one before it.
        for (var week = 0; week < 7; week++)
        {
            // Stands for the game left open: the user calls the server every week but neither
            // checks in nor claims anything.
            await player.Hub.GetChatInformation2(0, new());
            if (week == 5) await player.Hub.TestAddStadiumPoint(player.Key, home, 2000);
            server.Clock.Advance(TimeSpan.FromDays(7));
        }

        // The move comes before the next call, so a new home must not hide what was won at the old
        // one.
        if (moves) await player.Hub.ChangeHomeStadium(other);
        await player.Hub.GetChatInformation2(0, new());

        var prize = Assert.Single((await player.Hub.GetPresentBoxList())!.ItemList!);
        Assert.Equal((PRESENT_TYPE.PaidCoin, FirstPrize(server), "Prize for the week of 9 June"), (prize.Type, prize.Number, prize.Message!.EN));
        // The name goes to the stadium where the week was won, even if it is no longer the home.
        Assert.True((await player.Hub.ChangeStadiumNameByReward(home, "Late but mine"))!.Ok);
        Assert.Equal(ERROR_CODE.RewardIsNotFound, (await player.Hub.ChangeStadiumNameByReward(home, "Once more"))!.ErrorCode);
    }

    /// <summary>A week brings one name, also when the gold for it comes later.</summary>
    [Fact]
    public async Task Whoever_has_renamed_the_stadium_in_time_may_not_do_so_again_for_the_same_week()
    {
        await using var server = await TestServer.Start();
        server.Clock.SetTo(new(2031, 5, 7, 12, 0, 0));
        var player = await server.Join();
        var home = await player.Home();
        await player.Hub.TestAddStadiumPoint(player.Key, home, 2000);
        server.Clock.Advance(TimeSpan.FromDays(7));
        // The right is used in the week after the win, without a check-in and without claiming the
        // gold.
        Assert.True((await player.Hub.ChangeStadiumNameByReward(home, "From afar"))!.Ok);
        server.Clock.Advance(TimeSpan.FromDays(7));

        await player.Hub.GetChatInformation2(0, new());

        // One more week has passed and the gold is now among the presents. Its late arrival must
        // not bring a second right to a name, which the next line checks.
        Assert.Single((await player.Hub.GetPresentBoxList())!.ItemList!);
        Assert.Equal(ERROR_CODE.RewardIsNotFound, (await player.Hub.ChangeStadiumNameByReward(home, "Once more"))!.ErrorCode);
    }

    [Fact]
    public async Task A_clock_that_leaps_ahead_for_a_moment_costs_no_gold()
    {
        await using var server = await TestServer.Start();
        server.Clock.SetTo(new(2031, 5, 7, 12, 0, 0));
        var player = await server.Join();
        var home = await player.Home();
        await player.Hub.TestAddStadiumPoint(player.Key, home, 30);
        server.Clock.Advance(TimeSpan.FromDays(21));
        // This call is made while the clock is three weeks ahead, so the server really acts on the
        // false date. Without it the leap would go unnoticed and the test would show nothing.
        await player.Hub.GetChatInformation2(0, new());
        server.Clock.Advance(TimeSpan.FromDays(-21));

        // Back in the true week, points must count again and the prize must come at its end,
        // although the server has already seen a later date.
        await player.Hub.TestAddStadiumPoint(player.Key, home, 2000);
        server.Clock.Advance(TimeSpan.FromDays(7));

        var result = (await player.Hub.GetStadiumContributionRanking(home))!;
        Assert.Equal((1, true), (result.MyRanking, result.HasBonusList));
    }

    [Fact]
    public async Task Neighbours_give_their_share_every_week_whether_anybody_looks_or_not()
    {
        await using var server = await TestServer.Start();
        // 9 May 2031 is a Friday. Two days later it is Sunday noon, still the same week, so the
        // two sums below can be compared. A start at the weekend could cross into the next week,
        // where the count begins anew.
        server.Clock.SetTo(new(2031, 5, 9, 12, 0, 0));
        var player = await server.Join();
        var stadium = await player.Home();

        // The player has only just joined, yet the ranking of the past week is already filled by
        // neighbours.
        var last = (await player.Hub.GetStadiumContributionRanking(stadium))!.RankingList!;
        // OrderByDescending keeps equal entries in their order, so a tie in points does not fail
        // this check.
        Assert.Equal(last.OrderByDescending(user => user.StadiumPoint), last);
        Assert.InRange(last.Length, 10, 40);
        Assert.Equal(last[0].Key, (await player.Hub.GetStadiumDetailData(stadium))!.Owner!.Key);

        var before = Points(await player.Hub.GetProvisionalStadiumContributionRanking(stadium));
        // Nobody plays between the two readings; the points grow with the clock alone.
        server.Clock.Advance(TimeSpan.FromDays(2));
        Assert.True(Points(await player.Hub.GetProvisionalStadiumContributionRanking(stadium)) > before);

        static int Points(StadiumContributionRankingResponse? ranking) => ranking!.RankingList!.Sum(user => user.StadiumPoint);
    }

    [Fact]
    public async Task A_new_home_neither_loses_nor_repeats_what_a_week_brings()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var first = await player.Home();
        var second = server.World.Do(player.Key, call => call.StadiumsNear(call.PlaceOf(first), 1000)[1]);
        var (balls, gold) = Fortune();
        var before = server.World.Do(player.Key, call => call.CountItem(10008));
        await player.Hub.TestAddStadiumPoint(player.Key, first, 30);
        await player.Hub.TestAddStadiumPoint(player.Key, second, 70);
        await player.Hub.ChangeHomeStadium(second);
        // Both stadiums have points by now, 30 and 70, but the present belongs to the week and not
        // to the home, so the balls may come once only.
        Assert.Equal(balls + Present(server, 10001), Fortune().Balls);
        // These 10 make 80 points at the new home and 110 in all. Item 10008 must have come
        // exactly once by then, whichever of the calls brought it.
        await player.Hub.TestAddStadiumPoint(player.Key, second, 10);
        Assert.Equal(Present(server, 10008), server.World.Do(player.Key, call => call.CountItem(10008)) - before);

        // The second week: a prize for the first place, for one home only.
        await player.Hub.TestAddStadiumPoint(player.Key, second, 2000);
        // Item 2 is the gold in the wallet. This present is for points in the running week and
        // comes on top of the prize, so it is added to the expected sum beforehand.
        gold += Present(server, 2);
        server.Clock.Advance(TimeSpan.FromDays(7));
        // The home changes after the week has ended and before anything is claimed, the moment
        // when the prize of the second stadium could be lost or paid twice.
        await player.Hub.ChangeHomeStadium(first);
        await player.CheckIn(first);
        await player.Hub.GetStadiumContributionReward(first);

        // The balls are one present from the first week plus those of the single check-in. Points
        // of the old week must not bring the present again.
        Assert.Equal((balls + Present(server, 10001) + server.World.Growth.Income.CheckInBalls, gold + FirstPrize(server)), Fortune());

        (int Balls, int Gold) Fortune() => server.World.Do(player.Key, call => (call.CountItem(10001), call.Read<Wallet>().PaidCoins));
    }

    [Fact]
    public async Task The_week_remembers_what_the_points_came_for()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var home = await player.Home();
        await player.CheckIn(home);
        server.World.Do(player.Key, call => call.GiveItem(21001, 1));
        Assert.True((await player.Hub.UseItemOnStadium(home, new() { ItemId = 21001, Number = 1 }))!.Ok);

        var log = (await player.Hub.GetStadiumContributionLog(home))!;
        var flag = server.World.Master.Items[21001].Names!.DE;
        // The flag was used after the check-in and is expected first. Its title is the item's own
        // name, compared here in German.
        Assert.Equal([(flag, 20), ("Check-in", 10)], log.ContributionList!.Select(entry => (entry.Title!.DE, entry.Point)));
        Assert.Equal(log.WeeklyPoint, log.ContributionList!.Sum(entry => entry.Point));
        server.Clock.Advance(TimeSpan.FromDays(7));
        // The log covers the running week, so it is empty as soon as the next one has begun.
        Assert.Empty((await player.Hub.GetStadiumContributionLog(home))!.ContributionList!);
    }

    /// <summary>Also when the clock was once ahead.</summary>
    [Fact]
    public async Task Past_weeks_take_no_room_but_the_last_one_is_kept()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var home = await player.Home();
        // Counted from the start, the points 101 to 105 fall in weeks 0 to 4, 106 in week 1004,
        // and 107 to 109 in weeks 5 to 7. The loop ends in week 8.
        for (var week = 1; week <= 9; week++)
        {
            await player.Hub.TestAddStadiumPoint(player.Key, home, 100 + week);
            // 7000 days are exactly 1000 weeks, so the weekday stays the same and each round has a
            // week of its own.
            server.Clock.Advance(TimeSpan.FromDays(week == 5 ? 7000 : 7));
            if (week == 6) server.Clock.Advance(TimeSpan.FromDays(-7000));
        }

        for (var start = 0; start < 2; start++)
            await server.Restart();
        await player.Connect();

        // Points were written in nine different weeks. These counts are what may be left of them,
        // so they must change along with any change to how long weeks are kept.
        Assert.Equal((4, 1), server.World.Store.Run(documents => (documents.Owners<StadiumWeek>().Count, documents.Owners<ContributionLog>().Count)));
        // The 109 points belong to the week that has just ended. Clearing up must spare it,
        // because its ranking can still be asked for.
        Assert.Equal(109, (await player.Hub.GetStadiumContributionRanking(home))!.MyPoint);
    }

    [Fact]
    public async Task Points_at_home_bring_each_present_once_a_week()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var (home, balls) = (await player.Home(), Balls());

        // The totals are 29, 30 and 90. Points arrive in small and large steps, and no later step
        // may bring a present again that an earlier one brought.
        foreach (var points in new[] { 29, 1, 60 })
            await player.Hub.TestAddStadiumPoint(player.Key, home, points);

        Assert.Equal(balls + Present(server, 10001), Balls());
        var log = (await player.Hub.GetStadiumContributionLog(home))!;
        Assert.Equal(90, log.WeeklyPoint);
        // The presents must be listed in rising order of the points they need.
        Assert.Equal(log.BonusItemList!.Select(present => present.StadiumPoint).Order(), log.BonusItemList!.Select(present => present.StadiumPoint));

        int Balls() => server.World.Do(player.Key, call => call.CountItem(10001));
    }

    /// <summary>How many of them the points of a week bring.</summary>
    static int Present(TestServer server, int item) => server.World.Rules.WeeklyPresents.Single(present => present.ItemId == item).Number;

    /// <summary>The gold for the first place of a week.</summary>
    static int FirstPrize(TestServer server) => server.World.Growth.Income.RankingPaidCoins[0];
}
