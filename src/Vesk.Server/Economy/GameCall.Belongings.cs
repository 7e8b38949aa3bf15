namespace Vesk.Server;

/// <content>What the calling user owns, for use by all features. To give something to another user: <c>For(other).GiveItem(…)</c>.</content>
sealed partial class GameCall
{
    Room Room
    {
        get
        {
            var (start, more) = (World.Growth.Start, Read<Extensions>());
            return new(start.ItemBox + more.MoreItems, start.FriendPlayers + more.MoreFriendPlayers, start.Teams + more.MoreTeams);
        }
    }

    /// <summary>Of several equivalent items, one that the user has, or else the first.</summary>
    int OneOf(ITEM_TYPE type, Func<MD_ItemMaster, bool>? isMeant = null) => Master.Items.Rows
        .Where(item => item.ItemType == type && isMeant?.Invoke(item) != false).MaxBy(item => CountItem(item.ItemId) > 0)!.ItemId;

    public int CountItem(int item) => Read<Bag>().Items.GetValueOrDefault(item);

    /// <summary>Puts items into the bag, even if it is full. For rewards, use <see cref="Give"/>.</summary>
    public void GiveItem(int item, int number)
    {
        if (!Extend(item, number)) Edit<Bag>().Set(item, CountItem(item) + number, Now);
    }

    /// <summary>Refuses if the user has too few.</summary>
    public void TakeItem(int item, int number)
    {
        if (number < 0 || CountItem(item) < number) throw new Refusal(ERROR_CODE.UserItemItemIsNotEnough);
        Edit<Bag>().Set(item, CountItem(item) - number, Now);
    }

    public void GiveCoins(COIN_TYPE type, int number)
    {
        var wallet = Edit<Wallet>();
        if (type == COIN_TYPE.Paid) wallet.PaidCoins = Add(wallet.PaidCoins, number);
        else wallet.FreeCoins = Add(wallet.FreeCoins, number);

        static int Add(int coins, int more) => (int)Math.Min((long)coins + more, int.MaxValue);
    }

    /// <summary>Refuses if the user has too few.</summary>
    public void TakeCoins(COIN_TYPE type, int number)
    {
        var wallet = Read<Wallet>();
        if (number < 0 || (type == COIN_TYPE.Paid ? wallet.PaidCoins : wallet.FreeCoins) < number) throw new Refusal(ERROR_CODE.UserCoinNotEnough);
        GiveCoins(type, -number);
    }

    /// <summary>Extensions never go into the bag: they add room at once, up to a limit. Returns false for other items.</summary>
    bool Extend(int item, int number)
    {
        if (!IsExtension(item)) return false;
        var (extension, room, limits, extensions) = (Master.Items[item], Room, World.Growth.Limits, Edit<Extensions>());
        var more = extension.ItemValue!.Count * number;
        if (extension.ItemType == ITEM_TYPE.BagExtension) extensions.MoreItems += Math.Min(more, limits.ItemBox - room.Items);
        else if (extension.ItemType == ITEM_TYPE.MyfriendExtension)
            extensions.MoreFriendPlayers += Math.Min(more, limits.FriendPlayers - room.FriendPlayers);
        else extensions.MoreTeams += Math.Min(more, limits.Teams - room.Teams);
        return true;
    }

    bool IsExtension(int item) =>
        Master.Items.Find(item)?.ItemType is ITEM_TYPE.BagExtension or ITEM_TYPE.MyfriendExtension or ITEM_TYPE.MyteamExtension;
}
