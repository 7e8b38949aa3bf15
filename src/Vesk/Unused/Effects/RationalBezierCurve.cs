using System.Numerics;

namespace Vesk.Effects;

/// <summary>
/// A Bezier curve whose points pull with different strength. For each anchor <see cref="Weights"/> holds that of its first handle,
/// its own and those of its other handles.
/// </summary>
public sealed class RationalBezierCurve : BezierCurve
{
    public float[] Weights { get; set; } = [];

    public void SetPoints(Vector3[] points, Vector3[] handles, float[] weights)
    {
        SetPoints(points, handles);
        Require(weights.Length == handles.Length + points.Length, "ハンドルと重みの数に違いがあります。");
        Weights = weights;
    }

    public float[] GetPartWeights(int index)
    {
        if (Weights.Length == 0) return [];
        var part = new float[Degree + 1];
        for (var i = 0; i <= Degree; i++) part[i] = Weights[(Degree * index + i + 1) % Weights.Length];
        return part;
    }

    public Vector3 CalcuratePoint(Vector3[] part, float[] weights, float t) => GetPointWithWeights(part, weights, t);

    public static Vector3 GetPointWithWeights(Vector3[] points, float[] weights, float t)
    {
        Require(points.Length >= 3, "点は3つ以上指定する必要があります。");
        Require(points.Length == weights.Length, "点と重みの数が違います。");
        var (sum, weight) = (Vector3.Zero, 0f);
        for (var i = 0; i < points.Length; i++)
        {
            var share = Bernstein(points.Length - 1, i, t) * weights[i];
            sum += share * points[i];
            weight += share;
        }
        return sum / weight;
    }

    private protected override Vector3 PointOf(int segment, float t) => CalcuratePoint(GetPartLinePoints(segment), GetPartWeights(segment), t);
}
