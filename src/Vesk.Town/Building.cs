using System.Numerics;
using Vesk.Town.Plan;

namespace Vesk.Town;

public enum BuildingUse
{
    Unspecified,
    Shopping,
    Restaurant,
    Cafe,
    Bar,
    Bank,
    Lodging,
    TouristDestination,
    EventVenue,
    School,
}

/// <summary>A house. The id belongs to it for good, in every tile; the footprint runs anticlockwise seen from above.</summary>
public sealed record Building(ulong Id, BuildingUse Use, float Height, Vector2[] Footprint)
{
    /// <summary>The middle of its bounds.</summary>
    public Vector2 Centre => Box.Around(Footprint).Centre;
}
