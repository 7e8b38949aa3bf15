using Kiln;
using Vesk.Api;
using Vesk.Contract;
using Vesk.Duel;

namespace Vesk.Desktop;

/// <summary>Opens screens of the game directly, over the map, for a user with some belongings. Only a server in developer mode allows this.</summary>
sealed class DeveloperVisit(Waits waits)
{
    /// <summary>Signs in with the map as the open scene.</summary>
    /// <param name="isForMap">Whether the map itself is wanted, with its usual notices.</param>
    public async Task Begin(bool isForMap)
    {
        Doors.SkipsNotices = !isForMap;
        await SignIn(SceneNames.Map);
        await waits.Until(() => Scenes.IsLoaded(SceneNames.MapUI));
        KilnSceneManager.Instance.Adopt(SceneNames.Map);
    }

    /// <summary>Loads a scene and signs in.</summary>
    public async Task SignIn(string sceneName)
    {
        GameRun.Reset();
        Scenes.LoadAlone(sceneName).Forget();
        await waits.NextFrame();
        SystemBuilder.GameInitialize();
        await waits.Until(() => ZRConnectionManager.Instance is { IsInitialized: true } or { IsSNSAuthWaiting: true });
        var connection = ZRConnectionManager.Instance!;
        // The first link creates a new user; the second signs in the last player.
        if (!connection.IsInitialized) connection.DummySnsAuth(connection.LoginUrlInfoList.Last(static link => link.LoginType == LOGIN_TYPE.Email).Url!).Forget();
        await waits.Until(() => SystemBuilder.IsInitialized.CurrentValue);
    }

    /// <summary>Shows a single scene, live.</summary>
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
