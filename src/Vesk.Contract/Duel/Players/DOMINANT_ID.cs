namespace Vesk.Contract;

/// <summary>The foot a footballer prefers.</summary>
public enum DOMINANT_ID : byte
{
    None = 0,
    Right = 1,
    Left = 2,
    Both = 3,
}
