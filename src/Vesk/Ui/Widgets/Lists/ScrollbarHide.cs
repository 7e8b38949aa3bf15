/*
 * Each LateUpdate toggles at most once: while hidden, it waits for the value to leave the one
 * stored at the last toggle; while shown, only for the time to run out.
 */
namespace Vesk;

/// <summary>Shows a scroll bar for a second when its list has moved. A list that fits has none.</summary>
public sealed class ScrollbarHide : Component
{
    const float LeastChange = 0.001f, FadeSeconds = 0.15f;
    const double ShownSeconds = 1;

    float lastScrollBarValue;
    double shownUntil;

    public required ScrollBar ScrollBar { get; init; }
    public required CanvasGroup Group { get; init; }

    public bool ScrollBarEnabled { get; private set; }

    protected override void Awake() => (Group.Alpha, Group.BlocksTouches, lastScrollBarValue) = (0, false, ScrollBar.Value);

    protected override void LateUpdate()
    {
        var isStill = ScrollBar.Size == 1 || ScrollBar.Value.SafeEquals(lastScrollBarValue, LeastChange);
        if (ScrollBarEnabled ? Time.UnscaledNow < shownUntil : isStill) return;
        Show(!ScrollBarEnabled);
    }

    void Show(bool shows)
    {
        ScrollBarEnabled = Group.BlocksTouches = shows;
        // Stored on hiding too, so a list that is still moving must go on from here to show the
        // bar again.
        lastScrollBarValue = ScrollBar.Value;
        shownUntil = Time.UnscaledNow + ShownSeconds;
        // Ends a fade still under way, which would compete with the new one for the alpha.
        Tweens.Kill(Group);
        Group.FadeTo(shows ? 1 : 0, FadeSeconds).Unscaled();
    }
}
