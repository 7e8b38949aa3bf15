/*
 * Measures how far a point is from an ellipsoid, negative inside, after turning the point into the
 * ellipsoid's own axes.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vesk.Content.People;

/// <summary>An ellipsoid. Its distances are only approximate, except for a true ball.</summary>
sealed class BallSolid(Vector3 centre, Vector3 radii, Turn turn) : Solid
{
    readonly Vector3 inverse = Vector3.One / radii;
    readonly bool round = radii.X == radii.Y && radii.Y == radii.Z;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override float Distance(Vector3 p)
    {
        var q = turn.Undo(p - centre);
        if (round) return q.Length() - radii.X;
        var scaled = q * inverse;
        var a = scaled.Length();
        var b = (scaled * inverse).Length();
        // At the centre a and b are both 0, so the smallest radius stands in for the quotient.
        return b < 1e-6f ? -Math.Min(radii.X, Math.Min(radii.Y, radii.Z)) : a * (a - 1) / b;
    }
}
