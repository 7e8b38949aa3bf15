namespace Vesk.Contract;

/// <summary>
/// Whom a game is played against: a player appearing at a stadium, a challenger on the map,
/// or another user's team.
/// </summary>
public enum GAME_TYPE : short
{
    None = 0,
    Friend = 1,
    Challenger = 2,
    Practice = 3,
}
