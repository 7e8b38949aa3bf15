/*
 * Opens four item dialogs at once, one in each quarter of the page. Their offers come from the
 * master tables, while the user's item box and the current stadium are overwritten with made-up
 * values. Both are global state, so they are set before the first dialog opens.
 */
namespace Vesk.Stadium;

/// <summary>The dialogs about what users place in a stadium.</summary>
sealed class StadiumItemsShowcase() : GameShowcase("StadiumItems")
{
    protected override void Fill(Actor page)
    {
        var tables = MasterDataManager.Instance!;
        var boosters = tables.ShopItemMasterList.Where(offer => offer.ChildShopItems is { Length: > 0 }).Select(offer => new CheckinBoosterInfoByRank(offer.ShopItemId, offer.ChildShopItems!)).ToArray();
        // && binds tighter than ||: elite supporters are all kept, but position flags and boosters
        // only where their index in the whole table isn't a multiple of 3. The index in the Select
        // below counts kept items only, so their numbers run 1, 2, 3, 4, 5, 1 and so on.
        WorldManager.Instance!.UserInfomation.ItemBox.List = [.. tables.ItemMasterList.Where((item, i) => item.ItemType == ITEM_TYPE.EliteSupporter || item.ItemType is ITEM_TYPE.PositionFlag or ITEM_TYPE.CheckinBooster && i % 3 > 0)
            .Select((item, i) => new ItemDataValue { ItemId = item.ItemId, Number = i % 5 + 1 })];
        // Integer division keeps the ids from 2,000,000 to 2,999,999.
        var flags = tables.ShopItemMasterList.Where(offer => offer.ShopItemId / 1_000_000 == 2).ToArray();
        // The rate list has 50 entries, from 100 at index 0 to 590 at index 49; index 24, the
        // elite count set below, holds 340.
        WorldManager.SetCurrentStadiumInfo(new()
        {
            StadiumValues = new() { CanUseMaxEliteCount = 50, EliteDisplayRateList = [.. Enumerable.Range(0, 50).Select(count => 100 + count * 10)] },
            StadiumItemInfo = new()
            {
                EliteFlagCount = 24,
                CountryFlagType = (NATIONALITY_ID)tables.ItemMasterList.First(item => item.ItemType == ITEM_TYPE.CountryFlag).ItemValue!.CountryId,
                CountryFlagExpire = Time.UtcNow.AddHours(17),
                CheckInBoostRank = ITEM_RANK_COLOR.Bronze,
                CheckinBoostSize = ITEM_SIZE_ID.M,
                CheckInBoostRemain = 12,
                CheckinBoostCoin = 120,
                CheckinBoostPresenter = new() { Name = "Sofia_22" }
            }
        });
        Quarter(page, 0).Ask(null, (Action<StadiumItemDialogs.BoosterChoice?> answer) => StadiumItemDialogs.BoostersDialog(boosters, 1, answer)).Forget();
        Quarter(page, 1).Ask(null, (Action<int?> answer) => StadiumItemDialogs.ElitesDialog(tables.ItemMasterList.First(item => item.ItemType == ITEM_TYPE.EliteSupporter),
            () => EliteStatus.At(140, false, 24), answer)).Forget();
        Quarter(page, 2).Ask(null, (Action<StadiumItemDialogs.FlagChoice?> answer) => StadiumItemDialogs.FlagsDialog(FlagType.Position, flags, answer)).Forget();
        Quarter(page, 3).Ask(false, answer => StadiumItemDialogs.RevengeDialog(tables.ItemMasterList.First(item => item.ItemType == ITEM_TYPE.RevengeTicket), 0, answer)).Forget();
    }
}
