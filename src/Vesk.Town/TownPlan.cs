using System.Numerics;
using Vesk.Town.Plan;
using static Vesk.Town.Place;

namespace Vesk.Town;

/// <summary>
/// The town that covers the earth. It depends only on the place, so client and server see the same streets and stadiums
/// without exchanging any. Thread-safe.
/// </summary>
public sealed class TownPlan
{
    /// <summary>How far a cell can reach beyond its place in a regular grid.</summary>
    const double Overhang = 350;

    /// <summary>Where maps end, 85 degrees from the equator.</summary>
    const int LastRow = 23700;

    /// <summary>Recently used cells, each at an index derived from its id.</summary>
    readonly Cell?[] recent = new Cell?[256];

    public TownTile Tile(TileId id)
    {
        var sheet = new Sheet();
        const float side = (float)TileId.Side, margin = side / 32;
        var area = new Box(new(-margin), new(side + margin));
        var scale = (float)(id.Size / TileId.Side);
        foreach (var cell in CellsWithin(id.PlaceAt(0, 0), id.PlaceAt(1, 1), margin))
        {
            var corner = new Vector2((float)Math.IEEERemainder(cell.Corner.East - id.West, 2 * Math.PI * EarthRadius), (float)(cell.Corner.North - id.South));
            var wanted = new Box(area.Low - corner, area.High - corner);
            if (wanted.Touches(cell.Bounds)) sheet.Add(cell.Sheet, points => wanted.Touches(Box.Around(points)), point => (corner + point) * scale);
        }
        Waterside.Draw(id, sheet);
        return new(id, sheet.Grounds, sheet.Streets, sheet.Buildings);
    }

    /// <summary>The plazas whose middle lies on the tile.</summary>
    public IReadOnlyList<Plaza> PlazasOn(TileId id) =>
        [.. CellsWithin(id.PlaceAt(0, 0), id.PlaceAt(1, 1), 0).Select(cell => cell.Plaza).OfType<Plaza>().Where(plaza => TileId.At(plaza.Place) == id)];

    /// <summary>The plazas within this many metres, nearest first.</summary>
    public IReadOnlyList<Plaza> PlazasNear(Place centre, double metres) =>
        [.. CellsWithin(centre, centre, metres).Select(cell => cell.Plaza).OfType<Plaza>()
            .Select(plaza => (Plaza: plaza, Distance: plaza.Place.DistanceTo(centre)))
            .Where(found => found.Distance <= metres).OrderBy(found => found.Distance).Select(found => found.Plaza)];

    public Plaza? FindPlaza(ulong id)
    {
        var (row, column) = CellId.Of(id);
        var isCell = row is >= -LastRow and <= LastRow && column >= 0 && column < Band.OfRow(row).Columns;
        return isCell ? CellAt(new(row, column)).Plaza : null;
    }

    /// <summary>What the part of town around a place looks like.</summary>
    public static Neighbourhood NeighbourhoodAt(Place place)
    {
        var spot = new Spot(place.Longitude * Degree, place.Latitude * Degree);
        var density = spot.Density;
        if (density > 0.4 && Math.Abs(spot.RiverDistance) < 210 && spot.Pull.East > 0) return Neighbourhood.Harbour;
        return density > Plot.Centre ? Neighbourhood.Towers : density > 0.36 ? Neighbourhood.OldTown : Neighbourhood.Villas;
    }

    /// <summary>All cells that may reach into the area between two corners, extended by a number of metres.</summary>
    IEnumerable<Cell> CellsWithin(Place southWest, Place northEast, double metres)
    {
        var reach = metres + Overhang;
        var firstRow = (int)Math.Floor((southWest.Latitude * Degree * EarthRadius - reach) / Band.Spacing);
        var lastRow = (int)Math.Floor((northEast.Latitude * Degree * EarthRadius + reach) / Band.Spacing);
        for (var row = Math.Max(firstRow, -LastRow); row <= Math.Min(lastRow, LastRow); row++)
        {
            var band = Band.OfRow(row);
            var first = (int)Math.Floor((band.East(southWest.Longitude * Degree) - reach) / Band.Spacing);
            var last = (int)Math.Floor((band.East(northEast.Longitude * Degree) + reach) / Band.Spacing);
            for (var column = first; column <= Math.Min(last, first + band.Columns - 1); column++) yield return CellAt(new(row, band.Wrap(column)));
        }
    }

    Cell CellAt(CellId id)
    {
        ref var place = ref recent[Dice.Scramble(id.Number) % (ulong)recent.Length];
        var cell = place;
        return cell?.Id == id ? cell : place = new Cell(id);
    }
}
