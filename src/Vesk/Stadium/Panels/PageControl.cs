using Vesk.Content.Arena;

namespace Vesk.Stadium;

/// <summary>One of the three pages: its part of the interface, its camera, and the people standing there.</summary>
public sealed class PageControl : Component
{
    const float Pitch = 1080;

    public required ArenaPage View { get; init; }
    public required IReadOnlyDictionary<PageButton, SimplePressButtonPane> Buttons { get; init; }
    public PagePeople? People { get; init; }

    /// <summary>Called with 1 for a flick to the right (next page), -1 for one to the left (previous): the view turns with the finger.</summary>
    public Action<int>? Flicked { get; set; }

    /// <param name="place">The page's position: -1 is to the left of the page shown at first.</param>
    public static PageControl Build(Canvas canvas, string name, int place, ArenaPage view, PagePeople? people, Actor area, params (PageButton Button, string Text, string Icon)[] buttons)
    {
        area.SetParent(canvas.Actor);
        area.Rect.AnchoredPosition = area.Rect.AnchoredPosition with { X = place * Pitch };
        var touch = Ui.Picture(null, takesTouches: true).On(area).Fill();
        touch.Actor.SiblingIndex = 0;
        var step = Pitch / Math.Max(1, buttons.Length);
        var size = buttons.Length > 2 ? 150 : 176;
        var made = new Dictionary<PageButton, SimplePressButtonPane>();
        for (var i = 0; i < buttons.Length; i++)
        {
            var (button, text, icon) = buttons[i];
            // Two stand closer together.
            var x = buttons.Length > 2 ? (i + 0.5f) * step - Pitch / 2 : (i - 0.5f) * 356;
            made[button] = Ui.HudButton(icon, GameText.GetText(text), kind: RoundButtonKind.Light, size: size).On(area).Pin(Corner.Bottom, x, 210);
        }
        var page = area.Add(new PageControl { View = view, Buttons = made, People = people });
        // In the stadium a finger on the ring turns the ring. Elsewhere people fill the page, and the swipe may begin on one of them.
        var flick = (people == null ? touch.Actor : area).Add(new FlickGesture());
        if (people != null) area.Add(new SwipeGround());
        flick.Flicked = way =>
        {
            if (MathF.Abs(way.X) > MathF.Abs(way.Y)) page.Flicked?.Invoke(way.X > 0 ? 1 : -1);
        };
        return page;
    }

    public void Slide(int place, float seconds)
    {
        Tweens.Kill(Rect);
        Tweens.Value(Rect, () => Rect.AnchoredPosition, value => Rect.AnchoredPosition = value, Rect.AnchoredPosition with { X = place * Pitch }, seconds).Ease(Ease.InOutQuad);
    }

    /// <summary>Keeps a swipe from pressing whoever it begins on.</summary>
    sealed class SwipeGround : Component, IBeginDrag
    {
        void IBeginDrag.OnBeginDrag(PointerEvent e)
        {
        }
    }
}
