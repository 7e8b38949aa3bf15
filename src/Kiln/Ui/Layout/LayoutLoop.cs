namespace Kiln;

/// <summary>Arranges what has changed until nothing moves any more.</summary>
sealed class LayoutLoop
{
    /// <summary>Layouts settle in two or three rounds; one that still moves after this many contradicts itself.</summary>
    const int MostRounds = 12;

    readonly List<LayoutPart> parts = [];

    public void Add(LayoutPart part) => parts.Add(part);

    public void Remove(LayoutPart part) => parts.Remove(part);

    public void Arrange() => Arrange(parts);

    public static void Arrange(List<LayoutPart> parts)
    {
        for (var round = 0; round < MostRounds; round++)
            if (!ArrangeOnce(parts)) return;
    }

    static bool ArrangeOnce(List<LayoutPart> parts)
    {
        var hasChanged = false;
        for (var i = 0; i < parts.Count; i++)
        {
            if (!parts[i].NeedsWork) continue;
            hasChanged = true;
            parts[i].Work();
        }
        return hasChanged;
    }
}
