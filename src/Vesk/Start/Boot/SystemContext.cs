/*
 * Begins the title's picture while the managers are still loading, applies the user's sound
 * settings, and then goes one of two ways: to the title scene, or through the developer's setup.
 * Each way calls ToInitialized once, the first only when the title has started.
 */
using Vesk.Effects;

namespace Vesk.Start;

/// <summary>The second boot stage: waits until the managers can work, then opens the title.</summary>
public sealed class SystemContext : SystemContextBase
{
    protected override async Task InitRoutine()
    {
        Log.Info("1. System初期化開始");
        // Otherwise the title would open without its picture.
        var picture = KilnSceneManager.OnStartedSystemBuilder() ? TitlePicture.Prepare() : Task.CompletedTask;
        await Waits.Until(AreManagersReady);
        // Awaited after the managers, so both proceed at the same time. A picture that failed
        // doesn't stop the boot, since Prepare's task completes either way.
        await Waits.Own(picture);
        Log.Info("初期化全部完了、最終ルーチンへ");
        SetVolume(WorldManager.Instance!.UserInfomation.Settings);
        VuiUIManager.Instance?.ConnectionClose(true);
        if (KilnSceneManager.OnStartedSystemBuilder())
        {
            OpenFirstScene();
            return;
        }
        await DeveloperStart.Run();
        ToInitialized();
    }

    /// <summary>Checks those that need more than a frame.</summary>
    static bool AreManagersReady() =>
        VuiUIManager.Instance is { IsInitialized: true }
        && EffectManager.Instance is { IsInitialized: true }
        && SoundManager.Instance is { IsInitialized: true }
        && WorldManager.IsReady();

    static void SetVolume(UserSettings settings)
    {
        // The settings say what is on, the manager takes what is muted.
        SoundManager.Instance?.SetMuteBgm(!settings.Music);
        SoundManager.Instance?.SetMuteSe(!settings.SoundEffect);
    }

    void OpenFirstScene()
    {
        VuiUIManager.Instance?.OpenFlickeringPrevention(VuiUIManager.CoverTime, true);
        KilnSceneManager.Instance.LoadScene(SceneNames.Title, onSceneStart: () =>
        {
            ToInitialized();
            Log.Info("Game Start");
            VuiUIManager.Instance?.OpenFlickeringPrevention(VuiUIManager.CoverTime, false);
        });
    }
}
