namespace Vesk.Contract;

/// <summary>Where a user stands when checking in or leaving.</summary>
public partial class StadiumCheckinLocationValue
{
    [Key("lat")] public double Latitude { get; set; }
    [Key("lon")] public double Longitude { get; set; }
    [Key("r_lat")] public double? RealLatitude { get; set; }
    [Key("r_lon")] public double? RealLongitude { get; set; }
}
