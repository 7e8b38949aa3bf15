using SkiaSharp;

namespace Kiln;

/// <summary>
/// A target and the layers drawn on it. If no layer changes, nothing is drawn; if only upper layers change, the lower ones are reused
/// from a kept picture; and if only a part of the canvases has changed, only that part is repainted.
/// </summary>
sealed class LayeredPicture(Drawing drawing, GlTarget target) : IDisposable
{
    readonly List<(DrawStep Step, Fingerprint Print)> shown = [];
    GlTarget? kept;
    int keptLayers;

    public GlTarget Target { get; } = target;

    public bool KeepsLowerLayers { get; init; }

    /// <summary>This many lower layers stay as they were last drawn, whatever has changed there.</summary>
    public int StillLayers { get; set; }

    /// <summary>Whether it was painted straight into the window. The target is out of date then.</summary>
    public bool IsInWindow { get; private set; }

    public void Forget()
    {
        shown.Clear();
        (keptLayers, IsInWindow) = (0, false);
    }

    /// <summary>Draws what has changed and returns whether anything was drawn.</summary>
    /// <param name="mayUseWindow">Whether drawing only to the window is good enough.</param>
    public bool Update(DrawStep[] steps, bool mayUseWindow = false)
    {
        if (IsInWindow && !mayUseWindow) Forget();
        var (changed, part) = FirstChange(steps);
        if (part is { IsEmpty: true }) return false;
        if (part is { } spoilt && !IsInWindow && Repaint(steps, changed, spoilt)) return true;

        var first = TakeKept(steps, changed);
        IsInWindow = mayUseWindow && part == null && changed == 0 && Array.TrueForAll(steps, step => step.Canvas != null);
        if (IsInWindow)
        {
            drawing.Paint(steps, null, Target.Size, null, isLowest: true);
            return true;
        }
        var unchanged = Math.Max(changed, StillLayers);
        if (KeepsLowerLayers && unchanged > first && unchanged < steps.Length && steps[unchanged..].All(step => step.StartsAfresh))
        {
            drawing.Draw(steps[first..unchanged], Target, isLowest: first == 0);
            Keep(unchanged);
            first = unchanged;
        }
        drawing.Draw(steps[first..], Target, isLowest: first == 0);
        if (drawing.Device.Uploads.HaveLeftSomething) Forget();
        return true;
    }

    public void Dispose()
    {
        kept?.Release();
        Target.Release();
    }

    /// <summary>
    /// Returns the number of unchanged lower layers and the part that the others have changed: null if a full redraw is better, empty
    /// if there is no visible change. Remembers how the layers look now.
    /// </summary>
    (int Layers, SKRectI? Part) FirstChange(DrawStep[] steps)
    {
        var changed = steps.Length;
        var spoilt = shown.Count == steps.Length ? SKRect.Empty : (SKRect?)null;
        for (var i = 0; i < steps.Length; i++)
        {
            var isKnown = i < shown.Count && shown[i].Step == steps[i];
            if (isKnown && i < StillLayers && keptLayers >= StillLayers) continue;
            var (print, isMoving) = drawing.Look(steps[i]);
            if (isKnown && shown[i].Print == print && !isMoving) continue;
            changed = Math.Min(changed, i);
            var part = steps[i].Canvas?.TakeDirty(Target.Size);
            if (!isKnown || part == null) spoilt = null;
            else if (spoilt is { } others)
            {
                UiPainter.Add(part.Value, ref others);
                spoilt = others;
            }
            if (i < shown.Count) shown[i] = (steps[i], print);
            else shown.Add((steps[i], print));
        }
        if (shown.Count > steps.Length) shown.RemoveRange(steps.Length, shown.Count - steps.Length);
        return (changed, spoilt is { } all ? WholePixels(all) : null);
    }

    /// <summary>Adds a margin for smooth edges. Null if the part is large.</summary>
    SKRectI? WholePixels(SKRect spoilt)
    {
        if (spoilt.IsEmpty) return SKRectI.Empty;
        spoilt.Inflate(2, 2);
        var part = SKRectI.Intersect(SKRectI.Round(spoilt), new(0, 0, Target.Width, Target.Height));
        return part.Width * part.Height < Target.Width * Target.Height / 2 ? part : null;
    }

    /// <summary>Repaints a part of the canvases; false if a camera below them would have to draw again.</summary>
    bool Repaint(DrawStep[] steps, int changed, SKRectI part)
    {
        if (changed < keptLayers) keptLayers = 0;
        var upper = steps[keptLayers..];
        if (!Array.TrueForAll(upper, step => step.Canvas != null)) return false;
        if (keptLayers > 0) kept!.CopyTo(Target, part);
        drawing.Paint(upper, Target, Target.Size, part, isLowest: keptLayers == 0);
        return true;
    }

    int TakeKept(DrawStep[] steps, int changed)
    {
        if (keptLayers == 0 || keptLayers > changed || !steps[keptLayers..].All(step => step.StartsAfresh)) return keptLayers = 0;
        kept!.CopyTo(Target);
        return keptLayers;
    }

    void Keep(int layers)
    {
        kept ??= new(drawing.Device, Target.Width, Target.Height, hasDepth: false);
        Target.CopyTo(kept);
        keptLayers = layers;
    }
}
