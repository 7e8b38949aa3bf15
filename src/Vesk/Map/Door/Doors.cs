using Kiln;
using Vesk.App;

namespace Vesk.Map;

/// <summary>Opens screens over the present one. What isn't built yet says so.</summary>
static class Doors
{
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
}
