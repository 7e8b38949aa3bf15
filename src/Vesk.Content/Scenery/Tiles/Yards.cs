/*
 * Lays a flat garden beside each house with four corners, if one fits. For each house, FindRoom
 * tries the depths from large to small, Behind places a yard at each side, and IsFree tests it
 * against the distance sheet. The chosen yard is marked as taken at once, so later houses keep
 * clear of it and the order of houses matters. Add then turns it into a quad whose details are
 * left to the shader.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Content.Scenery;

/// <summary>Gardens behind houses, where there is room. Without them blocks look empty.</summary>
static class Yards
{
    /// <summary>
    /// Half of each depth in metres, deepest first, as the first that fits is used.
    /// </summary>
    static readonly float[] halfDepths = [7, 5, 3.4f];

    public static Mesh? Build(DistanceSheet sheet, IEnumerable<DrawnHouse> houses)
    {
        var builder = new MeshBuilder();
        foreach (var house in houses)
            if (FindRoom(sheet, house) is { } yard) Add(builder, house, yard);
        return builder.CornerCount > 0 ? builder.Build("Yards") : null;
    }

    readonly record struct Yard(Vector2 Middle, Vector2 Along, Vector2 Half)
    {
        /// <summary>
        /// From -1 to 1 in both directions, with 0 in the middle. Half scales this to metres.
        /// </summary>
        public Vector2 At(float x, float y) => Middle + Along * (x * Half.X) + new Vector2(-Along.Y, Along.X) * (y * Half.Y);

        public Vector2[] Ring => [At(-1, -1), At(1, -1), At(1, 1), At(-1, 1)];
    }

    /// <summary>The deepest yard there is room for, on the side furthest from the street.</summary>
    static Yard? FindRoom(DistanceSheet sheet, DrawnHouse house)
    {
        if (house.Footprint.Length != 4) return null;
        foreach (var depth in halfDepths)
        {
            // Of the free sides at this depth, the one whose middle is furthest from roads. A
            // shallower yard is not considered once any side fits, even if it would lie further
            // away.
            var best = Enumerable.Range(0, 4).Select(side => Behind(house, side, depth)).Where(yard => IsFree(sheet, yard))
                .Select(yard => (Yard: yard, Away: sheet.At(sheet.Roads, yard.Middle))).OrderByDescending(entry => entry.Away).Take(1).ToArray();
            if (best.Length == 0) continue;
            sheet.Raise(sheet.Taken, best[0].Yard.Ring, default, 1);
            return best[0].Yard;
        }
        return null;
    }

    static Yard Behind(DrawnHouse house, int side, float depth)
    {
        var (a, b) = (house.Footprint[side], house.Footprint[(side + 1) % 4]);
        var length = Vector2.Distance(a, b);
        var along = (b - a) / length;
        // The normal points out of the house only if its footprint runs anticlockwise. With a half
        // depth of 7, the yard begins 1.2 metres from the wall and ends at 15.2. It is a metre
        // longer than the wall.
        return new((a + b) / 2 + new Vector2(along.Y, -along.X) * (depth + 1.2f), along, new(length / 2 + 0.5f, depth));
    }

    static bool IsFree(DistanceSheet sheet, Yard yard)
    {
        // Tests 25 points, rim included. Steps of 0.5 are exact in floats, so the loops do reach
        // 1.
        for (var y = -1f; y <= 1; y += 0.5f)
            for (var x = -1f; x <= 1; x += 0.5f)
            {
                var point = yard.At(x, y);
                if (sheet.At(sheet.Roads, point) < 3.8f || sheet.At(sheet.Green, point) < 1 || sheet.At(sheet.Water, point) < 4 || sheet.At(sheet.Shade, point) > 0.98f || sheet.At(sheet.Taken, point) > 0) return false;
            }
        return true;
    }

    static void Add(MeshBuilder builder, DrawnHouse house, Yard yard)
    {
        // Not a colour to be seen: red carries a random number of the house for the shader.
        builder.Color = new(house.Luck(11), 0, 0);
        builder.Extra = new(yard.Half, house.Luck(12), 0);
        var first = builder.CornerCount;
        // The other way round than Ring, so that the triangles face up.
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(-1, -1), (-1, 1), (1, 1), (1, -1)])
        {
            var point = yard.At(x, y);
            // The texture coordinates are metres from the middle. Together with the half size in
            // Extra they tell how far the rim is.
            builder.Corner(new(point.X, 0, point.Y), Vector3.UnitY, new Vector2(x, y) * yard.Half);
        }
        builder.Triangle(first, first + 1, first + 2);
        builder.Triangle(first, first + 2, first + 3);
    }
}
