using System.Text.Json;
using Kiln;
using Vesk.Api;
using Vesk.Contract;
using Vesk.Desktop;
using Vesk.Duel;
using Vesk.Server;
using Vesk.Stadium;

namespace Vesk.Journeys;

/// <summary>Whatever the server does, the user is told and finds a way on.</summary>
public sealed class Troubles : Journey
{
    const string Notice = "The groundsman needs an hour.";

    readonly Settings settings;
    ServerHost? server;

    /// <summary>The server stands outside the program, so that it can go and come back.</summary>
    public Troubles()
    {
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, "data")).FullName, "settings.json");
        settings = Settings.Load(file);
        settings = settings with { RestOrigin = $"http://127.0.0.1:{settings.Port}" };
        File.WriteAllText(file, JsonSerializer.Serialize(settings));
    }

    [Fact]
    public void A_server_in_maintenance_or_with_a_newer_game_says_so()
    {
        Play(async () =>
        {
            await Open();
            await JoinIn();
            server!.BeginMaintenance(new() { EN = Notice }, TimeSpan.FromHours(1));
            // The map may have asked the server before the press.
            if (Visitor.CanPress("Menu")) await Visitor.Presses("Menu");
            await See("The pitch is being mown. Take a seat on the bench, we’ll be back soon.");
            await Press("OK");
            await Press("Tap to kick off");
            await See("OK");
            await Press("OK");
            server.EndMaintenance();

            server.RequiredVersion = "99.0";
            await Press("Tap to kick off");
            await See("New version");
            await Press("OK");
            server.RequiredVersion = null;
            await KickOff();
        });
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void A_server_that_is_not_there_or_dies_leads_back_to_the_title()
    {
        Play(async () =>
        {
            await Press("Tap to kick off");
            await Press("Accept");
            await Press("OK");
            await See("Match interrupted");
            await Press("Back to the title");
            await Open();
            await Press("Tap to kick off");
            await SignIn();

            await Close();
            await Press("Menu");
            await Press("Shop");
            await See("Match interrupted");
            await Press("Back to the title");
            await Open();
            await KickOff();
        });
        Assert.All(TakeErrors(), error => Assert.Contains(nameof(ZRAPIConnectionError), error));
    }

    [Fact]
    public void An_evening_in_a_stadium_outlasts_a_server_that_goes_away_twice()
    {
        Play(async () =>
        {
            await Open();
            await JoinIn();
            await Arrive();
            var visit = Scenes.First<StadiumMenuController>()!;
            await Press("Clubhouse");
            await Visitor.Rests(1);
            await Press("Info");
            await See("Attendance");

            await Close();
            await PressIcon("close");
            await Visitor.Rests(1);
            await Press("Stadium");
            await Visitor.Rests(1);
            var front = visit.Selected;
            await PressIcon("next");
            await Visitor.Rests(1);
            Assert.NotEqual(front, visit.Selected);
            await Visitor.Rests(25);
            await Open();
            await Visitor.Rests(10);
            Keep("Back");

            await Close();
            await PressIcon("menu");
            await See("Shop");
            await Visitor.Rests(25);
            await PressIcon("close");
            await Visitor.Rests(1);
            await PressIcon("close");
            await Visitor.Rests(5);
            await Open();
            await See("Menu");
            await ReadNotices();
            await Gate.Nearest(Visitor);
        });
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void A_server_that_dies_in_a_duel_says_later_what_became_of_it()
    {
        Play(async () =>
        {
            await Open(isLenient: true);
            await JoinIn();
            KilnSceneManager.Instance.LoadScene(SceneNames.Duel);
            Assert.True(await Visitor.Waits(() => Scenes.First<DuelSystem>() is { Cards.IsPlaying: true }));
            await Close();
            // For a minute it may come back.
            await Visitor.Waits(() => ZRConnectionManager.Instance!.GetConnectionStatus() != API_CONNECTION_STATUS.Connected);
            await See("Match interrupted");
            await Press("Back to the title");
            await Open();
            await KickOff();
            await See("Your last duel was broken off, so it counts as lost.");
        });
        Assert.All(TakeErrors(), error => Assert.Contains(nameof(ZRAPIConnectionError), error));
    }

    public override void Dispose()
    {
        Close().Wait();
        base.Dispose();
    }

    /// <param name="isLenient">Lets somebody into a stadium who isn't there.</param>
    async Task Open(bool isLenient = false) =>
        server = await ServerHost.Start(new() { DataFolder = Path.Combine(Folder, "server"), Port = settings.Port, Secret = settings.Secret, DeveloperMode = isLenient });

    async Task Close()
    {
        if (server != null) await Task.Run(async () => await server.DisposeAsync());
        server = null;
    }
}
