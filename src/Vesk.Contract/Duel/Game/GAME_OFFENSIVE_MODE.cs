/*
 * Says whether a round is played attacking or defending; GameRoundStartResponse carries it.
 */
namespace Vesk.Contract;

public enum GAME_OFFENSIVE_MODE : short
{
    None = 0,
    Offence = 1,
    Deffence = 2,
}
