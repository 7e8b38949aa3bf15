namespace Kiln;

public sealed partial class Actor
{
    /// <summary>Its first living component of this type.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found && !component.IsDestroyed) return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add(new T());

    public T? GetInParents<T>() where T : class
    {
        for (var actor = this; actor != null; actor = actor.Parent)
            if (actor.Get<T>() is { } found) return found;
        return null;
    }

    public T? GetInChildren<T>(bool alsoInactive = false) where T : class => AllInChildren<T>(alsoInactive).FirstOrDefault();

    /// <summary>All components of a type on this actor and below, in drawing order.</summary>
    public IEnumerable<T> AllInChildren<T>(bool alsoInactive = false) where T : class
    {
        if (!alsoInactive && !activeSelf) yield break;
        foreach (var component in components)
            if (component is T found && !component.IsDestroyed) yield return found;
        foreach (var child in children)
            foreach (var found in child.AllInChildren<T>(alsoInactive))
                yield return found;
    }

    /// <summary>The child at a path such as "Stage/Audience", active or not.</summary>
    public Actor? Find(string path)
    {
        var actor = this;
        foreach (var name in path.Split('/'))
        {
            actor = actor.children.Find(child => child.Name == name);
            if (actor == null) return null;
        }
        return actor;
    }

    public void SetLayerOfTree(int layer)
    {
        Layer = layer;
        foreach (var child in children) child.SetLayerOfTree(layer);
    }
}
