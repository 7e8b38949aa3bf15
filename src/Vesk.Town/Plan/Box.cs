/*
 * Bounds sets of points with upright rectangles and tests whether two overlap.
 */
using System.Numerics;

namespace Vesk.Town.Plan;

readonly record struct Box(Vector2 Low, Vector2 High)
{
    public Vector2 Centre => (Low + High) / 2;

    public static Box Around(ReadOnlySpan<Vector2> points)
    {
        // Needs at least one point; starting from zero would stretch the box to the origin.
        Vector2 low = points[0], high = low;
        foreach (var point in points) (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
        return new(low, high);
    }

    /// <summary>
    /// Sharing just an edge or corner counts.
    /// </summary>
    public bool Touches(Box other) => Low.X <= other.High.X && Low.Y <= other.High.Y && High.X >= other.Low.X && High.Y >= other.Low.Y;
}
