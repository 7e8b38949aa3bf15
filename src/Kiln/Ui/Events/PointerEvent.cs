using System.Numerics;

namespace Kiln;

/// <summary>What a pointer does. Places are in screen pixels, y up.</summary>
public sealed class PointerEvent
{
    /// <summary>See <see cref="InputQueue"/>.</summary>
    public required int Pointer { get; init; }

    public required Vector2 Place { get; init; }

    /// <summary>Where the press began.</summary>
    public Vector2 Start { get; init; }

    /// <summary>Since the last event.</summary>
    public Vector2 Moved { get; init; }

    /// <summary>Notches; up and right are positive.</summary>
    public Vector2 Wheel { get; init; }

    /// <summary>The foremost actor under the pointer.</summary>
    public Actor? Hit { get; init; }

    /// <summary>The place in a rectangle's own space, where the pivot is 0, 0.</summary>
    public Vector2 PlaceIn(RectTransform rect) => rect.FromScreen(Place);
}
