namespace Vesk.Contract;

public abstract partial class StadiumBase : StadiumCoreBase
{
    [Key("type")] public STADIUM_TYPE Type { get; set; }

    /// <summary>Its locations; the map shows it at the first one.</summary>
    [Key("locations")] public LocationValue[]? Locations { get; set; }

    [Key("tile")] public TilePosValue? Tile { get; set; }
    [Key("area")] public ASSOCIATION_AREA Area { get; set; }
    [Key("level")] public int Level { get; set; }

    /// <summary>How far it has been built, 1 to 10.</summary>
    [Key("grade")] public int Grade { get; set; }

    [Key("power_flag")] public POWER_TYPE_FLAG PowerFlag { get; set; }

    /// <summary>Id in the country master table.</summary>
    [Key("country")] public int Country { get; set; }
}
