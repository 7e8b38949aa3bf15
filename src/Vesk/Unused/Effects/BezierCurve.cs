/*
 * Samples a chain of Bezier segments between neighbouring anchors. SetPoints with handles derives
 * the degree, Evaluate checks the counts and evens out DividedCount, and Sample asks PointOf for
 * the points, which gathers the control points of a segment and passes them to GetPoint. A closed
 * curve has one more segment, from the last anchor to the first.
 */
using System.Numerics;

namespace Vesk.Effects;

/// <summary>
/// Bezier segments from anchor to anchor. Every anchor has <see cref="Degree"/> - 1 handles: the first bends the curve before it,
/// the others the curve behind it.
/// </summary>
public class BezierCurve : CurveBase
{
    public int Degree { get; set; }
    public Vector3[] Handles { get; set; } = [];

    public void SetPoints(Vector3[] points, Vector3[] handles)
    {
        SetPoints(points);
        Require(points.Length > 0 && handles.Length % points.Length == 0, "点とハンドルの数が相応しくありません。");
        Handles = handles;
        // 3 anchors with 6 handles have 2 each, so the degree is 3.
        Degree = handles.Length / points.Length + 1;
    }

    public override Vector3[] Evaluate()
    {
        Require(Points.Length >= 2, TooFewPoints);
        Require(Handles.Length == Points.Length * (Degree - 1), "点の数とハンドルの数が相応しくありません。");
        var segments = Closed ? Points.Length : Points.Length - 1;
        Correct(segments);
        // One interval per segment leaves just the anchors, so no handle is read.
        return DividedCount == segments ? Anchors() : Sample(segments, PointOf);
    }

    private protected virtual Vector3 PointOf(int segment, float t) => CalcuratePoint(GetPartLinePoints(segment), t);

    /// <summary>The control points of one segment.</summary>
    public Vector3[] GetPartLinePoints(int index)
    {
        var part = new Vector3[Degree + 1];
        part[0] = Points[index];
        // Passes over the anchor's first handle and ends with the first one of the next anchor: in
        // degree 3, segment 0 takes handles 1 and 2. In the last segment of a closed curve the
        // remainder leads back to handle 0.
        for (var i = 1; i < Degree; i++) part[i] = Handles[(index * (Degree - 1) + i) % Handles.Length];
        part[Degree] = Points[(index + 1) % Points.Length];
        return part;
    }

    public Vector3 CalcuratePoint(Vector3[] part, float t) => GetPoint(part, t);

    public static Vector3 GetPoint(Vector3[] points, float t)
    {
        Require(points.Length >= 3, "点は3つ以上指定する必要があります。");
        if (points.Length == 3) return GetPointWithDegree2(points, t);
        if (points.Length == 4) return GetPointsWithDegree3(points, t);
        var sum = Vector3.Zero;
        for (var i = 0; i < points.Length; i++) sum += Bernstein(points.Length - 1, i, t) * points[i];
        return sum;
    }

    public static Vector3 GetPointWithDegree2(Vector3[] points, float t)
    {
        Require(points.Length == 3, "2次の場合は点の数が3つである必要があります。");
        var s = 1 - t;
        return s * s * points[0] + 2 * s * t * points[1] + t * t * points[2];
    }

    public static Vector3 GetPointsWithDegree3(Vector3[] points, float t)
    {
        Require(points.Length == 4, "3次の場合は点の数が4つである必要があります。");
        var s = 1 - t;
        return s * s * s * points[0] + 3 * s * s * t * points[1] + 3 * s * t * t * points[2] + t * t * t * points[3];
    }

    /// <summary>
    /// Pow(0, 0) is 1, so t = 0 gives the first point its full weight.
    /// </summary>
    public static float Bernstein(int n, int i, float t) => Biominal(n, i) * MathF.Pow(t, i) * MathF.Pow(1 - t, n - i);

    /// <summary>
    /// Biominal(4, 2) is 24 / (2 * 2) = 6.
    /// </summary>
    public static float Biominal(int n, int k) => Factorial(n) / (Factorial(k) * Factorial(n - k));

    /// <summary>
    /// Gives 1 for 0 and 1; a float holds the result up to n = 34.
    /// </summary>
    public static float Factorial(int n)
    {
        var product = 1f;
        for (var i = 2; i <= n; i++) product *= i;
        return product;
    }
}
