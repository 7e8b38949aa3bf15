namespace Vesk.Contract;

/// <summary>The outcome of a round, a match or a game from the user's side.</summary>
public enum GAME_RESULT_STATUS : short
{
    Interruption = -1,
    None = 0,
    Win = 100,
    Lose = 200,
    Draw = 300,
}
