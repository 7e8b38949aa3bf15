namespace Kiln;

/// <summary>What its rectangle asks of the layout above it. Rectangles without one keep their size.</summary>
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

    /// <summary>Its share of the space left over in a row or column, relative to the others.</summary>
    public float Grow
    {
        get => grow;
        set => Set(ref grow, value);
    }

    /// <summary>Whether the layout ignores it.</summary>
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
