namespace Vesk;

public enum ItemBuyError
{
    None = 0,
    CapacityOver = 1,
    CoinOver = 2
}

/// <content>The user's coins and items as this device counts them.</content>
public sealed partial class WorldManager
{
    /// <summary>Coins, room and items as the server has them now. Whoever spends or gets something asks for them afterwards.</summary>
    public async Task FetchPurse(bool isLock = true)
    {
        var server = ZRConnectionManager.Instance!;
        var (user, items) = (server.GetUserDetail(isLock), server.GetItemList(isLock));
        await Own(Task.WhenAll(user, items));
        if (user.Outcome() is { } detail) UserDetail = detail;
        if (items.Outcome() is { } owned) Import(owned);
    }

    /// <summary>The answer to <see cref="ZRConnectionManager.GetItemList"/>, for all who show how many of something there are.</summary>
    public void Import(ItemListResponse items) =>
        UserInfomation.ItemBox.List = [.. (items.ItemCategoryList ?? []).SelectMany(category => category.ItemList ?? [])];

    public int GetUserTotalCoinFree() => UserInfomation.Game.FreeCoin;

    public int GetUserTotalCoinPaid() => UserInfomation.Game.PaidCoin;

    public void AddUserTotalCoinPaid(int add) => UserInfomation.Game.PaidCoin += add;

    /// <summary>Of the items that do the same, one that the user has; otherwise the first.</summary>
    public MD_ItemMaster ItemOf(ITEM_TYPE type) =>
        MasterDataManager.Instance!.ItemMasterList.Where(item => item.ItemType == type).MaxBy(item => GetItemInventryCount(item.ItemId) > 0)!;

    public int GetItemInventryCount(int itemID) => UserInfomation.ItemBox.GetNumber(itemID);

    /// <summary>Whether the user can buy so many of a thing.</summary>
    /// <param name="capacityCheck">Asks also whether they fit into his bag.</param>
    public ItemBuyError ItemBuyCapacityZRZCCheck(int price, int buyCount, COIN_TYPE type, bool capacityCheck)
    {
        var coins = type switch
        {
            COIN_TYPE.Free => GetUserTotalCoinFree(),
            COIN_TYPE.Paid => GetUserTotalCoinPaid(),
            _ => 0
        };
        var box = UserInfomation.ItemBox;
        if (capacityCheck && (long)box.GetTotalNumber() + buyCount > box.Capacity) return ItemBuyError.CapacityOver;
        return coins < (long)price * buyCount ? ItemBuyError.CoinOver : ItemBuyError.None;
    }
}
