/*
 * Samples a Catmull-Rom spline segment by segment, where the neighbours of an anchor set the slope
 * in it. Open curves have no neighbour beyond their ends, so PointOf picks special formulas for
 * the first and the last segment, while closed ones use Inner throughout.
 */
using System.Numerics;

namespace Vesk.Effects;

/// <summary>Runs smoothly through all anchors.</summary>
public sealed class CatmullRomSplineCurve : CurveBase
{
    public override Vector3[] Evaluate()
    {
        Require(Points.Length >= 2, TooFewPoints);
        var segments = Closed ? Points.Length : Points.Length - 1;
        Correct(segments);
        // The line stops one step short of the first anchor instead of repeating it.
        if (Closed) return Sample(segments, Inner, withEnd: false);
        var line = Sample(segments, PointOf);
        // Rounding mustn't move the end off its anchor.
        line[^1] = Points[^1];
        return line;
    }

    Vector3 PointOf(int i, float t)
    {
        if (Points.Length == 2) return Vector3.Lerp(Points[0], Points[1], t);
        if (i == 0) return CatmullRomFirst(t, Points[0], Points[1], Points[2]);
        return i == Points.Length - 2 ? CatmullRomLast(t, Points[i - 1], Points[i], Points[i + 1]) : Inner(i, t);
    }

    Vector3 Inner(int i, float t)
    {
        var count = Points.Length;
        // With 4 anchors, segment 0 takes 3, 0, 1 and 2.
        return CatmullRom(t, Points[(i + count - 1) % count], Points[i], Points[(i + 1) % count], Points[(i + 2) % count]);
    }

    public static Vector3 CatmullRom(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3) =>
        0.5f * ((-p0 + 3 * p1 - 3 * p2 + p3) * (t * t * t) + (2 * p0 - 5 * p1 + 4 * p2 - p3) * (t * t) + (-p0 + p2) * t + 2 * p1);

    /// <summary>
    /// Reaches p1 with the slope (p2 - p0) / 2, the same with which the following segment starts.
    /// </summary>
    public static Vector3 CatmullRomFirst(float t, Vector3 p0, Vector3 p1, Vector3 p2) =>
        0.5f * ((p0 - 2 * p1 + p2) * (t * t) + (-3 * p0 + 4 * p1 - p2) * t + 2 * p0);

    public static Vector3 CatmullRomLast(float t, Vector3 p0, Vector3 p1, Vector3 p2) =>
        0.5f * ((p0 - 2 * p1 + p2) * (t * t) + (-p0 + p2) * t + 2 * p1);
}
