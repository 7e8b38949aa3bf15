/*
 * Builds a fix from the two dummy coordinates at each read, so a change shows at the next one;
 * Status is Running even without Start, which does nothing, like Stop.
 */
namespace Vesk.Map;

/// <summary>Always says what it was told, for trying things out.</summary>
sealed class LocationServiceDummy : ILocationService
{
    public double DummyLatitude { get; set; } = 35.5;

    public double DummyLongitude { get; set; } = 139.5;

    public bool IsEnabledByUser => true;

    public LocationStatus Status => LocationStatus.Running;

    public LocationFix LastData => new() { Latitude = DummyLatitude, Longitude = DummyLongitude };

    public void Start(float desiredAccuracy, float updateDistance)
    {
    }

    public void Stop()
    {
    }
}
