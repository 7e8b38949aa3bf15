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

/// <summary>A house. Its id is permanent and the same in every tile; the footprint runs anticlockwise, seen from above.</summary>
public sealed record Building(ulong Id, BuildingUse Use, float Height, Vector2[] Footprint)
{
    /// <summary>The centre of its bounding box.</summary>
    public Vector2 Centre => Box.Around(Footprint).Centre;
}
