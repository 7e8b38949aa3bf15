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
}
