/*
 * Plays timelines through a Director and checks which acts run in which frame. The constructor
 * puts the director on an actor and lets its callbacks write to Told, where the Teller acts write
 * too, so one list shows how both interleave. A test sets Timeline and perhaps Wrap, binds track
 * names where needed, calls Play, which already shows the first frame, and then steps the host for
 * the later ones.
 */
using System.Numerics;

namespace Kiln.Tests;

public sealed class DirectorTests : HostedTest
{
    readonly Director director = new();

    public DirectorTests()
    {
        Scene.Add(new Actor("Stage")).Add(director);
        director.Started = _ => Told.Add("started");
        director.Held = _ => Told.Add("held");
        director.Stopped = _ => Told.Add("stopped");
    }

    /// <summary>
    /// Frames are only counted, and the count comes out with the end line. An unbound track passes
    /// null, which leaves "begin " with a trailing blank.
    /// </summary>
    sealed record Teller(List<string> Told, string Name) : Act
    {
        int frames;

        protected internal override void Open(Take take) => Told.Add($"{Name} open");
        protected internal override void Begin(Take take, object? bound) => Told.Add($"{Name} begin {bound}");
        protected internal override void Frame(Take take, object? bound, double time) => frames++;
        protected internal override void End(Take take, object? bound) => Told.Add($"{Name} end after {frames}");
        protected internal override void Close(Take take) => Told.Add($"{Name} close");
    }

    sealed record Speed(float Pace) : Act
    {
        public override Vector4 Value => new(Pace, 0, 0, 0);
    }

    Clip Tell(string name, double start, double length) => new(start, length, new Teller(Told, name));

    [Fact]
    public void Acts_begin_and_end_in_their_frames_and_one_play_follows_another_without_a_gap()
    {
        // "never" starts at 0.2, past the film's end at 0.1, so it is opened and closed but not
        // begun. "blink" falls between the frames at 0.05 and 0.067 and still gets its one frame.
        director.Timeline = new("Film", 0.1, new Track("A", Tell("a", 0, 0.05), Tell("never", 0.2, 1)), new Track("B", Tell("blink", 0.06, 0.001)));
        director.Bind("A", "thing");
        director.Play();
        Assert.Equal(["started", "a open", "never open", "blink open", "a begin thing"], Told);

        Told.Clear();
        // This replaces the handler that tells "stopped", so that line is missing below. It
        // removes itself first, or the end of the second play would start a third.
        director.Stopped = _ =>
        {
            director.Stopped = null;
            director.Play();
        };
        StepSeconds(0.1);
        // With steps of a sixtieth of a second, "a" has frames at 0, 0.017 and 0.033 and ends at
        // 0.05, which makes 3. The new play begins within the step that ended the old one, hence
        // the time 0.
        Assert.Equal(
            ["a end after 3", "blink begin ", "blink end after 1", "a close", "never close", "blink close", "started", "a open", "never open", "blink open", "a begin thing"], Told);
        Assert.Equal(0, director.Take!.Time);
    }

    [Fact]
    public void Holding_stays_at_the_very_end_and_what_ends_there_is_on()
    {
        (director.Timeline, director.Wrap) = (new("Film", 0.1, new Track("A", Tell("last", 0.05, 0.05))), Wrap.Hold);
        var take = director.Play();
        StepSeconds(1);
        // The clip and the film both end at 0.1, yet no "last end" is told: holding keeps the act
        // going and the time at 0.1.
        Assert.Equal(["started", "last open", "last begin ", "held"], Told);
        Assert.Equal(0.1, take.Time);
        Assert.True(director.IsPlaying);
        director.Actor.Destroy();
        Step();
        Assert.Equal("stopped", Told[^1]);
        Assert.True(take.IsOver);
        // A take that is over ignores a new speed.
        take.Speed = 5;
        Assert.Equal(1, take.Speed);
    }

    [Fact]
    public void Loops_go_on_without_losing_time()
    {
        (director.Timeline, director.Wrap) = (new("Film", 0.25, new Track("A", Tell("a", 0, 0.1))), Wrap.Loop);
        director.Play();
        // 61 steps are about 1.017 s: four rounds of 0.25 with 0.017 left over, which must not be
        // lost at a round's end.
        Step(61);
        Assert.Equal(4, Told.Count(line => line.StartsWith("a end", StringComparison.Ordinal)));
        Assert.Equal(0, director.Take!.Time % 0.25, 0.02);
    }

    /// <summary>
    /// 0.01 s of film at pace 0.02 takes 0.5 s, so the film falls 0.49 s behind and stands at 0.76
    /// after 1.25 s. After 0.75 s it is still in the clip, 0.25 * 0.02 = 0.005 past its start.
    /// Starting at 0.503, the whole clip lies between two frames.
    /// </summary>
    [Theory]
    [InlineData(0.5, 0)]
    [InlineData(0.503, 0.004)]
    public void Slow_motion_shorter_than_a_frame_lasts_as_long_as_it_should(double start, double late)
    {
        var pace = new MixTrack("Pace", () => Vector4.One, (take, _, value) => take.Speed = value.X, new Clip(start, 0.01, new Speed(0.02f))) { SetsPace = true };
        director.Timeline = new("Film", 2, pace);
        var take = director.Play();
        StepSeconds(0.75);
        Assert.InRange(take.Time, start, start + 0.01);
        StepSeconds(0.5);
        Assert.Equal(1.25 - 0.49, take.Time, late + 0.02);
    }

    [Fact]
    public void Neighbours_that_overlap_are_mixed_and_gaps_have_their_own_value()
    {
        var seen = new List<float>();
        // From 0.3 to 0.5 the value goes over from 1 to 3: 0.35 is a quarter of the way and gives
        // 1.5, 0.4 gives 2. At 0.9 there is no clip, so the 7 holds. No step is needed, as Play
        // shows a frame at InitialTime after ending the play before it.
        director.Timeline = new("Film", 1, new MixTrack("Mix", () => new(7), (_, _, value) => seen.Add(value.X), new Clip(0, 0.5, new Speed(1)), new Clip(0.3, 0.5, new Speed(3))));
        foreach (var time in new[] { 0, 0.35, 0.4, 0.6, 0.9 })
        {
            director.InitialTime = time;
            director.Play();
        }
        director.InitialTime = 0.1;
        director.Play();
        director.Stop();
        // Each play that ends, even within a clip, leaves what holds between them.
        Assert.Equal([1, 7, 1.5f, 7, 2, 7, 3, 7, 7, 7, 1, 7], seen.Select(value => MathF.Round(value, 3)));
    }

    [Fact]
    public void A_fault_in_one_act_is_told_once_and_the_others_go_on()
    {
        director.Timeline = new("Film", 0.1, new Track("Bad", new Clip(0, 1, new Faulty())), new Track("Good", Tell("good", 0, 1)));
        director.Play();
        StepSeconds(0.2);
        // One frame from Play and six from the steps up to 0.1 make 7. The faulty act would throw
        // in as many, but leaves a single error line.
        Assert.Equal(["good end after 7", "good close", "stopped"], Told[^3..]);
        Assert.Single(Lines, line => line.IsError);
    }

    sealed record Faulty : Act
    {
        protected internal override void Frame(Take take, object? bound, double time) => throw new InvalidOperationException();
    }

    [Fact]
    public void Motions_move_nodes_and_presence_shows_them_only_in_its_clips()
    {
        var (figure, arm, hat) = (new Actor("Figure"), new Actor("Arm"), new Actor("Hat"));
        Scene.Add(figure.With(arm, hat));
        var lift = new AnimationClip { Name = "Lift", Length = 1, Tracks = [new() { Path = "Arm", Positions = [new(0, default), new(1, Vector3.UnitY)] }] };
        director.Timeline = new("Film", 2, new MotionTrack("Body", new Clip(0.5, 1, new Motion(lift))), new Presence("Hat", new Clip(0.5, 0.5, Presence.Shown)));
        director.Bind("Body", figure);
        director.Bind("Hat", hat);
        director.Play();
        Assert.False(hat.ActiveSelf);
        // The motion began at 0.5, so 0.26 of its second has passed. Its last pose stays after the
        // clip, while the hat is hidden again from 1.0 and gets its former state back with Stop.
        StepSeconds(0.76);
        Assert.Equal(0.25, arm.Transform.LocalPosition.Y, 0.03);
        Assert.True(hat.ActiveSelf);
        StepSeconds(1);
        Assert.Equal(1, arm.Transform.LocalPosition.Y);
        Assert.False(hat.ActiveSelf);
        director.Stop();
        Assert.True(hat.ActiveSelf);
    }

    [Fact]
    public void The_latest_take_leads_the_camera_and_gives_it_back()
    {
        var eye = Scene.Add(new Actor("Eye"));
        var (camera, brain, man) = (eye.Add(new Camera()), eye.Add(new CameraBrain()), Scene.Add(new Actor("Man")));
        Director Film(string name, float height)
        {
            // The turn by 90 degrees carries over to the view: its offset (0, height, -2) becomes
            // (-2, height, 0). With the man at (10, 0, 0) the short film's camera stands at (8, 2,
            // 0) and looks along X at (10, 2, 0).
            var actor = new Actor(name);
            actor.Transform.LocalAngles = new(0, 90, 0);
            var view = new Actor("Near");
            view.Transform.LocalPosition = new(0, height, -2);
            view.Add(new VirtualCamera { Follow = man.Transform, LookAt = man.Transform, Target = new(0, height, 0), FieldOfView = 30 });
            var film = Scene.Add(actor.With(view)).Add(new Director { Wrap = Wrap.Hold, Timeline = new("Film", 1, new ShotTrack("Cam", new Clip(0, 1, new Shot("Near")))) });
            film.Bind("Cam", brain);
            return film;
        }
        var (long1, short1) = (Film("Long", 1), Film("Short", 2));
        long1.Play();
        short1.Play();
        man.Transform.LocalPosition = new(10, 0, 0);
        Step(2);
        Assert.True(Vector3.Distance(new(8, 2, 0), camera.Transform.Position) < 0.001f);
        Assert.True(Vector3.Distance(Vector3.UnitX, camera.Transform.Forward) < 0.001f);
        Assert.Equal(30, camera.FieldOfView);

        var source = long1.Actor.Add(new ImpulseSource());
        source.Fire();
        Step(2);
        Assert.InRange(Vector3.Distance(new(8, 2, 0), camera.Transform.Position), 0.01f, 0.2f);
        // The long film has kept playing below the short one, so the camera comes to its height of
        // 1. By then the shake has died down as well.
        short1.Stop();
        StepSeconds(0.5);
        Assert.True(Vector3.Distance(new(8, 1, 0), camera.Transform.Position) < 0.001f);
        long1.Stop();
        // With no take left, a position set by hand must survive the next step.
        camera.Transform.Position = default;
        Step();
        Assert.Equal(default, camera.Transform.Position);
    }
}
