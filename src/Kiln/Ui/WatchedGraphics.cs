namespace Kiln;

/// <summary>
/// A canvas's graphics whose look may change without any change of their own: they show a texture or a
/// material, or are still moving or being prepared.
/// </summary>
sealed class WatchedGraphics
{
    readonly List<Entry> entries = [];
    readonly List<Actor> changed = [];
    Graphic? current;
    bool isWhole;

    /// <summary>Starts a painting of the whole canvas or only of a part.</summary>
    public void Begin(bool isWhole)
    {
        this.isWhole = isWhole;
        if (isWhole) entries.Clear();
    }

    /// <summary>Whatever is added next belongs to this graphic.</summary>
    public void Paint(Graphic graphic)
    {
        current = graphic;
        if (!isWhole && entries.Count > 0) entries.RemoveAll(entry => entry.Graphic == graphic);
    }

    public void Add(Texture texture) => entries.Add(new(current!, texture, null, texture.Version));

    public void Add(Material material) => entries.Add(new(current!, null, material, material.Version));

    /// <summary>Asks for a repaint in the next frame.</summary>
    public void AddUnsettled() => entries.Add(new(current!, null, null, 0));

    /// <summary>Actors whose look has changed since the last call; each change is reported only once.</summary>
    public List<Actor> TakeChanged()
    {
        changed.Clear();
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            var entry = entries[i];
            if (entry.Version == (entry.Texture?.Version ?? entry.Material?.Version ?? -1)) continue;
            if (entry.Graphic.HasActor && entry.Graphic.IsLive) changed.Add(entry.Graphic.Actor);
            entries.RemoveAt(i);
        }
        return changed;
    }

    readonly record struct Entry(Graphic Graphic, Texture? Texture, Material? Material, long Version);
}
