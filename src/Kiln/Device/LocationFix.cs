namespace Kiln;

/// <summary>The device's position at one moment.</summary>
/// <param name="HorizontalAccuracy">In metres, like the other lengths.</param>
/// <param name="Timestamp">Seconds since 1970; grows with each fix.</param>
public readonly record struct LocationFix(
    double Latitude, double Longitude, float Altitude, float HorizontalAccuracy, float VerticalAccuracy, double Timestamp);

public enum LocationStatus
{
    Stopped,
    Initialising,
    Running,
    Failed
}

/// <summary>A point on a scripted route, with the seconds since its start.</summary>
public readonly record struct TrackPoint(double Seconds, double Latitude, double Longitude);
