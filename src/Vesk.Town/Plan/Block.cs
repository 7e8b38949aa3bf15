using System.Numerics;

namespace Vesk.Town.Plan;

/// <summary>The ground between streets: a rectangle of its cell's patch, with half the width of the street on each side.</summary>
sealed record Block(Patch Patch, float South, float East, float North, float West, Sides Streets)
{
    public const float Pavement = 3.2f;

    public Vector2 Centre => At(0.5f, 0.5f);

    /// <summary>Mean lengths from west to east and from south to north.</summary>
    public Vector2 Size => new(
        (Vector2.Distance(Patch.At(West, South), Patch.At(East, South)) + Vector2.Distance(Patch.At(West, North), Patch.At(East, North))) / 2,
        (Vector2.Distance(Patch.At(West, South), Patch.At(West, North)) + Vector2.Distance(Patch.At(East, South), Patch.At(East, North))) / 2);

    /// <summary>A point of the block; 0, 0 is its south-western crossing, 1, 1 the north-eastern.</summary>
    public Vector2 At(float east, float north) => Patch.At(West + (East - West) * east, South + (North - South) * north);

    /// <summary>The block's edge at this distance from the kerb, with rounded corners. It bends with the streets.</summary>
    public Vector2[] Outline(float margin, float radius)
    {
        var size = Size;
        var low = new Vector2(Streets.West, Streets.South) + new Vector2(margin);
        var high = size - new Vector2(Streets.East, Streets.North) - new Vector2(margin);
        var middle = (low + high) / 2;
        radius = Math.Clamp(radius, 0, Math.Min(high.X - low.X, high.Y - low.Y) / 2);
        return
        [
            .. Corner(low.X, low.Y, 180), Point(middle.X, low.Y), .. Corner(high.X, low.Y, 270), Point(high.X, middle.Y),
            .. Corner(high.X, high.Y, 0), Point(middle.X, high.Y), .. Corner(low.X, high.Y, 90), Point(low.X, middle.Y),
        ];

        IEnumerable<Vector2> Corner(float x, float y, int from)
        {
            if (radius == 0) return [Point(x, y)];
            var (centreX, centreY) = (x + (x < middle.X ? radius : -radius), y + (y < middle.Y ? radius : -radius));
            return new[] { 0, 30, 60, 90 }.Select(turn => MathF.SinCos((from + turn) * MathF.PI / 180))
                .Select(way => Point(centreX + radius * way.Cos, centreY + radius * way.Sin));
        }

        Vector2 Point(float x, float y) => At(x / size.X, y / size.Y);
    }

    /// <summary>
    /// The four corners of the ground for houses, inside the pavement, anticlockwise from the south-west; null if there is
    /// no room.
    /// </summary>
    public Vector2[]? Lots()
    {
        Vector2[] corners = [At(0, 0), At(1, 0), At(1, 1), At(0, 1)];
        float[] margins = [Streets.South, Streets.East, Streets.North, Streets.West];
        var lots = new Vector2[4];
        for (var side = 0; side < 4; side++)
        {
            Vector2 before = corners[(side + 3) % 4], corner = corners[side], after = corners[(side + 1) % 4];
            Vector2 arriving = Vector2.Normalize(corner - before), leaving = Vector2.Normalize(after - corner);
            var turn = arriving.X * leaving.Y - arriving.Y * leaving.X;
            if (turn < 0.3f) return null;
            lots[side] = corner + (leaving * (margins[(side + 3) % 4] + Pavement) - arriving * (margins[side] + Pavement)) / turn;
        }
        return lots;
    }
}

/// <summary>A number for each side of a block.</summary>
readonly record struct Sides(float South, float East, float North, float West);
