using System.Numerics;
using static Vesk.Town.Place;

namespace Vesk.Town.Plan;

/// <summary>The river with its promenades and the railway on one tile, traced on a grid that all tiles share, so they continue next door.</summary>
sealed class Waterside
{
    /// <summary>Grid squares per tile. On each side, one more covers what shows beyond the edge; another closes the river's outline.</summary>
    const int Steps = 24, Margin = 2, Points = Steps + 2 * Margin + 1;

    readonly (double River, double Reach, double Rail)[] points = new (double, double, double)[Points * Points];
    readonly float step;

    Waterside(TileId tile)
    {
        step = (float)(tile.Size / Steps);
        const double side = TileId.Side / Steps;
        double west = Math.Round(tile.West / side) - Margin, south = Math.Round(tile.South / side) - Margin;
        for (var y = 0; y < Points; y++)
        {
            var latitude = TileId.LatitudeAt((south + y) * side);
            for (var x = 0; x < Points; x++)
            {
                var spot = new Spot((west + x) * side / EarthRadius, latitude);
                points[y * Points + x] = (spot.RiverDistance, spot.RiverReach, spot.RailDistance);
            }
        }
    }

    public static void Draw(TileId tile, Sheet sheet)
    {
        var side = new Waterside(tile);
        var banks = side.Trace((point, isEdge) => isEdge ? (-1, -1) : (point.Reach - point.River, point.Reach + point.River));
        if (banks.Count > 0) sheet.Grounds.Add(new(GroundKind.River, [.. banks.Select(bank => bank[..^1])]));
        side.Lay(StreetKind.Promenade, point => point.River - point.Reach - Paving.Promenade, sheet);
        side.Lay(StreetKind.Promenade, point => -point.River - point.Reach - Paving.Promenade, sheet);
        side.Lay(StreetKind.Rail, point => point.Rail, sheet);
    }

    void Lay(StreetKind kind, Func<(double River, double Reach, double Rail), double> height, Sheet sheet) =>
        sheet.Streets.AddRange(Trace((point, _) => (height(point), 1)).Select(line => new Street(kind, line)));

    List<Vector2[]> Trace(Func<(double River, double Reach, double Rail), bool, (double, double)> value) =>
        Outline.Trace(Points, Points, (x, y) => value(points[y * Points + x], x is 0 or Points - 1 || y is 0 or Points - 1))
            .ConvertAll(line => Array.ConvertAll(line, point => (point - new Vector2(Margin)) * step));
}
