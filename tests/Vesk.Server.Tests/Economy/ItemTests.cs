/*
 * Tests using, dropping and selling items through the hub. The tests stock the player with
 * TestSetUserItem, make a call that has to be refused and one that has to work, and then compare
 * the stock, the running effects or the home stadium. Refused calls must cost nothing, which the
 * exact numbers handed out at the start make visible.
 */
namespace Vesk.Server.Tests.Economy;

public class ItemTests
{
    const int ExpBoost = 10014;
    const int EnergyBall = 10001;

    [Fact]
    public async Task An_effect_runs_once_at_a_time_until_its_end_and_holds_for_the_duel_it_was_frozen_for()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        // One for each accepted use. The stock of 0 at the end shows that the refused use in
        // between took none.
        await player.Hub.TestSetUserItem(player.Key, ExpBoost, 2);
        var boost = new ItemNumberValue { ItemId = ExpBoost, Number = 1 };

        Assert.True((await player.Hub.UseItemOnMap(boost))!.Ok);
        Assert.Equal(ERROR_CODE.UserItemOldEffectsAreOngoing, (await player.Hub.UseItemOnMap(boost))!.ErrorCode);
        var running = Assert.Single((await player.Hub.GetMapMenuInformation())!.ValidItems!.UsingItems!);
        Assert.Equal((ExpBoost, 30), (running.ItemId, (running.ExpireTime - running.UseTime).TotalMinutes));
        var frozen = (await player.Hub.FreezeUserItemEffect())!.FreezeData!;
        // Running and frozen effects have to outlive a restart, after which the player must
        // connect again.
        await server.Restart();
        await player.Connect();

        // One minute past the 30 of the effect: it is gone from the running ones, but the frozen
        // copy still lists it, and a new one may begin.
        server.Clock.Advance(TimeSpan.FromMinutes(31));
        Assert.Empty((await player.Hub.GetMapMenuInformation())!.ValidItems!.UsingItems!);
        Assert.Equal(ExpBoost, Assert.Single(server.World.Do(player.Key, call => call.FrozenItems(frozen.FreezeKey))).ItemId);
        Assert.True((await player.Hub.UseItemOnMap(boost))!.Ok);
        Assert.Equal(0, server.World.Do(player.Key, call => call.CountItem(ExpBoost)));
    }

    [Fact]
    public async Task Only_what_is_there_can_be_used_dropped_and_sold()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        await player.Hub.TestSetUserItem(player.Key, EnergyBall, 10);
        // Starting from zero makes the coins earned and the total the same number, so both can be
        // compared with one price.
        await player.Hub.TestSetFreeCoin(player.Key, 0);

        // The number 11 is one more than the player has. Negating int.MinValue overflows back to
        // itself, so a check that relies on the negated number would miss it.
        foreach (var number in new[] { -1, 0, 11, int.MinValue })
        {
            var balls = new ItemNumberValue { ItemId = EnergyBall, Number = number };
            Assert.False((await player.Hub.DropItem(balls))!.Ok);
            Assert.False((await player.Hub.SoldItem(balls))!.Ok);
            Assert.False((await player.Hub.UseItemOnMap(balls))!.Ok);
        }

        Assert.True((await player.Hub.DropItem(new() { ItemId = EnergyBall, Number = 4 }))!.Ok);
        var sold = await player.Hub.SoldItem(new() { ItemId = EnergyBall, Number = 5 });

        var price = 5 * server.World.Master.Items[EnergyBall].ReturnCoin;
        Assert.Equal((price, price), (sold!.FreeCoin, sold.TotalFreeCoin));
        // Ten less the 4 dropped and the 5 sold leaves 1, so the refused calls changed nothing.
        Assert.Equal(1, server.World.Do(player.Key, call => call.CountItem(EnergyBall)));
    }

    [Fact]
    public async Task A_stadium_ticket_moves_the_home_to_where_the_user_is()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var (old, ticket) = ((await player.Hub.GetUserDetail(default))!.HomeStadium!.StadiumKey, new ItemNumberValue { ItemId = 30002, Number = 1 });
        await player.Hub.TestSetUserItem(player.Key, 30002, 1);

        // The ticket is refused before the user has reported a place, and it is kept, since the
        // one ticket handed out works after the next call.
        Assert.Equal(ERROR_CODE.StadiumIsCannotBeSetHome, (await player.Hub.UseItemOnMap(ticket))!.ErrorCode);
        // Asking for the tiles around a point also tells the server where the user is, and the
        // ticket then picks the new home from there.
        await player.Hub.GetTileStadiumsListWaiting(48.85, 2.35, true);
        Assert.True((await player.Hub.UseItemOnMap(ticket))!.Ok);

        Assert.NotEqual(old, (await player.Hub.GetUserDetail(default))!.HomeStadium!.StadiumKey);
        Assert.Equal(ERROR_CODE.UserItemItemIsNotEnough, (await player.Hub.UseItemOnMap(new() { ItemId = 10024, Number = 1 }))!.ErrorCode);
    }
}
