namespace Vesk.Content;

/// <summary>Everything that is drawn, modelled and composed, put in its place once a process; only where heavy things are kept may change.</summary>
public static class GameContent
{
    static bool open;

    /// <param name="cacheFolder">Where heavy things are kept between runs; null keeps nothing.</param>
    public static void Open(string? cacheFolder = null)
    {
        Assets.Cache = new(cacheFolder);
        if (open) return;
        open = true;
        TextStyles.AddFonts();
        // One line for each room that provides something.
        PictureAssets.Register();
        BallModel.Register();
        StageModels.Register();
        Sound.Sounds.Register();
        People.PeopleAssets.Register();
        Effects.EffectAssets.Register();
    }
}
