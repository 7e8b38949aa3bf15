namespace Vesk;

/// <summary>What the pages after a duel or a training have in common.</summary>
static class ResultPages
{
    /// <summary>Light and turning rays for a win, quiet violet for everything else.</summary>
    public static void Background(Actor page, bool isWon)
    {
        Ui.Picture(isWon ? Draw.WinPage() : Draw.LossPage(), takesTouches: true).On(page).Fill();
        if (isWon) Ui.Moving("Rays", 1080, seconds => Draw.Burst(seconds, 0.5f, 0.3f)).On(page).Fill();
    }

    /// <summary>The one huge word, falling into its place.</summary>
    public static Tween Word(Actor page, string word, bool isWon, float size = 230, float top = 110)
    {
        var banner = Ui.Picture(Draw.Banner(word, isWon, size)).On(page).Across(top, size, 40);
        banner.KeepsAspect = true;
        return banner.Land();
    }
}
