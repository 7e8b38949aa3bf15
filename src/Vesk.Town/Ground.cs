using System.Numerics;

namespace Vesk.Town;

/// <summary>What covers an area. Later areas lie on earlier ones.</summary>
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

/// <summary>An area. A point inside an odd number of rings belongs to it; rings end where they began without repeating the point.</summary>
public sealed record Ground(GroundKind Kind, Vector2[][] Rings);
