/*
 * Gathers the streets, ground, houses and plazas around a place and turns them into the camera's
 * frame, ready to be drawn. The constructor does all the work: it walks a square of tiles around
 * the place's own, shifts each tile's points so that the place is the origin, turns them by the
 * yaw and fills the four lists. Areas and lines are cut at the limit behind the place, houses
 * beyond it are dropped whole, and plazas are kept wherever they lie.
 */
using System.Numerics;
using SkiaSharp;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>The town around a place, turned so that a camera looks along +z. X and z in metres from the place.</summary>
sealed class TownPiece
{
    const int Reach = 3;

    /// <summary>Nothing lies further behind the place than this, so that nothing lies behind the camera.</summary>
    const float Behind = -300;

    /// <summary>
    /// Set before anything else in the constructor, as every Turn there needs them.
    /// </summary>
    readonly float sin, cos;

    public TownPiece(TownPlan plan, Place place, float yaw)
    {
        (sin, cos) = MathF.SinCos(yaw * MathF.PI / 180);
        var home = TileId.At(place);
        var corner = home.PlaceAt(0, 0);
        var far = home.PlaceAt(1, 1);
        var size = (float)home.Size;
        // How far the place lies inside its own tile, in metres from the tile's (0, 0) corner.
        var at = new Vector2((float)((place.Longitude - corner.Longitude) / (far.Longitude - corner.Longitude)), (float)((place.Latitude - corner.Latitude) / (far.Latitude - corner.Latitude))) * size;

        for (var east = -Reach; east <= Reach; east++)
            for (var north = -Reach; north <= Reach; north++)
            {
                var tile = plan.Tile(home.Neighbour(east, north));
                // Tile points count from their tile's corner; this makes them count from the
                // place. With tiles of 100 m and the place at (30, 40), the tile to the east gets
                // (70, -40).
                var offset = new Vector2(east, north) * size - at;
                foreach (var ground in tile.Grounds) Add(Grounds, (ground.Kind, Area(ground.Rings, offset)));
                foreach (var street in tile.Streets) Add(Streets, (street, Line(street.Line, offset)));
                // Only the tile that holds its centre contributes a house, so one that is also
                // listed next door isn't added twice.
                foreach (var house in tile.Buildings.Where(house => tile.Holds(house.Centre)))
                {
                    var footprint = Array.ConvertAll(house.Footprint, point => Turn(point + offset));
                    // One corner at or behind the limit drops the whole house. Min throws on an
                    // empty footprint, so each house needs at least one point.
                    if (footprint.Min(point => point.Y) > Behind) Houses.Add((house, footprint));
                }
            }
        foreach (var plaza in plan.PlazasNear(place, size * Reach))
        {
            var east = (float)((plaza.Place.Longitude - place.Longitude) / (far.Longitude - corner.Longitude)) * size;
            var north = (float)((plaza.Place.Latitude - place.Latitude) / (far.Latitude - corner.Latitude)) * size;
            Plazas.Add((plaza, Turn(new(east, north))));
        }
    }

    public List<(GroundKind Kind, SKPath Area)> Grounds { get; } = [];
    public List<(Street Street, SKPath Line)> Streets { get; } = [];
    public List<(Building House, Vector2[] Footprint)> Houses { get; } = [];
    public List<(Plaza Plaza, Vector2 Place)> Plazas { get; } = [];

    static void Add<T>(List<(T, SKPath)> list, (T, SKPath Path) thing)
    {
        if (!thing.Path.IsEmpty) list.Add(thing);
    }

    /// <summary>
    /// At a yaw of 90 degrees a point to the east, (1, 0), becomes (0, 1): straight ahead.
    /// </summary>
    Vector2 Turn(Vector2 point) => new(point.X * cos - point.Y * sin, point.X * sin + point.Y * cos);

    SKPath Area(Vector2[][] rings, Vector2 offset)
    {
        // With even-odd filling, a ring inside another is a hole whichever way it runs.
        using var area = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        foreach (var ring in rings)
        {
            var kept = new List<SKPoint>();
            for (var i = 0; i < ring.Length; i++)
            {
                var (a, b) = (Turn(ring[i] + offset), Turn(ring[(i + 1) % ring.Length] + offset));
                if (a.Y >= Behind) kept.Add(new(a.X, a.Y));
                // An edge that crosses the limit adds its crossing point, after its start, so the
                // kept points stay in ring order.
                if (a.Y >= Behind != b.Y >= Behind) kept.Add(Cut(a, b));
            }
            if (kept.Count > 2) area.AddPoly([.. kept], close: true);
        }
        return area.Detach();
    }

    SKPath Line(Vector2[] points, Vector2 offset)
    {
        using var line = new SKPathBuilder();
        for (var i = 0; i + 1 < points.Length; i++)
        {
            var (a, b) = (Turn(points[i] + offset), Turn(points[i + 1] + offset));
            if (a.Y < Behind && b.Y < Behind) continue;
            // The pen is set down at the start and wherever the line comes back over the limit;
            // otherwise the parts on both sides of a gap would be joined.
            if (i == 0 || a.Y < Behind) line.MoveTo(a.Y < Behind ? Cut(a, b) : new(a.X, a.Y));
            line.LineTo(b.Y < Behind ? Cut(a, b) : new(b.X, b.Y));
        }
        return line.Detach();
    }

    static SKPoint Cut(Vector2 a, Vector2 b)
    {
        // The ends must lie on different sides of the limit, or this could divide by zero. From y
        // = -400 to -200 the share is 100 / 200, the middle.
        var point = Vector2.Lerp(a, b, (Behind - a.Y) / (b.Y - a.Y));
        return new(point.X, point.Y);
    }
}
