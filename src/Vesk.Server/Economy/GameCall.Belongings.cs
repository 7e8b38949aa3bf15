namespace Vesk.Server;

/// <content>What the asking user owns, for all features. To give another user something: <c>For(other).GiveItem(…)</c>.</content>
sealed partial class GameCall
{
    public int CountItem(int item) => Read<Bag>().Items.GetValueOrDefault(item);

    /// <summary>Puts something into the bag, full or not; what users have earned is given with <see cref="Give"/>.</summary>
    public void GiveItem(int item, int number)
    {
        if (!Extend(item, number))
            Edit<Bag>().Set(item, CountItem(item) + number, Now);
    }

    /// <summary>Refuses when the user has fewer.</summary>
    public void TakeItem(int item, int number)
    {
        if (number < 0 || CountItem(item) < number)
            throw new Refusal(ERROR_CODE.UserItemItemIsNotEnough);
        Edit<Bag>().Set(item, CountItem(item) - number, Now);
    }

    public void GiveCoins(COIN_TYPE type, int number)
    {
        var wallet = Edit<Wallet>();
        if (type == COIN_TYPE.Paid)
            wallet.PaidCoins = Add(wallet.PaidCoins, number);
        else
            wallet.FreeCoins = Add(wallet.FreeCoins, number);

        static int Add(int coins, int more) => (int)Math.Min((long)coins + more, int.MaxValue);
    }

    /// <summary>Refuses when the user has fewer.</summary>
    public void TakeCoins(COIN_TYPE type, int number)
    {
        var wallet = Read<Wallet>();
        if (number < 0 || (type == COIN_TYPE.Paid ? wallet.PaidCoins : wallet.FreeCoins) < number)
            throw new Refusal(ERROR_CODE.UserCoinNotEnough);
        GiveCoins(type, -number);
    }

    /// <summary>An extension never lies in the bag: it makes room at once, up to a limit. False for all other items.</summary>
    bool Extend(int item, int number)
    {
        if (!IsExtension(item))
            return false;
        var (extension, room, limits) = (Master.Items[item], Edit<Room>(), World.Growth.Limits);
        var more = extension.ItemValue!.Count * number;
        if (extension.ItemType == ITEM_TYPE.BagExtension)
            room.Items = Math.Min(room.Items + more, limits.ItemBox);
        else if (extension.ItemType == ITEM_TYPE.MyfriendExtension)
            room.FriendPlayers = Math.Min(room.FriendPlayers + more, limits.FriendPlayers);
        else
            room.Teams = Math.Min(room.Teams + more, limits.Teams);
        return true;
    }

    bool IsExtension(int item) =>
        Master.Items.Find(item)?.ItemType is ITEM_TYPE.BagExtension or ITEM_TYPE.MyfriendExtension or ITEM_TYPE.MyteamExtension;
}
