namespace Vesk.Contract;

/// <summary>The rank of a check-in booster.</summary>
public enum ITEM_RANK_COLOR : short
{
    None = 0,
    Bronze = 1,
    Silver = 2,
    Gold = 3,
    Platinum = 4,
    Black = 5,
    Star = 6,
    Rainbow = 7,
    Universe = 8,
    MAX = Universe,
}
