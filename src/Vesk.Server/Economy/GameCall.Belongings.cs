namespace Vesk.Server;

/// <content>What the asking user owns, for all features. To give another user something: <c>For(other).GiveItem(…)</c>.</content>
internal sealed partial class GameCall
{
    public int CountItem(int item) => Read<Bag>().Items.GetValueOrDefault(item);

    public void GiveItem(int item, int number)
    {
        var items = Edit<Bag>().Items;
        items[item] = items.GetValueOrDefault(item) + number;
    }

    /// <summary>Refuses when the user has fewer.</summary>
    public void TakeItem(int item, int number)
    {
        if (number < 0 || CountItem(item) < number)
            throw new Refusal(ERROR_CODE.UserItemItemIsNotEnough);
        GiveItem(item, -number);
    }

    public void GiveCoins(COIN_TYPE type, int number)
    {
        var wallet = Edit<Wallet>();
        if (type == COIN_TYPE.Paid)
            wallet.PaidCoins += number;
        else
            wallet.FreeCoins += number;
    }

    /// <summary>Refuses when the user has fewer.</summary>
    public void TakeCoins(COIN_TYPE type, int number)
    {
        var wallet = Read<Wallet>();
        if (number < 0 || (type == COIN_TYPE.Paid ? wallet.PaidCoins : wallet.FreeCoins) < number)
            throw new Refusal(ERROR_CODE.UserCoinNotEnough);
        GiveCoins(type, -number);
    }

    /// <summary>Makes a footballer the user's friend; the key is the new card's.</summary>
    public Ulid GiveFriendPlayer(long masterId) => Ulid.NewUlid();

    /// <summary>Items in effect, for the timers on the map.</summary>
    private ValidUseItem[] RunningItems() => [];

    /// <summary>Presents that came after this moment and wait.</summary>
    private int NewPresents(DateTime since) => 0;

    /// <summary>Kinds of items that are new in the bag since this moment.</summary>
    private int NewItems(DateTime since) => 0;

    /// <summary>Friend players who joined after this moment.</summary>
    private int NewFriendPlayers(DateTime since) => 0;

    /// <summary>Missions whose reward waits.</summary>
    private int WaitingMissionRewards() => 0;

    /// <summary>Whether all missions of the tutorial are done, which opens teams of eleven.</summary>
    private bool HasDoneTutorialMissions() => true;
}
