namespace Vesk.Duel;

/// <summary>What the pages after a duel have in common.</summary>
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
        banner.Transform.LocalScale = new(1.7f);
        return banner.Transform.ScaleTo(1, 0.3).Ease(Ease.OutBack);
    }

    /// <param name="top">Of the tag that says so.</param>
    public static Task GiantKilling(Actor page, Haste haste, float top)
    {
        var tag = Ui.Tag(GameText.GetText("Label_Result_GiantKilling"), Palette.Flare500, height: 84).On(page).Pin(Corner.Top, 0, -top);
        tag.Transform.LocalScale = new(0);
        UiSound.Play("Battle_LvUp");
        return haste.Play(tag.Transform.ScaleTo(1, 0.35).Ease(Ease.OutBack));
    }

    public static bool IsGiantKilling(JudgedRound round) => round.IsWon
        && Judgement.IsGiantKilling(round.Player.Battle.Player.EnergyParameter.TotalPower, round.Enemy.Battle.Player.EnergyParameter.TotalPower);
}
