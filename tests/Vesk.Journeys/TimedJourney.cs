using System.Diagnostics;
using System.Text.Json;
using Kiln;
using Vesk.Desktop;
using Vesk.Server;
using Vesk.Town;

namespace Vesk.Journeys;

/// <summary>Game and server go by a clock that can be turned forward.</summary>
public abstract class TimedJourney : Journey
{
    readonly Settings settings;

    protected TimedJourney()
    {
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, "data")).FullName, "settings.json");
        settings = Settings.Load(file);
        settings = settings with { RestOrigin = $"http://127.0.0.1:{settings.Port}" };
        File.WriteAllText(file, JsonSerializer.Serialize(settings));
    }

    /// <summary>Runs outside the program, so that it can stop and come back.</summary>
    protected ServerHost? GameHost { get; private set; }

    /// <summary>New players begin where the device lies.</summary>
    static Place Device => new(DeviceLocation.Walker.Latitude, DeviceLocation.Walker.Longitude);

    protected HastyClock Clock { get; } = new();

    /// <summary>The first step, since a new host has the usual clock.</summary>
    /// <param name="allowsTests">Whether the journey may set at once what takes users days.</param>
    protected async Task TurnOn(bool allowsTests = false)
    {
        Time.Clock = Clock;
        GameHost ??= await ServerHost.Start(new()
        {
            DataFolder = Path.Combine(Folder, "server"),
            Port = settings.Port,
            Secret = settings.Secret,
            Clock = Clock,
            Start = Device,
            DeveloperMode = allowsTests,
            Tutorial = !SkipsTutorial
        });
    }

    /// <summary>The server goes away and knows everything when it is turned on again.</summary>
    protected async Task TurnOff()
    {
        if (GameHost != null) await Task.Run(async () => await GameHost.DisposeAsync());
        GameHost = null;
    }

    public override void Dispose()
    {
        Time.Clock = TimeProvider.System;
        TurnOff().Wait();
        base.Dispose();
    }

    protected sealed class HastyClock : TimeProvider
    {
        /// <summary>A Saturday evening where the game begins, so that the same people are awake in every run.</summary>
        DateTimeOffset start = new(2027, 1, 16, 8, 30, 0, TimeSpan.Zero);
        long since = Stopwatch.GetTimestamp();
        double speed = 1;

        /// <summary>How much faster it runs than the one on the wall.</summary>
        public double Speed
        {
            get => speed;
            set => (start, since, speed) = (GetUtcNow(), Stopwatch.GetTimestamp(), value);
        }

        public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("Journey", TimeSpan.FromHours(9), null, null);

        public override DateTimeOffset GetUtcNow() => start + Stopwatch.GetElapsedTime(since) * speed;

        public void Skip(TimeSpan time) => start += time;
    }
}
