using static Vesk.Town.Place;

namespace Vesk.Town;

/// <summary>
/// A square of the street map: a tile of the web's usual grid at zoom 16, 600 m long at the equator and 400 m in central Europe. X counts
/// eastwards from the date line, Y southwards from the top of the map.
/// </summary>
public readonly record struct TileId(int X, int Y)
{
    public const int Zoom = 16;

    const int Count = 1 << Zoom;

    /// <summary>Length of a side on the flat map, which stretches towards the poles.</summary>
    internal const double Side = 2 * Math.PI * EarthRadius / Count;

    /// <summary>The tile that holds a place; beyond 85 degrees north or south the last one.</summary>
    public static TileId At(Place place)
    {
        var x = Math.Floor((place.Longitude / 360 + 0.5) * Count);
        var y = Math.Floor((0.5 - Mercator(place.Latitude * Degree) / (2 * Math.PI)) * Count);
        return new TileId((int)x, 0).Neighbour(0, 0) with { Y = (int)Math.Clamp(y, 0, Count - 1) };
    }

    /// <summary>Length of the sides on the ground in metres, measured in the tile's middle.</summary>
    public double Size => Side * Math.Cos(LatitudeAt(South + Side / 2));

    /// <summary>The tile this many steps east and north, wrapping around the earth.</summary>
    public TileId Neighbour(int east, int north) => new((X + east) & (Count - 1), Y - north);

    /// <summary>A place on the tile, from 0, 0 in the south-west corner to 1, 1 in the north-east.</summary>
    public Place PlaceAt(double east, double north) => new(LatitudeAt(South + north * Side) / Degree, (West + east * Side) / EarthRadius / Degree);

    /// <summary>On the flat map, in metres from Greenwich.</summary>
    internal double West => (X - Count / 2) * Side;

    /// <summary>On the flat map, in metres from the equator.</summary>
    internal double South => (Count / 2 - 1 - Y) * Side;

    /// <summary>The latitude in radians, for metres north on the flat map.</summary>
    internal static double LatitudeAt(double north) => Math.Atan(Math.Sinh(north / EarthRadius));

    internal static double Mercator(double latitude) => Math.Asinh(Math.Tan(latitude));
}
