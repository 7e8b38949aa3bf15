using System.Numerics;
using Vesk.Town;

namespace Vesk.Content.Scenery;

/// <summary>A house as the map shows it, with everything about it that follows from its id.</summary>
sealed class DrawnHouse(Building building, District district)
{
    public District District => district;
    public Vector2[] Footprint => building.Footprint;
    public float Height => building.Height;
    public Vector2 Centre { get; } = building.Centre;

    /// <summary>Random from 0 to 1, but always the same for this house.</summary>
    public float Luck(int purpose) => (building.Id * 0x9E3779B97F4A7C15 + (ulong)purpose * 0xC2B2AE3D27D4EB4F >> 40) / (float)(1 << 24);

    /// <summary>
    /// Whether a landmark takes its place. That goes for the kiosks on squares, the only single-floor houses outside the
    /// villa quarters.
    /// </summary>
    public bool IsLandmark => building.Use == BuildingUse.TouristDestination && Height < 5 && District.Neighbourhood != Neighbourhood.Villas;

    public bool IsTelevisionTower { get; set; }

    public bool HasPitchedRoof => Footprint.Length == 4 && Height < 10.5f && Length * Width < 210;

    public float Length => Vector2.Distance(Footprint[0], Footprint[1]);
    public float Width => Vector2.Distance(Footprint[1], Footprint[2]);
}
