namespace Vesk.Contract;

/// <summary>The football associations of the continents.</summary>
public enum ASSOCIATION_AREA : short
{
    None = 0,
    AFC_OFC = 1,
    UEFA = 2,
    CONMEBOL = 3,
    CONCACAF = 4,
    CAF = 5,

    /// <summary>The last of the five.</summary>
    MAX = 5,

    SPECIAL = 9,
    ZANTOR = 10,
}
