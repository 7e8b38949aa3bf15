/*
 * Takes an impatient player through start, shop, teams, check-in, duel and departure while a Line
 * between game and server delays answers or loses some. The settings send the game to the line,
 * and the line passes on to the server once that has started. Twice repeats the presses and Wait
 * allows minutes instead of one ordinary wait. The evening succeeds if the walk reaches its end
 * and leaves no errors.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;
using Kiln;
using Vesk.Desktop;
using Vesk.Duel;
using Vesk.Server;
using Vesk.Stadium;
using Vesk.Tests;
using Vesk.Tests.Duel;

namespace Vesk.Journeys;

/// <summary>An impatient player and a server that takes its time, or whose answers get lost.</summary>
public sealed class SlowEvening : Journey
{
    /// <summary>
    /// Fields rather than locals, so that Dispose can end both when the test stops halfway. They
    /// are null until the test has set them.
    /// </summary>
    Line? line;
    ServerHost? server;

    [Theory]
    [InlineData(1, 0), InlineData(0.05, 7)]
    public void Whoever_presses_twice_gets_one_answer(double delay, int loses)
    {
        // Goes in front of the recordings' names and keeps the two cases apart, for example "1s0".
        var tag = $"{delay}s{loses}";
        line = new() { Delay = TimeSpan.FromSeconds(delay), Loses = loses };
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, "data")).FullName, "settings.json");
        // Everything but the origin stays as loaded. The Secret among it is handed to the server
        // below, so both sides hold the same one.
        var settings = Settings.Load(file) with { RestOrigin = line.Address };
        File.WriteAllText(file, JsonSerializer.Serialize(settings));
        Play(async () =>
        {
            server = await ServerHost.Start(new() { DataFolder = Path.Combine(Folder, "server"), Secret = settings.Secret, Start = new(DeviceLocation.Walker.Latitude, DeviceLocation.Walker.Longitude) });
            // The server's port is known only after its start, while the line's address had to be
            // in the settings before Play.
            line.Open(new Uri(server.Address).Port);
            server.World.Address = line.Address;
            await Record($"{tag} a start", async () =>
            {
                await Twice("Tap to kick off");
                await Press("Accept");
                await Press("OK");
                await Twice("Play on this computer");
                await Wait(() => MapSpeaks);
                await Visitor.Rests(2);
            }, 20);
            await ReadNotices();
            await Record($"{tag} b shop", async () =>
            {
                await Twice("Menu");
                await Twice("Shop");
                await Wait(() => Visitor.CanPress("Items"));
                await Twice("Items");
                await Visitor.Rests(2);
                await IsFree();
                await CloseAll();
                await Twice("Menu");
                await Twice("Teams");
                await Wait(() => Visitor.CanPress("Street team"));
                await Twice("Street team");
                await Wait(() => Visitor.CanPress("Save team"));
                await IsFree();
                await CloseAll();
            }, 20);
            await Record($"{tag} c gate", async () =>
            {
                await Gate.Enter(Visitor);
                await Wait(() => Visitor.CanPress("Close"));
                await Twice("Close");
                // "Start duel" comes next, so the figures must stand there and no errand may be
                // under way.
                await Wait(() => Scenes.First<StadiumMenuController>() is { Figures.IsShown: true, Errand.IsBusy: false });
            }, 20);
            await Record($"{tag} d duel", async () =>
            {
                await Twice("Start duel");
                await Wait(() => Scenes.First<DuelPreparingController>() is { IsInitialized: true, Errand.IsBusy: false });
                await Press("Choose items");
                await Twice("Start duel");
                await Wait(() => Scenes.First<DuelSystem>() != null);
                var hand = new Hand(Temper.Calm);
                // The condition also plays: the hand acts once at each poll, until the duel's
                // scene is gone. A duel gets 8 minutes instead of 3.
                await Wait(() =>
                {
                    hand.Act();
                    return Scenes.First<DuelSystem>() == null;
                }, 8);
                await Wait(() => Scenes.First<StadiumMenuController>() is { Selected: not null, Errand.IsBusy: false });
            }, 20);
            await Record($"{tag} e leave", async () =>
            {
                await PressIcon("close");
                await Wait(() => MapSpeaks);
                await Visitor.Rests(1);
            }, 20);
        });
        var errors = TakeErrors();
        Assert.True(errors.Length == 0, string.Join('\n', errors));
    }

    /// <summary>
    /// One sure press, then up to three more touches 0.4 seconds apart. The label is searched anew
    /// each time. If the text is gone or out of reach, that touch is left out, so a page that has
    /// moved on is no failure.
    /// </summary>
    async Task Twice(string text)
    {
        await Press(text);
        for (var i = 0; i < 3; i++)
        {
            await Visitor.Rests(0.4);
            if (Scenes.All<Label>().LastOrDefault(label => label.Text == text && label.Rect.IsInReach()) is { } again) await Visitor.Touches(again.Rect.ScreenCenter());
        }
    }

    /// <summary>More patient than usual.</summary>
    async Task Wait(Func<bool> condition, int minutes = 3, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        // The deadline is looked at after a wait has failed, so the condition gets at least one
        // full wait. It follows the clock on the wall. The compiler fills what with the
        // condition's source text, for the message.
        for (var end = DateTime.UtcNow.AddMinutes(minutes); !await Visitor.Waits(condition);) Assert.True(DateTime.UtcNow < end, Expectation.InVain(condition, what));
    }

    public override void Dispose()
    {
        line?.Dispose();
        // Dispose can't await, so the server is ended on a pool thread and waited for. Its data
        // lies under Folder, which is why it ends before base.Dispose.
        if (server != null) Task.Run(async () => await server.DisposeAsync()).Wait();
        base.Dispose();
    }
}
