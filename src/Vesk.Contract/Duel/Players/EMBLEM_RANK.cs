/*
 * Emblem ranks 1 to 5, with 0 for none; ChallengerUserInfo sends the value as a short.
 */
namespace Vesk.Contract;

public enum EMBLEM_RANK : short
{
    None = 0,
    Rank1 = 1,
    Rank2 = 2,
    Rank3 = 3,
    Rank4 = 4,
    Rank5 = 5,
}
