using System.Collections.Concurrent;
using Microsoft.Extensions.Logging;

namespace Vesk.Server.Tests;

/// <summary>
/// A real server on a free port, with a data folder and a clock of its own:
/// <code>
/// await using var server = await TestServer.Start();
/// var player = await server.Join();
/// </code>
/// </summary>
public sealed class TestServer : IAsyncDisposable
{
    public const string Secret = "a secret for tests";

    readonly string folder = Directory.CreateTempSubdirectory("vesk-server-").FullName;
    readonly ConcurrentBag<TestPlayer> players = [];
    readonly ConcurrentQueue<string> errors = [];
    ServerHost host = null!;

    TestServer()
    {
    }

    public TestClock Clock { get; } = new();

    public ServerHost Host => host;

    public string Address => host.Address;

    /// <summary>To look behind the calls, or to prepare something: <c>server.World.Do(player.Key, call => call.GiveItem(10001, 5))</c>.</summary>
    internal GameWorld World => host.World;

    /// <param name="change">Options that differ from a developer's server.</param>
    public static async Task<TestServer> Start(Func<ServerOptions, ServerOptions>? change = null)
    {
        var server = new TestServer();
        await server.Open(change);
        return server;
    }

    /// <summary>Stops the server and starts it again with the same data on the same port.</summary>
    /// <param name="before">What happens to the data folder meanwhile.</param>
    public async Task Restart(Func<ServerOptions, ServerOptions>? change = null, Action<string>? before = null)
    {
        var port = new Uri(Address).Port;
        await host.DisposeAsync();
        before?.Invoke(folder);
        await Open(options => (change?.Invoke(options) ?? options) with { Port = port });
    }

    /// <summary>A player who has never been here, signed in and connected.</summary>
    public async Task<TestPlayer> Join()
    {
        var player = NewPlayer();
        await player.Start();
        await player.Connect();
        return player;
    }

    public TestPlayer NewPlayer()
    {
        var player = new TestPlayer(this);
        players.Add(player);
        return player;
    }

    public async ValueTask DisposeAsync()
    {
        foreach (var player in players)
            await player.DisposeAsync();
        await host.DisposeAsync();
        Directory.Delete(folder, recursive: true);
        Assert.True(errors.IsEmpty, string.Join("\n", errors));
    }

    async Task Open(Func<ServerOptions, ServerOptions>? change)
    {
        var options = new ServerOptions
        {
            DataFolder = folder,
            Secret = Secret,
            DeveloperMode = true,
            Clock = Clock,
            Log = (level, text) =>
            {
                if (level >= LogLevel.Error) errors.Enqueue(text);
            },
        };
        host = await ServerHost.Start(change?.Invoke(options) ?? options);
    }
}
