using System.Numerics;

namespace Kiln;

/// <summary>Drags with one finger; drags, scales and turns with two.</summary>
public sealed class TransformGesture : Gesture
{
    /// <summary>It has started and not ended.</summary>
    public bool IsRunning { get; private set; }

    public Action? Started { get; set; }

    /// <summary>Read <see cref="Gesture.Place"/>, <see cref="Delta"/>, <see cref="Scale"/> and <see cref="Turn"/>.</summary>
    public Action? Changed { get; set; }

    public Action? Completed { get; set; }

    /// <summary>How far the first finger must move before it starts, in canvas units.</summary>
    public float Threshold { get; set; } = 10;

    /// <summary>Since the last change, in pixels.</summary>
    public Vector2 Delta { get; private set; }

    /// <summary>The factor by which two fingers moved apart since the last change.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>How far two fingers turned since the last change, in degrees, anticlockwise.</summary>
    public float Turn { get; private set; }

    private protected override void Began(GestureTouch touch)
    {
        if (Touches.Count == 2 && !IsRunning) Start(Vector2.Zero);
    }

    private protected override void Moved(GestureTouch touch)
    {
        if (!IsRunning)
        {
            if (touch.Reach < Pixels(Threshold)) return;
            Start(touch.Place - touch.Start);
        }
        else (Delta, Scale, Turn) = Touches.Count == 1 ? (touch.Place - touch.Before, 1, 0) : Compare(touch);
        Place = Touches.Count == 1 ? touch.Place : (Touches[0].Place + Touches[1].Place) / 2;
        Changed?.Invoke();
    }

    private protected override void Ended(GestureTouch touch)
    {
        if (Touches.Count == 0) Lost();
    }

    private protected override void Cancelled() => IsRunning = false;

    private protected override void Lost()
    {
        if (!IsRunning) return;
        IsRunning = false;
        Completed?.Invoke();
    }

    void Start(Vector2 delta)
    {
        IsRunning = true;
        (Delta, Scale, Turn) = (delta, 1, 0);
        Started?.Invoke();
    }

    (Vector2 Delta, float Scale, float Turn) Compare(GestureTouch touch)
    {
        var other = Touches[0] == touch ? Touches[1] : Touches[0];
        var (before, now) = (touch.Before - other.Place, touch.Place - other.Place);
        if (before.Length() < 1 || now.Length() < 1) return ((touch.Place - touch.Before) / 2, 1, 0);
        var turn = (MathF.Atan2(now.Y, now.X) - MathF.Atan2(before.Y, before.X)) * 180 / MathF.PI;
        return ((touch.Place - touch.Before) / 2, now.Length() / before.Length(), Angles.Between(0, turn));
    }
}
