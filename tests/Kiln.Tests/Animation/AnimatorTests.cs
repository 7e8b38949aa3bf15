/*
 * Tests how the Animator poses a small figure, whose actors the constructor puts together anew for
 * each test. Many tests play clips made by Lift, which move only the arm's height, let time pass
 * with Step and StepSeconds, and compare Height with the value worked out from the clip. Others
 * watch events, states, component values and root motion. Told collects what callbacks report.
 */
using System.Numerics;

namespace Kiln.Tests;

public sealed class AnimatorTests : HostedTest
{
    const float Frame = (float)Time.FrameLength;

    readonly Actor figure = new("figure");
    readonly Actor arm = new("Arm");
    readonly Animator animator = new();

    public AnimatorTests()
    {
        figure.Add(animator);
        Scene.Add(figure.With(new Actor("Root").With(arm)));
    }

    /// <summary>Takes the arm from one height to another in a second.</summary>
    static AnimationClip Lift(string name, float from, float to, bool loops = false, params ClipEvent[] events) => new()
    {
        Name = name,
        Length = 1,
        Loops = loops,
        Tracks = [new() { Path = "Root/Arm", Positions = [new(0, new(0, from, 0)), new(1, new(0, to, 0))] }],
        Events = events
    };

    float Height => arm.Transform.LocalPosition.Y;

    [Fact]
    public void A_clip_begins_at_its_first_pose_and_holds_its_last()
    {
        var playing = animator.Play(Lift("up", 1, 2));
        // The first step shows the clip at time 0, so half a second later the arm is at 1 + 0.5 =
        // 1.5.
        Step();
        Assert.Equal(1, Height);
        StepSeconds(0.5);
        Assert.Equal(1.5, Height, 0.01);
        StepSeconds(1);
        Assert.Equal(2, Height);
        Assert.True(playing.IsOver);
    }

    [Fact]
    public void Who_has_stood_about_for_a_month_moves_as_on_the_first_day()
    {
        var playing = animator.Play(Lift("breath", 0, 1, loops: true));
        Step();
        // 2,592,000 seconds is a whole number of loops. A float of that size moves in steps of
        // 0.25, so single frames added to it would be lost unless the time is wrapped or kept more
        // exactly.
        playing.Time = 30 * 24 * 60 * 60;
        StepSeconds(0.25);
        Assert.Equal(0.25, Height, 0.01);
        StepSeconds(0.5);
        Assert.Equal(0.75, Height, 0.01);
    }

    [Fact]
    public void A_fade_goes_evenly_from_the_old_pose_to_the_new_and_late_updates_see_it()
    {
        animator.Play(Lift("low", 0, 0));
        Step();
        animator.Play(Lift("high", 10, 10), fade: 1);
        // A quarter of the way from 0 to 10 is 2.5; the tolerance of 0.2 allows for 0.02 seconds
        // of fade.
        StepSeconds(0.25);
        Assert.Equal(2.5, Height, 0.2);
        StepSeconds(0.5);
        Assert.Equal(7.5, Height, 0.2);
        StepSeconds(0.5);
        Assert.Equal(10, Height);
    }

    [Fact]
    public void What_the_new_clip_leaves_alone_returns_to_where_it_was_before_all_clips()
    {
        arm.Transform.LocalPosition = new(0, 3, 0);
        animator.Play(Lift("up", 5, 5));
        StepSeconds(0.1);
        // This clip has no tracks, so the arm must go back to 3 and not stay at 5.
        animator.Play(new AnimationClip { Name = "still", Length = 1 }, fade: 0);
        Step(2);
        Assert.Equal(3, Height);
    }

    [Fact]
    public void A_later_layer_covers_what_its_mask_allows_by_its_weight()
    {
        animator.Play(Lift("base", 2, 2));
        animator.Play(Lift("cover", 6, 6), layer: 1);
        // Half of the way from 2 to 6 is 4.
        animator.Layer(1).Weight = 0.5f;
        Step();
        Assert.Equal(4, Height);
        // This text begins the path Root/Arm but names no actor in it, so the mask must compare
        // whole names; Root, further down, covers its children too.
        animator.Layer(1).Mask = new("Root/Ar");
        Step();
        Assert.Equal(2, Height);
        animator.Layer(1).Mask = new("Root");
        Step();
        Assert.Equal(4, Height);
    }

    /// <summary>
    /// The animator finds these private methods by the names in the clip's events, and passes the
    /// text if there is one.
    /// </summary>
    public sealed class Listener(List<string> told) : Component
    {
        void Kick(string text) => told.Add($"kick {text}");

        void Land() => told.Add("land");
    }

    [Fact]
    public void Events_come_once_each_time_they_are_passed_in_the_order_of_playing()
    {
        figure.Add(new Listener(Told));
        var playing = animator.Play(Lift("jump", 0, 1, loops: true, new(0, "Kick", "hard"), new(0.5f, "Land")));
        // Passes 0, 0.5, 1, 1.5 and 2, hence three kicks and two landings.
        StepSeconds(2.2);
        Assert.Equal(["kick hard", "land", "kick hard", "land", "kick hard"], Told);

        Told.Clear();
        // Going back from about 0.2, the clip passes 0 after 0.2 seconds and 0.5 after 0.7.
        playing.Speed = -1;
        StepSeconds(1);
        Assert.Equal(["kick hard", "land"], Told);
        Assert.Empty(Lines);
    }

    [Fact]
    public void States_go_on_by_themselves_at_the_end_and_when_a_number_says_so()
    {
        animator.States = new(
            new("Idle", Lift("idle", 0, 0, loops: true)) { Transitions = [new("Trick") { When = ("Next", 2), Fade = 0 }] },
            new("Trick", Lift("trick", 1, 1)) { Transitions = [new("Idle") { AtEnd = true, Fade = 0 }] });
        Step(3);
        Assert.Equal("Idle", animator.State()!.Name);

        animator.SetInteger("Next", 2);
        Step(2);
        Assert.Equal("Trick", animator.State()!.Name);
        Assert.Equal(1, Height);

        // With Next still at 2, Idle would lead straight back to Trick.
        animator.SetInteger("Next", 0);
        StepSeconds(1.1);
        Assert.Equal("Idle", animator.State()!.Name);
    }

    [Fact]
    public void A_clip_can_be_replaced_by_name_and_states_are_known_by_their_hash()
    {
        animator.States = new(new("Idle", Lift("idle", 0, 0)), new("Walk", Lift("walk", 1, 1)));
        // The key is the clip's name, walk, and not the state's, Walk.
        animator.Overrides["walk"] = Lift("limp", 7, 7);
        animator.Play(AnimationState.HashOf("Walk"));
        Step();
        Assert.Equal(7, Height);
        // Pins the hash to a number, as playing by hash would pass with any consistent function.
        Assert.Equal(0x7C161A2B, AnimationState.HashOf("Idle"));
    }

    sealed class Gauge : Component
    {
        public float Volume;
    }

    [Fact]
    public void Clips_move_the_values_of_components()
    {
        var gauge = arm.Add(new Gauge());
        animator.Play(new AnimationClip { Name = "fill", Length = 1, Values = [ValueTrack.Of<Gauge>("Root/Arm", (g, v) => g.Volume = v, new(0, 0), new(1, 100))] });
        StepSeconds(0.5);
        Assert.Equal(50, gauge.Volume, 3f);
    }

    [Fact]
    public void Loops_carry_the_figure_on_from_where_it_is_turned_and_can_be_held_back()
    {
        var walk = new AnimationClip
        {
            Name = "walk",
            Length = 0.5f,
            Loops = true,
            Root = new() { Path = "", Positions = [new(0, default), new(0.5f, new(0, 0, 1))] }
        };
        // This turns forward from Z to X: 2 seconds are four loops of 1 each, hence 4 along X.
        figure.Transform.LocalAngles = new(0, 90, 0);
        animator.AppliesRootMotion = true;
        animator.Play(walk);
        Step();
        StepSeconds(2);
        Assert.True(Vector3.Distance(figure.Transform.Position, new(4, 0, 0)) < 0.05, $"{figure.Transform.Position}");

        // With RootMoved set, the animator only offers the new position and the figure stays; at 2
        // units a second, one step offers 2 * Frame.
        animator.RootMoved = () => Told.Add($"{animator.RootPosition.X - figure.Transform.Position.X:f3}");
        Step();
        Assert.Equal([$"{2 * Frame:f3}"], Told);
        Assert.Equal(4, figure.Transform.Position.X, 0.05);
    }
}
