namespace Vesk.Contract;

/// <summary>Why a player appears at a stadium.</summary>
public enum PLAYER_TRANSACTION_CLASS : short
{
    None = 0,
    Near = 1,
    Middle = 2,
    Far = 3,
    Area = 4,
    Zantor = 5,

    /// <summary>Brought by the stadium's country flag.</summary>
    Nationality = 10,

    /// <summary>Brought by the stadium's position flag.</summary>
    Position = 11,
}
