/*
 * Runs a real ServerHost for the tests and gathers what it logs as errors. The constructor opens
 * the host on port 0, so that the system picks a free port, and Restart opens another on the same
 * port. Hosts opened by one instance share its folder, clock and error list, until Dispose stops
 * the last and deletes the folder.
 */
using System.Net.NetworkInformation;
using Microsoft.Extensions.Logging;
using Vesk.Server;

namespace Vesk.Tests.Api;

/// <summary>A real server on a port and in a folder of its own.</summary>
public sealed class GameServer : IDisposable
{
    public const string Secret = "a secret for tests";

    readonly string folder = Directory.CreateTempSubdirectory("vesk-api-").FullName;
    readonly bool needsTutorial;
    readonly TimeProvider clock;

    public GameServer(bool needsTutorial = false, TimeProvider? clock = null)
    {
        this.needsTutorial = needsTutorial;
        this.clock = clock ?? TimeProvider.System;
        Host = Open(0);
    }

    public ServerHost Host { get; private set; }

    public List<string> Errors { get; } = [];

    /// <summary>How many sockets lead to it.</summary>
    public int Connections => IPGlobalProperties.GetIPGlobalProperties().GetActiveTcpConnections()
        .Count(connection => connection.State == TcpState.Established && connection.RemoteEndPoint.Port == new Uri(Host.Address).Port);

    /// <summary>Same data, same port.</summary>
    public void Restart()
    {
        // Has to be read before the stop and passed on, because port 0 could give another address
        // than the one clients hold.
        var port = new Uri(Host.Address).Port;
        Stop();
        Host = Open(port);
    }

    /// <summary>
    /// Task.Run keeps the disposal off the caller's synchronization context, which could not run
    /// continuations while this thread blocks.
    /// </summary>
    public void Stop() => Task.Run(async () => await Host.DisposeAsync()).Wait();

    public void Dispose()
    {
        Stop();
        Directory.Delete(folder, recursive: true);
    }

    ServerHost Open(int port)
    {
        var options = new ServerOptions
        {
            DataFolder = folder,
            Port = port,
            Secret = Secret,
            DeveloperMode = true,
            Tutorial = needsTutorial,
            Clock = clock,
            Log = (level, text) =>
            {
                if (level < LogLevel.Error) return;
                // Log lines can come from several server threads at once.
                lock (Errors) Errors.Add(text);
            }
        };
        return Task.Run(() => ServerHost.Start(options)).Result;
    }
}
