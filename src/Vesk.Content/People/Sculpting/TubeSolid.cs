/*
 * Measures the distance to a tube around a curve. The constructor turns the path into a finer
 * smooth curve and spreads the radii evenly over it, so there needn't be as many radii as path
 * points, but both need at least two entries. Distance finds the nearest curve point and asks
 * ToStretch about the stretches that meet there.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vesk.Content.People;

/// <summary>A tube of changing width along a smooth curve, pressed flat if wanted: limbs, fingers, locks of hair.</summary>
sealed class TubeSolid : Solid
{
    const int Steps = 3;

    readonly Vector3[] points;
    readonly float[] radii;
    readonly float flatness;
    readonly Vector3? across;
    readonly Vector3 core;

    /// <param name="across">The direction in which it is flattened; by default away from <paramref name="core"/>.</param>
    public TubeSolid(Vector3[] path, float[] radii, float flatness = 1, Vector3? across = null, Vector3 core = default)
    {
        points = Curve(path);
        this.radii = Spread(radii, points.Length);
        (this.flatness, this.across, this.core) = (flatness, across, core);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override float Distance(Vector3 p)
    {
        var nearest = 0;
        var least = float.MaxValue;
        for (var i = 0; i < points.Length; i++)
        {
            var square = Vector3.DistanceSquared(p, points[i]);
            if (square >= least) continue;
            (least, nearest) = (square, i);
        }
        // Only the stretches on either side of the nearest point are tried; an end point has just
        // one.
        var distance = nearest > 0 ? ToStretch(p, nearest - 1) : float.MaxValue;
        if (nearest < points.Length - 1) distance = MathF.Min(distance, ToStretch(p, nearest));
        // Flattening stretches distances by up to 1 / flatness, so they are scaled back, at most
        // by half. The sign, and so the surface, stays the same.
        return distance * (flatness < 1 ? MathF.Max(flatness, 0.5f) : 1);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    float ToStretch(Vector3 p, int i)
    {
        var way = points[i + 1] - points[i];
        // The clamp rounds off the tube's ends. Neighbouring curve points must differ, as the
        // squared length divides.
        var share = Math.Clamp(Vector3.Dot(p - points[i], way) / way.LengthSquared(), 0, 1);
        var foot = points[i] + way * share;
        var off = p - foot;
        if (flatness < 1)
        {
            var thin = across ?? foot - core;
            // Leaves only the part square to the stretch; if almost nothing remains, there is no
            // direction to flatten in.
            thin -= way * (Vector3.Dot(thin, way) / way.LengthSquared());
            var size = thin.LengthSquared();
            // Lengthens the offset along the thin direction: at flatness 0.5 it doubles, so the
            // tube is half as thick there.
            if (size > 1e-10f) off += thin * (Vector3.Dot(off, thin) / size * (1 / flatness - 1));
        }
        return off.Length() - (radii[i] + (radii[i + 1] - radii[i]) * share);
    }

    static Vector3[] Curve(Vector3[] path)
    {
        var curve = new Vector3[(path.Length - 1) * Steps + 1];
        for (var i = 0; i < curve.Length; i++)
        {
            // The last point has no stretch after it, so it ends the one before with t = 1. Four
            // path points give 10 curve points, and point 9 is stretch 2 at t = 1.
            var at = Math.Min(i / Steps, path.Length - 2);
            var t = i / (float)Steps - at;
            // Beyond each end, the neighbouring path point is mirrored to give the spline its
            // missing fourth point.
            var before = at > 0 ? path[at - 1] : 2 * path[0] - path[1];
            var after = at < path.Length - 2 ? path[at + 2] : 2 * path[^1] - path[^2];
            curve[i] = CatmullRom(before, path[at], path[at + 1], after, t);
        }
        return curve;
    }

    static Vector3 CatmullRom(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));

    static float[] Spread(float[] values, int count)
    {
        var spread = new float[count];
        for (var i = 0; i < count; i++)
        {
            // Two radii, 0.03 and 0.02, over 7 points: point 3 is at 0.5 and gets 0.025.
            var at = i / (count - 1f) * (values.Length - 1);
            var left = Math.Min((int)at, values.Length - 2);
            spread[i] = values[left] + (values[left + 1] - values[left]) * (at - left);
        }
        return spread;
    }
}
