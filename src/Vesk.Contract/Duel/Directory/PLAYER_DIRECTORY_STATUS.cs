/*
 * Progress state of a directory page, sent as a short; the numbers leave a gap between Start (1)
 * and Complete (100).
 */
namespace Vesk.Contract;

public enum PLAYER_DIRECTORY_STATUS : short
{
    None = 0,
    Start = 1,
    Complete = 100,
}
