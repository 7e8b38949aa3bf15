namespace Vesk.Contract;

/// <summary>The size of a check-in booster.</summary>
public enum ITEM_SIZE_ID : short
{
    None = 0,
    S = 1,
    M = 2,
    L = 3,
    XL = 4,
    XXL = 5,
    Ultra = 6,
    Extreme = 7,
    MAX = Extreme,
}
