using Vesk.Town;

namespace Vesk.Map;

/// <summary>A stadium that is known by its place, for trying things out where no server tells them.</summary>
public sealed class StadiumLocationData : StringID
{
    static readonly Lazy<EnumeratableObject<StadiumLocationData>> table = new(static () => new(GameData.Installed.Read<StadiumLocationData[]>("world/stadium-locations.json")));

    public static EnumeratableObject<StadiumLocationData> Table => table.Value;

    /// <summary>What people call it.</summary>
    public string Location { get; init; } = "";

    public double Lat { get; init; }
    public double Lon { get; init; }
    public STADIUM_TYPE Type { get; init; }
    public int Lv { get; init; }
}
