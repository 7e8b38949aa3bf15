namespace Vesk.Duel;

/// <summary>Somebody much weaker has won: the word crosses the whole screen on a sash.</summary>
static class GiantKilling
{
    const float Height = 340, Top = 760, Lean = 5;

    public static async Task Celebrate(Actor screen, string word, Haste haste)
    {
        UiSound.Play("Battle_LvUp");
        if (haste.IsHurried) return;
        var scene = Ui.Group("GiantKilling").Add(new CanvasGroup { Alpha = 0 }).On(screen).Fill();
        Ui.Picture(Draw.Flat(Palette.Ink950.WithAlpha(0.72f))).On(scene).Fill();
        var sash = Ui.Picture(Draw.Flat(Fill.Down(Palette.Flare500, Palette.Flare600))).On(scene).Across(Top, Height, -80);
        (sash.Transform.LocalRotation, sash.Transform.LocalScale) = (Angles.ToRotation(new(0, 0, Lean)), new(1, 0, 1));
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
