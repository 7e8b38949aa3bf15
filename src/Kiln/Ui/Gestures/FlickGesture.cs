using System.Numerics;

namespace Kiln;

/// <summary>A release while moving fast.</summary>
public sealed class FlickGesture : Gesture
{
    /// <summary>Called with how far the finger moved at the end, in pixels.</summary>
    public Action<Vector2>? Flicked { get; set; }

    /// <summary>In canvas units, within <see cref="FlickTime"/>.</summary>
    public float MinDistance { get; set; } = 100;

    /// <summary>The seconds before the release that count.</summary>
    public double FlickTime { get; set; } = 0.15;

    private protected override void Ended(GestureTouch touch)
    {
        var way = touch.WayWithin(FlickTime);
        if (Touches.Count == 0 && way.Length() >= Pixels(MinDistance)) Flicked?.Invoke(way);
    }
}
