namespace Vesk.Contract;

/// <summary>The colour of energy cards, special skills and shots. Pictures are named after these members.</summary>
public enum POWER_TYPE : byte
{
    None = 0,
    Red = 1,
    Blue = 2,
    Yellow = 3,
    MAX = Yellow,
}
