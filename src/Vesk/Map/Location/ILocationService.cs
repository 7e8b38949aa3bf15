namespace Vesk.Map;

/// <summary>Whoever knows where the device is.</summary>
interface ILocationService
{
    bool IsEnabledByUser { get; }

    LocationStatus Status { get; }

    LocationFix LastData { get; }

    /// <summary>Both in metres.</summary>
    void Start(float desiredAccuracy, float updateDistance);

    void Stop();
}
