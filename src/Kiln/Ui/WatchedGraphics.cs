namespace Kiln;

/// <summary>
/// The graphics of a canvas that may look different without a change of their own: they show a texture or a material, or are still
/// moving or being prepared.
/// </summary>
sealed class WatchedGraphics
{
    readonly List<Entry> entries = [];
    readonly List<Actor> changed = [];
    Graphic? current;
    bool isWhole;

    /// <summary>A painting begins: of the whole canvas or only of a part.</summary>
    public void Begin(bool isWhole)
    {
        this.isWhole = isWhole;
        if (isWhole) entries.Clear();
    }

    /// <summary>What is added from now on concerns this graphic.</summary>
    public void Paint(Graphic graphic)
    {
        current = graphic;
        if (!isWhole && entries.Count > 0) entries.RemoveAll(entry => entry.Graphic == graphic);
    }

    public void Add(Texture texture) => entries.Add(new(current!, texture, null, texture.Version));

    public void Add(Material material) => entries.Add(new(current!, null, material, material.Version));

    /// <summary>It would look better in the next frame.</summary>
    public void AddUnsettled() => entries.Add(new(current!, null, null, 0));

    /// <summary>Whose look has changed since the last call; they count as changed only once.</summary>
    public List<Actor> TakeChanged()
    {
        changed.Clear();
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            var entry = entries[i];
            if (entry.Version == (entry.Texture?.Version ?? entry.Material?.Version ?? -1)) continue;
            if (entry.Graphic.HasActor && entry.Graphic.IsOn) changed.Add(entry.Graphic.Actor);
            entries.RemoveAt(i);
        }
        return changed;
    }

    readonly record struct Entry(Graphic Graphic, Texture? Texture, Material? Material, long Version);
}
