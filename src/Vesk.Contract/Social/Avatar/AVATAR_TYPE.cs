namespace Vesk.Contract;

public enum AVATAR_TYPE : short
{
    None = 0,

    /// <summary>A footballer of the master data.</summary>
    Player = 16,

    /// <summary>A user without an avatar.</summary>
    User_V0 = 100,

    /// <summary>A user's avatar made of parts.</summary>
    User_V1 = 101,
}
