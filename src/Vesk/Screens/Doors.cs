namespace Vesk;

/// <summary>Opens screens over the current one, by their <see cref="SceneNames"/>.</summary>
public static class Doors
{
    static readonly RunScoped<Dictionary<string, object?>> subjects = new(() => []);

    /// <summary>Skips the notices on the map, for runs that go straight to one screen.</summary>
    public static bool SkipsNotices { get; set; }

    /// <summary>Skips the bonus for a check-in, for pictures of the stadium itself.</summary>
    public static bool SkipsCheckInBonus { get; set; }

    /// <summary>
    /// Opens a screen. If it is already open further down, as on the way from the shop to the bag and back to the shop, it is
    /// uncovered instead, or restarted if it gets a new subject.
    /// </summary>
    /// <param name="onClosed">Called when the user is back.</param>
    /// <param name="about">Whom or what the screen is to show; it reads this with <see cref="About"/>.</param>
    public static void Open(string sceneName, Action? onClosed = null, object? about = null)
    {
        var isOpen = KilnSceneManager.Instance.IsOpen(sceneName);
        if (!isOpen || about != null) subjects.Value[sceneName] = about;
        if (!isOpen) KilnSceneManager.Instance.LoadScene(sceneName, onSceneUnloadFinish: onClosed);
        else GameRun.Waits.Run(() => about == null ? ReturnTo(sceneName, onClosed) : BeginAnew(sceneName, onClosed));
    }

    /// <summary>The same for an <see cref="Errand"/>: completes when the user is back. Await it through <see cref="Component.Own(Task)"/>.</summary>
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

    /// <summary>Restarts it on top, so that nobody sees the others close below it.</summary>
    static async Task BeginAnew(string sceneName, Action? onClosed)
    {
        var above = KilnSceneManager.Instance.Above(sceneName);
        await KilnSceneManager.Instance.Reload(sceneName);
        foreach (var hidden in above) await KilnSceneManager.Instance.UnloadScene(hidden);
        onClosed?.Invoke();
    }

    /// <summary>
    /// The subject that a screen was opened with, such as the key of a user; null or the default if there is none, as when a run
    /// starts directly in the screen.
    /// </summary>
    public static T? About<T>(string sceneName) => subjects.Value.GetValueOrDefault(sceneName) is T about ? about : default;
}
