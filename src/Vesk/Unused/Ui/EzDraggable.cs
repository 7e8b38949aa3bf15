using System.Numerics;

namespace Vesk;

/// <summary>Moves a rectangle with the finger.</summary>
public sealed class EzDraggable : Component, IDrag
{
    /// <summary>Its own rectangle if left out.</summary>
    public RectTransform? TargetTransform { get; set; }

    void IDrag.OnDrag(PointerEvent e)
    {
        var target = TargetTransform ?? Rect;
        if (target.Actor.IsAlive()) target.Position += new Vector3(e.Moved / ScreenUnits.PixelsPerUnit, 0);
    }
}
