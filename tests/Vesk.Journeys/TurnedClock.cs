using System.Diagnostics;
using System.Text.Json;
using Kiln;
using Vesk.Desktop;
using Vesk.Server;

namespace Vesk.Journeys;

/// <summary>A journey on which the clock of game and server can be turned forward.</summary>
public abstract class TurnedClock : Journey
{
    readonly Settings settings;
    ServerHost? server;

    protected TurnedClock()
    {
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, "data")).FullName, "settings.json");
        settings = Settings.Load(file);
        settings = settings with { RestOrigin = $"http://127.0.0.1:{settings.Port}" };
        File.WriteAllText(file, JsonSerializer.Serialize(settings));
    }

    protected HastyClock Clock { get; } = new();

    /// <summary>The first step of the way.</summary>
    protected async Task StartServer()
    {
        // A new host begins with the usual clock.
        Time.Clock = Clock;
        server = await ServerHost.Start(new() { DataFolder = Path.Combine(Folder, "server"), Port = settings.Port, Secret = settings.Secret, Clock = Clock });
    }

    public override void Dispose()
    {
        Time.Clock = TimeProvider.System;
        if (server != null) Task.Run(async () => await server.DisposeAsync()).Wait();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    protected sealed class HastyClock : TimeProvider
    {
        DateTimeOffset start = DateTimeOffset.UtcNow;
        long since = Stopwatch.GetTimestamp();
        double speed = 1;

        /// <summary>How much faster it runs than the one on the wall. The server needs its time to answer.</summary>
        public double Speed
        {
            get => speed;
            set => (start, since, speed) = (GetUtcNow(), Stopwatch.GetTimestamp(), value);
        }

        public override DateTimeOffset GetUtcNow() => start + Stopwatch.GetElapsedTime(since) * speed;

        public void Skip(TimeSpan time) => (start, since) = (GetUtcNow() + time, Stopwatch.GetTimestamp());
    }
}
