/*
 * Checks when a movie player tells that it is prepared, started and ended, with clips that have no
 * real pictures. The constructor writes the three events into Told, in the order they come, and
 * puts screen and player on one actor in the scene. Tests call Play and then step frames until the
 * awaited word stands in the list.
 */
using System.Numerics;

namespace Kiln.Tests;

public class MoviePlayerTests : HostedTest
{
    readonly Image screen = new();
    readonly MoviePlayer player;

    public MoviePlayerTests()
    {
        player = new() { Screen = screen };
        player.Prepared += () => Told.Add("prepared");
        player.Started += () => Told.Add("started");
        player.Ended += () => Told.Add("ended");
        var actor = Actor.WithRect("Movie");
        actor.Add(screen);
        actor.Add(player);
        Scene.Add(actor);
    }

    [Fact]
    public void It_shows_its_pictures_for_its_length()
    {
        var clip = new Numbers(0.5);
        player.Clip = clip;
        player.Play();
        StepUntil("started");
        var first = Time.Frame;
        StepUntil("ended");
        // Half a second at 60 frames per second.
        Assert.Equal(30, Time.Frame - first);
        // The last picture asked for is the one at the very end of the clip.
        Assert.Equal(0.5, clip.Shown, 0.001);
        Assert.Equal(["prepared", "started", "ended"], Told);
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void A_loop_tells_the_end_of_each_round_and_goes_on()
    {
        player.Clip = new Numbers(0.1);
        player.Loops = true;
        player.Play();
        StepUntil("started");
        // Three rounds of 0.1 seconds fit into 0.35, and the fourth is still running.
        StepSeconds(0.35);
        Assert.Equal(3, Told.Count(word => word == "ended"));
        Assert.True(player.IsPlaying);
    }

    /// <summary>
    /// No clip at all, a clip without length, one that fails while it is prepared and one that
    /// fails when asked for a picture.
    /// </summary>
    public static TheoryData<MovieClip?> Unplayable => [null, new Numbers(0), new Numbers(0.5) { FailsIn = "Prepare" }, new Numbers(0.5) { FailsIn = "At" }];

    [Theory]
    [MemberData(nameof(Unplayable))]
    public void What_can_not_play_still_starts_and_ends(MovieClip? clip)
    {
        player.Clip = clip;
        player.Play();
        StepUntil("started");
        // The end must come a frame later than the start, even with nothing to show, so whoever
        // waits for these events gets them in the usual order. A failure may be logged, but not as
        // an error.
        Assert.DoesNotContain("ended", Told);
        Step();
        Assert.Equal(["prepared", "started", "ended"], Told);
        Assert.DoesNotContain(Lines, line => line.IsError);
    }

    [Fact]
    public void A_movie_that_is_hidden_has_ended()
    {
        player.Clip = new Numbers(5);
        player.Play();
        StepUntil("started");
        // Hiding ends the movie at once, without a step in between and long before its five
        // seconds are over.
        player.Actor.ActiveSelf = false;
        Assert.Equal("ended", Told[^1]);
    }

    /// <summary>
    /// How many frames the preparation takes isn't fixed, so this steps until the word is there and
    /// gives up after five seconds of real time, which fails the test. It finds the first such word
    /// only, because Told isn't cleared.
    /// </summary>
    void StepUntil(string word)
    {
        var watch = System.Diagnostics.Stopwatch.StartNew();
        while (!Told.Contains(word) && watch.ElapsedMilliseconds < 5000)
        {
            Step();
            // Lets other threads run between the frames.
            Thread.Yield();
        }
        Assert.Contains(word, Told);
    }

    /// <summary>
    /// Remembers the time of the last picture asked for, and throws in the step that FailsIn names.
    /// </summary>
    sealed class Numbers(double seconds) : MovieClip
    {
        public string? FailsIn { get; init; }
        public double Shown { get; private set; }
        public override double Seconds => seconds;

        public override void Prepare() => FailIn("Prepare");

        public override Picture At(double time)
        {
            FailIn("At");
            Shown = time;
            return SkiaPictures.Draw(Vector2.One, (_, _) => { });
        }

        void FailIn(string step)
        {
            if (FailsIn == step) throw new InvalidDataException("no ink");
        }
    }
}
