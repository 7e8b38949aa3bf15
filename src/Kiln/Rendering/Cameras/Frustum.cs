/*
 * Rejects boxes that lie wholly outside one of six planes taken from a clip matrix; a box just
 * outside a corner of the view may still pass.
 */
using System.Numerics;

namespace Kiln;

/// <summary>The space that a camera sees, between six planes.</summary>
readonly struct Frustum(Matrix4x4 m)
{
    /// <summary>
    /// Points multiply as rows, so clip x is a dot product with column 0 and w one with column 3; x
    /// &gt;= -w thus becomes a test against their sum.
    /// </summary>
    readonly Vector4 left = Column(m, 3) + Column(m, 0);
    readonly Vector4 right = Column(m, 3) - Column(m, 0);
    readonly Vector4 lower = Column(m, 3) + Column(m, 1);
    readonly Vector4 upper = Column(m, 3) - Column(m, 1);
    readonly Vector4 near = Column(m, 3) + Column(m, 2);
    readonly Vector4 far = Column(m, 3) - Column(m, 2);

    /// <summary>Whether a part of the box may lie inside.</summary>
    public bool Sees(in Bounds box) => !box.IsNone && IsWithin(left, box) && IsWithin(right, box) && IsWithin(lower, box) && IsWithin(upper, box) && IsWithin(near, box) && IsWithin(far, box);

    static bool IsWithin(Vector4 plane, in Bounds box)
    {
        // Takes the corner furthest along the plane's normal: if even that is behind the plane, so
        // is the whole box.
        var corner = new Vector4(plane.X > 0 ? box.Max.X : box.Min.X, plane.Y > 0 ? box.Max.Y : box.Min.Y, plane.Z > 0 ? box.Max.Z : box.Min.Z, 1);
        return Vector4.Dot(plane, corner) >= 0;
    }

    static Vector4 Column(in Matrix4x4 m, int i) => new(m[0, i], m[1, i], m[2, i], m[3, i]);
}
