namespace Kiln;

/// <summary>
/// The device's location service, shared by all. A desktop computer has none worth the name, so the <see cref="Walker"/> carries an
/// imaginary phone through the real world.
/// </summary>
public static class DeviceLocation
{
    static LocationService Service => KilnHost.Current.Location;

    /// <summary>Whether the user lets the game know the position. Tests may refuse.</summary>
    public static bool IsEnabledByUser
    {
        get => Service.IsEnabledByUser;
        set => Service.IsEnabledByUser = value;
    }

    public static LocationStatus Status => Service.Status;

    /// <summary>The last fix, even after the service has stopped. Before the first one, where the last run ended.</summary>
    public static LocationFix Last => Service.LastOrRemembered();

    public static Walker Walker => Service.Walker;

    /// <summary>Whether fixes come only after the update distance, as on a phone, instead of in every frame. For tests.</summary>
    public static bool IsPhoneLike
    {
        get => Service.IsPhoneLike;
        set => Service.IsPhoneLike = value;
    }

    /// <param name="accuracy">In metres; ours is always better.</param>
    public static void Start(float accuracy = 10, float updateDistance = 10) => Service.Start(updateDistance);

    public static void Stop() => Service.Stop();
}
