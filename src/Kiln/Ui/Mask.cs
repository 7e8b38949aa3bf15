/*
 * Limits drawing and hit tests to its actor's rectangle, and asks for a redraw when its radius or
 * enabled state changes.
 */
using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>Clips its children to its rectangle, for drawing and for touches. Turn it off with <see cref="Component.Enabled"/>.</summary>
public sealed class Mask : Component
{
    float radius;

    /// <summary>Of its corners.</summary>
    public float Radius
    {
        get => radius;
        set
        {
            if (radius == value) return;
            radius = value;
            if (HasActor) Actor.Redraw();
        }
    }

    internal SKRect Area => UiPainter.AreaOf(Rect);

    internal override void Join(Actor owner)
    {
        base.Join(owner);
        owner.OwnMask = this;
    }

    /// <summary>
    /// Tests the whole rectangle; the radius shapes only the drawing.
    /// </summary>
    internal bool Covers(Vector2 point) => Rect.Bounds.Contains(point);

    /// <summary>
    /// Intersects with the clip already on the canvas, so nested masks narrow each other. It saves
    /// nothing: the caller must save the canvas before and restore it afterwards to end the clip.
    /// </summary>
    internal void Clip(SKCanvas target, SKRect area)
    {
        if (radius <= 0)
        {
            target.ClipRect(area, SKClipOperation.Intersect, antialias: true);
            return;
        }
        using var round = new SKRoundRect(area, radius);
        target.ClipRoundRect(round, SKClipOperation.Intersect, antialias: true);
    }

    protected override void OnEnable() => Actor.Redraw();

    protected override void OnDisable() => Actor.Redraw();
}
