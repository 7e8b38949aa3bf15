namespace Vesk.Map;

/// <summary>Gives a scene access to its <see cref="DefaultLocationProvider"/>.</summary>
sealed class LocationManager : SingletonBehaver<LocationManager>
{
    public required DefaultLocationProvider Provider { get; init; }

    /// <param name="service">The device's own if left out.</param>
    public static LocationManager Build(ILocationService? service = null)
    {
        var provider = new Actor(nameof(DefaultLocationProvider)).Add(new DefaultLocationProvider { Service = service ?? new LocationServiceKiln() });
        return new Actor(nameof(LocationManager)).With(provider.Actor).Add(new LocationManager { Provider = provider });
    }
}
