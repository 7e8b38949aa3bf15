/*
 * Feeds the recognizer with points along a drawn path, one at a time, and asks it after each point
 * whether a shape is complete. Recognizer hooks the list shapes to the detection event, and the
 * loops stop as soon as something is in it. The paths come from At, which places points on a
 * circle in front of the viewer.
 */
using System.Numerics;
using Vesk.Duel;

namespace Vesk.Tests.Drawn;

public sealed class ShapeTests
{
    readonly List<Shape> shapes = [];

    ShapeRecognizer Recognizer(float standStill = 0)
    {
        var recognizer = new ShapeRecognizer { StopPointMaxVelocity = standStill };
        recognizer.ShapeDetected += shapes.Add;
        return recognizer;
    }

    /// <summary>On a circle of radius 1 before the viewer, clockwise from the top.</summary>
    static Vector3 At(double turns) => new((float)Math.Sin(turns * Math.Tau), (float)Math.Cos(turns * Math.Tau), 3);

    [Theory]
    [InlineData(0.5f, true)]
    [InlineData(0.11f, false)]
    public void A_lap_is_a_circle_unless_it_is_tiny(float radius, bool isCircle)
    {
        var recognizer = Recognizer();
        var newest = Vector3.Zero;
        // Walks at most 1.3 laps in steps of 0.1 along the arc, so the small circle yields far
        // fewer points than the large one.
        for (var way = 0f; way < 1.3f * MathF.Tau * radius && shapes.Count == 0; way += 0.1f)
        {
            newest = At(way / MathF.Tau / radius) * radius;
            recognizer.AddPositionCache(newest);
            var isFound = recognizer.DetectCircleGesture();
            Assert.Equal(shapes.Count > 0, isFound);
        }
        Assert.Equal(isCircle, shapes.Count > 0);
        if (!isCircle) return;
        var circle = Assert.Single(shapes);
        Assert.Equal(ShapeType.Circle, circle.Type);
        // A radius of 0.5 gives a scale near 1, which is the diameter.
        Assert.InRange(circle.Scale.X, 0.9f, 1.1f);
        Assert.InRange(circle.Normal.Z, 0.99f, 1.01f);
        Assert.Equal(newest, circle.Trail[^1]);
    }

    [Theory]
    [InlineData(ShapeType.Triangle, 3, 1)]
    [InlineData(ShapeType.Rectangle, 4, 1)]
    [InlineData(ShapeType.Star, 5, 2)]
    public void A_figure_is_known_when_its_last_side_closes_it(ShapeType type, int corners, int step)
    {
        var recognizer = Recognizer();
        var found = 0;
        recognizer.VertexDetected += _ => found++;
        Vector3 Corner(int i) => At((double)i * step / corners);
        // Begins in the middle of a side, since a corner shows only behind it.
        for (var side = 0; side <= corners + 1; side++)
        {
            var (from, to) = (Corner(side), Corner(side + 1));
            for (var i = side == 0 ? 10 : 0; i < 20 && shapes.Count == 0; i++)
            {
                recognizer.AddPositionCache(Vector3.Lerp(from, to, i / 20f));
                recognizer.DetectPolygonGesture();
            }
        }
        var shape = Assert.Single(shapes);
        // One vertex more than there are corners is detected, because the figure is closed by
        // reaching its first corner again.
        Assert.Equal((type, corners, corners + 1), (shape.Type, shape.Trail.Count, found));
        Assert.True(shape.Normal.Z > 0);
        // With corners on a circle of radius 1, the sides measure about 1.73 for the triangle,
        // 1.41 for the rectangle and 1.90 for the star.
        Assert.InRange(shape.Scale.X, type == ShapeType.Rectangle ? 1.2f : 1.7f, type == ShapeType.Rectangle ? 1.5f : 2.1f);
        Assert.InRange(Vector3.Distance(shape.Position, new(0, 0, 3)), 0, 0.1f);
    }
}
