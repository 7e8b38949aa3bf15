/*
 * Tests points against a town's shapes: whether a closed ring encloses one, and how near an open
 * line passes.
 */
using System.Numerics;

namespace Vesk.Town.Tests;

static class Shapes
{
    public static bool Holds(this Vector2[] ring, Vector2 point)
    {
        var inside = false;
        for (int i = 0, j = ring.Length - 1; i < ring.Length; j = i++)
        {
            Vector2 a = ring[i], b = ring[j];
            // An edge counts only if its ends lie on either side of the point's height, so level
            // edges never divide by zero.
            inside ^= a.Y > point.Y != b.Y > point.Y && point.X < a.X + (point.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X);
        }
        return inside;
    }

    public static float DistanceTo(this Vector2[] line, Vector2 point)
    {
        var least = float.MaxValue;
        for (var i = 1; i < line.Length; i++)
        {
            var way = line[i] - line[i - 1];
            // The floor of 1e-6 keeps two equal points from giving 0 / 0.
            var share = Math.Clamp(Vector2.Dot(point - line[i - 1], way) / Math.Max(way.LengthSquared(), 1e-6f), 0, 1);
            least = Math.Min(least, Vector2.Distance(point, line[i - 1] + way * share));
        }
        return least;
    }
}
