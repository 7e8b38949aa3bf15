/*
 * Measures how far a point strays from many planes at once, at a cost that doesn't grow with their
 * number. MeshSimplifier makes one with OfPlane for each triangle, adds them up at the corners,
 * and asks At for the error of a place and Best for the place with the least. The default value is
 * a sum of no planes, so new arrays are ready for adding.
 */
using System.Numerics;

namespace Vesk.Content.People;

/// <summary>Sum of the squared distances from a set of planes.</summary>
struct Quadric
{
    /// <summary>
    /// The ten different entries of a symmetric 4 x 4 matrix.
    /// </summary>
    double xx, xy, xz, xw, yy, yz, yw, zz, zw, ww;

    /// <summary>
    /// The normal must have length 1, or At won't give squared distances. For the plane y = 2, w is
    /// -2, and At gives 25 - 20 + 4 = 9 for a point at y = 5.
    /// </summary>
    public static Quadric OfPlane(Vector3 normal, Vector3 point)
    {
        var (x, y, z) = ((double)normal.X, (double)normal.Y, (double)normal.Z);
        var w = -(x * point.X + y * point.Y + z * point.Z);
        return new() { xx = x * x, xy = x * y, xz = x * z, xw = x * w, yy = y * y, yz = y * z, yw = y * w, zz = z * z, zw = z * w, ww = w * w };
    }

    public static Quadric operator +(in Quadric a, in Quadric b) => new()
    {
        xx = a.xx + b.xx,
        xy = a.xy + b.xy,
        xz = a.xz + b.xz,
        xw = a.xw + b.xw,
        yy = a.yy + b.yy,
        yz = a.yz + b.yz,
        yw = a.yw + b.yw,
        zz = a.zz + b.zz,
        zw = a.zw + b.zw,
        ww = a.ww + b.ww
    };

    public readonly double At(Vector3 p) =>
        p.X * (xx * p.X + 2 * (xy * p.Y + xz * p.Z + xw)) + p.Y * (yy * p.Y + 2 * (yz * p.Z + yw)) + p.Z * (zz * p.Z + 2 * zw) + ww;

    /// <summary>The point nearest to all planes; null if they don't determine one.</summary>
    public readonly Vector3? Best()
    {
        var (a, b, c) = (yy * zz - yz * yz, xz * yz - xy * zz, xy * yz - xz * yy);
        var determinant = xx * a + xy * b + xz * c;
        // Close to 0 when the planes are all parallel or meet along a line, as on flat ground or a
        // straight crease.
        if (Math.Abs(determinant) < 1e-7) return null;
        var x = -(a * xw + b * yw + c * zw) / determinant;
        var y = -(b * xw + (xx * zz - xz * xz) * yw + (xy * xz - xx * yz) * zw) / determinant;
        var z = -(c * xw + (xy * xz - xx * yz) * yw + (xx * yy - xy * xy) * zw) / determinant;
        return new((float)x, (float)y, (float)z);
    }
}
