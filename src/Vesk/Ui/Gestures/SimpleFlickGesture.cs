/*
 * Passes flicks from the FlickGesture on its actor to one of four callbacks, listening only while
 * enabled.
 */
using System.Numerics;

namespace Vesk;

/// <summary>Reports the direction of a flick that began on its rectangle or on something inside it.</summary>
public class SimpleFlickGesture : Component
{
    public Action<Actor>? OnRightComplete { get; set; }
    public Action<Actor>? OnLeftComplete { get; set; }
    public Action<Actor>? OnDownComplete { get; set; }
    public Action<Actor>? OnUpComplete { get; set; }

    public FlickGesture Gesture { get; private set; } = null!;

    /// <summary>
    /// Must come before OnEnable, which subscribes to it.
    /// </summary>
    protected override void Awake() => Gesture = Actor.GetOrAdd<FlickGesture>();

    protected override void OnEnable() => Gesture.Flicked += Tell;

    protected override void OnDisable() => Gesture.Flicked -= Tell;

    void Tell(Vector2 way)
    {
        // The longer axis wins: (-30, 10) is left. Equal lengths count as vertical, so (20, 20) is
        // up.
        var action = MathF.Abs(way.X) > MathF.Abs(way.Y)
            ? way.X < 0 ? OnLeftComplete : OnRightComplete
            : way.Y < 0 ? OnDownComplete : OnUpComplete;
        action?.Invoke(Actor);
    }
}
