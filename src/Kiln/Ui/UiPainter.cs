using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>
/// Paints trees of actors. A graphic paints in the space of its own rectangle with y down, the pivot at 0, 0.
/// </summary>
sealed partial class UiPainter
{
    /// <summary>Anything fainter is invisible.</summary>
    const float LeastAlpha = 0.001f;

    readonly SKPaint layerPaint = new();
    readonly SKPaint textPaint = new() { IsAntialias = true };

    /// <summary>What failed once isn't tried again: one fault, one line in the log.</summary>
    readonly HashSet<Graphic> broken = [];

    Matrix3x2 view;
    Matrix4x4? perspective;
    SKRect clip;

    /// <summary>Nothing outside it needs painting.</summary>
    SKRect wanted;

    float alpha = 1;

    public SKCanvas Target { get; private set; } = null!;

    /// <summary>What may change its look without reporting it.</summary>
    public WatchedGraphics Watched { get; } = new();

    /// <param name="view">From the root canvas to the target's pixels, y down.</param>
    /// <param name="perspective">Used instead of the view for boards in the world: from world space.</param>
    public void Paint(Canvas canvas, SKCanvas target, Matrix3x2 view, Matrix4x4? perspective, SKRect area)
    {
        (Target, this.view, this.perspective, clip) = (target, view, perspective, area);
        // Even if only a corner is shown, everything is painted, or faults would go unnoticed.
        wanted = KilnHost.Current.Display.ShowsOnlyCorner ? area : target.DeviceClipBounds;
        Watched.Begin(isWhole: SKRect.Intersect(wanted, area) == area);
        alpha = AlphaAbove(canvas.Actor);
        var saved = target.Save();
        target.ClipRect(area);
        PaintTree(canvas.Actor, canvas);
        target.RestoreToCount(saved);
        Target = null!;
    }

    static float AlphaAbove(Actor actor)
    {
        var alpha = 1f;
        for (var above = actor.Parent; above != null; above = above.Parent)
            if (above.OwnGroup is { IsLive: true } group) alpha *= group.Alpha;
        return alpha;
    }

    void PaintTree(Actor actor, Canvas? root = null)
    {
        if (!actor.ActiveSelf) return;
        if (actor.OwnCanvas is { } inner && inner != root && (!inner.IsLive || inner.IsSeparate)) return;
        if (actor.OwnGroup is { IsLive: true, Alpha: < 1 } group) PaintFaded(actor, group.Alpha);
        else PaintHere(actor);
    }

    void PaintHere(Actor actor)
    {
        for (var graphic = actor.OwnGraphic; graphic != null; graphic = graphic.Next)
            if (graphic is { IsLive: true, IsDestroyed: false } && (broken.Count == 0 || !broken.Contains(graphic))) Paint(graphic);
        var children = actor.ChildList;
        if (children.Count == 0) return;
        if (actor.OwnMask is not { IsLive: true } mask)
        {
            for (var i = 0; i < children.Count; i++) PaintTree(children[i]);
            return;
        }
        var outer = clip;
        var area = mask.Area;
        if (TryEnter(actor.Rect, area, 0))
        {
            Target.Save();
            mask.Clip(Target, area);
            clip = SKRect.Intersect(outer, PixelsOf(actor.Rect, mask));
            for (var i = 0; i < children.Count; i++) PaintTree(children[i]);
            Target.Restore();
        }
        clip = outer;
    }

    void Paint(Graphic graphic)
    {
        var rect = graphic.Rect;
        if (alpha * graphic.Color.A <= LeastAlpha || !TryEnter(rect, AreaOf(rect), graphic.Overhang, graphic)) return;
        Watched.Paint(graphic);
        var saved = Target.SaveCount;
        try
        {
            if (graphic.Material is { } material) PaintShaded(graphic, material);
            else graphic.Paint(this);
        }
        catch (Exception e)
        {
            Target.RestoreToCount(saved);
            broken.Add(graphic);
            Log.Error(e, $"{graphic} can't be painted");
        }
    }

    /// <summary>Overlapping graphics fade as one, so that the plate behind a text doesn't show through it.</summary>
    void PaintFaded(Actor actor, float share)
    {
        if (share <= LeastAlpha) return;
        if (IsSimple(actor))
        {
            var outer = alpha;
            alpha *= share;
            PaintHere(actor);
            alpha = outer;
            return;
        }
        var bounds = SKRect.Empty;
        AddBounds(actor, clip, ref bounds);
        bounds = SKRect.Intersect(bounds, wanted);
        if (bounds.IsEmpty) return;
        layerPaint.Color = SKColors.White.WithAlpha(ToByte(share));
        Target.SetMatrix(SKMatrix.Identity);
        Target.SaveLayer(bounds, layerPaint);
        PaintHere(actor);
        Target.Restore();
    }

    static bool IsSimple(Actor actor)
    {
        if (actor.ChildList.Count == 0) return actor.OwnGraphic?.Next == null;
        return actor.OwnGraphic == null && actor.ChildList.Count == 1 && IsSimple(actor.ChildList[0]);
    }

    /// <summary>A rectangle in its own space, y down.</summary>
    public static SKRect AreaOf(RectTransform rect)
    {
        var (size, pivot) = (rect.Size, rect.Pivot);
        var (left, top) = (-pivot.X * size.X, (pivot.Y - 1) * size.Y);
        return new(left, top, left + size.X, top + size.Y);
    }

    static byte ToByte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
}
