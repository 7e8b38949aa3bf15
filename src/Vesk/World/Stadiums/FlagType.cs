namespace Vesk;

public enum FlagType : short
{
    /// <summary>On the map: the flag of the user's home stadium.</summary>
    None = 0,
    Country = 1,
    Position = 2,
    Pennant = 3
}
