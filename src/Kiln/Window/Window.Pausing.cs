using SDL;
using static SDL.SDL3;

namespace Kiln;

/// <summary>
/// The game pauses while its window is minimised. Wayland doesn't tell that, only that nobody sees the window, and where libdecor
/// draws the title bar SDL doesn't even pass that on. It then waits in vain, with each picture, for the screen to want it.
/// </summary>
public sealed unsafe partial class Window
{
    /// <summary>How long SDL waits until it gives a picture away unwanted, in nanoseconds.</summary>
    const ulong WaitInVain = 50_000_000;

    /// <summary>Fewer in a row are a screen that is slow for a moment.</summary>
    const int ManyUnwanted = 10;

    bool isMinimised;
    bool isPaused;
    int unwantedPictures;

    internal bool IsOnWayland { get; set; }

    bool HasFocus => SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS);

    public void Present()
    {
        var begin = SDL_GetTicksNS();
        SDL_GL_SwapWindow(window);
        // Whoever plays sees the window, however slow his computer draws.
        var isUnwanted = IsOnWayland && SDL_GetTicksNS() - begin >= WaitInVain && !HasFocus;
        unwantedPictures = isUnwanted ? unwantedPictures + 1 : 0;
    }

    void PauseWhileUnseen()
    {
        var isUnwanted = unwantedPictures >= ManyUnwanted;
        // Only another picture shows whether the window is seen again.
        if (isUnwanted) host.Display.Refresh();
        if (isPaused == (isMinimised || isUnwanted)) return;
        isPaused = !isPaused;
        host.Pause(isPaused);
    }
}
