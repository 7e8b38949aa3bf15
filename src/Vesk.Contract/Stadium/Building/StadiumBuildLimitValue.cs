namespace Vesk.Contract;

/// <summary>An area where building is limited, between two points.</summary>
public partial class StadiumBuildLimitValue
{
    [Key("lat1")] public double Latitude1 { get; set; }
    [Key("lon1")] public double Longitude1 { get; set; }
    [Key("lat2")] public double Latitude2 { get; set; }
    [Key("lon2")] public double Longitude2 { get; set; }
}
