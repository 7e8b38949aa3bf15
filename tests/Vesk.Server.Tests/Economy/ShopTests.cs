/*
 * Checks buying with free and paid coins: what is refused and why, what arrives, and which
 * boosters are offered. Each test starts its own server and sets the coins first, because the
 * expected balances are worked out from them. The two tests that buy take stock with Belongings
 * before and after, and compare coins and pieces with the prices and contents in the server's
 * master data.
 */
namespace Vesk.Server.Tests.Economy;

public class ShopTests
{
    const int EnergyBalls = 1010001;
    const int Pocket = 1040001;
    const int Bronze = 4000001;

    [Fact]
    public async Task Whatever_the_shop_refuses_costs_nothing()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        await player.Hub.TestSetFreeCoin(player.Key, 100_000);
        await player.Hub.TestSetPaidCoin(player.Key, 10 * server.World.Master.ShopItems[Pocket].PaidCoinPrice);
        // Uses up what the account may buy of this offer, so that the same purchase below meets
        // UserShoppingLimit. It comes before the first stocktaking, which therefore already
        // includes its price.
        await player.Hub.BuyGlobalShopItem(1080002, 1, COIN_TYPE.Free);

        // The bag can still grow by two pockets.
        server.World.Do(player.Key, call => call.Edit<Extensions>().MoreItems = call.World.Growth.Limits.ItemBox - call.World.Growth.Start.ItemBox - 2 * 50);
        await player.Hub.TestSetUserItem(player.Key, 10001, 2800);
        // The cases depend on the state prepared above. Coins pay for 10 pockets and the bag can
        // grow by 2, so 11 pockets break both rules and the expected reason shows that coins are
        // checked first, while 3 pockets fail for the room alone. Offer 2021001 exists but is sold
        // by the stadium shop.
        var before = await Belongings(player);

        (int Offer, int Number, COIN_TYPE Coin, ERROR_CODE Reason)[] cases =
        [
            (7, 1, COIN_TYPE.Free, ERROR_CODE.ShopItemMasterIsNotFound),
            (2021001, 1, COIN_TYPE.Free, ERROR_CODE.ShopTypeIsInvalid),
            (EnergyBalls, 0, COIN_TYPE.Free, ERROR_CODE.UseItemNumIsZero),
            (EnergyBalls, -3, COIN_TYPE.Free, ERROR_CODE.UseItemNumIsZero),
            (EnergyBalls, int.MaxValue, COIN_TYPE.Free, ERROR_CODE.UserItemLimitOfOnceUseNumber),
            (EnergyBalls, 1, COIN_TYPE.None, ERROR_CODE.BillingTypeIsInvalid),
            (EnergyBalls, 4, COIN_TYPE.Free, ERROR_CODE.UserItemLimitOfItemTotalCount),
            (Pocket, 1, COIN_TYPE.Free, ERROR_CODE.BillingTypeIsInvalid),
            (Pocket, 11, COIN_TYPE.Paid, ERROR_CODE.UserCoinNotEnough),
            (Pocket, 3, COIN_TYPE.Paid, ERROR_CODE.UserItemLimitOfItemTotalCount),
            (1080002, 1, COIN_TYPE.Free, ERROR_CODE.UserShoppingLimit),
            (1030004, 3, COIN_TYPE.Free, ERROR_CODE.UserShoppingDailyLimit),
        ];
        foreach (var (offer, number, coin, reason) in cases)
        {
            var answer = await player.Hub.BuyGlobalShopItem(offer, number, coin);
            // The offer stands on both sides only so that a failed comparison names the case.
            Assert.Equal((offer, reason), (offer, answer!.ErrorCode));
        }

        Assert.Equal(ERROR_CODE.ShopItemHasChildShopItems, (await player.Hub.BuyCheckinBoosterShopItem(Bronze, 1, COIN_TYPE.Free))!.ErrorCode);
        // One comparison after all refusals is enough, since a single coin or item lost in any of
        // them would show.
        Assert.Equal(before, await Belongings(player));
    }

    [Fact]
    public async Task Purchases_of_all_shops_arrive_and_survive_a_restart()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        await player.Hub.TestSetFreeCoin(player.Key, 100_000);
        await player.Hub.TestSetPaidCoin(player.Key, 10_000);
        var before = (await Belongings(player)).Items;

        await player.Hub.BuyGlobalShopItem(1030004, 2, COIN_TYPE.Free);
        await player.Hub.BuyStadiumShopItem(default, 2021001, 1, COIN_TYPE.Free);
        await player.Hub.BuyBattleShopItem(default, 13000000, 1, COIN_TYPE.Paid);
        await player.Hub.BuyCheckinBoosterShopItem(4060001, 1, COIN_TYPE.Free);
        // Bought last, so that its answer tells how full the bag is after all purchases.
        var pocket = await player.Hub.BuyGlobalShopItem(Pocket, 1, COIN_TYPE.Paid);
        await server.Restart();
        await player.Connect();

        var (items, free, paid) = await Belongings(player);
        var offers = server.World.Master.ShopItems;
        Assert.Equal(100_000 - 2 * offers[1030004].FreeCoinPrice - offers[2021001].FreeCoinPrice - offers[4060001].FreeCoinPrice, free);
        Assert.Equal(10_000 - offers[13000000].PaidCoinPrice - offers[Pocket].PaidCoinPrice, paid);
        // Two of 1030004, one of 2021001, the contents of the battle offer and one of 4060001. The
        // pocket is not in the sum because it turns into room, 300 + 50 = 350, and not into an
        // item.
        Assert.Equal(before + 2 + 1 + offers[13000000].ItemList![0]!.Number + 1, items);
        Assert.Equal((items, 350), (pocket!.BagUsed, pocket.BagMax));

        var limited = (await player.Hub.GetGlobalShopItemList())!.LimitationItemShoppingList!.Single(offer => offer.ShopItemId == 1030004);
        // Both counts must outlive the restart, or restarting would open the daily limit again.
        // Only a new day does that, and the account's count goes on.
        Assert.Equal((2, 2), (limited.DailyCount, limited.AccountCount));
        server.Clock.Advance(TimeSpan.FromDays(1));
        Assert.True((await player.Hub.BuyGlobalShopItem(1030004, 1, COIN_TYPE.Free))!.Ok);
    }

    /// <summary>Clients take the last offer of a colour for the booster itself and ask it for its sizes.</summary>
    [Fact]
    public async Task Boosters_are_offered_without_their_sizes()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();

        var offers = (await player.Hub.GetCheckinBoosterShopItemList())!.CategoryItems!.SelectMany(category => category.ItemList!);

        // Sorted, so the order of the offers is not checked. Offer 4060001, which the same shop
        // sells, must not appear.
        Assert.Equal([4000001, 4000002, 4000003, 4000004, 4000005], offers.Order());
    }

    /// <summary>
    /// Adds up pieces and not kinds of items, so that the sum can be compared with BagUsed.
    /// </summary>
    static async Task<(int Items, int FreeCoins, int PaidCoins)> Belongings(TestPlayer player)
    {
        var page = (await player.Hub.GetMyPage())!;
        var items = page.ItemListResponse!.ItemCategoryList!.SelectMany(category => category.ItemList!).Sum(item => item.Number);
        return (items, page.UserDetail!.UserState!.FreeCoin, page.UserDetail.UserState.PaidCoin);
    }
}
