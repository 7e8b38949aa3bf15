using System.Buffers.Binary;
using System.Collections.Concurrent;

namespace Vesk.Server;

/// <summary>The stadiums on the plazas of the town. All about them follows from the place, so there is one everywhere and none is stored.</summary>
internal sealed class StadiumPlan(GameData data)
{
    /// <summary>How far around a user stadiums are told, in metres.</summary>
    public const double Reach = 1000;

    /// <summary>The first half of their keys. Keys made from the time don't begin like this.</summary>
    private const ulong Mark = 0x0000_5354_4144_4955;

    private const int TilesRemembered = 10_000;

    private readonly TownPlan town = new();
    private readonly Task<StadiumNames> names = Task.Run(() => new StadiumNames(data));
    private readonly ConcurrentDictionary<TileId, IReadOnlyList<Stadium>> around = new();

    /// <summary>The stadiums that anybody on this tile may have within reach, the same list for all of them.</summary>
    public IReadOnlyList<Stadium> Around(TileId tile)
    {
        if (around.Count > TilesRemembered)
            around.Clear();
        return around.GetOrAdd(tile, id => [.. town.PlazasNear(id.PlaceAt(0.5, 0.5), Reach + id.Size).Select(Describe)]);
    }

    /// <summary>Null for keys of other stadiums, and for keys of none.</summary>
    public Stadium? Find(Ulid key)
    {
        var bytes = key.ToByteArray();
        return BinaryPrimitives.ReadUInt64BigEndian(bytes) == Mark && town.FindPlaza(BinaryPrimitives.ReadUInt64BigEndian(bytes.AsSpan(8))) is { } plaza
            ? Describe(plaza)
            : null;
    }

    /// <summary>For stadiums that stand on no plaza.</summary>
    public (ASSOCIATION_AREA Area, NATIONALITY_ID Country) RegionOf(Place place) =>
        (town.PlazasNear(place, Reach) is [var plaza, ..] ? (ASSOCIATION_AREA)plaza.Area : ASSOCIATION_AREA.None, names.Result.At(place, 0).Country);

    private static Ulid KeyOf(Plaza plaza)
    {
        Span<byte> bytes = stackalloc byte[16];
        BinaryPrimitives.WriteUInt64BigEndian(bytes, Mark);
        BinaryPrimitives.WriteUInt64BigEndian(bytes[8..], plaza.Id);
        return new Ulid(bytes);
    }

    /// <summary>Most stadiums are small.</summary>
    private static int LevelOf(Plaza plaza)
    {
        var draw = new Lot(plaza.Seed, 1).Next(1000) / 1000.0;
        return 1 + (int)(45 * draw * draw * draw);
    }

    private Stadium Describe(Plaza plaza)
    {
        var (country, name) = names.Result.At(plaza.Place, plaza.Id);
        return new(KeyOf(plaza), name, plaza.Place, (ASSOCIATION_AREA)plaza.Area, country, plaza.Seed, LevelOf(plaza));
    }
}
