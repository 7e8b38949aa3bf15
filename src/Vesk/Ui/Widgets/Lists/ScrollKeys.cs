using System.Numerics;

namespace Vesk;

/// <summary>
/// Scrolls the list on its object by the arrow and page keys while a touch would reach it. From a marked button in it, arrow keys
/// lead on to the next one; in a list too short to scroll, they mark the buttons right away.
/// </summary>
public sealed class ScrollKeys : Component, IArrowArea
{
    const float StepsPerSecond = 9;

    ScrollView view = null!;

    protected override void Awake() => view = Get<ScrollView>()!;

    protected override void Update()
    {
        // Pages are turned elsewhere.
        if (view.WheelStep <= 0) return;
        if (ArrowKeys.Way is var way && way != Vector2.Zero && (KeyFocus.Button != null || IsWhole(way)) && KeyFocus.Go(way, Actor)) return;
        if (Input.WasPressed(Key.Home)) RollTo(start: true);
        else if (Input.WasPressed(Key.End)) RollTo(start: false);
        else if (Steps is var steps and not 0 && Rect.IsInReach()) view.OnScrollWheel(new() { Pointer = InputQueue.Mouse, Place = default, Wheel = new(0, -steps) });
    }

    /// <summary>Whether there is nothing to scroll in the key's direction.</summary>
    bool IsWhole(Vector2 way) => view.IsVertical ? way.Y != 0 && view.Content.Height <= Rect.Height + 1 : way.X != 0 && view.Content.Width <= Rect.Width + 1;

    /// <summary>In notches of the wheel, forward.</summary>
    float Steps
    {
        get
        {
            var (back, forth) = view.IsVertical ? (Key.Up, Key.Down) : (Key.Left, Key.Right);
            var page = (view.IsVertical ? Rect.Height : Rect.Width) * 0.9f / view.WheelStep;
            return Held(forth) - Held(back) + (Input.WasPressed(Key.PageDown) ? page : 0) - (Input.WasPressed(Key.PageUp) ? page : 0);
        }
    }

    static float Held(Key key) => Input.WasPressed(key) ? 1 : Input.IsHeld(key) ? StepsPerSecond * Time.UnscaledDelta : 0;

    void RollTo(bool start)
    {
        if (!Rect.IsInReach()) return;
        view.ScrollTo(view.IsVertical ? new Vector2(0, start ? 1 : 0) : new Vector2(start ? 0 : 1, 1), 0.25).Ease(Ease.OutCubic);
    }
}

static class Reach
{
    /// <summary>Whether a touch in its middle would reach it: it is visible there, and nothing lies in front.</summary>
    public static bool IsInReach(this RectTransform rect)
    {
        for (var hit = HitTest.First(rect.ScreenCenter()); hit != null; hit = hit.Parent)
            if (hit == rect.Actor) return true;
        return false;
    }
}
