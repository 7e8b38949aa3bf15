namespace Vesk;

/// <summary>Opens screens over the present one, by their <see cref="SceneNames"/>.</summary>
public static class Doors
{
    static readonly RunScoped<Dictionary<string, object?>> subjects = new(() => []);

    /// <summary>Whoever goes to one screen for its own sake isn't held up by what the map has to tell.</summary>
    public static bool SkipsNotices { get; set; }

    /// <summary>Ways may lead in a circle, from the shop to the bag and on to the shop: then the screen that is still open comes to light again, and begins anew when it is to be about somebody or something.</summary>
    /// <param name="onClosed">The user has come back.</param>
    /// <param name="about">Whom or what the screen is to show; it asks for that with <see cref="About"/>.</param>
    public static void Open(string sceneName, Action? onClosed = null, object? about = null)
    {
        var isOpen = KilnSceneManager.Instance.IsOpen(sceneName);
        if (!isOpen || about != null) subjects.Value[sceneName] = about;
        if (!isOpen) KilnSceneManager.Instance.LoadScene(sceneName, onSceneUnloadFinish: onClosed);
        else GameRun.Waits.Run(() => about == null ? ReturnTo(sceneName, onClosed) : BeginAnew(sceneName, onClosed));
    }

    /// <summary>The same for an <see cref="Errand"/>: ends when the user is back. Await it through <see cref="Component.Own(Task)"/>.</summary>
    public static Task Visit(string sceneName, object? about = null)
    {
        var back = new TaskCompletionSource();
        Open(sceneName, back.SetResult, about);
        return back.Task;
    }

    static async Task ReturnTo(string sceneName, Action? onClosed)
    {
        var above = KilnSceneManager.Instance.Above(sceneName);
        foreach (var hidden in above.SkipLast(1)) await KilnSceneManager.Instance.UnloadScene(hidden);
        if (above is [.., var top])
        {
            if (Scenes.Find(top)?.All<MenuController>().FirstOrDefault() is { } menu) await menu.Run(menu.Finish).Over;
            else await KilnSceneManager.Instance.UnloadScene(top);
        }
        onClosed?.Invoke();
    }

    /// <summary>Nobody sees the others go below it.</summary>
    static async Task BeginAnew(string sceneName, Action? onClosed)
    {
        var above = KilnSceneManager.Instance.Above(sceneName);
        await KilnSceneManager.Instance.Reload(sceneName);
        foreach (var hidden in above) await KilnSceneManager.Instance.UnloadScene(hidden);
        onClosed?.Invoke();
    }

    /// <summary>What the screen was opened for, e.g. the key of a user. Null or the default when nobody said so, as in a start right into the screen.</summary>
    public static T? About<T>(string sceneName) => subjects.Value.GetValueOrDefault(sceneName) is T about ? about : default;
}
