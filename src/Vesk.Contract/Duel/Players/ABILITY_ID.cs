namespace Vesk.Contract;

/// <summary>The grade of a footballer or a special skill; a higher value is a higher grade.</summary>
public enum ABILITY_ID : short
{
    None = 0,
    D = 1,
    C = 2,
    CC = 3,
    CCC = 4,
    B = 5,
    BB = 6,
    BBB = 7,
    A = 8,
    AA = 9,
    AAA = 10,
    S = 11,
    SS = 12,
    SSS = 13,
    MAX = SSS,
    Combination = 14,
}
