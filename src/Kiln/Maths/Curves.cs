/*
 * Evaluates smooth curves through or along given points. CatmullRom passes through each point and
 * gives every segment an equal share, however long it is.
 */
using System.Numerics;

namespace Kiln;

public static class Curves
{
    /// <summary>The point at a share of the way through all points.</summary>
    public static Vector3 CatmullRom(ReadOnlySpan<Vector3> points, float share)
    {
        if (points.Length < 2) return points.Length == 0 ? default : points[0];
        var at = Math.Clamp(share, 0, 1) * (points.Length - 1);
        // With four points, a share of 0.5 gives at 1.5: segment 1, halfway. The cap makes a share
        // of 1 end segment 2 at t = 1.
        var i = Math.Min((int)at, points.Length - 2);
        var t = at - i;
        var (b, c) = (points[i], points[i + 1]);
        // A missing neighbour is mirrored from the segment's other end, so two points give a
        // straight line.
        var a = i > 0 ? points[i - 1] : b * 2 - c;
        var d = i + 2 < points.Length ? points[i + 2] : c * 2 - b;
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - 3 * c + d - a) * t * t * t);
    }

    public static Vector3 Bezier(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t)
    {
        var u = 1 - t;
        return u * u * u * a + 3 * u * u * t * b + 3 * u * t * t * c + t * t * t * d;
    }
}
