using System.Numerics;

namespace Vesk;

/// <summary>Makes the links inside a text work, even if a finger misses them by a little.</summary>
sealed class PageLinks : Component, IPointerClick
{
    const float Reach = 40;

    public required Label Label { get; init; }
    public required IReadOnlyList<PageLink> Links { get; init; }

    /// <summary>Called with the pressed link's message.</summary>
    public required Action<string> Pressed { get; init; }

    public void OnPointerClick(PointerEvent e)
    {
        var place = e.PlaceIn(Label.Rect);
        var nearest = Label.Letters.MinBy(letter => Distance(letter.Place, place));
        if (nearest == null || Distance(nearest.Place, place) > Reach) return;
        foreach (var link in Links)
            if (nearest.Start >= link.Start && nearest.Start < link.Start + link.Length)
            {
                Pressed(link.Message);
                return;
            }
    }

    static float Distance(Rect letter, Vector2 place) => Vector2.Distance(Vector2.Clamp(place, letter.Min, letter.Max), place);
}
