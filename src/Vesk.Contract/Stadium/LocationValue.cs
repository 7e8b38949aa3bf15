/*
 * Pairs a latitude with a longitude; a stadium can have several such pairs.
 */
namespace Vesk.Contract;

public partial class LocationValue
{
    [Key("lat")] public double Latitude { get; set; }
    [Key("lon")] public double Longitude { get; set; }
}
