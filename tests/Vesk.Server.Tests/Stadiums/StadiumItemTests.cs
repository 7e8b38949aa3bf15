/*
 * Checks the items that users put to work at a stadium: flags, supporters and boosters. Anna uses
 * them through the hub and others check in to see and enjoy the effect, as it belongs to the
 * stadium and not to her. The second test covers refusals, which must cost no item.
 */
namespace Vesk.Server.Tests.Stadiums;

public class StadiumItemTests
{
    const int EliteSupporter = 10019;
    const int StrikerFlag = 21001;
    const int FlagOfJapan = 100949;
    const int BronzeBooster = 60001;
    const int SilverBooster = 60006;

    [Fact]
    public async Task Items_work_for_everybody_at_the_stadium()
    {
        await using var server = await TestServer.Start();
        var (anna, ben) = (await server.Join(), await server.Join());
        var stadium = await anna.Home();
        foreach (var item in new[] { EliteSupporter, StrikerFlag, FlagOfJapan, BronzeBooster, SilverBooster })
            server.World.Do(anna.Key, call => call.GiveItem(item, 6));

        Assert.Equal((true, 20), await Use(FlagOfJapan));
        Assert.Equal((true, 20), await Use(StrikerFlag));
        // Points count for each piece: two supporters bring 80, so 40 each.
        Assert.Equal((true, 80), await Use(EliteSupporter, 2));
        Assert.Equal((true, 12), await Use(BronzeBooster));

        var detail = (await ben.CheckIn(stadium)).StadiumDetail!;
        var now = server.Clock.GetUtcNow().UtcDateTime;
        Assert.Equal((NATIONALITY_ID.JP, POSITION_ID.ST), (detail.ItemInfo!.CountryFlagType, detail.ItemInfo.PositionFlagType));
        // The two flags bring one guest each, on stage at the moment of the check-in.
        Assert.Equal(2, detail.StadiumPlayerList!.Count(player =>
            player.AppearClass is PLAYER_TRANSACTION_CLASS.Nationality or PLAYER_TRANSACTION_CLASS.Position
            && player.AppearStartDateTime <= now && now < player.AppearEndDateTime));
        Assert.Equal((ITEM_RANK_COLOR.Bronze, anna.Key), (detail.ItemInfo.CheckInBoostRank, detail.ItemInfo.CheckinBoostPresenter!.Key));
        // Ben's check-in has already used up a part of the booster, but it must not be empty yet.
        Assert.InRange(detail.ItemInfo.CheckInBoostRemain, 1, 9);
        var growth = server.World.Growth;
        // Ben gets the coins of Anna's booster on top of those for the start and the check-in.
        Assert.Equal(growth.Income.CheckInCoins + server.World.Master.Items[BronzeBooster].ItemValue!.Coin + growth.Start.FreeCoins, server.World.Do(ben.Key, call => call.Read<Wallet>().FreeCoins));

        // Leaves the booster with a single use. The next visitor takes it and is still told whom
        // to thank; after that the stadium has no presenter any more.
        server.World.Do(anna.Key, call => call.Documents.Edit<StadiumItems>(stadium).CheckInBooster = new(BronzeBooster, 1, anna.Key));
        Assert.Equal(anna.Key, (await (await server.Join()).CheckIn(stadium)).StadiumDetail!.ItemInfo!.CheckinBoostPresenter?.Key);
        Assert.Null((await anna.Hub.GetStadiumItemInfo(stadium, false))!.CheckinBoostPresenter);

        async Task<(bool, int)> Use(int item, int number = 1)
        {
            var answer = (await anna.Hub.UseItemOnStadium(stadium, new() { ItemId = item, Number = number }))!;
            return (answer.Ok, answer.StadiumPoint);
        }
    }

    [Fact]
    public async Task What_does_not_fit_is_refused_and_stays_in_the_bag()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var stadium = await player.Home();
        foreach (var item in new[] { EliteSupporter, FlagOfJapan, BronzeBooster, SilverBooster })
            server.World.Do(player.Key, call => call.GiveItem(item, 9));
        // These two uses succeed and set the scene: a flag and a silver booster are now running,
        // and the refusals below depend on them.
        Assert.Equal(ERROR_CODE.Ok, await Use(FlagOfJapan, 1));
        Assert.Equal(ERROR_CODE.Ok, await Use(SilverBooster, 1));

        Assert.Equal(ERROR_CODE.UserItemOldEffectsAreOngoing, await Use(FlagOfJapan, 1));
        // A booster of another rank is refused too while one is running.
        Assert.Equal(ERROR_CODE.UserItemOldEffectsAreOngoing, await Use(BronzeBooster, 1));
        Assert.Equal(ERROR_CODE.UserItemLimitOfConcurrentUseNumber, await Use(EliteSupporter, 6));
        // The silver booster is still running, but the number is what gets reported, so it is
        // checked before the running effect.
        Assert.Equal(ERROR_CODE.UserItemLimitOfOnceUseNumber, await Use(BronzeBooster, 2));
        // A negative number is treated like zero, so it cannot add items to the bag.
        Assert.Equal(ERROR_CODE.UseItemNumIsZero, await Use(EliteSupporter, -1));
        Assert.Equal(ERROR_CODE.UserItemUseSceneIsIncorrect, await Use(10001, 1));
        Assert.Equal(ERROR_CODE.ItemNotUse, await Use(-5, 1));

        // Nine of each were given. Just the two successful uses may be missing.
        Assert.Equal((9, 8, 9, 8), server.World.Do(player.Key, call =>
            (call.CountItem(EliteSupporter), call.CountItem(FlagOfJapan), call.CountItem(BronzeBooster), call.CountItem(SilverBooster))));

        async Task<ERROR_CODE> Use(int item, int number) =>
            (await player.Hub.UseItemOnStadium(stadium, new() { ItemId = item, Number = number }))!.ErrorCode;
    }
}
