namespace Kiln;

/// <summary>
/// A target and the layers that were drawn on it. While none of them changes nothing is drawn; while only upper ones change
/// the lower ones are kept as a picture.
/// </summary>
sealed class LayeredPicture(Drawing drawing, GlTarget target) : IDisposable
{
    readonly List<Fingerprint> shown = [];
    GlTarget? kept;
    int keptLayers;

    public GlTarget Target { get; } = target;

    public bool KeepsLowerLayers { get; init; }

    public void Forget()
    {
        shown.Clear();
        keptLayers = 0;
    }

    /// <summary>Draws what is needed and says whether that was anything.</summary>
    public bool Update(DrawStep[] steps)
    {
        var before = shown.Count;
        var changed = FirstChange(steps);
        if (changed == steps.Length && before == steps.Length) return false;
        var first = TakeKept(steps, changed);
        if (KeepsLowerLayers && changed > first && changed < steps.Length && steps[changed..].All(step => step.StartsAfresh))
        {
            drawing.Draw(steps[first..changed], Target, isLowest: first == 0);
            Keep(changed);
            first = changed;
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

    /// <summary>The number of lower layers that look as they did; remembers how the others look now.</summary>
    int FirstChange(DrawStep[] steps)
    {
        var changed = steps.Length;
        for (var i = 0; i < steps.Length; i++)
        {
            var (print, isMoving) = drawing.Look(steps[i]);
            if (i < shown.Count && shown[i] == print && !isMoving) continue;
            changed = Math.Min(changed, i);
            if (i < shown.Count) shown[i] = print;
            else shown.Add(print);
        }
        if (shown.Count > steps.Length) shown.RemoveRange(steps.Length, shown.Count - steps.Length);
        return changed;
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
