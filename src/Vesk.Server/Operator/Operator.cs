namespace Vesk.Server;

/// <summary>What whoever runs the server can do while it runs.</summary>
internal sealed class Operator(GameWorld world)
{
    private volatile MaintenanceInfo? maintenance;
    private volatile string? requiredVersion = world.Options.RequiredVersion;

    /// <summary>The notice of the running maintenance, which ends by itself when its end has come.</summary>
    public MaintenanceInfo? Maintenance
    {
        get => maintenance is { EndTime: { } end } && end <= world.Options.Clock.GetUtcNow().UtcDateTime ? null : maintenance;
        set => maintenance = value;
    }

    public string? RequiredVersion
    {
        get => requiredVersion;
        set => requiredVersion = value;
    }

    /// <summary>Versions are numbers with dots; one that can't be read counts as too old.</summary>
    public bool Accepts(string clientVersion) =>
        RequiredVersion is not { } required || (Version.TryParse(clientVersion, out var version) && version >= Version.Parse(required));
}
