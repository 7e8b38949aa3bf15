using System.Numerics;

namespace Vesk.Town.Plan;

/// <summary>
/// The ground between four avenues, as a unit square that is bent to fit: u runs along the southern avenue, v along the western one. Points
/// are metres from the cell's corner in a regular grid.
/// </summary>
sealed class Patch
{
    readonly Curve south, north, west, east;

    public Patch(Band band, int column, int row)
    {
        south = Eastwards(0);
        north = Eastwards(1);
        west = Northwards(0);
        east = Northwards(1);

        Vector2 Crossing(int right, int up) => new Vector2(right, up) * Band.Spacing + band.Shift(column + right, row + up);

        Curve Eastwards(int up) => new(Crossing(-1, up), Crossing(0, up), Crossing(1, up), Crossing(2, up));

        Curve Northwards(int right)
        {
            Vector2 start = Crossing(right, 0), end = Crossing(right, 1);
            return new(
                Band.IsBorder(row) ? 2 * start - end : Crossing(right, -1), start, end,
                Band.IsBorder(row + 1) ? 2 * end - start : Crossing(right, 2));
        }
    }

    public Vector2 At(float u, float v)
    {
        var even = Vector2.Lerp(Vector2.Lerp(south.Start, south.End, u), Vector2.Lerp(north.Start, north.End, u), v);
        return Vector2.Lerp(south.At(u), north.At(u), v) + Vector2.Lerp(west.At(v), east.At(v), u) - even;
    }

    /// <summary>A smooth line between two points that comes from the one before and goes on to the one after.</summary>
    sealed class Curve(Vector2 before, Vector2 start, Vector2 end, Vector2 after)
    {
        readonly Vector2 cubic = (3 * (start - end) + after - before) / 2;
        readonly Vector2 square = (2 * before - 5 * start + 4 * end - after) / 2;
        readonly Vector2 slope = (end - before) / 2;

        public Vector2 Start => start;

        public Vector2 End => end;

        public Vector2 At(float t) => ((cubic * t + square) * t + slope) * t + start;
    }
}
