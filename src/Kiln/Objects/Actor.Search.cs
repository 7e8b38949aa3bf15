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

    /// <summary>The first living component of this type on this actor and below.</summary>
    public T? GetInChildren<T>(bool alsoInactive = false) where T : class
    {
        if (!alsoInactive && !activeSelf) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if (child.GetInChildren<T>(alsoInactive) is { } found) return found;
        return null;
    }

    /// <summary>All components of a type on this actor and below, in drawing order.</summary>
    public IEnumerable<T> AllInChildren<T>(bool alsoInactive = false) where T : class
    {
        var waiting = new Stack<Actor>();
        waiting.Push(this);
        while (waiting.TryPop(out var actor))
        {
            if (!alsoInactive && !actor.activeSelf) continue;
            foreach (var component in actor.components)
                if (component is T found && !component.IsDestroyed) yield return found;
            for (var i = actor.children.Count - 1; i >= 0; i--) waiting.Push(actor.children[i]);
        }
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
