namespace Vesk.Contract;

/// <summary>Who takes part: a kind (user or player card) and whose it is (1 the user's own, 2 another user's).</summary>
public enum DUEL_PLAYER_TYPE : short
{
    None = 0,
    Transaction = 1,
    UserFlag = 256,
    FriendFlag = 512,
    User = 257,
    OtherUser = 258,
    FriendPlayer = 513,
    OtherFriendPlayer = 514,
}
