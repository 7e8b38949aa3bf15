/*
 * Sends a player through the game against a server that is in maintenance, asks for a newer
 * version, is out of reach or dies, and checks what the screen says and that the player gets on
 * from there. Each test hands its whole script to Play, and the script turns the server on and off
 * between the presses. TakeErrors is read only after Play has returned. The journeys that run into
 * "Match interrupted" accept errors that name ZRAPIConnectionError, and the others accept none.
 */
using Kiln;
using Vesk.Api;
using Vesk.Contract;
using Vesk.Desktop;
using Vesk.Duel;
using Vesk.Stadium;

namespace Vesk.Journeys;

/// <summary>Whatever the server does, the user is told and finds a way on.</summary>
public sealed class Troubles : TimedJourney
{
    /// <summary>
    /// Only handed to the server as the English reason; the text awaited on the screen is a
    /// different one.
    /// </summary>
    const string Notice = "The groundsman needs an hour.";

    [Fact]
    public void A_server_in_maintenance_or_with_a_newer_game_says_so()
    {
        Play(async () =>
        {
            await TurnOn();
            await JoinIn();
            GameHost!.BeginMaintenance(new() { EN = Notice }, TimeSpan.FromHours(1));
            // The map may have asked the server before the press.
            if (Visitor.Find("Menu") is { } menu) await Visitor.Touches(menu.Rect.ScreenCenter());
            await See("The pitch is being mown. Take a seat on the bench, we’ll be back soon.");
            await Press("OK");
            // Maintenance still lasts, so this second try has to end at a message as well. Only
            // after EndMaintenance can a press get further.
            await Press("Tap to kick off");
            await See("OK");
            await Press("OK");
            GameHost.EndMaintenance();

            // The same press now fails for another reason. Setting the version back to null lifts
            // the demand, and without that KickOff would meet the message again.
            GameHost.RequiredVersion = "99.0";
            await Press("Tap to kick off");
            await See("New version");
            await Press("OK");
            GameHost.RequiredVersion = null;
            await KickOff();
        });
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void A_server_that_is_not_there_or_dies_leads_back_to_the_title()
    {
        Play(async () =>
        {
            // The other journeys begin with TurnOn. This one begins with no server at all, so it
            // sets the clock itself before the first press.
            Time.Clock = Clock;
            await Press("Tap to kick off");
            await Press("Accept");
            await Press("OK");
            await See("Match interrupted");
            await Press("Back to the title");
            await TurnOn();
            await Press("Tap to kick off");
            await SignIn();

            await TurnOff();
            await Press("Menu");
            await Press("Shop");
            await See("Match interrupted");
            await Press("Back to the title");
            await TurnOn();
            await KickOff();
        });
        // Assert.All also passes on an empty list: connection errors are allowed here, not
        // demanded, but any other error fails.
        Assert.All(TakeErrors(), error => Assert.Contains(nameof(ZRAPIConnectionError), error));
    }

    [Fact]
    public void An_evening_in_a_stadium_outlasts_a_server_that_goes_away_twice()
    {
        Play(async () =>
        {
            await TurnOn();
            await JoinIn();
            await Arrive();
            var visit = Scenes.First<StadiumMenuController>()!;
            await Press("Clubhouse");
            await Visitor.Rests(1);
            await Press("Info");
            await See("Attendance");

            await TurnOff();
            await PressIcon("close");
            await Visitor.Rests(1);
            await Press("Stadium");
            await Visitor.Rests(1);
            // Kept to prove that the stadium menu still turns to the next entry while the server
            // is away.
            var front = visit.Selected;
            await PressIcon("next");
            await Visitor.Rests(1);
            Assert.NotEqual(front, visit.Selected);
            await Visitor.Rests(25);
            await TurnOn();
            await Visitor.Rests(10);
            Keep("Back");

            // The second absence begins in the stadium and spans opening and closing the menu, so
            // neither may depend on an answer.
            await TurnOff();
            await PressIcon("menu");
            await See("Shop");
            await Visitor.Rests(25);
            await PressIcon("close");
            await Visitor.Rests(1);
            await PressIcon("close");
            await Visitor.Rests(5);
            await TurnOn();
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
            await TurnOn(allowsTests: true);
            await JoinIn();
            KilnSceneManager.Instance.LoadScene(SceneNames.Duel);
            // Waits until cards can be thrown, so that the server dies in a running duel and not
            // while the scene loads.
            Assert.True(await Visitor.Waits(() => Scenes.First<DuelSystem>() is { Cards.IsPlaying: true }));
            await TurnOff();
            // For a minute it may come back.
            await Visitor.Waits(() => ZRConnectionManager.Instance!.GetConnectionStatus() != API_CONNECTION_STATUS.Connected);
            await See("Match interrupted");
            await Press("Back to the title");
            await TurnOn();
            await KickOff();
            // The loss is told only now, after the way back in, because the server was gone when
            // the duel broke off.
            await See("Your last duel was broken off, so it counts as lost.");
        });
        Assert.All(TakeErrors(), error => Assert.Contains(nameof(ZRAPIConnectionError), error));
    }
}
