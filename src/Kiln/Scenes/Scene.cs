namespace Kiln;

/// <summary>A loaded scene: a name and its topmost actors.</summary>
public sealed class Scene(string name)
{
    public string Name { get; } = name;

    internal List<Actor> Roots { get; } = [];

    public IReadOnlyList<Actor> Actors => Roots;

    /// <summary>While the recipe is still building, nothing in the scene wakes.</summary>
    internal bool IsBuilding { get; set; }

    /// <summary>Whether the Starts of its first objects have run.</summary>
    public bool IsLoaded { get; internal set; }

    public bool IsUnloaded { get; internal set; }

    public Actor Add(Actor actor)
    {
        actor.JoinAsRoot(this);
        return actor;
    }

    /// <summary>All living components of a type on its active actors.</summary>
    public IEnumerable<T> All<T>(bool alsoInactive = false) where T : class => Roots.SelectMany(root => root.AllInChildren<T>(alsoInactive));

    public T? First<T>(bool alsoInactive = false) where T : class
    {
        foreach (var root in Roots)
            if (root.GetInChildren<T>(alsoInactive) is { } found) return found;
        return null;
    }

    internal void WakeAll()
    {
        foreach (var root in Roots.ToArray()) root.Wake();
    }

    public override string ToString() => Name;
}
