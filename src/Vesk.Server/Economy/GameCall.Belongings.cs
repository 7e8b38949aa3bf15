namespace Vesk.Server;

/// <content>What the asking user owns, for all features. To give another user something: <c>For(other).GiveItem(…)</c>.</content>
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

    /// <summary>Of the items that do the same, one that the user has; otherwise the first.</summary>
    int OneOf(ITEM_TYPE type, Func<MD_ItemMaster, bool>? isMeant = null) => Master.Items.Rows
        .Where(item => item.ItemType == type && isMeant?.Invoke(item) != false).MaxBy(item => CountItem(item.ItemId) > 0)!.ItemId;

    public int CountItem(int item) => Read<Bag>().Items.GetValueOrDefault(item);

    /// <summary>Puts something into the bag, full or not; what users have earned is given with <see cref="Give"/>.</summary>
    public void GiveItem(int item, int number)
    {
        if (!Extend(item, number)) Edit<Bag>().Set(item, CountItem(item) + number, Now);
    }

    /// <summary>Refuses when the user has fewer.</summary>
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

    /// <summary>Refuses when the user has fewer.</summary>
    public void TakeCoins(COIN_TYPE type, int number)
    {
        var wallet = Read<Wallet>();
        if (number < 0 || (type == COIN_TYPE.Paid ? wallet.PaidCoins : wallet.FreeCoins) < number) throw new Refusal(ERROR_CODE.UserCoinNotEnough);
        GiveCoins(type, -number);
    }

    /// <summary>An extension never lies in the bag: it makes room at once, up to a limit. False for all other items.</summary>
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
