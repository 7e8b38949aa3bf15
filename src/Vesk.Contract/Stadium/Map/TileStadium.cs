namespace Vesk.Contract;

/// <summary>A tile of the map with its stadiums.</summary>
public partial class TileStadium
{
    [Key("tile_key")] public Ulid TileKey { get; set; }
    [Key("stadiums")] public StadiumMapInfo[]? StadiumList { get; set; }
    [Key("update_tick")] public long UpdateTick { get; set; }
    [Key("removed")] public bool Removed { get; set; }
}
