namespace Vesk;

/// <summary>Opens screens over the present one, by their <see cref="SceneNames"/>. What isn't built yet says so.</summary>
public static class Doors
{
    /// <summary>Whoever goes to one screen for its own sake isn't held up by what the map has to tell.</summary>
    public static bool SkipsNotices { get; set; }

    /// <param name="canvas">Where the message appears.</param>
    /// <param name="onClosed">The user has come back.</param>
    /// <returns>Whether there is such a screen.</returns>
    public static bool Open(string sceneName, Canvas canvas, Action? onClosed = null)
    {
        if (Scenes.Knows(sceneName))
        {
            KilnSceneManager.Instance.LoadScene(sceneName, onSceneUnloadFinish: onClosed);
            return true;
        }
        if (canvas.Actor.Find("Toast") == null) Ui.Toast(GameText.GetText("Label_Common_OpensLater"), "timer").On(canvas);
        return false;
    }

    /// <summary>The same for an <see cref="Errand"/>: ends when the user is back. Await it through <see cref="Component.Own(Task)"/>.</summary>
    public static Task Visit(string sceneName, Canvas canvas)
    {
        var back = new TaskCompletionSource();
        return Open(sceneName, canvas, back.SetResult) ? back.Task : Task.CompletedTask;
    }
}
