namespace Kiln;

/// <summary>Reports when the first finger comes down.</summary>
public sealed class PressGesture : Gesture
{
    public Action? Pressed { get; set; }

    private protected override void Began(GestureTouch touch)
    {
        if (Touches.Count == 1) Pressed?.Invoke();
    }
}
