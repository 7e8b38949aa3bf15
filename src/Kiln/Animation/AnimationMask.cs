namespace Kiln;

/// <summary>Parts of a figure: the nodes at these paths and everything below them.</summary>
public sealed class AnimationMask(params string[] paths)
{
    public bool Includes(string path)
    {
        foreach (var part in paths)
            if (path.StartsWith(part, StringComparison.Ordinal) && (path.Length == part.Length || path[part.Length] == '/')) return true;
        return false;
    }
}
