using System.Numerics;
using Vesk.Town;

namespace Vesk.Content.Scenery;

/// <summary>A round place of a tile on which somebody has built where the town had planned something else.</summary>
readonly record struct Site(Vector2 Middle, float Radius)
{
    public bool Covers(Vector2 point) => Vector2.DistanceSquared(point, Middle) < Radius * Radius;

    public bool Covers(Building building) => Covers(building.Centre) || building.Footprint.Any(Covers);
}
