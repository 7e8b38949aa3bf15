namespace Vesk.Contract;

/// <summary>The colour of energy cards, special skills and shots. The names also name pictures.</summary>
public enum POWER_TYPE : byte
{
    None = 0,
    Red = 1,
    Blue = 2,
    Yellow = 3,
    MAX = Yellow,
}
