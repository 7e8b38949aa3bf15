namespace Vesk.Contract;

/// <summary>A set of attribute colours.</summary>
[Flags]
public enum POWER_TYPE_FLAG : int
{
    None = 0,
    Red = 1,
    Blue = 2,
    Yellow = 4,
}
