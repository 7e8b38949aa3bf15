
namespace Vesk;

public enum MovingCandyState
{
    /// <summary>None was eaten.</summary>
    None = 0,

    /// <summary>It is in effect.</summary>
    Validity = 1,

    /// <summary>It has worn off.</summary>
    Invalid = 2
}

/// <summary>The candy that lets the user walk the map without really moving.</summary>
public sealed class MovingCandyInfo
{
    public DateTime EndTime { get; set; }

    /// <summary>Where the map starts next; 0, 0 to go on where it was.</summary>
    public LatLng LatLng { get; set; }
}
