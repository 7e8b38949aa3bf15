using System.Numerics;

namespace Vesk.Content.Scenery;

/// <summary>Splits areas into triangles, and tells whether points are inside them.</summary>
static class Triangles
{
    /// <summary>Splits an anticlockwise ring without holes into triangles that run the same way. Corners are given by their number.</summary>
    public static IEnumerable<(int A, int B, int C)> Of(Vector2[] ring)
    {
        var left = Enumerable.Range(0, ring.Length).ToList();
        while (left.Count > 3)
        {
            var ear = FindEar(ring, left);
            // A ring that crosses itself has none: what remains is left out.
            if (ear < 0) yield break;
            yield return Around(left, ear);
            left.RemoveAt(ear);
        }
        if (left.Count == 3) yield return (left[0], left[1], left[2]);
    }

    /// <summary>Whether a point is inside an odd number of rings.</summary>
    public static bool IsInside(Vector2[][] rings, Vector2 point)
    {
        var inside = false;
        foreach (var ring in rings)
        {
            var from = ring[^1];
            foreach (var to in ring)
            {
                if (from.Y > point.Y != to.Y > point.Y && point.X < from.X + (to.X - from.X) * (point.Y - from.Y) / (to.Y - from.Y)) inside = !inside;
                from = to;
            }
        }
        return inside;
    }

    static int FindEar(Vector2[] ring, List<int> left)
    {
        for (var i = 0; i < left.Count; i++)
        {
            var (a, b, c) = Around(left, i);
            if (Turn(ring[a], ring[b], ring[c]) <= 0) continue;
            if (left.TrueForAll(other => other == a || other == b || other == c || !IsInside(ring[other], ring[a], ring[b], ring[c]))) return i;
        }
        return -1;
    }

    static (int, int, int) Around(List<int> left, int i) => (left[(i + left.Count - 1) % left.Count], left[i], left[(i + 1) % left.Count]);

    static bool IsInside(Vector2 point, Vector2 a, Vector2 b, Vector2 c) => Turn(a, b, point) >= 0 && Turn(b, c, point) >= 0 && Turn(c, a, point) >= 0;

    static float Turn(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
