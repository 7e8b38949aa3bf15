/*
 * Hands each member of ILocationService straight to the static DeviceLocation and keeps no state
 * itself, so separate instances read and steer the same service.
 */
namespace Vesk.Map;

/// <summary>The device's own location.</summary>
sealed class LocationServiceKiln : ILocationService
{
    public bool IsEnabledByUser => DeviceLocation.IsEnabledByUser;

    public LocationStatus Status => DeviceLocation.Status;

    public LocationFix LastData => DeviceLocation.Last;

    public void Start(float desiredAccuracy, float updateDistance) => DeviceLocation.Start(desiredAccuracy, updateDistance);

    public void Stop() => DeviceLocation.Stop();
}
