namespace Kiln;

/// <summary>A touch held in one place for a while. Reported while the finger is still down.</summary>
public sealed class LongPressGesture : Gesture
{
    bool isDone;

    public Action? LongPressed { get; set; }

    /// <summary>In seconds of real time.</summary>
    public double TimeToPress { get; set; } = 0.5;

    /// <summary>In canvas units.</summary>
    public float MoveLimit { get; set; } = 40;

    private protected override void Began(GestureTouch touch) => isDone = Touches.Count > 1;

    private protected override void Moved(GestureTouch touch) => isDone |= touch.Reach > Pixels(MoveLimit);

    protected override void Update()
    {
        if (isDone || Touches.Count != 1 || Time.UnscaledNow - Touches[0].Since < TimeToPress) return;
        isDone = true;
        LongPressed?.Invoke();
    }
}
