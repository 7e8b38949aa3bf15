namespace Kiln;

public sealed partial class Actor
{
    /// <summary>Wakes components that haven't woken yet and turns on the enabled ones, parents before children.</summary>
    internal void Wake()
    {
        if (!activeSelf || IsDestroyed) return;
        for (var i = 0; i < components.Count; i++) components[i].Wake();
        for (var i = 0; i < children.Count; i++) children[i].Wake();
    }

    void Sleep()
    {
        for (var i = children.Count - 1; i >= 0; i--)
            if (i < children.Count && children[i].activeSelf) children[i].Sleep();
        for (var i = components.Count - 1; i >= 0; i--)
            if (i < components.Count) components[i].Sleep();
    }

    /// <summary>Removes it and everything below it from the game. Whatever runs on it stops at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        Detach();
        MarkDestroyed();
        TreeChanged();
        KilnHost.Current.Objects.Bury(this);
    }

    void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var component in components) component.IsDestroyed = true;
        foreach (var child in children) child.MarkDestroyed();
    }

    internal void Clear()
    {
        for (var i = children.Count - 1; i >= 0; i--) children[i].Clear();
        for (var i = components.Count - 1; i >= 0; i--) components[i].End();
    }

    internal void Remove(Component component)
    {
        components.Remove(component);
        if (!IsDestroyed) Forget(component);
    }
}
