using SkiaSharp;

namespace Kiln;

/// <summary>
/// A target and the layers that were drawn on it. While none of them changes nothing is drawn; while only upper ones change
/// the lower ones are kept as a picture; and where only a part of the canvases has changed only that part is painted.
/// </summary>
sealed class LayeredPicture(Drawing drawing, GlTarget target) : IDisposable
{
    readonly List<(DrawStep Step, Fingerprint Print)> shown = [];
    GlTarget? kept;
    int keptLayers;

    public GlTarget Target { get; } = target;

    public bool KeepsLowerLayers { get; init; }

    /// <summary>So many lower layers stay as they were drawn last, whatever has changed there.</summary>
    public int StillLayers { get; set; }

    /// <summary>Whether it was painted straight into the window. The target is out of date then.</summary>
    public bool IsInWindow { get; private set; }

    public void Forget()
    {
        shown.Clear();
        (keptLayers, IsInWindow) = (0, false);
    }

    /// <summary>Draws what is needed and says whether that was anything.</summary>
    /// <param name="mayUseWindow">Whether it will do if only the window shows it.</param>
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
    /// The number of lower layers that look as they did, and the part that the others have changed, if that is worth a difference:
    /// an empty one if nobody can see a change. Remembers how they look now.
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
            var part = steps[i].Canvas?.TakeSpoilt(Target.Size);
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

    /// <summary>With room for smooth edges. None if it is a large part.</summary>
    SKRectI? WholePixels(SKRect spoilt)
    {
        if (spoilt.IsEmpty) return SKRectI.Empty;
        spoilt.Inflate(2, 2);
        var part = SKRectI.Intersect(SKRectI.Round(spoilt), new(0, 0, Target.Width, Target.Height));
        return part.Width * part.Height < Target.Width * Target.Height / 2 ? part : null;
    }

    /// <summary>Paints a part of the canvases anew; not possible if a camera's picture is needed below them.</summary>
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
