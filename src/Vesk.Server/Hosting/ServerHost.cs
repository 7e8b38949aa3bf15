using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Protocol;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Vesk.Server;

/// <summary>A running game server. Only programs on the same machine reach it.</summary>
public sealed class ServerHost : IAsyncDisposable
{
    /// <summary>Arguments are limited to 16 MB, so anything a client can send gets an answer, if only a refusal.</summary>
    const int LargestRequest = 17 * 1024 * 1024;

    readonly WebApplication application;
    readonly GameWorld world;
    readonly Operator operate;
    Task tidying = Task.CompletedTask;

    ServerHost(WebApplication application)
    {
        this.application = application;
        world = application.Services.GetRequiredService<GameWorld>();
        operate = application.Services.GetRequiredService<Operator>();
    }

    /// <summary>The server's address for clients, such as "http://127.0.0.1:5000".</summary>
    public string Address => world.Address;

    /// <summary>Sends a message to everybody who is connected.</summary>
    public IHubReceiver Everyone => world.Clients.Everyone;

    /// <summary>Clients older than this are asked to update when they start. Null lets all in.</summary>
    public string? RequiredVersion
    {
        get => operate.RequiredVersion;
        set => operate.RequiredVersion = value;
    }

    internal GameWorld World => world;

    public static async Task<ServerHost> Start(ServerOptions options)
    {
        Directory.CreateDirectory(options.DataFolder);
        var application = Build(options);
        var host = new ServerHost(application);
        host.MapAll();
        try
        {
            if (host.world.Store.LastLoss != 0) host.world.SettleUsers();
            await application.StartAsync();
        }
        catch
        {
            await host.DisposeAsync();
            throw;
        }

        host.world.Address = application.Urls.First();
        host.world.Store.Lost += document => application.Logger.LogWarning("A {Document} could not be read and was put aside.", document);
        if (host.world.Store.Damaged is { } damaged)
            application.Logger.LogWarning("The database was damaged or gone. A new one has what could be read; the old one is {File}.", damaged);
        host.tidying = Task.Run(() =>
        {
            host.world.KeepCopy();
            host.world.ForgetPastWeeks();
        });
        return host;
    }

    /// <summary>Shuts everybody out for this long, at once or after a wait that players are told about.</summary>
    public void BeginMaintenance(LanguageStringValue notice, TimeSpan duration, TimeSpan wait = default) => operate.BeginMaintenance(notice, duration, wait);

    public void EndMaintenance() => operate.EndMaintenance();

    /// <summary>Hides stadiums within a radius of a place, and forbids building there.</summary>
    public void CloseZone(Place place, int metres) => operate.NoEntryZones =
        [.. operate.NoEntryZones, new() { Type = NO_ENTRY_ZONE_TYPE.Circle, Latitude = place.Latitude, Longitude = place.Longitude, Distance = metres }];

    /// <summary>Forbids building between two corners.</summary>
    public void LimitBuilding(Place one, Place other) => operate.BuildLimits =
        [.. operate.BuildLimits, new() { Latitude1 = one.Latitude, Longitude1 = one.Longitude, Latitude2 = other.Latitude, Longitude2 = other.Longitude }];

    /// <summary>Announces an event when the map opens, and at the top of the events page.</summary>
    public void AnnounceEvent(string title) => operate.Announce(title);

    /// <summary>Clears closed zones, building limits and the event.</summary>
    public void ClearPlans() => (operate.NoEntryZones, operate.BuildLimits, operate.Event) = ([], [], null);

    public async ValueTask DisposeAsync()
    {
        // Stopping first closes the connections, which still write to the database as they end.
        await application.StopAsync();
        await application.DisposeAsync();
        await tidying.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        world.Dispose();
    }

    static WebApplication Build(ServerOptions options)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(IPAddress.Loopback, options.Port);
            kestrel.Limits.MaxRequestBodySize = LargestRequest;
            kestrel.AddServerHeader = false;
        });

        // At lower levels, the web framework logs full addresses, including access tokens.
        builder.Logging.AddFilter("Microsoft", LogLevel.Warning);
        if (options.Log is { } log) builder.Logging.AddProvider(new LineLoggerProvider(log));

        builder.Services.AddSingleton<IHostLifetime, PartOfProgram>();
        builder.Services.AddRoutingCore();
        var world = new GameWorld(options);
        builder.Services.AddSingleton(world);
        builder.Services.AddSingleton(world.Operator);
        builder.Services.AddSingleton<OperationRunner>();
        builder.Services.AddSingleton<ConnectedClients>();
        builder.Services.AddSingleton<RestFrame>();
        builder.Services.AddSingleton<Doorkeeper>();
        builder.Services.AddSingleton<IHubProtocol, SingleMethodProtocol>();
        builder.Services.AddSignalR(hub =>
        {
            hub.MaximumReceiveMessageSize = LargestRequest;

            // A client paused in a debugger is not gone.
            if (options.DeveloperMode) hub.ClientTimeoutInterval = TimeSpan.FromMinutes(30);
        });
        return builder.Build();
    }

    void MapAll()
    {
        var services = application.Services;
        world.Clients = services.GetRequiredService<ConnectedClients>();
        application.Use(services.GetRequiredService<Doorkeeper>().Check);
        application.MapHub<GameHub>(Doorkeeper.HubPath, hub => hub.Transports = HttpTransportType.WebSockets);

        var rest = services.GetRequiredService<RestFrame>();
        var package = new ReadAhead<MasterDataPackage>(() => new(world.Master));
        var log = services.GetRequiredService<ILogger<OtherCall>>();
        rest.Map<IConnection>(
            application,
            ConnectionOperations.All,
            documents => new ConnectionCall(world, operate, documents),
            ConnectionOperations.Setup,
            ConnectionOperations.CheckMaintenanceMode,
            ConnectionOperations.GetTermsUrl,
            ConnectionOperations.GetOptionsUrl);
        rest.Map<IMasterData>(application, MasterDataOperations.All, _ => new MasterDataCall(package));
        rest.Map<ITerminal>(application, TerminalOperations.All, documents => new TerminalCall(documents));
        rest.Map<ITutorial>(application, TutorialOperations.All, documents => new TutorialCall(world, documents));
        rest.Map<IOther>(application, OtherOperations.All, documents => new OtherCall(documents, log), OtherOperations.SendCrashReport);
        new Pages(world, operate).Map(application);
    }
}
