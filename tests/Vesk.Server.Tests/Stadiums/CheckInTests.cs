namespace Vesk.Server.Tests.Stadiums;

public class CheckInTests
{
    [Fact]
    public async Task A_check_in_brings_something_when_it_is_near_and_not_too_soon()
    {
        await using var server = await TestServer.Start();
        server.Clock.SetTo(DateTime.UtcNow.Date.AddDays(1).AddHours(9));
        var player = await server.Join();
        var stadium = await player.Home();
        var before = Fortune();

        var first = await player.CheckIn(stadium);
        var second = await player.CheckIn(stadium);
        var far = (await player.Hub.CheckInStadium2(new() { StadiumKey = stadium, Latitude = 1, Longitude = 1 }))!;

        Assert.Equal((true, true, 1, 3), (first.Ok, first.HasBonus, first.CheckinBonusCount, first.CheckinBonusMax));
        Assert.Equal([(PRESENT_TYPE.FreeCoin, 30), (PRESENT_TYPE.Item, 15)], first.CheckinBonusItems!.Select(item => (item.Type, item.Number)));
        Assert.Equal((before.Coins + 30, before.Balls + 15), Fortune());
        Assert.Equal((true, false, first.CheckinKey), (second.Ok, second.HasBonus, second.CheckinKey));
        Assert.Equal((false, ERROR_CODE.StadiumCheckinFarAway), (far.Ok, far.ErrorCode));
        Assert.NotEmpty(far.StadiumDetail!.StadiumPlayerList!);

        // Three times a day, an hour apart; a pass makes it once more.
        for (var visit = 2; visit <= 3; visit++)
        {
            server.Clock.Advance(TimeSpan.FromMinutes(61));
            Assert.True((await player.CheckIn(stadium)).HasBonus);
        }

        server.Clock.Advance(TimeSpan.FromMinutes(61));
        Assert.False((await player.CheckIn(stadium)).HasBonus);
        server.World.Do(player.Key, call => call.GiveItem(30004, 2));
        Assert.True((await player.Hub.UseItemOnStadium(stadium, new() { ItemId = 30004, Number = 1 }))!.Ok);
        Assert.Equal(ERROR_CODE.ItemNotUse, (await player.Hub.UseItemOnStadium(stadium, new() { ItemId = 30004, Number = 1 }))!.ErrorCode);
        Assert.True((await player.CheckIn(stadium)).HasBonus);
        Assert.False((await player.CheckIn(stadium)).HasBonus);

        (int Coins, int Balls) Fortune() => server.World.Do(player.Key, call => (call.Read<Wallet>().FreeCoins, call.CountItem(10001)));
    }

    [Fact]
    public async Task Visitors_see_each_other_until_they_leave()
    {
        await using var server = await TestServer.Start();
        var (anna, ben) = (await server.Join(), await server.Join());
        var stadium = await anna.Home();
        await anna.CheckIn(stadium);

        Assert.Contains((await ben.CheckIn(stadium)).StadiumDetail!.NiceUserList!, user => user.Key == anna.Key);
        Assert.Contains(await Challengers(), challenger => challenger.UserKey == anna.Key);
        Assert.DoesNotContain(await Challengers(), challenger => challenger.UserKey == ben.Key);

        await anna.Leave(stadium);
        Assert.DoesNotContain(await Challengers(), challenger => challenger.UserKey == anna.Key);
        Assert.Equal(ERROR_CODE.StadiumCheckinNotFound, (await anna.Hub.LeaveStadium2(new() { StadiumKey = stadium }))!.ErrorCode);

        async Task<IEnumerable<ChallengerUserInfo>> Challengers()
        {
            var (latitude, longitude) = server.World.Do(ben.Key, call => call.PlaceOf(stadium));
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
        await ben.Hub.GetTileStadiumsListWaiting(latitude, longitude, true);
        server.Clock.Advance(TimeSpan.FromMinutes(2));

        await anna.CheckIn(stadium);

        Assert.True(ben.Heard.TryTake(out var message, TimeSpan.FromSeconds(10)));
        Assert.Equal("UpdateTileStadiumList", message);
    }
}
