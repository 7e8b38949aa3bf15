/*
 * Judges whether a round was a win against the odds, and plays the celebration for it.
 * `DuelResultController` asks `Is` when the page of a match is first opened, and runs `Celebrate`
 * to its end before the remarks begin.
 */
namespace Vesk.Duel;

/// <summary>Celebrates a win against a much stronger opponent: the word crosses the screen on a sash.</summary>
static class GiantKilling
{
    const float Height = 340, Top = 760, Lean = 5;

    public static string Word => GameText.GetText("Label_Result_GiantKilling");

    /// <summary>Practice games don't count.</summary>
    public static bool Is(JudgedRound round) => WorldManager.DuelInformation.Mode is DuelMode.Single or DuelMode.Challenge && round.IsWon
        && Judgement.IsGiantKilling(round.Player.Battle.Player.EnergyParameter.TotalPower, round.Enemy.Battle.Player.EnergyParameter.TotalPower);

    /// <summary>Covers everything on the page and blocks touches meanwhile.</summary>
    public static async Task Celebrate(Actor page)
    {
        var scene = Ui.Group("GiantKilling").Add(new CanvasGroup { Alpha = 0 }).On(page).Fill();
        Ui.Picture(Draw.Flat(Palette.Ink950.WithAlpha(0.72f)), takesTouches: true).On(scene).Fill();
        // Starts without width, so that scaling it to 1 draws it across the page. The negative
        // margin lets it reach past the edges although it leans.
        var sash = Ui.Picture(Draw.Flat(Fill.Down(Palette.Flare500, Palette.Flare600))).On(scene).Across(Top, Height, -80);
        (sash.Transform.LocalRotation, sash.Transform.LocalScale) = (Angles.ToRotation(new(0, 0, Lean)), new(1, 0, 1));
        await scene.Seconds(0.5);
        UiSound.Play("Battle_LvUp");
        await scene.Own(scene.FadeTo(1, 0.12).Over);
        await scene.Own(sash.Transform.ScaleTo(1, 0.2).Ease(Ease.OutCubic).Over);
        // Added only now, as a child would be stretched along with the sash. (340 - 210) / 2 = 65
        // centres it.
        var banner = Ui.Picture(Draw.Banner(Word, true, 210)).On(sash).Across(65, 210, 130);
        banner.KeepsAspect = true;
        await scene.Own(banner.Land().Over);
        await scene.Seconds(1.1);
        await scene.Own(scene.FadeTo(0, 0.2).Over);
        // Fading alone would leave the ground that takes touches on the page.
        scene.Actor.Destroy();
    }
}
