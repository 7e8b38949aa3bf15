namespace Vesk.Server;

/// <content>Operations for developers to set any user's belongings.</content>
sealed partial class GameCall
{
    /// <summary>More than anybody needs, yet small enough that sums don't overflow.</summary>
    const int MostPieces = 1_000_000;

    /// <summary>Always returns 0.</summary>
    public async Task<int> TestSetUserItem(Ulid userKey, int itemId, int number)
    {
        if (Master.Items.Find(itemId) is null || number is < 0 or > MostPieces) throw new CallFailure(ERROR_CODE.UserItemItemMasterIsUndefined);
        Anyone(userKey).Edit<Bag>().Set(itemId, number, Now);
        return 0;
    }

    public async Task TestSetPaidCoin(Ulid userKey, int coinNumber) => Anyone(userKey).Edit<Wallet>().PaidCoins = Math.Max(coinNumber, 0);

    public async Task TestSetFreeCoin(Ulid userKey, int coinNumber) => Anyone(userKey).Edit<Wallet>().FreeCoins = Math.Max(coinNumber, 0);

    public async Task<Ulid> TestAddFriendPlayer(Ulid userKey, long masterId) =>
        Master.Players.Find(masterId) is null ? throw new CallFailure(ERROR_CODE.FriendCreateError) : Anyone(userKey).GiveFriendPlayer(masterId);

    public async Task TestSetFriendHeart(Ulid userKey, Ulid friendKey, int heart)
    {
        var call = Anyone(userKey);
        var player = Master.Players[call.EditFriendPlayer(friendKey).MasterId];
        call.Edit<FriendPlayers>().Hearts[player.BaseId] = Math.Max(heart, 0);
    }

    /// <summary>Limited to what the friendship can reach without another break.</summary>
    public async Task TestSetFriendBonds(Ulid userKey, Ulid friendKey, int bondsPoint)
    {
        var card = Anyone(userKey).EditFriendPlayer(friendKey);
        card.Points = Math.Clamp(bondsPoint, 0, Friendship.MostPoints(card.Breaks));
    }

    /// <summary>Acts for any user that a developer names.</summary>
    GameCall Anyone(Ulid user) => UserExists(user) ? For(user) : throw new CallFailure(ERROR_CODE.UserInvalid);
}
