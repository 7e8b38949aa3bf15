using System.Globalization;

namespace Vesk.Server;

/// <summary>What the server's operator has decided while it runs.</summary>
sealed class Operator(GameWorld world)
{
    const string TimePattern = "yyyy'/'MM'/'dd'T'HH':'mm':'ss'.'fff'Z'";

    volatile MaintenanceInfo? maintenance;
    volatile Version? requiredVersion = Parse(world.Options.RequiredVersion);

    /// <summary>The maintenance in progress, if any. It ends by itself when its time is up.</summary>
    public MaintenanceInfo? Maintenance => maintenance is { } planned && planned.StartTime <= Now && Now < planned.EndTime ? planned : null;

    /// <summary>When the next maintenance begins, if one is planned.</summary>
    public DateTime? NextMaintenance => maintenance?.StartTime is { } start && start > Now ? start : null;

    public string? RequiredVersion
    {
        get => requiredVersion?.ToString();
        set => requiredVersion = Parse(value);
    }

    /// <summary>Where no stadium is shown or built.</summary>
    public IReadOnlyList<NoEntryZoneValue> NoEntryZones { get; set; } = [];

    /// <summary>Areas between two corners where nobody may build.</summary>
    public IReadOnlyList<StadiumBuildLimitValue> BuildLimits { get; set; } = [];

    /// <summary>The event announced when the map opens.</summary>
    public (Ulid Key, string Title, DateTime Time)? Event { get; set; }

    DateTime Now => world.Options.Clock.GetUtcNow().UtcDateTime;

    /// <param name="wait">Time until it begins; players are told.</param>
    public void BeginMaintenance(LanguageStringValue notice, TimeSpan duration, TimeSpan wait = default) => maintenance = new()
    {
        Type = MAINTENANCE_TYPE.Normal,
        Description = notice,
        Start = (Now + wait).ToString(TimePattern, CultureInfo.InvariantCulture),
        End = (Now + wait + duration).ToString(TimePattern, CultureInfo.InvariantCulture),
    };

    public void EndMaintenance() => maintenance = null;

    public void Announce(string title) => Event = (Ulid.NewUlid(), title, Now);

    /// <summary>Whether the operator forbids building at a place.</summary>
    public bool IsClosed(Place place) =>
        NoEntryZones.Any(zone => place.DistanceTo(new(zone.Latitude, zone.Longitude)) < zone.Distance)
        || BuildLimits.Any(limit => IsBetween(place.Latitude, limit.Latitude1, limit.Latitude2) && IsBetween(place.Longitude, limit.Longitude1, limit.Longitude2));

    /// <summary>A client whose version can't be read counts as too old.</summary>
    public bool Accepts(string clientVersion) =>
        requiredVersion is not { } required || (Version.TryParse(clientVersion, out var version) && version >= required);

    static bool IsBetween(double value, double one, double other) => value >= Math.Min(one, other) && value <= Math.Max(one, other);

    static Version? Parse(string? version) => version is null ? null : Version.Parse(version);
}
