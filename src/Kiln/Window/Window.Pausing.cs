using SDL;
using static SDL.SDL3;

namespace Kiln;

/// <summary>
/// The game pauses while its window is minimised. Wayland doesn't report that, only that the window can't be seen, and where libdecor
/// draws the title bar SDL doesn't even pass that on. Instead, SDL waits in vain with each frame for the screen to request it.
/// </summary>
public sealed unsafe partial class Window
{
    /// <summary>How long SDL waits for the screen to request a frame before it gives up, in nanoseconds.</summary>
    const ulong WaitInVain = 50_000_000;

    /// <summary>Fewer unwanted frames in a row are just a slow screen.</summary>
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
        // A window with the focus is visible, however slowly the computer draws.
        var isUnwanted = IsOnWayland && SDL_GetTicksNS() - begin >= WaitInVain && !HasFocus;
        unwantedPictures = isUnwanted ? unwantedPictures + 1 : 0;
    }

    void PauseWhileUnseen()
    {
        var isUnwanted = unwantedPictures >= ManyUnwanted;
        // Only drawing another frame shows whether the window is visible again.
        if (isUnwanted) host.Display.Refresh();
        if (isPaused == (isMinimised || isUnwanted)) return;
        isPaused = !isPaused;
        host.Pause(isPaused);
    }
}
