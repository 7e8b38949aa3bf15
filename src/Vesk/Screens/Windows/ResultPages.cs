namespace Vesk;

/// <summary>
/// What the pages after a duel or a training have in common. Their background fills the window; everything else stands on an upright
/// column in its middle.
/// </summary>
static class ResultPages
{
    public const float Width = 1008;

    /// <summary>Light and turning rays for a win, quiet violet for everything else.</summary>
    /// <param name="x">Of the light on the column; likewise <paramref name="y"/>.</param>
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

    /// <summary>Where a place of the column lies in the window.</summary>
    public static (float X, float Y) ShareOf(Actor page, float x, float y) => (0.5f + (x - 540) / page.Rect.Width, y / page.Rect.Height);

    /// <summary>From here on the page goes over into ink, for what is to be read.</summary>
    /// <param name="to">All dark below.</param>
    public static void Ink(Actor page, float from, float to)
    {
        Ui.Picture(Draw.Flat(Fill.Down(Palette.Ink950.WithAlpha(0), Palette.Ink950))).On(page).Across(from, to - from, 0);
        // Beyond both edges, so that no line of a film or a face shines through there.
        Ui.Picture(Draw.Flat(Palette.Ink950)).On(page).Fill(0, to - 4, 0, -8);
        Ui.Picture(Draw.Stripes()).On(page).Fill(0, to);
        // In a wide window they would begin with an edge.
        Ui.Picture(Draw.Flat(Fill.Down(Palette.Ink950, Palette.Ink950.WithAlpha(0)))).On(page).Across(to, 240, 0);
    }

    public static Actor Column(Actor page) => Ui.Group("Column").Add(new CanvasGroup()).On(page).Upright().Actor;

    /// <summary>Somebody down to the waist, as soon as he is painted.</summary>
    /// <param name="middle">Of the person, from the left; his head begins at <paramref name="top"/>.</param>
    /// <param name="scale">Of the picture: so small and large people stay what they are.</param>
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

    /// <summary>One huge word at the upper left, falling into its place.</summary>
    /// <param name="room">Longer words are smaller.</param>
    public static Tween Word(Actor column, string word, bool isWon, float size, float room = 976)
    {
        var picture = Draw.Banner(word, isWon, size);
        // Its letters begin a little within the picture.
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
