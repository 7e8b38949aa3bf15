namespace Vesk.Contract;

/// <summary>A place where no stadium is shown or built.</summary>
public partial class NoEntryZoneValue
{
    [Key("type")] public NO_ENTRY_ZONE_TYPE Type { get; set; }
    [Key("lat")] public double Latitude { get; set; }
    [Key("lon")] public double Longitude { get; set; }

    /// <summary>Its radius in metres.</summary>
    [Key("dist")] public int Distance { get; set; }

    [Key("json")] public string? JsonValue { get; set; }
}
