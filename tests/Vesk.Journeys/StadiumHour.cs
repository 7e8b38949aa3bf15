using System.Diagnostics;
using System.Text.Json;
using Kiln;
using Vesk.Desktop;
using Vesk.Server;
using Vesk.Stadium;

namespace Vesk.Journeys;

/// <summary>An hour among the footballers of one stadium, with the clock of game and server turned forward.</summary>
public sealed class StadiumHour : Journey
{
    /// <summary>How much faster the clock runs than the one on the wall. The server needs its time to answer.</summary>
    const double Haste = 40;

    readonly Settings settings;
    readonly HastyClock clock = new();
    ServerHost? server;

    public StadiumHour()
    {
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, "data")).FullName, "settings.json");
        settings = Settings.Load(file);
        settings = settings with { RestOrigin = $"http://127.0.0.1:{settings.Port}" };
        File.WriteAllText(file, JsonSerializer.Serialize(settings));
    }

    [Fact]
    public void Players_come_and_go_and_each_can_be_chosen()
    {
        var chosen = new HashSet<Ulid>();
        Play(async () =>
        {
            // A new host begins with the usual clock.
            Time.Clock = clock;
            server = await ServerHost.Start(new() { DataFolder = Path.Combine(Folder, "server"), Port = settings.Port, Secret = settings.Secret, Clock = clock });
            await JoinIn();
            await Gate.Enter(Visitor);
            await See("Check-in bonus");
            await Press("Close");
            var visit = Scenes.First<StadiumMenuController>()!;
            Assert.True(await Visitor.Waits(() => visit.Figures.IsShown), "Nobody stands there.");

            clock.Speed = Haste;
            var (begin, keep, full) = (Time.UtcNow, Time.UtcNow, Time.UnscaledNow);
            while (Time.UtcNow < begin.AddHours(1))
            {
                visit.IconFrames.ArrowMoveLeft();
                await Visitor.Rests(0.8);
                if (visit.Selected is { } slot) chosen.Add(slot.PlayerKey);
                if (visit.IconFrames.ActiveIconInfos.Count > 0) full = Time.UnscaledNow;
                Assert.True(Time.UnscaledNow - full < 10, "The ring stays shut.");
                if (Time.UtcNow < keep) continue;
                Keep($"{(Time.UtcNow - begin).TotalMinutes:00} minutes");
                keep = keep.AddMinutes(12);
            }
            clock.Speed = 1;
            Assert.Equal(0, Locks);
        });
        Assert.True(chosen.Count >= 12, $"Only {chosen.Count} players were there.");
        Assert.Empty(TakeErrors());
    }

    public override void Dispose()
    {
        Time.Clock = TimeProvider.System;
        if (server != null) Task.Run(async () => await server.DisposeAsync()).Wait();
        base.Dispose();
    }

    sealed class HastyClock : TimeProvider
    {
        DateTimeOffset start = DateTimeOffset.UtcNow;
        long since = Stopwatch.GetTimestamp();
        double speed = 1;

        public double Speed
        {
            get => speed;
            set => (start, since, speed) = (GetUtcNow(), Stopwatch.GetTimestamp(), value);
        }

        public override DateTimeOffset GetUtcNow() => start + Stopwatch.GetElapsedTime(since) * speed;
    }
}
