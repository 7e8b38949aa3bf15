/*
 * Tells normal player cards from rental ones in FriendPlayerDetail.
 */
namespace Vesk.Contract;

public enum FRIEND_TYPE : short
{
    Normal = 0,
    Rental = 1,
}
