namespace Kiln;

/// <summary>What its rectangle wants from the layout above it. Without one it keeps the size that it has.</summary>
public sealed class LayoutElement : Component
{
    float width;
    float height;
    float grow;
    bool isIgnored;

    /// <summary>0 leaves it as it is.</summary>
    public float Width
    {
        get => width;
        set => Set(ref width, value);
    }

    /// <summary>0 leaves it as it is.</summary>
    public float Height
    {
        get => height;
        set => Set(ref height, value);
    }

    /// <summary>Its part of the room that is left along a row or column, against the others'.</summary>
    public float Grow
    {
        get => grow;
        set => Set(ref grow, value);
    }

    /// <summary>The layout takes no notice of it.</summary>
    public bool IsIgnored
    {
        get => isIgnored;
        set => Set(ref isIgnored, value);
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (HasActor) Actor.Rearrange();
    }
}
