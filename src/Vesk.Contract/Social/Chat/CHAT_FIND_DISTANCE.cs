/*
 * Numbers the search ranges; None and World are both 0, so an unset range means the whole world.
 */
namespace Vesk.Contract;

public enum CHAT_FIND_DISTANCE : int
{
    None = 0,
    World = 0,
    KM_5 = 1,
    KM_10 = 2,
    KM_20 = 3,
    KM_50 = 4,
    KM_100 = 5,
    KM_200 = 6,
    KM_500 = 7,
    KM_1000 = 8,
}
