namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<int> TestSetUserItem(Ulid userKey, int itemId, int number) => 0;

    public async Task TestSetPaidCoin(Ulid userKey, int coinNumber)
    {
    }

    public async Task TestSetFreeCoin(Ulid userKey, int coinNumber)
    {
    }
}
