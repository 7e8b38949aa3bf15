namespace Vesk.Content;

/// <summary>Registers everything that is drawn, modelled and composed, once per process; only the cache folder may change later.</summary>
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
        // One line for each part that provides something.
        PictureAssets.Register();
        BallModel.Register();
        StageModels.Register();
        Sound.Sounds.Register();
        People.PeopleAssets.Register();
        Effects.EffectAssets.Register();
    }
}
