namespace Kiln;

/// <summary>Reports when the last finger is lifted, no matter where. Other gestures on the actor are told first.</summary>
public sealed class ReleaseGesture : Gesture
{
    public Action? Released { get; set; }

    /// <summary>Whether the touch was taken away, as when the window loses the focus: the user didn't mean to let go.</summary>
    public bool WasLost { get; private set; }

    private protected override void Began(GestureTouch touch) => WasLost = false;

    private protected override void Ended(GestureTouch touch)
    {
        if (Touches.Count == 0) Released?.Invoke();
    }

    private protected override void Lost()
    {
        WasLost = true;
        Released?.Invoke();
    }
}
