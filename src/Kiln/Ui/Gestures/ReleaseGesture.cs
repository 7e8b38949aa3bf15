namespace Kiln;

/// <summary>Tells when the last finger goes up, wherever that is. The other gestures on the actor know it before.</summary>
public sealed class ReleaseGesture : Gesture
{
    public Action? Released { get; set; }

    private protected override void Ended(GestureTouch touch)
    {
        if (Touches.Count == 0) Released?.Invoke();
    }

    private protected override void Lost() => Released?.Invoke();
}
