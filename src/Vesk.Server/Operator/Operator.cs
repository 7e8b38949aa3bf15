using System.Globalization;

namespace Vesk.Server;

/// <summary>What whoever runs the server has decided while it runs.</summary>
sealed class Operator(GameWorld world)
{
    const string TimePattern = "yyyy'/'MM'/'dd'T'HH':'mm':'ss'.'fff'Z'";

    volatile MaintenanceInfo? maintenance;
    volatile Version? requiredVersion = Parse(world.Options.RequiredVersion);

    /// <summary>The notice of the running maintenance, which ends by itself when its time is over.</summary>
    public MaintenanceInfo? Maintenance => maintenance?.EndTime > Now ? maintenance : null;

    public string? RequiredVersion
    {
        get => requiredVersion?.ToString();
        set => requiredVersion = Parse(value);
    }

    DateTime Now => world.Options.Clock.GetUtcNow().UtcDateTime;

    public void BeginMaintenance(LanguageStringValue notice, TimeSpan duration) => maintenance = new()
    {
        Type = MAINTENANCE_TYPE.Normal,
        Description = notice,
        Start = Now.ToString(TimePattern, CultureInfo.InvariantCulture),
        End = (Now + duration).ToString(TimePattern, CultureInfo.InvariantCulture),
    };

    public void EndMaintenance() => maintenance = null;

    /// <summary>A client whose version can't be read counts as too old.</summary>
    public bool Accepts(string clientVersion) =>
        requiredVersion is not { } required || (Version.TryParse(clientVersion, out var version) && version >= required);

    static Version? Parse(string? version) => version is null ? null : Version.Parse(version);
}
