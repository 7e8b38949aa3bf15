namespace Vesk;

/// <summary>The check-in boosters of one rank: the offer that represents them all, and one offer for each size.</summary>
public sealed record CheckinBoosterInfoByRank(int ParentID, IReadOnlyList<int> ItemIDBySize)
{
    /// <summary>How many the user has now of each size.</summary>
    public IReadOnlyList<int> CountList => [.. ItemIDBySize.Select(Held)];

    static int Held(int shopItemID) =>
        MasterDataManager.Instance?.GetShopItemMaster(shopItemID) is { ItemList: [{ } item, ..] } ? WorldManager.Instance?.GetItemInventryCount(item.ItemId) ?? 0 : 0;
}
