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
    /// <summary>Fetches coins, room and items from the server. To be called after anything that spends or earns some.</summary>
    public async Task FetchPurse(bool isLock = true)
    {
        var server = ZRConnectionManager.Instance!;
        var (user, items) = (server.GetUserDetail(isLock), server.GetItemList(isLock));
        await Own(Task.WhenAll(user, items));
        if (user.Outcome() is { } detail) UserDetail = detail;
        if (items.Outcome() is { } owned) Import(owned);
    }

    /// <summary>Takes over the answer to <see cref="ZRConnectionManager.GetItemList"/>, for all that show how many of something there are.</summary>
    public void Import(ItemListResponse items) =>
        UserInfomation.ItemBox.List = [.. (items.ItemCategoryList ?? []).SelectMany(category => category.ItemList ?? [])];

    public int GetUserTotalCoinFree() => UserInfomation.Game.FreeCoin;

    public int GetUserTotalCoinPaid() => UserInfomation.Game.PaidCoin;

    public void AddUserTotalCoinPaid(int add) => UserInfomation.Game.PaidCoin += add;

    /// <summary>An item of this type, preferably one that the user has.</summary>
    public MD_ItemMaster ItemOf(ITEM_TYPE type) =>
        MasterDataManager.Instance!.ItemMasterList.Where(item => item.ItemType == type).MaxBy(item => GetItemInventryCount(item.ItemId) > 0)!;

    public int GetItemInventryCount(int itemID) => UserInfomation.ItemBox.GetNumber(itemID);

    /// <summary>Whether the user can buy a number of items.</summary>
    /// <param name="capacityCheck">Also checks whether they fit into the bag.</param>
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
