namespace Vesk;

/// <summary>What the system shows around the game: a window's frame and the desktop's bars.</summary>
public static class StatusBarController
{
    public static void Show() => Screen.IsFullScreen = false;

    /// <summary>The game has the whole screen.</summary>
    public static void Hide() => Screen.IsFullScreen = true;
}
