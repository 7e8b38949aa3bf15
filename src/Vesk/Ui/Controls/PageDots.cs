/*
 * Widens the current page's dot and makes it opaque, and resets the others, whenever Current
 * changes.
 */
namespace Vesk;

/// <summary>Shows which of several pages is open.</summary>
public sealed class PageDots : Component
{
    const float Size = 16, Long = 40;

    /// <summary>
    /// Matches no page, so that setting 0 first still lays out the dots.
    /// </summary>
    int current = -1;

    public required IReadOnlyList<Image> Dots { get; init; }

    public int Current
    {
        get => current;
        set
        {
            if (current == value) return;
            current = value;
            for (var i = 0; i < Dots.Count; i++)
            {
                Dots[i].Rect.SizeDelta = new(i == value ? Long : Size, Size);
                Dots[i].Alpha = i == value ? 1 : 0.4f;
            }
        }
    }
}
