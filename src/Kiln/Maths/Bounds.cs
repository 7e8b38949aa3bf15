/*
 * A box held as two corners, grown point by point from None and tested against rays. None has
 * infinite, inverted corners, so the first point added becomes both corners and no special case is
 * needed. Its Center is not a number, which is why the methods that compute with the size or
 * position check IsNone first.
 */
using System.Numerics;

namespace Kiln;

/// <summary>An axis-aligned box.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// <summary>An empty box, to which anything can be added.</summary>
    public static readonly Bounds None = new(new(float.PositiveInfinity), new(float.NegativeInfinity));

    public bool IsNone => Min.X > Max.X;
    public Vector3 Center => (Min + Max) / 2;
    public Vector3 Size => Max - Min;

    public static Bounds Of(ReadOnlySpan<Vector3> points)
    {
        var bounds = None;
        foreach (var point in points) bounds = bounds.With(point);
        return bounds;
    }

    public Bounds With(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public Bounds With(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public Bounds Grown(float by) => IsNone ? this : new(Min - new Vector3(by), Max + new Vector3(by));

    /// <summary>The axis-aligned box around this one after a transformation.</summary>
    public Bounds Transformed(in Matrix4x4 matrix)
    {
        if (IsNone) return this;
        var half = Size / 2;
        var center = Vector3.Transform(Center, matrix);
        // Each half extent is carried through its matrix row, with signs dropped so that the parts
        // add up. A square with half extents of 1, turned by 45 degrees about z, reaches 0.71 +
        // 0.71 = 1.41.
        var reach = Vector3.Abs(new Vector3(matrix.M11, matrix.M12, matrix.M13)) * half.X
            + Vector3.Abs(new Vector3(matrix.M21, matrix.M22, matrix.M23)) * half.Y
            + Vector3.Abs(new Vector3(matrix.M31, matrix.M32, matrix.M33)) * half.Z;
        return new(center - reach, center + reach);
    }

    /// <summary>The distance along a ray to the box; 0 from inside it, null if the ray misses it.</summary>
    public float? DistanceAlong(Ray ray)
    {
        if (IsNone) return null;
        // Starting at 0 yields 0 from inside and rules out boxes behind the origin, whose far ends
        // up negative.
        var (near, far) = (0f, float.PositiveInfinity);
        for (var axis = 0; axis < 3; axis++)
        {
            var (from, way) = (ray.Origin[axis], ray.Direction[axis]);
            // Parallel to this pair of faces: the ray is between them all the way or never, and
            // dividing could give NaN.
            if (MathF.Abs(way) < 1e-9f)
            {
                if (from < Min[axis] || from > Max[axis]) return null;
                continue;
            }
            var (a, b) = ((Min[axis] - from) / way, (Max[axis] - from) / way);
            near = MathF.Max(near, MathF.Min(a, b));
            far = MathF.Min(far, MathF.Max(a, b));
        }
        // Measured in lengths of ray.Direction. The ray hits only if its spans on the three axes
        // overlap.
        return near <= far ? near : null;
    }
}
