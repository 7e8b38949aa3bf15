/*
 * Tests how a stadium's level falls when too few visitors check in, first on StadiumStanding alone
 * and then through a running test server. The server tests raise the home stadium above its first
 * level, since a fall would not show otherwise, and then move the server's clock.
 */
namespace Vesk.Server.Tests.Stadiums;

public class StandingTests
{
    /// <summary>
    /// The index is the level and the value is the check-ins that keep it for a week: level 4 needs
    /// 3, and a week with 1 keeps only level 2.
    /// </summary>
    static readonly int[] kept = [0, 0, 1, 2, 3, 4, 5, 6];

    /// <summary>1 + 2 + 3 check-ins make level 4. From then on each week has to keep it, and the first level is never lost.</summary>
    [Theory]
    [InlineData(1, 1, 3, 4)]
    [InlineData(1, 1, 1, 2)]
    [InlineData(1, 2, 3, 1)]
    [InlineData(3, 1, 0, 3)]
    public void A_stadium_keeps_the_level_that_its_visitors_keep(int firstLevel, int weeks, int checkInsLastWeek, int level)
    {
        // Two weeks with 3 check-ins in the first end at level 1, because the second week had
        // none.
        var standing = StadiumStanding.AtLevel(firstLevel, week: 10);
        // Ends at 6 check-ins whether it starts at level 1 or 3.
        while (standing.Level < 4)
            standing = standing.WithCheckIn(highestLevel: 7);
        Assert.Equal((6, 10), (standing.CheckIns, standing.NextLevel));

        standing = standing with { CheckInsOfWeek = checkInsLastWeek };
        Assert.Equal(level, standing.In(10 + weeks, firstLevel, kept).Level);
    }

    [Fact]
    public async Task A_clock_that_was_behind_for_a_minute_costs_no_level()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var home = await player.Home();
        var level = (await player.Hub.GetStadiumDetailData(home))!.Level + 4;
        await player.Hub.TestSetStadiumLevel(home, level);

        // The check-in falls 14 weeks before the week of the standing. If that earlier week were
        // taken over, the way back would count as weeks without visitors.
        server.Clock.Advance(TimeSpan.FromDays(-100));
        await player.CheckIn(home);
        server.Clock.Advance(TimeSpan.FromDays(100));

        Assert.Equal(level, (await player.Hub.GetStadiumDetailData(home))!.Level);
    }

    /// <summary>Clients work it out from the check-ins of the week and the list that they have of them.</summary>
    [Fact]
    public async Task A_stadium_falls_as_far_as_was_announced()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var home = await player.Home();
        var (first, keep) = ((await player.Hub.GetStadiumDetailData(home))!.Level, server.World.Master.Config.KeepStadiumLevelCheckinCountList!);
        await player.Hub.TestSetStadiumLevel(home, first + 4);
        await player.CheckIn(home);

        var week = (await player.Hub.GetStadiumCheckinInfo(home))!;
        Assert.True(week.WeeklyCount < week.LevelDownWeeklyCount);
        // The last level before the first one that needs more than was reached. With a list like
        // the one above, 1 check-in finds index 3 and announces 2.
        var announced = Array.FindIndex(keep, need => need > week.WeeklyCount) - 1;
        server.Clock.Advance(TimeSpan.FromDays(7));
        Assert.Equal(announced, (await player.Hub.GetStadiumDetailData(home))!.Level);
        Assert.InRange(announced, first, first + 1);
    }
}
