using System.Numerics;

namespace Vesk.Town;

/// <summary>What covers an area. Later areas are drawn over earlier ones.</summary>
public enum GroundKind
{
    Residential,
    Commercial,
    School,
    Square,
    Park,
    Wood,
    Pitch,
    Stadium,
    Lake,
    River,
}

/// <summary>An area. A point inside an odd number of rings belongs to it; rings close without repeating their first point.</summary>
public sealed record Ground(GroundKind Kind, Vector2[][] Rings);
