/*
 * Runs tweens on a single float, value, and checks where it stands and which callbacks have told
 * their lines after the host has stepped. To builds the usual tween, which is linear, so half the
 * time means half the way.
 */
namespace Kiln.Tests;

public sealed class TweenTests : HostedTest
{
    float value;

    Tween To(float end, double seconds, object? target = null) => Tweens.Value(target, () => value, v => value = v, end, seconds).Ease(Ease.Linear);

    [Fact]
    public void A_tween_without_length_ends_in_the_next_step_never_in_the_call()
    {
        To(5, 0).OnComplete(() => Told.Add("done"));
        Assert.Equal(0, value);
        Step();
        Assert.Equal(5, value);
        Assert.Equal(["done"], Told);
    }

    [Fact]
    public void Killing_with_completion_shows_the_end_then_calls_back_then_lets_waiters_go_on()
    {
        // The first line includes value, which shows that the end was set before the callbacks
        // ran. The waiter goes on inside Kill, as no step follows it.
        var tween = To(1, 10).OnComplete(() => Told.Add($"first {value}")).AddOnComplete(() => Told.Add("second"));
        GameRun.Waits.Run(async () =>
        {
            await tween;
            Told.Add("waiter");
        });
        Step();
        tween.Kill(complete: true);
        Assert.Equal(["first 1", "second", "waiter"], Told);
    }

    [Fact]
    public void Killing_without_completion_stops_where_it_is()
    {
        var tween = To(1, 1).OnComplete(() => Told.Add("never"));
        StepSeconds(0.5);
        tween.Kill();
        StepSeconds(1);
        Assert.Equal(0.5, value, 0.02);
        Assert.Empty(Told);
    }

    [Fact]
    public void A_dead_target_ends_its_tween_silently()
    {
        var actor = Scene.Add(new Actor("target"));
        To(1, 1, actor).OnComplete(() => Told.Add("never"));
        actor.Destroy();
        StepSeconds(2);
        Assert.Equal(0, value);
        // Lines is checked along with Told, so a message logged about the lost target would fail
        // the test too.
        Assert.Empty(Told.Concat(Lines.Select(line => line.Text)));
    }

    [Fact]
    public void An_appended_tween_takes_its_start_when_its_turn_comes()
    {
        var seen = new List<float>();
        // The second tween is built while value is still 0. Had it read its start then, it would
        // go from 0 to 0; the first value it sets lies near 1 because it reads when its turn
        // comes.
        Tweens.Sequence().Append(To(1, 0.2)).AppendCall(() => seen.Add(value)).Append(Tweens.Value(null, () => value, v => seen.Add(value = v), 0, 0.2).Ease(Ease.Linear))
            .OnComplete(() => Told.Add("done"));
        StepSeconds(0.5);
        Assert.Equal(1, seen[0]);
        Assert.InRange(seen[1], 0.8, 1);
        Assert.Equal(0, value);
        Assert.Equal(["done"], Told);
    }

    /// <summary>
    /// Two rounds back and forth return to 0, while three rounds of Further add up to 3 * 1.
    /// </summary>
    [Theory]
    [InlineData(LoopKind.Restart, 2, 1f)]
    [InlineData(LoopKind.BackAndForth, 2, 0f)]
    [InlineData(LoopKind.Further, 3, 3f)]
    public void Loops_end_where_their_kind_says(LoopKind kind, int times, float end)
    {
        To(1, 0.1).Loop(times, kind);
        StepSeconds(1);
        Assert.Equal(end, value, 0.001);
    }

    [Fact]
    public void A_looping_sequence_plays_every_part_in_each_round()
    {
        // Three rounds of 0.1 + 0.05 s take 0.45 s, so the full second also shows that no fourth
        // round comes.
        Tweens.Sequence().Append(To(1, 0.1).OnComplete(() => Told.Add("part"))).AppendCall(() => Told.Add("call")).AppendInterval(0.05).Loop(3);
        StepSeconds(1);
        Assert.Equal(["part", "call", "part", "call", "part", "call"], Told);
        Assert.Equal(1, value);
    }

    [Fact]
    public void Every_ease_begins_at_0_and_ends_at_1()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ease.At(0), 0.002);
            Assert.Equal(1, ease.At(1), 0.002);
        }
    }
}
