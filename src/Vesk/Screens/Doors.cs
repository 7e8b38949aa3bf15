namespace Vesk;

/// <summary>Opens screens over the present one, by their <see cref="SceneNames"/>. Where there is none, the user is told that it opens later.</summary>
public static class Doors
{
    /// <summary>Whoever goes to one screen for its own sake isn't held up by what the map has to tell.</summary>
    public static bool SkipsNotices { get; set; }

    static readonly RunScoped<Dictionary<string, object?>> Subjects = new(() => []);

    /// <param name="canvas">Where the message appears.</param>
    /// <param name="onClosed">The user has come back.</param>
    /// <param name="about">Whom or what the screen is to show; it asks for that with <see cref="About"/>.</param>
    /// <returns>Whether there is such a screen.</returns>
    public static bool Open(string sceneName, Canvas canvas, Action? onClosed = null, object? about = null)
    {
        if (Scenes.Knows(sceneName))
        {
            Subjects.Value[sceneName] = about;
            KilnSceneManager.Instance.LoadScene(sceneName, onSceneUnloadFinish: onClosed);
            return true;
        }
        if (canvas.Actor.Find("Toast") == null) Ui.Toast(GameText.GetText("Label_Common_OpensLater"), "timer").On(canvas);
        return false;
    }

    /// <summary>The same for an <see cref="Errand"/>: ends when the user is back. Await it through <see cref="Component.Own(Task)"/>.</summary>
    public static Task Visit(string sceneName, Canvas canvas, object? about = null)
    {
        var back = new TaskCompletionSource();
        return Open(sceneName, canvas, back.SetResult, about) ? back.Task : Task.CompletedTask;
    }

    /// <summary>What the screen was opened for, e.g. the key of a user. Null or the default when nobody said so, as in a start right into the screen.</summary>
    public static T? About<T>(string sceneName) => Subjects.Value.GetValueOrDefault(sceneName) is T about ? about : default;
}
