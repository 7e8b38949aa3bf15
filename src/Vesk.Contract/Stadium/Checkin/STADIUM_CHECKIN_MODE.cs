/*
 * Tells the modes of checking in and leaving apart; Test is negative, so the type must stay
 * signed.
 */
namespace Vesk.Contract;

public enum STADIUM_CHECKIN_MODE : short
{
    Test = -1,
    None = 0,
    Real = 1,
    Moving = 2,
    History = 3,
}
