/*
 * Lets a Newcomer play the tutorial against a real server and checks that it ends on the map. Each
 * test signs in and then calls Play with a condition; Play alternates one frame of the game with
 * one act of the player until the condition holds, and fails on errors or standstill. The same
 * player can go through several Play calls and reboots, and its Read set gathers the rows of them
 * all.
 */
using System.Diagnostics;
using Kiln;
using Vesk.Contract;
using Vesk.Tests.Api;
using Vesk.Tests.Duel;
using Vesk.Tutorial;

namespace Vesk.Tests.Tutorial;

/// <summary>New players go through the whole tutorial with a real server, and nobody stays in it.</summary>
public sealed class FirstHourTests() : TitleTest(needsTutorial: true, hasGuide: true)
{
    /// <summary>
    /// patience limits the time since the player last found something to do, longest a single call
    /// of Play. Both run by the wall clock.
    /// </summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(40), longest = TimeSpan.FromMinutes(4);

    [Theory]
    [InlineData(Temper.Calm, 35.6812, 139.7671), InlineData(Temper.Hasty, 35.6824, 139.7655)]
    public void Whoever_does_what_the_screen_offers_reaches_the_map(Temper temper, double latitude, double longitude)
    {
        DeviceLocation.Walker.MoveTo(latitude, longitude);
        AcceptTerms();
        SignIn();
        var player = new Newcomer(temper);
        Play(player, until: () => Scenes.IsLoaded(SceneNames.Map) && !WorldManager.CheckTutorial);
        AwaitMap();
        // Read is sorted and holds a row once, so this demands all rows from 1 to 33 without a
        // gap. Later rows may be missing.
        Assert.Equal(Enumerable.Range(1, 33), player.Read.Where(row => row <= 33));
        Assert.Equal("Lena", WorldManager.Instance!.UserInfomation.Game.Name);
        Assert.True(WorldManager.Instance.FirstTutorialPassed);
    }

    [Fact]
    public void Whoever_leaves_goes_on_where_he_was()
    {
        AcceptTerms();
        SignIn();
        var player = new Newcomer(Temper.Hasty);
        foreach (var row in new[] { 2, 4, 5, 6, 10, 20, 24, 26, 30, 32, 34, 36 })
        {
            // Rows count from 1 and script.Now from 0: row 2 is reached when Now is 1. A script
            // that resumes further on satisfies the condition too.
            Play(player, until: () => Scenes.First<ScriptPlayer>() is { } script && script.Now + 1 >= row);
            Boot();
            Press("Label_Title_Touch");
        }
        Play(player, until: () => Scenes.IsLoaded(SceneNames.Map) && !WorldManager.CheckTutorial);
        AwaitMap();
        var done = Await(Connection.GetTutorialState())!.Status;
        // HasFlag with a combined value is true only if all five flags are set.
        Assert.True(done.HasFlag(TUTORIAL_STATE.FriendGame1 | TUTORIAL_STATE.FriendGame2 | TUTORIAL_STATE.FriendGame3 | TUTORIAL_STATE.HomeStadium | TUTORIAL_STATE.FinishTutorial));
    }

    [Fact]
    public void A_win_that_the_server_has_not_heard_of_is_told_again()
    {
        using var cable = new Cable(Server.Host.Address);
        AcceptTerms();
        SignIn();
        var player = new Newcomer(Temper.Calm);
        Play(player, until: () => player.Read.Contains(1));
        // Requests go through the cable from here on, so that it can be pulled after row 22. Haste
        // is raised only until the error text shows and is back at 1 before play goes on.
        Config.RestServer = cable.Address;
        Play(player, until: () => player.Read.Contains(22));
        var clock = new MovedClock { Haste = 30 };
        Time.Clock = clock;
        cable.Pull();
        Play(player, until: () => IsShown("Label_Tutorial_ErrorText"));
        cable.PlugIn();
        clock.Haste = 1;
        Play(player, until: () => player.Read.Contains(23));
        Assert.True(Await(Connection.GetTutorialState())!.Status.HasFlag(TUTORIAL_STATE.FriendGame1));
        Assert.Empty(Errors);
    }

    void Play(Newcomer player, Func<bool> until)
    {
        // The condition is checked before the first frame, so one that holds already costs no
        // step.
        for (var clock = Stopwatch.StartNew(); !until();)
        {
            Step();
            player.Act();
            if (Errors.Count > 0 || player.Idle > patience || clock.Elapsed > longest)
                Assert.Fail($"Nothing could be done at row {Scenes.First<ScriptPlayer>()?.Now + 1}. {string.Join('\n', Errors)}");
        }
    }
}
