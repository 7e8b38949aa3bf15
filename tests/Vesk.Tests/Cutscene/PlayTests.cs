/*
 * Checks how a played scene ends and what it leaves behind. Each play returns a task whose DemoEnd
 * says whether the scene ran out or was skipped, stopped, replaced or missing. A finished task
 * does not yet mean that the actors are back: after a scene that ran out they return to Home only
 * when the manager stops or something else takes over. That is why the tests look at the task and
 * at AreHome separately.
 */
using Kiln;
using Vesk.Content.Cutscenes;
using Vesk.Cutscene;
using Vesk.Effects;

namespace Vesk.Tests.Cutscene;

/// <summary>Whoever waits for a cut-scene always gets on, once, and finds everything given back.</summary>
public sealed class PlayTests : DemoTest
{
    /// <summary>
    /// Tests step Short and Holding until their tasks complete. No test waits for Endless to finish
    /// by itself: it is stopped, skipped, replaced or loses its manager.
    /// </summary>
    const string Short = "DemoShoot_Placed_R", Holding = "DemoBackKickOff_OF", Endless = "DemoBackKickOff_Pre";

    /// <summary>
    /// A scene takes its actors under another parent while it holds them, so this is true only when
    /// all three have been given back.
    /// </summary>
    bool AreHome => User.Actor.Parent == Home && Opponent.Actor.Parent == Home && Ball.Actor.Parent == Home;

    [Fact]
    public void A_scene_is_seen_until_another_one_begins_and_leaves_everybody_where_he_is()
    {
        Load(Short);
        var playing = Play(Short);
        StepUntil(() => playing.IsCompleted);
        // The task is over, but twenty more frames must not send anybody home: the last picture
        // stays until Stop.
        Step(20);
        Assert.Equal((DemoEnd.Over, false), (EndOf(playing), AreHome));
        Demos.Stop();
        Assert.True(AreHome);
        // Stop changes the parent and not the place. Both are left where the scene took them, the
        // ball far ahead of the player.
        Assert.InRange(User.Transform.Position.Z, 1, 5);
        Assert.InRange(Ball.Transform.Position.Z, 10, 30);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Only_those_are_seen_who_play()
    {
        const string withoutBall = "DemoEntry";
        Load(Holding, withoutBall);
        Play(Holding);
        Step();
        Assert.Equal((true, true, true), Seen());
        // The ball is lent here too and still has to vanish, so lending alone makes nothing
        // visible. The user is not lent at all, and the opponent now plays as an attacker.
        Demos.Play(DemoManager.MainDemoChannel, new(withoutBall) { offenseMember = [Opponent], ball = Ball });
        Step();
        Assert.Equal((false, true, false), Seen());
        Demos.Stop();
        Step();
        Assert.Equal((false, false, false), Seen());

        (bool, bool, bool) Seen() => (User.Actor.ActiveSelf, Opponent.Actor.ActiveSelf, Ball.Actor.ActiveSelf);
    }

    [Fact]
    public void A_scene_stands_still_until_a_name_can_be_read_or_it_is_stopped()
    {
        const string entry = "DemoEntry";
        Load(entry);
        var player = new PlayerStatusParameter("Somebody", 900);
        // The first round lets the scene run out, the second skips it while it stands still. The
        // second begins without a Stop in between.
        foreach (var isSkipped in (bool[])[false, true])
        {
            var playing = Demos.Play(DemoManager.MainDemoChannel, Lend(entry) with { addParameter = player });
            StepUntil(() => Scenes.All<DemoPanel>().Any(panel => panel.IsComing));
            // The panel is still coming, so the time of the scene must be the same ten frames
            // later, although the game itself goes on.
            var moment = Demos.TimeOf(DemoManager.MainDemoChannel);
            Step(10);
            Assert.Equal(moment, Demos.TimeOf(DemoManager.MainDemoChannel));
            // The scene is waiting for its panel at this moment, and that wait must not keep the
            // task open.
            if (isSkipped) Demos.SkipAndStop();
            StepUntil(() => playing.IsCompleted);
            Assert.Equal(isSkipped ? DemoEnd.Skipped : DemoEnd.Over, EndOf(playing));
        }
    }

    [Theory]
    [InlineData("Demo3vs3_Win", double.MaxValue), InlineData("DemoWin", null)]
    public void Words_and_confetti_of_a_skipped_scene_are_gone_in_the_next(string next, double? from)
    {
        const string won = "Demo3vs3_Win";
        Load(won, next);
        Demos.Play(DemoManager.MainDemoChannel, Lend(won) with { addParameter = new ThreeStarParameter([true]) });
        StepUntil(() => Scenes.All<DemoPanel>().Any());
        // Without confetti in the first scene the checks below would prove nothing.
        Assert.NotEmpty(Demos.Actor.AllInChildren<ParticleSystem>());
        Demos.SkipAndStop();
        // The winning scene would show its own words and confetti if it began at zero. Begun at
        // double.MaxValue it is past all of them, so whatever is found below is left over from the
        // skipped one.
        Demos.Play(DemoManager.MainDemoChannel, Lend(next) with { initialTime = from });
        // The first check comes before the first Step, so the remains must be gone as soon as the
        // next scene is played, not a frame later.
        for (var i = 0; i < 30; i++)
        {
            Assert.Empty(Scenes.All<DemoPanel>());
            Assert.Empty(Demos.Actor.AllInChildren<ParticleSystem>());
            Step();
        }
    }

    [Fact]
    public void The_next_one_begins_before_anything_is_drawn()
    {
        Load(Short, Holding);
        var next = (Task<DemoEnd>?)null;
        Demos.Run(async () =>
        {
            await Demos.Own(Play(Short));
            next = Play(Holding);
            // No frame lies between Play and this line. Holding must have taken the actors within
            // the call, or they would be seen at home for a moment.
            Assert.False(AreHome);
        });
        StepUntil(() => next != null);
        // The camera must have a view as soon as the second scene has been asked for, without a
        // gap between the two.
        Assert.NotNull(Scenes.First<CameraBrain>()!.View);
        StepUntil(() => next!.IsCompleted);
    }

    [Fact]
    public void Stopping_and_replacing_end_it_whether_it_is_loaded_or_not()
    {
        // Neither scene is loaded yet. Both go to the main channel, so the second call ends the
        // first task at once, without a Step.
        var (dropped, waiting) = (Play(Short), Play(Endless));
        Assert.Equal(DemoEnd.Replaced, EndOf(dropped));
        Demos.SkipAndStop();
        Assert.Equal(DemoEnd.Skipped, EndOf(waiting));

        Load(Short, Endless);
        // Both plays ended before their scenes were there. Now that these are loaded, neither may
        // come late and take the actors.
        Step();
        Assert.True(AreHome);
        var first = Play(Endless);
        // This goes to another channel but wants the same actors, and it still ends the play on
        // the main channel.
        var second = Play(Endless, DemoManager.SubDemoChannel);
        Assert.Equal(DemoEnd.Replaced, EndOf(first));
        Demos.Pause(DemoManager.SubDemoChannel);
        Step(5);
        // Without an argument Stop also reaches the sub channel, and a paused scene ends like a
        // running one.
        Demos.Stop();
        Assert.Equal((DemoEnd.Stopped, true), (EndOf(second), AreHome));
    }

    [Fact]
    public void Nobody_waits_for_a_scene_that_does_not_exist_or_for_a_manager_that_goes()
    {
        // An unknown key, even one shaped like a path, has to complete the task with Missing.
        // EndOf would give null if the task had failed instead.
        var missing = Play("../../secret");
        StepUntil(() => missing.IsCompleted);
        Assert.Equal(DemoEnd.Missing, EndOf(missing));

        Load(Endless);
        var playing = Play(Endless);
        // Switching off the manager's actor ends the play within this assignment: no Step follows
        // before the check.
        Demos.Actor.ActiveSelf = false;
        Assert.Equal((DemoEnd.Stopped, true), (EndOf(playing), AreHome));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Only the face differs between the rows. With Happy the scene runs to its end in spite of the
    /// other odd names; with Grin the whole scene is left out.
    /// </summary>
    [Theory]
    [InlineData("Happy", DemoEnd.Over)]
    [InlineData("Grin", DemoEnd.Missing)]
    public void Names_that_nobody_knows_leave_gaps_or_the_scene_out_but_nobody_waiting(string face, DemoEnd how)
    {
        var role = new Role(new([[0, 1, 2, 0]]), [new(0, "Moonwalk")], null, [new(0, face)], [new(0, "DEF07")]);
        // The scene has two attacking roles, while the play below brings one attacker and a null.
        // Shots, effects and tints point at names such as OFF09 and DEF11, far beyond those lists.
        var scene = DemoXX.Build(new()
        {
            Name = "DemoDamaged",
            Length = 0.2,
            Offence = [role, role],
            Shots = [new(0, "OFF09", "DEF05", 0, new([[0, 0, 1, -3, 0, 1, 0, 40]]))],
            Effects = [new(0, "OFF01", "Tail", "confetti-cannon"), new(0, "OFF03", "Head", "dust")],
            Canvases = [new(0, 0.1, "Fireworks")],
            Ghosts = [new(0, "OFF02"), new(0, "BAL")],
            Tints = [new(0, 0.1, "DEF11", Color.White)],
            Focuses = [new(0, 0.1, "OFF08")],
            Sounds = [new(0, "Battle_Gong")]
        });
        scene.Actor.SetParent(Demos.Actor);
        // The scene is not in the book, so a channel of its own gets it directly, as a task that
        // is already completed.
        var channel = new SingleDemoPlayer(Demos);
        var playing = channel.Play(Lend("DemoDamaged") with { offenseMember = [User, null] }, Task.FromResult<DemoXX?>(scene));
        StepUntil(() => playing.IsCompleted);
        channel.Stop();
        Assert.Equal((how, true), (EndOf(playing), AreHome));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whatever_is_played_stopped_and_skipped_when_everything_is_in_order_afterwards()
    {
        // The fixed seed gives the same row of commands in each run, so a failure can be repeated.
        var dice = new Random(7);
        string[] keys = [Short, Holding, Endless, "DemoGoal_1025", "DemoTussle_Off_Red_High", "DemoSkill_Tackle_R", "DemoSkill_Shoot_R", "DemoCelebration_02", "DemoCameraOff"];
        var all = new List<Task<DemoEnd>>();
        // On a slow machine no scene with a ball may ever be ready in time.
        Ball.Actor.ActiveSelf = false;
        for (var i = 0; i < 150; i++)
        {
            var channel = dice.Next(3);
            // Of eight equally likely numbers, 0 to 2 stop, skip or pause, and the other five play
            // a scene. Up to 24 frames follow, sometimes none, so commands also meet scenes that
            // have barely begun.
            switch (dice.Next(8))
            {
                case 0: Demos.Stop(channel); break;
                case 1: Demos.SkipAndStop(); break;
                case 2: Demos.Pause(channel); break;
                default: all.Add(Play(keys[dice.Next(keys.Length)], channel)); break;
            }
            Step(dice.Next(25));
        }
        Demos.Stop();
        // Anything that still wanted to begin after the Stop has thirty frames to show itself.
        Step(30);
        Assert.All(all, playing => Assert.True(playing.IsCompletedSuccessfully));
        // The ball was switched off before the first scene, so it must come back switched off,
        // whatever the scenes did with it.
        Assert.True(AreHome && User.animator.Enabled && !Ball.Actor.ActiveSelf);
        var camera = Demos.DemoCamera!.Actor;
        Assert.False(camera.Get<RadialBlur>()!.Enabled || camera.Get<ColorInversion>()!.Enabled || camera.Get<DepthOfFieldEffect>()!.Enabled);
        Assert.DoesNotContain(camera.AllInChildren<SpeedLines>(), lines => lines.Enabled);
        // Panels may be kept for later as long as they are inactive, so the search includes those
        // and looks at ActiveSelf.
        Assert.DoesNotContain(Demos.Actor.AllInChildren<DemoPanel>(alsoInactive: true), panel => panel.Actor.ActiveSelf);
        Assert.DoesNotContain(Demos.Actor.AllInChildren<MeshRenderer>(), renderer => renderer.Actor.Name == "Ghost");
        Assert.Empty(Errors);
    }
}
