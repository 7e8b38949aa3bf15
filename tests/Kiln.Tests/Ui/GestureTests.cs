/*
 * Checks which gestures on one card answer to a touch, and in which order. The constructor puts
 * five gestures on the card, each adding a word to Told, and every test moves a TestPointer that
 * steps the host as it goes, then compares Told with what was expected. Told has to be cleared
 * between the touches of one test, as it keeps growing.
 */
using System.Numerics;

namespace Kiln.Tests;

public sealed class GestureTests : UiTest
{
    readonly TestPointer pointer;
    readonly Actor card;

    public GestureTests()
    {
        pointer = new(() => Step());
        card = Put(new TapGesture { Tapped = () => Told.Add("tap") }, 400, 400).Actor;
        card.Add(new PressGesture { Pressed = () => Told.Add("press") });
        card.Add(new ReleaseGesture { Released = () => Told.Add("release") });
        card.Add(new LongPressGesture { LongPressed = () => Told.Add("long press") });
        // Up means that the upward part outweighs the sideways one: (0, 300) is up, while (300,
        // 300) is not, because the comparison is strict.
        card.Add(new FlickGesture { Flicked = way => Told.Add(way.Y > MathF.Abs(way.X) ? "flick up" : "flick") });
        Step();
    }

    [Fact]
    public void A_tap_a_hold_and_a_flick_are_told_apart_and_the_flick_before_the_release()
    {
        pointer.Press(card.Get<TapGesture>()!);
        pointer.Release();
        Assert.Equal(["press", "tap", "release"], Told);

        Told.Clear();
        pointer.Press(card.Get<TapGesture>()!);
        // Long enough for a long press, which is told while the finger is still down.
        StepSeconds(0.6);
        Assert.Equal(["press", "long press"], Told);
        pointer.Release();

        Told.Clear();
        pointer.Drag(card.Get<TapGesture>()!, new(0, 300));
        Assert.Equal(["press", "flick up", "release"], Told);

        Told.Clear();
        pointer.Press(card.Get<TapGesture>()!);
        pointer.MoveBy(new(0, 300));
        // Resting for 0.3 seconds after the move takes away its speed, so the release is no flick;
        // the distance moved keeps it from being a tap.
        StepSeconds(0.3);
        pointer.Release();
        Assert.Equal(["press", "release"], Told);
    }

    [Fact]
    public void Losing_the_focus_releases_without_a_tap_and_cancelling_ends_silently()
    {
        pointer.Press(card.Get<TapGesture>()!);
        Host.Input.FocusLost();
        Step();
        Assert.Equal(["press", "release"], Told);
        Assert.True(card.Get<ReleaseGesture>()!.WasLost);

        Told.Clear();
        pointer.Press(card.Get<TapGesture>()!);
        // WasLost speaks of the latest touch only, so a new press has to clear it.
        Assert.False(card.Get<ReleaseGesture>()!.WasLost);
        foreach (var gesture in card.AllInChildren<Gesture>()) gesture.Cancel();
        pointer.Release();
        Assert.Equal(["press"], Told);
    }

    [Fact]
    public void Something_in_front_keeps_touches_away_unless_the_gesture_ignores_it()
    {
        var cover = Put(new Image(), 400, 400);
        pointer.Click(cover);
        Assert.Empty(Told);
        card.Get<TapGesture>()!.IgnoresWhatLiesAbove = true;
        pointer.Click(cover);
        // Press and release stay silent, since only the tap was told to ignore the cover.
        Assert.Equal(["tap"], Told);
    }

    [Fact]
    public void Two_fingers_move_scale_and_turn()
    {
        var (scale, turn, way) = (1f, 0f, Vector2.Zero);
        var gesture = card.Add(new TransformGesture());
        // Each change carries only what happened since the one before, so scales are multiplied
        // while turns and movements are added.
        gesture.Changed = () => (scale, turn, way) = (scale * gesture.Scale, turn + gesture.Turn, way + gesture.Delta);
        gesture.Completed = () => Told.Add("completed");
        Step();
        var center = card.Rect.ScreenCenter();
        var (first, second) = (new TestPointer(() => Step(), 1), new TestPointer(() => Step(), 2));
        first.Press(center - new Vector2(20, 0));
        second.Press(center + new Vector2(20, 0));
        // The fingers go from 40 apart side by side to 80 apart one above the other: a scale of 2
        // and a quarter turn. Their midpoint is off after the first move but returns with the
        // second, so the movements cancel out.
        first.MoveTo(center - new Vector2(0, 40));
        second.MoveTo(center + new Vector2(0, 40));
        Assert.Equal(2, scale, 0.01);
        Assert.Equal(90, turn, 0.1);
        Assert.True(way.Length() < 0.01);
        first.Release();
        // One finger is still down, so the gesture is not over until the second lifts.
        Assert.DoesNotContain("completed", Told);
        second.Release();
        Assert.Contains("completed", Told);
    }
}
