namespace Vesk;

/// <summary>
/// What the pages after a duel or a training have in common. Their background fills the window; everything else stands on an upright
/// column in its middle.
/// </summary>
static class ResultPages
{
    public const float Width = 1008;

    /// <summary>Light and turning rays for a win, quiet violet for everything else.</summary>
    /// <param name="x">Where the light is on the column; likewise <paramref name="y"/>.</param>
    public static void Background(Actor page, bool isWon, float x = 540, float y = 540)
    {
        var (across, down) = ShareOf(page, x, y);
        Ui.Picture(isWon ? Draw.WinPage(across, down) : Draw.LossPage(across, down), takesTouches: true).On(page).Fill();
        if (!isWon) return;
        Ui.Moving("Rays", 1080, seconds =>
        {
            (across, down) = ShareOf(page, x, y);
            return Draw.Burst(seconds, across, down);
        }).On(page).Fill();
    }

    /// <summary>Turns a place on the column into a share of the window.</summary>
    public static (float X, float Y) ShareOf(Actor page, float x, float y) => (0.5f + (x - 540) / page.Rect.Width, y / page.Rect.Height);

    /// <summary>Fades the page into dark ink further down, so that text can be read there.</summary>
    /// <param name="to">Below this, all is dark.</param>
    public static void Ink(Actor page, float from, float to)
    {
        Ui.Picture(Draw.Flat(Fill.Down(Palette.Ink950.WithAlpha(0), Palette.Ink950))).On(page).Across(from, to - from, 0);
        // Beyond both edges, so that no line of a film or a face shows through there.
        Ui.Picture(Draw.Flat(Palette.Ink950)).On(page).Fill(0, to - 4, 0, -8);
        Ui.Picture(Draw.Stripes()).On(page).Fill(0, to);
        // In a wide window their upper edge would be visible.
        Ui.Picture(Draw.Flat(Fill.Down(Palette.Ink950, Palette.Ink950.WithAlpha(0)))).On(page).Across(to, 240, 0);
    }

    public static Actor Column(Actor page) => Ui.Group("Column").Add(new CanvasGroup()).On(page).Upright().Actor;

    /// <summary>Shows somebody down to the waist, as soon as the picture is ready.</summary>
    /// <param name="middle">The middle of the person, from the left; the head begins at <paramref name="top"/>.</param>
    /// <param name="scale">The picture's scale, so that small and large people stay that way.</param>
    public static Image Person(Actor column, Task<Picture?> painted, float middle, float top, float scale)
    {
        var person = Ui.Picture(null).On(column);
        person.Run(async () =>
        {
            if (await person.Own(painted) is not { } picture) return;
            var size = picture.Size * scale;
            person.At(middle - size.X / 2, top, size.X, size.Y).Picture = picture;
            person.Alpha = 0;
            _ = person.FadeTo(1, 0.2);
        });
        return person;
    }

    /// <summary>Drops one huge word into its place at the upper left.</summary>
    /// <param name="room">Longer words are shrunk to fit.</param>
    public static Tween Word(Actor column, string word, bool isWon, float size, float room = 976)
    {
        var picture = Draw.Banner(word, isWon, size);
        // The picture has a margin before the first letter.
        return Ui.Picture(picture).On(column).At(52 - size * 0.1f, 52, MathF.Min(picture.Width, room), size).Land();
    }

    /// <summary>The same in the middle.</summary>
    public static Tween Title(Actor column, string word, bool isWon, float size, float top)
    {
        var banner = Ui.Picture(Draw.Banner(word, isWon, size)).On(column).Across(top, size, 40);
        banner.KeepsAspect = true;
        return banner.Land();
    }
}
