namespace Vesk.Duel;

/// <summary>Somebody much weaker has won: the word crosses the whole screen on a sash, and stays on the page as a tag.</summary>
static class GiantKilling
{
    const float SashHeight = 340, SashTop = 760;

    /// <param name="place">Keeps the tag.</param>
    /// <param name="top">Of the tag.</param>
    public static async Task Show(Actor page, Actor place, Haste haste, float top)
    {
        var word = GameText.GetText("Label_Result_GiantKilling");
        if (!haste.IsHurried) await Celebrate(page, word, haste);
        var tag = Ui.Tag(word, Palette.Flare500, height: 84).On(place).Pin(Corner.Top, 0, -top);
        tag.Transform.LocalScale = new(0);
        await haste.Play(tag.Transform.ScaleTo(1, 0.35).Ease(Ease.OutBack));
    }

    public static bool IsIn(JudgedRound round) => round.IsWon
        && Judgement.IsGiantKilling(round.Player.Battle.Player.EnergyParameter.TotalPower, round.Enemy.Battle.Player.EnergyParameter.TotalPower);

    static async Task Celebrate(Actor page, string word, Haste haste)
    {
        var scene = Ui.Group("GiantKilling").Add(new CanvasGroup { Alpha = 0 }).On(page).Fill();
        Ui.Picture(Draw.Flat(Palette.Ink950.WithAlpha(0.72f))).On(scene).Fill();
        var sash = Ui.Picture(Draw.Flat(Fill.Down(Palette.Flare500, Palette.Flare600))).On(scene).Across(SashTop, SashHeight, -80);
        (sash.Transform.LocalRotation, sash.Transform.LocalScale) = (Angles.ToRotation(new(0, 0, 5)), new(1, 0, 1));
        UiSound.Play("Battle_LvUp");
        await haste.Play(scene.FadeTo(1, 0.12));
        await haste.Play(sash.Transform.ScaleTo(1, 0.2).Ease(Ease.OutCubic));
        var banner = Ui.Picture(Draw.Banner(word, true, 210)).On(sash).Across(65, 210, 130);
        banner.KeepsAspect = true;
        await haste.Play(banner.Land());
        await haste.Pause(1.1);
        await haste.Play(scene.FadeTo(0, 0.2));
        scene.Actor.Destroy();
    }
}
