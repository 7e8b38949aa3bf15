/*
 * Builds the bar that switches between three pages and marks the current one. Build creates the
 * ground on the window's canvas and the buttons on the bar itself; Show slides the marker to a
 * page. As the ground isn't part of the bar, LateUpdate keeps fitting it to the bar's upper edge.
 */
using System.Numerics;

namespace Vesk.Stadium;

public enum PageNum
{
    /// <summary>
    /// Show calculates with these numbers, so they have to match the order of the pages array.
    /// </summary>
    Training = 0,
    Stadium = 1,
    ClubHouse = 2
}

/// <summary>Tabs for the three pages, at the bottom edge. The chosen one is muted, as bright green would compete with the duel button.</summary>
public sealed class PageBar : Component
{
    const float Height = 160;

    /// <summary>
    /// Starts at -1 so that the first real distance differs and the ground gets filled.
    /// </summary>
    float groundTop = -1;

    static readonly (string Icon, string Text)[] pages =
        [(Icons.Cone, "Label_Stadium_Training"), (Icons.Stadium, "Label_Stadium_Pitch"), (Icons.Club, "Label_Stadium_Clubhouse")];

    public required StadiumMenuTween Slide { get; init; }

    /// <summary>As wide as the window, so it lies on a canvas that fills the window, and follows the bar.</summary>
    public required Image Ground { get; init; }

    public required Image Chosen { get; init; }
    public required SimplePressButtonPane[] Buttons { get; init; }

    /// <param name="back">Fills the window.</param>
    public static PageBar Build(Canvas back)
    {
        var ground = Ui.Picture(Draw.Flat(Palette.Ink900)).On(back);
        var actor = Actor.WithRect("PageBar").At(0, 1920 - Height, 1080, Height);
        // Catches touches on the whole bar, including the 10 units that the buttons, 150 high,
        // leave free.
        Ui.Picture(null, takesTouches: true).On(actor).Fill();
        // Starts on the middle page: 376 + 328 / 2 = 540.
        var chosen = Ui.Picture(Draw.Plate(Palette.Ink600, 18, 3, shadow: false)).On(actor).At(376, 12, 328, 126);
        SimplePressButtonPane[] buttons = [.. pages.Select((page, i) => Button(actor, page.Icon, page.Text, i))];
        return actor.Add(new PageBar { Slide = actor.Add(new StadiumMenuTween { Way = -Vector2.UnitY }), Ground = ground, Chosen = chosen, Buttons = buttons });
    }

    public void Show(PageNum page, float seconds)
    {
        Tweens.Kill(Chosen);
        // The targets are the centres of the buttons, each 360 wide: 180, 540 and 900.
        Tweens.Value(Chosen, () => Chosen.Rect.AnchoredPosition, place => Chosen.Rect.AnchoredPosition = place, Chosen.Rect.AnchoredPosition with { X = 180 + 360 * (int)page }, seconds).Ease(Ease.InOutQuad);
    }

    protected override void LateUpdate()
    {
        var window = Ground.Actor.Parent!.Rect;
        // Distance from the window's top to the bar's upper edge, converted through screen
        // coordinates because the two lie on different canvases. The limit keeps the ground from
        // getting a negative height when the bar has slid out below.
        var top = MathF.Min(window.Height, window.Bounds.Top - window.FromScreen(Rect.ToScreen(Rect.Bounds.Max)).Y);
        if (top != groundTop) Ground.Fill(0, groundTop = top);
    }

    static SimplePressButtonPane Button(Actor bar, string icon, string text, int place)
    {
        var area = Ui.Picture(null, takesTouches: true).On(bar).At(place * 360, 0, 360, 150);
        Ui.Icon(icon, 54, Palette.TextOnDark, Palette.Turf400).On(area).Pin(Corner.Top, 0, -20);
        Ui.Text(TextStyles.Tab.InOneLine() with { Size = 38 }, GameText.GetText(text), Palette.TextOnDark).On(area).Pin(Corner.Bottom, 0, 14, 330, 52);
        return area.Actor.Add(new SimplePressButtonPane());
    }
}
