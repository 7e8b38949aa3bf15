
namespace Vesk;

public enum MovingCandyState
{
    /// <summary>None was eaten.</summary>
    None = 0,

    /// <summary>It works.</summary>
    Validity = 1,

    /// <summary>Its time is over.</summary>
    Invalid = 2
}

/// <summary>A candy lets the user walk the map without moving himself.</summary>
public sealed class MovingCandyInfo
{
    public DateTime EndTime { get; set; }

    /// <summary>Where the map shall begin; 0, 0 if it goes on where it was.</summary>
    public LatLng LatLng { get; set; }
}
