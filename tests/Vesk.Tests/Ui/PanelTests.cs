/*
 * Follows a panel through its states Closed, Opening and Idle, and checks the callbacks, waiters
 * and final looks that go with them. Panel builds one on the canvas, and Started also lets it
 * start and then attaches callbacks that write to a shared list. Since that list keeps the order,
 * it proves what ended before what. The last test covers the endless loop of an icon instead.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Tests;

public sealed class PanelTests : UiTest
{
    readonly List<string> told = [];

    /// <summary>
    /// No frame passes here, so a caller can still act on the panel before its start has run.
    /// </summary>
    TweenableUI Panel(TweenableUI panel)
    {
        var actor = Actor.WithRect("Panel");
        actor.Add(new CanvasGroup());
        actor.Add(panel);
        actor.SetParent(Canvas.Actor);
        return panel;
    }

    /// <summary>A panel at rest, which reports what happens from now on.</summary>
    TweenableUI Started(bool open = false)
    {
        var panel = Panel(new() { DefaultOpen = open });
        // The start runs before the callbacks are set, so nothing it does gets into the list.
        Step(2);
        panel.OnOpen = () => told.Add("open");
        panel.OnOpened = () => told.Add("opened");
        panel.OnClose = () => told.Add("close");
        panel.OnClosed = () => told.Add("closed");
        return panel;
    }

    /// <summary>
    /// Being async void, it returns to the test at the await and adds its word later, when the
    /// motion has ended.
    /// </summary>
    async void Await(TweenableUI panel)
    {
        await panel;
        told.Add("awaited");
    }

    [Fact]
    public void It_opens_and_closes_with_callbacks_waiters_and_touches()
    {
        var panel = Started();
        var group = panel.Get<CanvasGroup>()!;
        Assert.Equal((UIState.Closed, 0f, false, false), (panel.State, group.Alpha, group.BlocksTouches, group.Interactable));

        // Closing a closed panel does nothing, so "open" is the first word told.
        panel.Close();
        panel.Open();
        Await(panel);
        // While it opens, the panel already keeps touches from what lies behind, but its own
        // controls can't be used yet.
        Assert.Equal((UIState.Opening, true, false), (panel.State, group.BlocksTouches, group.Interactable));
        Assert.Equal(["open"], told);

        StepSeconds(0.25);
        Assert.Equal((UIState.Idle, 1f, true, true), (panel.State, group.Alpha, group.BlocksTouches, group.Interactable));
        Assert.Equal(["open", "opened", "awaited"], told);

        panel.Open();
        StepSeconds(0.25);
        // Opening an open panel starts no motion and tells nothing, so the count stays at 3.
        Assert.Equal(3, told.Count);
    }

    /// <summary>
    /// The interrupted motion tells its end before the new one tells its start. The waiter belongs
    /// to the closing in both rows: in one it is what interrupts, in the other it is interrupted
    /// and must let go before "open".
    /// </summary>
    [Theory]
    [InlineData(false, "open opened close closed awaited")]
    [InlineData(true, "close closed awaited open opened")]
    public void An_interrupted_way_ends_first(bool startsOpen, string expected)
    {
        var panel = Started(startsOpen);
        if (startsOpen) panel.Close();
        else panel.Open();
        Step(3);
        if (startsOpen)
        {
            Await(panel);
            panel.Open();
        }
        else
        {
            panel.Close();
            Await(panel);
        }
        StepSeconds(0.25);
        Assert.Equal(expected.Split(' '), told);
        Assert.Equal(startsOpen ? UIState.Idle : UIState.Closed, panel.State);
    }

    [Fact]
    public void A_move_begins_where_it_is_told_although_the_old_one_jumps_to_its_end()
    {
        var panel = Started();
        panel.OpenType = panel.CloseType = OpenCloseType.Move;
        (panel.BeginPosition, panel.IdlePosition, panel.EndPosition) = (new(0, -300), new(0, 10), new(500, 0));
        panel.Open();
        Step(3);
        // The interrupted opening jumps to (0, 10). The new one must still start from -300, so one
        // frame later the panel is near there and not near its rest.
        panel.OpenForce();
        Step();
        Assert.InRange(panel.Rect.AnchoredPosition.Y, -300, -250);
        StepSeconds(0.25);
        Assert.Equal(new(0, 10), panel.Rect.AnchoredPosition);
    }

    [Fact]
    public void It_rests_where_it_was_placed()
    {
        var panel = Ui.Panel("Menu", PanelMotion.Sheet).On(Canvas.Actor).Pin(Corner.Middle, 120, 340, 300, 200);
        Step(2);
        panel.Open();
        Step(2);
        // The sheet comes from below, so it is still under its place at 340.
        Assert.InRange(panel.Rect.AnchoredPosition.Y, 100, 200);
        StepSeconds(0.4);
        Assert.Equal(new(120, 340), panel.Rect.AnchoredPosition);
    }

    [Fact]
    public void Opened_before_its_start_it_stays_open()
    {
        var panel = Panel(new());
        // The panel isn't open by default, and its start, which comes later, must not undo this
        // call.
        panel.Open();
        StepSeconds(0.3);
        Assert.Equal(UIState.Idle, panel.State);
    }

    [Fact]
    public void A_callback_that_fails_or_opens_it_again_leaves_no_waiter_behind()
    {
        var panel = Started(open: true);
        // The exception must be reported once and not keep the waiter from going on.
        panel.OnClosed = () => throw new InvalidOperationException("The screen's own fault");
        panel.Close();
        Await(panel);
        StepSeconds(0.25);
        Assert.Equal("awaited", told[^1]);
        Assert.Single(Errors);

        // Now the callback opens the panel while the closing is just ending. 0.6 seconds leave
        // time for both motions, after which it must rest open.
        panel.OnClosed = panel.Open;
        panel.OpenForce();
        StepSeconds(0.25);
        panel.Close();
        StepSeconds(0.6);
        Assert.Equal(UIState.Idle, panel.State);
    }

    [Fact]
    public void Waiters_of_a_panel_that_dies_end_too()
    {
        var panel = Started();
        // The task is taken while the panel lives. Destroying it cancels the task, so nobody waits
        // for ever, and this isn't reported as an error.
        var waiting = panel.Ended;
        panel.Actor.Destroy();
        Step(2);
        Assert.True(waiting.IsCanceled);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_panel_that_fades_away_and_grows_back_can_be_seen_when_it_is_opened_in_the_middle()
    {
        var panel = Started(open: true);
        // Opening by scale has to restore the alpha as well, because the interrupted fade has left
        // it below 1.
        panel.OpenType = OpenCloseType.Scale;
        panel.Close();
        Step(3);
        panel.Open();
        StepSeconds(0.25);
        Assert.Equal((1f, 1f), (panel.Get<CanvasGroup>()!.Alpha, panel.Rect.LocalScale.X));
    }

    [Fact]
    public void An_icon_turns_and_swells_without_end()
    {
        var icon = Ui.Icon("star", 100).On(Canvas.Actor);
        // One turn takes a second, clockwise, and is followed by half a second of rest. Scale and
        // colour go there and back within a second of their own.
        var loop = icon.Actor.Add(new LoopTweenableUI { Turns = new(0, 0, -1), RotateBlank = 0.5f, TargetScale = new(2), TargetColor = Color.Clear });
        var now = 0.0;
        StepTo(0.25, -90, 1.5f, 0.5f);
        StepTo(0.5, 180, 2, 0);
        StepTo(0.75, 90, 1.5f, 0.75f);
        // The pause after a turn doesn't stop the others.
        StepTo(1.25, 0, 1.5f, 0.5f);
        // The second turn begins at 1.5 seconds, so a quarter of it is done here, while the scale
        // is in its second round.
        StepTo(1.75, -90, 1.5f, 0.75f);
        loop.StopRotate();
        // Stopping alone isn't what restores the look. After the reset, angle, scale and alpha
        // must be back at 0, 1 and 1.
        loop.ResetParameter();
        StepTo(2, 0, 1, 1);

        void StepTo(double time, float degrees, float scale, float alpha)
        {
            // Times count from the beginning, so just the part since the last check is stepped.
            StepSeconds(time - now);
            now = time;
            var right = Vector3.Transform(Vector3.UnitX, icon.Rect.LocalRotation);
            // The product of the expected and the actual direction is the cosine of the error, and
            // 0.97 allows about 14 degrees. Comparing directions also makes -180 and 180 equal.
            Assert.InRange(MathF.Cos(float.DegreesToRadians(degrees)) * right.X + MathF.Sin(float.DegreesToRadians(degrees)) * right.Y, 0.97f, 1.01f);
            Assert.InRange(icon.Rect.LocalScale.X, scale - 0.1f, scale + 0.1f);
            Assert.InRange(icon.Color.A, alpha - 0.1f, alpha + 0.1f);
        }
    }
}
