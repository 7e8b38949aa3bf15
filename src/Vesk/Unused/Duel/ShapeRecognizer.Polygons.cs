/*
 * Checks the newest corners for a triangle, rectangle or star and reports the first that fits.
 * DetectPolygonGesture asks for a new corner, then Closes tests distances and angles, Newest
 * copies the corners and Tell raises the event. Corners are stored newest first, so index 0 is the
 * latest.
 */
using System.Numerics;

namespace Vesk.Duel;

/// <content>Figures with corners. All of them close where they began and have nearly equal angles.</content>
public sealed partial class ShapeRecognizer
{
    /// <summary>Figures with a shorter side don't count.</summary>
    public float MinPolygonalSideLength { get; init; } = 0.2f;

    /// <summary>Looks for a new corner, and only then for a figure.</summary>
    public bool DetectPolygonGesture()
    {
        if (!DetectSharpAnglePoint() && !DetectStopPoint()) return false;
        if (!DetectTriangleGesture() && !DetectRectangleGesture() && !DetectStarGesture()) return false;
        // A figure uses up the whole trail, or its corners would count towards the next one. The
        // detectors of the single figures don't reset.
        Reset();
        return true;
    }

    public bool DetectTriangleGesture()
    {
        if (!Closes(3, angle: 60, tolerance: 15)) return false;
        var (figure, center) = Newest(3);
        // As wide as the circle through its corners.
        Tell(ShapeType.Triangle, 3, center, NormalOf(figure), figure[0] - center, figure[1] - center, MeanSide(figure) * 2 / 1.7320508f, figure);
        return true;
    }

    public bool DetectRectangleGesture()
    {
        if (!Closes(4, angle: 90, tolerance: 20)) return false;
        var (figure, center) = Newest(4);
        // The middles of two neighbouring sides, not corners, so that the up axis points to a
        // side.
        var (first, second) = ((figure[0] + figure[1]) / 2 - center, (figure[1] + figure[2]) / 2 - center);
        Tell(ShapeType.Rectangle, 4, center, Direction(NormalOf(figure)), first, second, MeanSide(figure), figure);
        return true;
    }

    public bool DetectStarGesture()
    {
        if (!Closes(5, angle: 36, tolerance: 10)) return false;
        var (figure, center) = Newest(5);
        // The side times 0.5257311 is the radius of the circle through the tips, so a mean side of
        // 1 gives a size of about 1.05.
        Tell(ShapeType.Star, 5, center, NormalOf(figure), figure[0] - center, figure[2] - center, MeanSide(figure) * 0.5257311f * 2, figure);
        return true;
    }

    bool Closes(int count, float angle, float tolerance)
    {
        // A figure of 3 needs 4 corners, since the newest must lie near the one that began it.
        if (corners.Count <= count || Vector3.Distance(corners[0], corners[count]) >= CloseJudgeDistance) return false;
        for (var i = 0; i < count; i++)
        {
            var (corner, before, after) = (corners[i], corners[(i + count - 1) % count], corners[(i + 1) % count]);
            if (MathF.Abs(AngleBetween(corner - before, corner - after) - angle) >= tolerance) return false;
        }
        return Vector3.Distance(corners[0], corners[1]) > MinPolygonalSideLength;
    }

    (List<Vector3> Figure, Vector3 Center) Newest(int count)
    {
        var figure = corners.GetRange(0, count);
        return (figure, Mean(figure));
    }

    /// <summary>
    /// For a triangle, 3 % 3 wraps to corner 0; the larger figures take corner 3.
    /// </summary>
    static Vector3 NormalOf(List<Vector3> figure) => Vector3.Cross(figure[3 % figure.Count] - figure[2], figure[2] - figure[1]);

    static float MeanSide(List<Vector3> figure) => figure.Select((corner, i) => Vector3.Distance(corner, figure[(i + 1) % figure.Count])).Average();
}
