using System.Numerics;

namespace Vesk;

/// <summary>
/// Detects flicks by itself: a release soon after the press and far enough along one axis. Touches on lists and buttons in front of
/// it don't count, unless <see cref="IgnoreRaycast"/> is set.
/// </summary>
public class OriginalFlickGesture : Component, IPointerDown, IPointerUp
{
    PressGesture? press;
    ReleaseGesture? release;
    (Vector2 Place, double Time)? start;

    public Action? OnRightComplete { get; set; }
    public Action? OnLeftComplete { get; set; }
    public Action? OnDownComplete { get; set; }
    public Action? OnUpComplete { get; set; }

    /// <summary>In canvas units, along the longer axis.</summary>
    public float DetectThreshold { get; set; } = 100;

    /// <summary>In seconds, from press to release.</summary>
    public float DetectTime { get; set; } = 0.3f;

    /// <summary>Flicks count wherever they begin inside its rectangle, whatever lies in front of it.</summary>
    public bool IgnoreRaycast { get; init; }

    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        if (!IgnoreRaycast) Begin(e.Place);
    }

    void IPointerUp.OnPointerUp(PointerEvent e)
    {
        if (!IgnoreRaycast) Judge(e.Place);
    }

    protected override void Awake()
    {
        if (!IgnoreRaycast) return;
        press = Actor.Add(new PressGesture { IgnoresWhatLiesAbove = true });
        release = Actor.Add(new ReleaseGesture { IgnoresWhatLiesAbove = true });
        press.Pressed = () => Begin(press.Place);
        release.Released = () => Judge(release.Place);
    }

    protected override void OnEnable() => Watch(true);

    protected override void OnDisable()
    {
        Watch(false);
        start = null;
    }

    void Watch(bool watches)
    {
        if (press != null) press.Enabled = watches;
        if (release != null) release.Enabled = watches;
    }

    void Begin(Vector2 place) => start = (place, Time.UnscaledNow);

    void Judge(Vector2 end)
    {
        if (start is not var (from, since)) return;
        start = null;
        if (Time.UnscaledNow - since >= DetectTime) return;
        var way = (end - from) / ScreenUnits.PixelsPerUnit;
        var (x, y) = (MathF.Abs(way.X), MathF.Abs(way.Y));
        if (x == y || MathF.Max(x, y) <= DetectThreshold) return;
        var action = x > y
            ? way.X > 0 ? OnRightComplete : OnLeftComplete
            : way.Y > 0 ? OnUpComplete : OnDownComplete;
        action?.Invoke();
    }
}
