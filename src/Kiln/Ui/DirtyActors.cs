using SkiaSharp;

namespace Kiln;

/// <summary>What has changed on a canvas since it was last painted. Beyond a certain number of actors, everything counts as changed.</summary>
sealed class DirtyActors
{
    const int Most = 24;

    readonly List<Actor> actors = [];
    SKRect lost;
    bool isEverything = true;

    /// <param name="actor">Null is everything.</param>
    public void Add(Actor? actor)
    {
        if (isEverything) return;
        if (actor == null || actors.Count == Most) isEverything = true;
        else if (!actors.Contains(actor)) actors.Add(actor);
    }

    /// <summary>An area whose graphic may no longer exist.</summary>
    public void Add(SKRect place) => UiPainter.Add(place, ref lost);

    /// <summary>Null actors mean everything. Starts afresh.</summary>
    public (Actor[]? Actors, SKRect Lost) Take()
    {
        var taken = (isEverything ? null : actors.ToArray(), lost);
        actors.Clear();
        (isEverything, lost) = (false, SKRect.Empty);
        return taken;
    }
}
