using System.Numerics;
using static Vesk.Town.Place;

namespace Vesk.Town.Plan;

/// <summary>Where a cell lies on the earth. Points of the cell are metres from its corner in a regular grid.</summary>
sealed class Site(CellId id)
{
    public CellId Id => id;

    public Band Band { get; } = Band.OfRow(id.Row);

    public Spot SpotAt(Vector2 point) => new(Longitude(point), Latitude(point));

    public Place PlaceAt(Vector2 point) => new(Latitude(point) / Degree, Math.IEEERemainder(Longitude(point) / Degree, 360));

    /// <summary>The corner on the flat map, in metres from the equator and Greenwich.</summary>
    public (double East, double North) Corner => (Longitude(Vector2.Zero) * EarthRadius, TileId.Mercator(Latitude(Vector2.Zero)) * EarthRadius);

    /// <summary>The point on the flat map, in metres from the corner there.</summary>
    public Vector2 Flatten(Vector2 point)
    {
        var (east, north) = Corner;
        return new((float)(Longitude(point) * EarthRadius - east), (float)(TileId.Mercator(Latitude(point)) * EarthRadius - north));
    }

    double Longitude(Vector2 point) => Band.Longitude((double)id.Column * Band.Spacing + point.X);

    double Latitude(Vector2 point) => ((double)id.Row * Band.Spacing + point.Y) / EarthRadius;
}
