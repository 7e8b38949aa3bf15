using System.Numerics;
using Vesk.Town;

namespace Vesk.Content.Scenery;

/// <summary>A round site on a tile where somebody has built in place of what the town had planned.</summary>
readonly record struct Site(Vector2 Middle, float Radius)
{
    public bool Covers(Vector2 point) => Vector2.DistanceSquared(point, Middle) < Radius * Radius;

    public bool Covers(Building building) => Covers(building.Centre) || building.Footprint.Any(Covers);
}
