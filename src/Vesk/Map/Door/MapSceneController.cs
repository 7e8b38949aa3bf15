namespace Vesk.Map;

/// <summary>Shows the town as it looks at this hour, and lifts the cover behind which the way into the game ends.</summary>
sealed class MapSceneController : BaseSceneController
{
    const float CoverTime = 0.4f;

    public required Image Picture { get; init; }

    /// <summary>From six in the morning to six in the evening.</summary>
    static bool IsDay => Time.Clock.GetLocalNow().Hour is >= 6 and < 18;

    protected override void OnMenuStart() => Run(async () =>
    {
        var isDay = IsDay;
        Picture.Picture = await Own(Assets.LoadAsync<Picture>(isDay ? "Backdrop/Town_Day" : "Backdrop/Town_Night"));
        await Own(KilnSceneManager.Instance.LoadSceneWithSpindle(SceneNames.MapUI));
        if (isDay) WorldManager.RequestPlayBGMMapDaytime();
        else WorldManager.RequestPlayBGMMapNighttime();
        VuiUIManager.Instance?.OpenFlickeringPrevention(CoverTime, false);
    });

    protected override void OnDestroy() => SoundManager.Instance?.StopBgm(FadeType.Fade);
}
