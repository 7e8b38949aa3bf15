namespace Vesk.Map;

/// <summary>Where the device is and which way it goes. Directions are degrees clockwise from north.</summary>
/// <param name="IsLocationUpdated">There is a new fix since the last question.</param>
/// <param name="UserHeading">Which way the user walks; until that is known, where the device points.</param>
/// <param name="DeviceOrientation">Where the device points.</param>
sealed record MyLocationInfo(LocationFix Fix, bool IsLocationUpdated, float UserHeading, float DeviceOrientation)
{
    public LatLng Place => new(Fix.Latitude, Fix.Longitude);
}
