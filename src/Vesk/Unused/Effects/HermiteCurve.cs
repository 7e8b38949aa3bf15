/*
 * Runs a cubic between neighbouring anchors, shaped by the vectors at both ends, for which
 * Evaluate requires two points or more and exactly one vector for each.
 */
using System.Numerics;

namespace Vesk.Effects;

/// <summary>Runs through all anchors, at each in the direction of its own vector.</summary>
public sealed class HermiteCurve : CurveBase
{
    public Vector3[] Vectors { get; set; } = [];

    public void SetPoints(Vector3[] points, Vector3[] vectors)
    {
        SetPoints(points);
        Vectors = vectors;
    }

    public override Vector3[] Evaluate()
    {
        Require(Points.Length >= 2, TooFewPoints);
        Require(Points.Length == Vectors.Length, "点とベクトルの数が一致しません。");
        var segments = Closed ? Points.Length : Points.Length - 1;
        Correct(segments);
        // One part per segment needs no sampling, as the anchors are already its ends.
        return DividedCount == segments ? Anchors() : Sample(segments, PointOf);
    }

    Vector3 PointOf(int i, float t)
    {
        // Wraps round for a closed curve: with four points, segment 3 runs from point 3 back to
        // point 0.
        var next = (i + 1) % Points.Length;
        return CubicHermiteCurve(Points[i], Vectors[i], Points[next], Vectors[next], t);
    }

    public static Vector3 CubicHermiteCurve(Vector3 a, Vector3 ta, Vector3 b, Vector3 tb, float t) =>
        (2 * a - 2 * b + ta + tb) * (t * t * t) + (-3 * a + 3 * b - 2 * ta - tb) * (t * t) + ta * t + a;
}
