/*
 * Tells what a present gives, and so which record PresentItemBase.Value holds. REWARD_TYPE repeats
 * these numbers, so a changed value must change there too.
 */
namespace Vesk.Contract;

public enum PRESENT_TYPE : short
{
    None = 0,
    FriendPlayer = 1,
    Player = 2,
    Item = 16,
    FreeCoin = 21,
    PaidCoin = 22,
    FriendHeart = 25,
    StadiumPoint = 32,
    Emblem = 40,
}
