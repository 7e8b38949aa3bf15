/*
 * Samples a B-spline, whose points are weighted means of neighbouring anchors. SetPoints stores
 * the anchors, repeated at the end for a closed curve, and builds the knots; Evaluate then takes a
 * short formula per segment or the general sum over the knots. Set Closed and Degree before
 * SetPoints, because the repeated anchors depend on both.
 */
using System.Numerics;

namespace Vesk.Effects;

/// <summary>Runs near its anchors, the more smoothly the higher its degree.</summary>
public class BSplineCurve : CurveBase
{
    const float Epsilon = 1e-6f;
    const float Sixth = 0.16666667f;

    int degree = 3;
    private protected bool passOnEdge;

    public int Degree
    {
        get => degree;
        set
        {
            degree = value;
            OnValidate();
        }
    }

    /// <summary>Whether it begins and ends at its outer anchors. Closed curves don't.</summary>
    public virtual bool PassOnEdge
    {
        get => passOnEdge;
        set
        {
            passOnEdge = value;
            OnValidate();
        }
    }

    /// <summary>
    /// Must fit Points and the degree; after assigning Points directly, call OnValidate or
    /// ResetKnots.
    /// </summary>
    public float[] Knots { get; set; } = [];

    public override void OnValidate()
    {
        if (Closed) passOnEdge = false;
        if (Points.Length == 0) return;
        ResetKnots();
        DispatchValueChanged();
    }

    public override void SetPoints(Vector3[] points)
    {
        Points = Closed ? CreatePointsAsClosed(points) : points;
        ResetKnots();
    }

    /// <summary>The first anchors follow once more behind the last.</summary>
    public Vector3[] CreatePointsAsClosed(Vector3[] points)
    {
        if (points.Length == 0) return [];
        // Four anchors of degree 3 become 0 1 2 3 0 1 2, which gives 7 - 3 = 4 segments, one per
        // anchor.
        var all = new Vector3[points.Length + degree];
        for (var i = 0; i < all.Length; i++) all[i] = points[i % points.Length];
        return all;
    }

    public void ResetKnots()
    {
        if (Points.Length == 0) return;
        Knots = new float[degree + Points.Length + 1];
        var next = 0;
        for (var i = 0; i < Knots.Length; i++)
        {
            Knots[i] = next;
            // With passOnEdge the first and the last degree + 1 knots are equal, which pulls the
            // ends onto the outer anchors: 5 points of degree 3 give 0 0 0 0 1 2 2 2 2.
            if (!passOnEdge || i >= degree && i <= Knots.Length - degree - 2) next++;
        }
    }

    public override Vector3[] Evaluate()
    {
        Require(degree >= 1, "次数の設定が相応しくありません。");
        Require(Points.Length >= 2 && Points.Length > degree, TooFewPoints);
        DividedCount = Math.Max(DividedCount, 1);
        // Hands out the array of anchors itself, whatever DividedCount is.
        if (degree == 1) return Points;
        // Derived classes take the way over the knots, which calls their own CalcuratePoint.
        return GetType() == typeof(BSplineCurve) && degree <= 3 && !passOnEdge ? EvaluateUniform() : EvaluateKnots();
    }

    public virtual Vector3 CalcuratePoint(float t)
    {
        var sum = Vector3.Zero;
        for (var i = 0; i < Points.Length; i++) sum += BSplineBasisFunc(i, degree, t, Knots) * Points[i];
        return sum;
    }

    /// <summary>How much anchor i counts at t.</summary>
    public static float BSplineBasisFunc(int i, int degree, float t, float[] knots)
    {
        // Half open, so that a t on a knot counts for one interval only.
        if (degree == 0) return knots[i] <= t && t < knots[i + 1] ? 1 : 0;
        var (left, right) = (knots[i + degree] - knots[i], knots[i + degree + 1] - knots[i + 1]);
        // Equal knots leave no width; their share counts as 0 instead of dividing by zero.
        var a = left == 0 ? 0 : (t - knots[i]) / left;
        var b = right == 0 ? 0 : (knots[i + degree + 1] - t) / right;
        return (a == 0 ? 0 : a * BSplineBasisFunc(i, degree - 1, t, knots)) + (b == 0 ? 0 : b * BSplineBasisFunc(i + 1, degree - 1, t, knots));
    }

    /// <summary>With evenly spaced knots the sums can be written out.</summary>
    Vector3[] EvaluateUniform()
    {
        var segments = Points.Length - degree;
        Correct(segments);
        return Sample(segments, degree == 2 ? Quadratic : Cubic);
    }

    Vector3[] EvaluateKnots()
    {
        // Between these two knots the weights add up to 1: 5 points of degree 3 with even knots
        // run from 3 to 5.
        var (first, last) = (Knots[degree], Knots[Points.Length]);
        var step = (last - first) / DividedCount;
        // The last knot itself belongs to no segment any more. Far from zero there is no number so close to it.
        var end = MathF.Min(last - Epsilon, MathF.BitDecrement(last));
        var line = new Vector3[DividedCount + 1];
        for (var i = 0; i < line.Length; i++)
        {
            var t = first + step * i;
            line[i] = CalcuratePoint(t >= last ? end : t);
        }
        return line;
    }

    Vector3 Quadratic(int i, float t) =>
        (t * t - 2 * t + 1) / 2 * Points[i] + (-2 * t * t + 2 * t + 1) / 2 * Points[i + 1] + t * t / 2 * Points[i + 2];

    /// <summary>
    /// At t = 1 it gives (b + 4c + d) / 6, which is where the next segment begins at t = 0, so the
    /// pieces join.
    /// </summary>
    Vector3 Cubic(int i, float t)
    {
        var (a, b, c, d) = (Points[i], Points[i + 1], Points[i + 2], Points[i + 3]);
        return Sixth * (-a + 3 * b - 3 * c + d) * (t * t * t) + 0.5f * (a - 2 * b + c) * (t * t) + 0.5f * (-a + c) * t + Sixth * (a + 4 * b + c);
    }
}
