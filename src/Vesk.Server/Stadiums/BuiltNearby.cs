namespace Vesk.Server;

/// <summary>The stadiums that users have built in a square of eight by eight tiles.</summary>
sealed class BuiltNearby
{
    const int Side = 8;

    public List<Ulid> Stadiums { get; set; } = [];

    public static string KeyOf(TileId tile) => $"{tile.X / Side}/{tile.Y / Side}";

    /// <summary>The squares within a distance in metres.</summary>
    public static IEnumerable<string> KeysAround(TileId tile, double metres)
    {
        var reach = Math.Min((int)Math.Ceiling(metres / tile.Size), Side);
        int[] steps = [-reach, 0, reach];
        return steps.SelectMany(east => steps.Select(north => KeyOf(tile.Neighbour(east, north)))).Distinct();
    }
}
