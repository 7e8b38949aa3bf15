/*
 * Blends the anchors by their B-spline shares times their weights and divides by the sum of those
 * products, so weights count only in relation to each other. SetPoints and OnValidate replace
 * knots or weights only when their number doesn't fit, so values set by hand survive new points of
 * the same count. OnValidate turns closed curves into open ones.
 */
using System.Numerics;

namespace Vesk.Effects;

/// <summary>A B-spline whose anchors pull with different strength. Its knots and weights are set by hand.</summary>
public sealed class NURBSCurve : BSplineCurve
{
    public float[] Weights { get; set; } = [];

    int WeightCount => Points.Length + (Closed ? Degree : 0);

    public override void OnValidate()
    {
        if (Closed || passOnEdge)
        {
            Log.Warn("サポートされていません。knots及びweightsを直接操作する必要があります。");
            // Cleared before the weights are checked, as WeightCount adds Degree for a closed
            // curve while the check below expects one weight per point.
            Closed = passOnEdge = false;
        }
        for (var i = 1; i < Knots.Length; i++) Require(Knots[i] >= Knots[i - 1], "ノットの値が前後のノットより小さい、もしくは大きくなっています。");
        if (Points.Length > 0)
        {
            if (Knots.Length != Degree + Points.Length + 1) ResetKnots();
            if (Weights.Length != Points.Length) ResetWeights();
        }
        DispatchValueChanged();
    }

    public override void SetPoints(Vector3[] points)
    {
        Points = Closed ? CreatePointsAsClosed(points) : points;
        if (Knots.Length != Degree + Points.Length + 1) ResetKnots();
        if (Weights.Length != WeightCount) ResetWeights();
    }

    public void ResetWeights()
    {
        if (Points.Length == 0) return;
        Weights = new float[WeightCount];
        Array.Fill(Weights, 1);
    }

    public override Vector3 CalcuratePoint(float t)
    {
        var (sum, weight) = (Vector3.Zero, 0f);
        for (var i = 0; i < Points.Length; i++)
        {
            var share = BSplineBasisFunc(i, Degree, t, Knots) * Weights[i];
            sum += share * Points[i];
            weight += share;
        }
        // Two anchors with equal shares and weights 3 and 1 give a point a quarter of the way from
        // the first to the second.
        return sum / weight;
    }
}
