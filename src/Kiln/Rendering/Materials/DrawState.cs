namespace Kiln;

public enum Blend
{
    /// <summary>Covers what is behind it.</summary>
    None,
    Alpha,
    Add,
    Multiply
}

/// <summary>Which side of the triangles isn't drawn.</summary>
public enum Cull
{
    Back,
    Front,
    Nothing
}

readonly record struct DrawState(Blend Blend, Cull Cull, bool TestsDepth, bool WritesDepth, bool DrawsOnce = false);
