namespace Vesk.Map;

/// <summary>A source for the device's position.</summary>
interface ILocationService
{
    bool IsEnabledByUser { get; }

    LocationStatus Status { get; }

    LocationFix LastData { get; }

    /// <summary>Both in metres.</summary>
    void Start(float desiredAccuracy, float updateDistance);

    void Stop();
}
