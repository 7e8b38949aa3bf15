/*
 * Tests the input lock together with the overlays that hold it: the connection cover, the ball and
 * the flickering guard. The constructor registers both managers in the scene, and Begin brings
 * them to a state without locks, which every test needs before it counts. From there the tests
 * open and close overlays in awkward orders and compare what is shown with the number of locks.
 */
using Kiln;

namespace Vesk.Tests;

public sealed class OverlayTests : UiTest
{
    readonly UILockManager locks;
    readonly VuiUIManager overlays;

    public OverlayTests()
    {
        // The instances are read after both registrars have been added, since adding them is what
        // makes the managers available.
        Scene.Add(new UILockRecipe().BuildRegistrar());
        Scene.Add(new VuiUIRecipe().BuildRegistrar());
        (locks, overlays) = (UILockManager.Instance!, VuiUIManager.Instance!);
    }

    /// <summary>The boot's covers are gone.</summary>
    void Begin()
    {
        // The movie is prepared beside the frames.
        StepUntil(() => overlays.IsInitialized);
        // One lock belongs to the connection cover and one to the guard, and the two calls below
        // give them back.
        Assert.Equal(2, locks.GetLockCount());
        overlays.ConnectionClose(true);
        overlays.OpenFlickeringPrevention(0, false);
        StepSeconds(0.2);
        Assert.Equal((0, false), (locks.GetLockCount(), overlays.ConnectingUI.IsOpen));
    }

    /// <summary>
    /// Locks are counted, so one Unlock after two Locks still blocks both finger and key.
    /// </summary>
    [Fact]
    public void While_anybody_holds_a_lock_nothing_can_be_pressed()
    {
        Begin();
        var presses = 0;
        var button = Ui.Button(Content.ButtonKind.Primary, Content.ButtonSize.Large, "Go").On(Canvas.Actor).Pin(Corner.Middle);
        button.Clicked += () => presses++;
        locks.Lock();
        locks.Lock();
        locks.Unlock();
        Step();
        Finger.Click(button);
        Host.Input.KeyDown(Key.Enter);
        Step(2);
        Assert.Equal(0, presses);

        locks.Unlock();
        // This Unlock is one too many. The count must stop at 0, or the next Lock would have no
        // effect.
        locks.Unlock();
        Step();
        Finger.Click(button);
        Assert.Equal((1, 0), (presses, locks.GetLockCount()));
    }

    [Fact]
    public void Calls_that_follow_one_another_show_one_steady_overlay()
    {
        Begin();
        overlays.ConnectionOpen(true);
        overlays.ConnectionClose(true);
        StepSeconds(0.05);
        // Closing takes effect after a short delay, and an opening within it cancels the closing.
        // Thus no frame may show a gap or a second lock.
        overlays.ConnectionOpen(true);
        for (var i = 0; i < 20; i++)
        {
            Step();
            Assert.Equal((true, 1), (overlays.ConnectingUI.IsOpen, locks.GetLockCount()));
        }
        overlays.ConnectionClose(true);
        StepSeconds(0.12);
        Assert.Equal((false, 0), (overlays.ConnectingUI.IsOpen, locks.GetLockCount()));
    }

    /// <summary>
    /// Opening with true takes a lock and with false takes none. The cancelled closing belongs to
    /// the first kind, so its lock must be settled by that kind and not by the new one.
    /// </summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void An_opening_that_cancels_a_closing_of_another_kind_keeps_the_count(bool first, bool second)
    {
        Begin();
        overlays.ConnectionOpen(first);
        overlays.ConnectionClose(first);
        Step();
        overlays.ConnectionOpen(second);
        StepSeconds(0.2);
        Assert.Equal(second ? 1 : 0, locks.GetLockCount());
        overlays.ConnectionClose(second);
        StepSeconds(0.2);
        Assert.Equal(0, locks.GetLockCount());
    }

    [Fact]
    public void A_quick_call_does_not_uncover_a_slow_one()
    {
        Begin();
        overlays.ConnectionOpen(true);
        overlays.ConnectionOpen(true);
        // Calls are counted by kind: the two with true share the cover and one lock, while the one
        // for the map shows the ball without a lock. Each closing takes one call from its own
        // kind.
        overlays.ConnectionOpenForMap(false);
        overlays.ConnectionClose(true);
        StepSeconds(0.2);
        Assert.Equal((true, true, 1), (overlays.ConnectingUI.Cover.IsOpen, overlays.ConnectingUI.Ball.IsOpen, locks.GetLockCount()));
        overlays.ConnectionClose(true);
        StepSeconds(0.2);
        Assert.Equal((false, true, 0), (overlays.ConnectingUI.Cover.IsOpen, overlays.ConnectingUI.Ball.IsOpen, locks.GetLockCount()));
        overlays.ConnectionClose(false);
        StepSeconds(0.2);
        Assert.False(overlays.ConnectingUI.IsOpen);
    }

    [Fact]
    public void The_guard_holds_one_lock_until_it_has_faded()
    {
        Begin();
        var guard = overlays.FlickeringGuard;
        overlays.OpenFlickeringPrevention(0, true);
        Step();
        Assert.Equal((1f, 1), (guard.Alpha, locks.GetLockCount()));
        // The lock goes when the fade of 0.2 seconds ends, so it is still held after 0.1 and gone
        // after 0.25.
        overlays.OpenFlickeringPrevention(0.2f, false);
        StepSeconds(0.1);
        Assert.Equal(1, locks.GetLockCount());
        StepSeconds(0.15);
        Assert.Equal((0f, 0), (guard.Alpha, locks.GetLockCount()));

        // Somebody else's lock is not the guard's to give back.
        locks.Lock();
        overlays.OpenFlickeringPrevention(0, false);
        // Opening twice takes one lock, and closing again when already closed takes none away. The
        // single lock left is the one taken above.
        overlays.OpenFlickeringPrevention(0, true);
        overlays.OpenFlickeringPrevention(0, true);
        overlays.OpenFlickeringPrevention(0, false);
        overlays.OpenFlickeringPrevention(0, false);
        StepSeconds(0.1);
        Assert.Equal(1, locks.GetLockCount());
        locks.Unlock();

        // A way that is cut short must not win in the end, nor keep its lock.
        overlays.OpenFlickeringPrevention(0.5f, true);
        overlays.OpenFlickeringPrevention(0.1f, false);
        // 0.7 seconds outlast both ways, so the longer one would have shown the guard again if it
        // were still running.
        StepSeconds(0.7);
        Assert.Equal((0f, 0), (guard.Alpha, locks.GetLockCount()));
    }

    [Fact]
    public void Only_a_wait_that_gets_long_is_to_be_seen()
    {
        Begin();
        var cover = overlays.ConnectingUI.Cover.Get<CanvasGroup>()!;
        // Each wait ends before the cover starts to appear. The repetition shows that short waits
        // don't add up to a long one.
        for (var i = 0; i < 3; i++)
        {
            overlays.ConnectionOpen(true);
            StepSeconds(0.1);
            overlays.ConnectionClose(true);
            StepSeconds(0.4);
            Assert.Equal(0, cover.Alpha);
        }
        overlays.ConnectionOpen(true);
        StepSeconds(0.6);
        Assert.Equal(1, cover.Alpha);
        overlays.ConnectionClose(true);
        StepSeconds(0.15);
        // The cover fades out instead of vanishing, and it is switched off only after that.
        Assert.InRange(cover.Alpha, 0.1, 0.9);
        StepSeconds(0.3);
        Assert.False(cover.Actor.ActiveSelf);
    }
}
