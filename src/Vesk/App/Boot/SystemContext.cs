/*
 * Holds the boot until the managers are ready and the title's picture is prepared, then parts in
 * two. When OnStartedSystemBuilder returns true it loads the title, and the stage becomes
 * initialised only once that scene starts; otherwise DeveloperStart runs to its end first.
 */
using Kiln;

namespace Vesk.App;

/// <summary>The second boot stage: waits until the managers can work, then opens the title.</summary>
public sealed class SystemContext : SystemContextBase
{
    public const string FirstSceneName = "Title";

    const float CoverTime = 0.2f;

    protected override async Task InitRoutine()
    {
        Log.Info("1. System初期化開始");
        // The title would open without its picture.
        var picture = KilnSceneManager.OnStartedSystemBuilder() ? TitlePicture.Prepare() : Task.CompletedTask;
        // Preparing the picture has already begun, so it overlaps this wait instead of adding to
        // it.
        await Waits.Until(AreManagersReady);
        await Waits.Own(picture);
        Log.Info("初期化全部完了、最終ルーチンへ");
        VuiUIManager.Instance?.ConnectionClose(true);
        if (KilnSceneManager.OnStartedSystemBuilder())
        {
            OpenFirstScene();
            return;
        }
        await DeveloperStart.Run();
        ToInitialized();
    }

    /// <summary>Those that need more than a frame.</summary>
    static bool AreManagersReady() =>
        VuiUIManager.Instance is { IsInitialized: true }
        && EffectManager.Instance is { IsInitialized: true }
        && SoundManager.Instance is { IsInitialized: true }
        && WorldManager.IsReady();

    void OpenFirstScene()
    {
        // Has to come before the load: the callback takes the cover away again, after
        // ToInitialized.
        VuiUIManager.Instance?.OpenFlickeringPrevention(CoverTime, true);
        KilnSceneManager.Instance.LoadScene(FirstSceneName, onSceneStart: () =>
        {
            ToInitialized();
            Log.Info("Game Start");
            VuiUIManager.Instance?.OpenFlickeringPrevention(CoverTime, false);
        });
    }
}
