using System.Numerics;

namespace Kiln;

/// <summary>
/// Watches all touches on its rectangle and on everything on it, independently of the events that its controls get. The same hit test
/// decides for both. Places are in screen pixels, y up.
/// </summary>
public abstract class Gesture : Component, IHitArea
{
    private protected readonly List<GestureTouch> Touches = [];

    /// <summary>Whether touches that hit something in front of it also count. A blocker still stops them.</summary>
    public bool IgnoresWhatLiesAbove { get; set; }

    /// <summary>Where the first touch is, or last was.</summary>
    public Vector2 Place { get; private protected set; }

    public bool IsTouched => Touches.Count > 0;

    /// <summary>Forgets the touches that it watches: no more events follow from them, not even an end.</summary>
    public void Cancel()
    {
        Touches.Clear();
        Cancelled();
    }

    /// <summary>Called when touches are taken away: what began ends, but not as a tap or a flick.</summary>
    internal void Lose()
    {
        Touches.Clear();
        Lost();
        Cancelled();
    }

    bool IHitArea.Covers(Vector2 point) => Rect.Bounds.Contains(point);

    internal bool Watches(int pointer) => Touches.Exists(touch => touch.Pointer == pointer);

    internal void Begin(int pointer, Vector2 place)
    {
        var touch = new GestureTouch(pointer, place);
        Touches.Add(touch);
        Place = Touches[0].Place;
        Began(touch);
    }

    internal void Move(int pointer, Vector2 place)
    {
        if (Touches.Find(touch => touch.Pointer == pointer) is not { } touch || touch.Place == place) return;
        touch.MoveTo(place);
        Place = Touches[0].Place;
        Moved(touch);
    }

    internal void End(int pointer, Vector2 place)
    {
        if (Touches.Find(touch => touch.Pointer == pointer) is not { } touch) return;
        if (touch.Place != place) Move(pointer, place);
        if (!Touches.Remove(touch)) return;
        Place = place;
        Ended(touch);
    }

    private protected virtual void Began(GestureTouch touch)
    {
    }

    private protected virtual void Moved(GestureTouch touch)
    {
    }

    private protected virtual void Ended(GestureTouch touch)
    {
    }

    private protected virtual void Lost()
    {
    }

    private protected virtual void Cancelled()
    {
    }

    protected override void OnEnable() => KilnHost.Current.Ui.Gestures.Add(this);

    protected override void OnDisable()
    {
        KilnHost.Current.Ui.Gestures.Remove(this);
        Cancel();
    }

    /// <summary>Canvas units as pixels.</summary>
    private protected static float Pixels(float units) => units * Canvas.PixelsPerUnit;
}

/// <summary>One finger, or the mouse, while a gesture watches it.</summary>
sealed class GestureTouch(int pointer, Vector2 start)
{
    readonly Queue<(double Time, Vector2 Place)> way = new([(Time.UnscaledNow, start)]);

    public int Pointer => pointer;
    public Vector2 Start { get; } = start;
    public Vector2 Place { get; private set; } = start;
    public Vector2 Before { get; private set; } = start;
    public double Since { get; } = Time.UnscaledNow;

    /// <summary>The furthest it has been from its start.</summary>
    public float Reach { get; private set; }

    public void MoveTo(Vector2 place)
    {
        Before = Place;
        Place = place;
        Reach = MathF.Max(Reach, Vector2.Distance(place, Start));
        way.Enqueue((Time.UnscaledNow, place));
        while (way.Count > 2 && way.Peek().Time < Time.UnscaledNow - 1) way.Dequeue();
    }

    /// <summary>How far it moved in the last seconds.</summary>
    public Vector2 WayWithin(double seconds)
    {
        foreach (var (time, place) in way)
            if (time >= Time.UnscaledNow - seconds) return Place - place;
        return Vector2.Zero;
    }
}
