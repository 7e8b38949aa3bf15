/*
 * Checks the curve classes by the points they return from Evaluate. The table kinds builds a curve
 * of a given sort from the first anchors, so that one theory can run over several classes, while
 * the splines with knots or weights are built in their own tests. Points are compared through
 * AssertNear, which allows for rounding. The last test holds the exact messages with which unfit
 * input is refused.
 */
using System.Numerics;
using Vesk.Effects;

namespace Vesk.Tests.Drawn;

public sealed class CurveTests
{
    static readonly Vector3[] anchors = [new(0, 0, 0), new(1, 2, 0), new(3, 1, 1), new(4, 3, 0), new(6, 0, 2)];

    static readonly Dictionary<string, Func<int, bool, CurveBase>> kinds = new()
    {
        ["Line"] = (count, closed) => With(new StraightLine { Closed = closed }, count),
        ["CatmullRom"] = (count, closed) => With(new CatmullRomSplineCurve { Closed = closed }, count),
        ["BSpline"] = (count, closed) => With(new BSplineCurve { Closed = closed }, count),
        ["Hermite"] = (count, closed) =>
        {
            // Takes as many entries in its second array as there are anchors, where the Bezier
            // curve below takes two for each anchor.
            var curve = new HermiteCurve { Closed = closed };
            curve.SetPoints(anchors[..count], anchors[..count]);
            return curve;
        },
        ["Bezier"] = (count, closed) =>
        {
            var curve = new BezierCurve { Closed = closed };
            curve.SetPoints(anchors[..count], Handles(count));
            return curve;
        }
    };

    static CurveBase With(CurveBase curve, int count)
    {
        curve.SetPoints(anchors[..count]);
        return curve;
    }

    /// <summary>Two for each anchor, a step before and behind it.</summary>
    static Vector3[] Handles(int count) => [.. anchors[..count].SelectMany(anchor => new[] { anchor - Vector3.UnitX, anchor + Vector3.UnitX })];

    /// <summary>
    /// DividedCount is rounded down to a multiple of the segments, but to no less than one interval
    /// for each. Four open Bezier anchors have 3 segments, so 7 becomes 6; three closed ones also
    /// have 3, so 2 becomes 3. A straight line keeps one interval per segment whatever is wanted.
    /// There is one sample more than intervals, for the end point, except on the closed Catmull-Rom
    /// curve.
    /// </summary>
    [Theory]
    [InlineData("Line", 4, true, 100, 4, 5)]
    [InlineData("Bezier", 3, false, 10, 10, 11)]
    [InlineData("Bezier", 3, false, 2, 2, 3)]
    [InlineData("Bezier", 4, false, 7, 6, 7)]
    [InlineData("Bezier", 3, true, 2, 3, 4)]
    [InlineData("Hermite", 4, false, 2, 3, 4)]
    [InlineData("Hermite", 4, true, 11, 8, 9)]
    [InlineData("CatmullRom", 4, true, 100, 100, 100)]
    [InlineData("CatmullRom", 2, false, 4, 4, 5)]
    [InlineData("CatmullRom", 5, false, 9, 8, 9)]
    public void Every_segment_gets_equally_many_samples_and_begins_at_its_anchor(string kind, int count, bool closed, int wanted, int intervals, int samples)
    {
        var curve = kinds[kind](count, closed);
        curve.DividedCount = wanted;
        var line = curve.Evaluate();
        Assert.Equal((intervals, samples), (curve.DividedCount, line.Length));
        var segments = closed ? count : count - 1;
        // With 6 intervals on 3 segments, the anchors are expected at samples 0, 2 and 4.
        for (var i = 0; i < segments; i++) AssertNear(anchors[i], line[i * intervals / segments]);
        // Where samples equal intervals the end point is not repeated, so there is nothing to
        // compare.
        if (samples > intervals) AssertNear(closed ? anchors[0] : anchors[count - 1], line[^1]);
    }

    [Fact]
    public void A_closing_bezier_segment_bends_by_the_last_and_the_first_handle()
    {
        var curve = (BezierCurve)kinds["Bezier"](3, true);
        // Segment 2 leads from the last anchor back to the first, so it takes handle 5, behind
        // anchor 2, and handle 0, before anchor 0.
        Assert.Equal([anchors[2], anchors[2] + Vector3.UnitX, anchors[0] - Vector3.UnitX, anchors[0]], curve.GetPartLinePoints(2));

        var rational = new RationalBezierCurve { Closed = true };
        // Nine weights serve 3 anchors and 6 handles. Equal weights cancel out, so the result must
        // match the plain curve even though they are 2 and not 1.
        rational.SetPoints(anchors[..3], Handles(3), [.. Enumerable.Repeat(2f, 9)]);
        var (plain, weighted) = (curve.Evaluate(), rational.Evaluate());
        for (var i = 0; i < plain.Length; i++) AssertNear(plain[i], weighted[i]);
    }

    [Theory]
    [InlineData(5)]
    [InlineData(60)]
    public void A_clamped_spline_runs_from_the_first_anchor_to_the_last(int count)
    {
        var points = Enumerable.Range(1, count).Select(i => new Vector3(i, i % 3, 0)).ToArray();
        foreach (var curve in new[] { new BSplineCurve { DividedCount = 4 }, new NURBSCurve { DividedCount = 4 } })
        {
            var edge = new BSplineCurve { PassOnEdge = true };
            edge.SetPoints(points);
            // The second curve gets its clamped knots from outside, copied from a spline with as
            // many points; the first makes them itself through PassOnEdge.
            if (curve is NURBSCurve) curve.Knots = edge.Knots;
            else curve.PassOnEdge = true;
            curve.SetPoints(points);
            // Five points of degree 3 need 5 + 3 + 1 = 9 knots, and four equal ones at either end
            // pin the curve to its end points.
            if (count == 5) Assert.Equal([0, 0, 0, 0, 1, 2, 2, 2, 2], curve.Knots);
            var line = curve.Evaluate();
            // Four intervals give 5 samples even with 60 points, since here the count is not
            // raised to the number of spans.
            Assert.Equal(5, line.Length);
            AssertNear(points[0], line[0]);
            AssertNear(points[^1], line[^1]);
        }
    }

    [Fact]
    public void Even_knots_and_weights_give_the_uniform_spline()
    {
        foreach (var degree in new[] { 2, 3 })
        {
            var (uniform, weighted) = (new BSplineCurve { Degree = degree, DividedCount = 12 }, new NURBSCurve { Degree = degree, DividedCount = 12 });
            uniform.SetPoints(anchors);
            weighted.SetPoints(anchors);
            var (one, other) = (uniform.Evaluate(), weighted.Evaluate());
            Assert.Equal(13, one.Length);
            for (var i = 0; i < one.Length; i++) AssertNear(one[i], other[i]);
        }
    }

    [Fact]
    public void What_does_not_fit_together_is_refused()
    {
        void Refuses(string message, Action action) => Assert.Equal(message, Assert.Throws<InvalidOperationException>(action).Message);

        Refuses("必要な数の点が設定されていません。", () => kinds["BSpline"](3, false).Evaluate());
        // Five anchors need ten handles, and Handles(3) gives six.
        Refuses("点とハンドルの数が相応しくありません。", () => new BezierCurve().SetPoints(anchors, Handles(3)));
        Refuses("ハンドルと重みの数に違いがあります。", () => new RationalBezierCurve().SetPoints(anchors, Handles(5), [1]));
        Refuses("点は3つ以上指定する必要があります。", () =>
        {
            var flat = new RationalBezierCurve();
            flat.SetPoints(anchors, [], [1, 1, 1, 1, 1]);
            flat.Evaluate();
        });
        // The knots fall from 1 to 0.5, and they must not decrease.
        Refuses("ノットの値が前後のノットより小さい、もしくは大きくなっています。", () => new NURBSCurve { Knots = [0, 1, 0.5f] }.OnValidate());
    }

    static void AssertNear(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"{actual} instead of {expected}");
}
