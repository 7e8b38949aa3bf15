using Kiln;
using Vesk.Api;
using Vesk.Contract;
using Vesk.Duel;

namespace Vesk.Desktop;

/// <summary>
/// Opens screens of the game without the way to them: over the map, for a user who owns something. Only a developer's server
/// allows it.
/// </summary>
sealed class DeveloperVisit(Waits waits)
{
    /// <summary>Begins with the map as the open scene.</summary>
    /// <param name="isForMap">It says what it has to say, as for everybody.</param>
    public async Task Begin(bool isForMap)
    {
        Doors.SkipsNotices = !isForMap;
        await SignIn(SceneNames.Map);
        await waits.Until(() => Scenes.IsLoaded(SceneNames.MapUI));
        KilnSceneManager.Instance.Adopt(SceneNames.Map);
    }

    /// <summary>Begins with another scene.</summary>
    public async Task SignIn(string sceneName)
    {
        GameRun.Reset();
        Scenes.LoadAlone(sceneName).Forget();
        await waits.NextFrame();
        SystemBuilder.GameInitialize();
        await waits.Until(() => ZRConnectionManager.Instance is { IsInitialized: true } or { IsSNSAuthWaiting: true });
        var connection = ZRConnectionManager.Instance!;
        // The first link begins somebody new, the second one is for who played last.
        if (!connection.IsInitialized) connection.DummySnsAuth(connection.LoginUrlInfoList.Last(static link => link.LoginType == LOGIN_TYPE.Email).Url!).Forget();
        await waits.Until(() => SystemBuilder.IsInitialized.CurrentValue);
    }

    /// <summary>Shows one scene, alive.</summary>
    public async Task Open(string sceneName)
    {
        if (Scenes.Showcases.Any(scene => scene.Name == sceneName))
        {
            await waits.Own(Scenes.LoadAlone(sceneName));
            return;
        }
        await Begin(isForMap: sceneName == SceneNames.Map);
        if (sceneName != SceneNames.Map) KilnSceneManager.Instance.LoadScene(DuelScreens.Prepared(sceneName));
    }
}
