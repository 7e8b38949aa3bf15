using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Numerics;

namespace Vesk.Server;

/// <summary>The stadiums on the town's plazas. Everything about them depends on the place, so they exist everywhere and none is stored.</summary>
sealed class StadiumPlan(GameData data)
{
    /// <summary>How far from a user stadiums are reported, in metres.</summary>
    public const double Reach = 1000;

    /// <summary>The first half of their keys. Keys generated from the time never start like this.</summary>
    const ulong Mark = 0x0000_5354_4144_4955;

    /// <summary>With more than this in memory, the cache is cleared.</summary>
    const int Remembered = 10_000;

    readonly TownPlan town = new();
    readonly ReadAhead<StadiumNames> names = new(() => new StadiumNames(data));
    readonly ConcurrentDictionary<TileId, Lazy<IReadOnlyList<Stadium>>> around = new();
    readonly ConcurrentDictionary<ulong, Stadium> known = new();

    /// <summary>All stadiums within reach of any point on this tile. Everybody on it gets the same list.</summary>
    public IReadOnlyList<Stadium> Around(TileId tile)
    {
        if (around.Count > Remembered) around.Clear();

        // Laying out the town takes a while, so concurrent callers wait for the first one's result.
        return around.GetOrAdd(tile, id => new(() => [.. town.PlazasNear(id.PlaceAt(0.5, 0.5), Reach + id.Size).Select(Describe)])).Value;
    }

    /// <summary>Null for keys of user-built stadiums and unknown keys.</summary>
    public Stadium? Find(Ulid key)
    {
        Span<byte> bytes = stackalloc byte[16];
        key.TryWriteBytes(bytes);
        if (BinaryPrimitives.ReadUInt64BigEndian(bytes) != Mark) return null;
        var id = BinaryPrimitives.ReadUInt64BigEndian(bytes[8..]);
        return known.TryGetValue(id, out var stadium) ? stadium : town.FindPlaza(id) is { } plaza ? Describe(plaza) : null;
    }

    /// <summary>For stadiums that aren't on a plaza.</summary>
    public (ASSOCIATION_AREA Area, NATIONALITY_ID Country) RegionOf(Place place) =>
        ((ASSOCIATION_AREA)new Plaza(0, place).Area, names.Value.At(place, 0).Country);

    /// <summary>Whether a place is in a lake or river.</summary>
    public bool IsWater(Place place)
    {
        var tile = town.Tile(TileId.At(place));
        var (low, high) = (tile.Id.PlaceAt(0, 0), tile.Id.PlaceAt(1, 1));
        var point = tile.Size * new Vector2(
            (float)((place.Longitude - low.Longitude) / (high.Longitude - low.Longitude)),
            (float)((place.Latitude - low.Latitude) / (high.Latitude - low.Latitude)));
        return tile.Grounds.Any(ground => ground.Kind is GroundKind.Lake or GroundKind.River && ground.Rings.Count(ring => IsInside(point, ring)) % 2 == 1);
    }

    static bool IsInside(Vector2 point, Vector2[] ring)
    {
        var crossings = 0;
        for (var i = 0; i < ring.Length; i++)
        {
            var (from, to) = (ring[i], ring[(i + 1) % ring.Length]);
            if (from.Y > point.Y != to.Y > point.Y && point.X < from.X + (point.Y - from.Y) / (to.Y - from.Y) * (to.X - from.X)) crossings++;
        }

        return crossings % 2 == 1;
    }

    static Ulid KeyOf(Plaza plaza)
    {
        Span<byte> bytes = stackalloc byte[16];
        BinaryPrimitives.WriteUInt64BigEndian(bytes, Mark);
        BinaryPrimitives.WriteUInt64BigEndian(bytes[8..], plaza.Id);
        return new Ulid(bytes);
    }

    /// <summary>Most stadiums are small.</summary>
    static int LevelOf(Plaza plaza)
    {
        var draw = new Dice(plaza.Seed, 1).Next(1000) / 1000.0;
        return 1 + (int)(45 * draw * draw * draw);
    }

    Stadium Describe(Plaza plaza)
    {
        if (known.Count > Remembered) known.Clear();
        return known.GetOrAdd(plaza.Id, _ =>
        {
            var (country, name) = names.Value.At(plaza.Place, plaza.Id);
            return new(KeyOf(plaza), name, plaza.Place, (ASSOCIATION_AREA)plaza.Area, country, plaza.Seed, LevelOf(plaza));
        });
    }
}
