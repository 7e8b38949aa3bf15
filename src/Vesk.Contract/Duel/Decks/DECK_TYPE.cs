namespace Vesk.Contract;

/// <summary>A street team of three or an eleven on a formation.</summary>
public enum DECK_TYPE : short
{
    None = 0,
    Challenger = 1,
    Game11 = 11,
}
