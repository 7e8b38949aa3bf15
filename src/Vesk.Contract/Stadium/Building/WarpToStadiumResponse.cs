/*
 * Returns a latitude and longitude with the outcome of the warp.
 */
namespace Vesk.Contract;

public partial class WarpToStadiumResponse : APIResponse
{
    [Key("lat")] public double Latitude { get; set; }
    [Key("lon")] public double Longitude { get; set; }
}
