using System.Numerics;

namespace Vesk;

/// <summary>A slot into which dragged things can be put. They lie in its middle, the last one in front.</summary>
public sealed class AcceptableObject : Component
{
    readonly List<Component> acceptedChildren = [];

    /// <summary>How many it holds.</summary>
    public int AcceptMax { get; init; } = 1;

    /// <summary>It holds any number of them.</summary>
    public bool InfiniteAccept { get; init; }

    /// <summary>What lies in it now, in the order in which it came.</summary>
    public IReadOnlyList<Component> AcceptedChildren => acceptedChildren;

    /// <param name="place">Of the screen, in pixels.</param>
    public bool Check(Vector2 place) => Rect.Bounds.Contains(Rect.FromScreen(place));

    /// <summary>The square of its distance, to tell which of many is nearest.</summary>
    public float CalcLength(Vector2 place) => Vector2.DistanceSquared(Rect.ScreenCenter(), place);

    public bool IsEnableAccept() => InfiniteAccept || acceptedChildren.Count < AcceptMax;

    public void Accept(Component child)
    {
        child.Actor.SetParent(Actor);
        child.Rect.Place(new(0.5f), Vector2.Zero, child.Rect.Size);
        acceptedChildren.Remove(child);
        acceptedChildren.Add(child);
    }

    /// <summary>It stays where it is, but its place is free again.</summary>
    public void Leave(Component child) => acceptedChildren.Remove(child);
}
