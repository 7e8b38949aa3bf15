using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Kiln;

public sealed unsafe partial class Window
{
    /// <summary>The game's aspect ratio: nine wide, sixteen high.</summary>
    const float Shape = 9 / 16f;

    const int LargestHeight = 1920;

    /// <summary>Drawing without a screen requires EGL, which other systems lack: there, a virtual window is one that is never shown.</summary>
    static bool IsHidden => !OperatingSystem.IsLinux();

    void SetHints()
    {
        if (isVirtual) Sdl.Hint(SDL_HINT_AUDIO_DRIVER, "dummy");
        if (isVirtual && !IsHidden) Sdl.Hint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        // Looking for a screen requires this folder, which minimal machines lack.
        if (Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") == null) SDL_setenv_unsafe("XDG_RUNTIME_DIR", Path.GetTempPath(), 0);
        Sdl.Hint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        Sdl.Hint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        Sdl.Hint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
        // A click that brings the window to the front also counts as a press: on a slow frame it would otherwise be lost.
        Sdl.Hint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        Sdl.Hint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");
        Sdl.Hint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        Sdl.Hint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
    }

    static void SetAttributes()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
    }

    static SDL_Window* Create(WindowOptions options)
    {
        var size = options.Size ?? (options.IsVirtual ? new(540, 960) : SizeThatFits());
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (options.IsVirtual && IsHidden) flags |= SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        var window = SDL_CreateWindow(options.Title, (int)size.X, (int)size.Y, flags);
        if (window == null) throw new NoWindowException($"No window could be opened: {Sdl.Error}.");
        SDL_SetWindowMinimumSize(window, 270, 480);
        return window;
    }

    /// <summary>As high as the screen allows, with some space around it.</summary>
    static Vector2 SizeThatFits()
    {
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &free)) return new(540, 960);
        var height = MathF.Min(free.h * 0.9f, LargestHeight);
        return height * Shape <= free.w ? new(height * Shape, height) : new(free.w, free.w / Shape);
    }
}
