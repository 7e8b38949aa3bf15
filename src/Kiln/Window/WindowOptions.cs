using System.Numerics;

namespace Kiln;

public sealed record WindowOptions
{
    public string Title { get; init; } = "";

    public Picture? Icon { get; init; }

    /// <summary>Nothing appears on the screen, yet everything is drawn: for tests, pictures of scenes and machines without a screen.</summary>
    public bool IsVirtual { get; init; }

    /// <summary>In the window's own coordinates. If null, the window is upright and fits the screen.</summary>
    public Vector2? Size { get; init; }
}

/// <summary>There is no screen, or it can't show OpenGL 3.3.</summary>
public sealed class NoWindowException(string reason) : Exception(reason);
