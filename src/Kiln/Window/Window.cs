using System.Numerics;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Kiln;

/// <summary>
/// The window and what comes with it: drawing, frame rate and all user input. Create it after the host, on the
/// same thread; it is closed with the host.
/// </summary>
public sealed unsafe partial class Window : IGlSurface, IDisposable
{
    readonly KilnHost host;
    readonly bool isVirtual;
    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly FramePacer pacer = new();
    volatile bool isClosing;
    bool wasDrawn;
    bool isDisposed;

    public Window(KilnHost host, WindowOptions options)
    {
        this.host = host;
        isVirtual = options.IsVirtual;
        SetHints();
        // Docks show the identifier, sound mixers the name.
        SDL_SetAppMetadata(options.Title, null, options.Title);
        if (!Sdl.TryStart(SDL_InitFlags.SDL_INIT_VIDEO)) throw new NoWindowException($"No screen was found: {Sdl.Error}. To run without one: --virtual");
        IsOnWayland = SDL_GetCurrentVideoDriver() == "wayland";
        try
        {
            SetAttributes();
            window = Create(options);
            context = SDL_GL_CreateContext(window);
            if (context == null) throw new NoWindowException($"This computer can't show OpenGL 3.3. A newer driver for its graphics card may help.\n({Sdl.Error})");
            MakeCurrent();
            // Late frames are shown at once where the driver supports that.
            if (!SDL_GL_SetSwapInterval(-1)) SDL_GL_SetSwapInterval(1);
            Measure();
        }
        catch
        {
            Release();
            throw;
        }
        if (options.Icon is { } icon) SetIcon(icon);
        host.SafeArea = MeasureSafeArea;
        host.Display.Use(this);
        host.Systems.Add(FramePhase.Shutdown, Dispose);
        if (isVirtual) return;
        Clipboard.Device = (static () => SDL_GetClipboardText() ?? "", static text => SDL_SetClipboardText(text));
        WebAddress.Opener = static address => SDL_OpenURL(address);
    }

    /// <summary>In pixels.</summary>
    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>Pixels per unit of the window's own coordinates; 1 on ordinary screens.</summary>
    public float Scale { get; private set; } = 1;

    public bool IsFullScreen
    {
        get => SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set => SDL_SetWindowFullscreen(window, value);
    }

    /// <summary>Whether the user, the system or <see cref="Close"/> wants the window to go.</summary>
    public bool IsClosing => isClosing;

    /// <summary>Shows a system message box saying why there is no game window. Returns when the user closes it.</summary>
    public static void ShowError(string title, string text) => SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);

    /// <summary>Ends <see cref="Run"/> after the current frame. Any thread may call it.</summary>
    public void Close() => isClosing = true;

    /// <summary>Steps the host sixty times a second until the window closes.</summary>
    public void Run()
    {
        while (!isClosing)
        {
            Wait();
            TakeEvents();
            for (var left = pacer.Take(SDL_GetTicksNS()); left > 0 && !isClosing; left--)
                host.Step(draws: left == 1 && IsWorthDrawing());
            FollowTextInput();
        }
    }

    /// <summary>Processes user input and immediately steps the host once.</summary>
    public void RunFrame()
    {
        TakeEvents();
        host.Step(draws: !isMinimised);
        FollowTextInput();
    }

    public void SetIcon(Picture picture)
    {
        const int size = 128;
        using var image = picture.ToImage(size, size);
        var pixels = new byte[size * size * 4];
        fixed (byte* start = pixels)
        {
            image.ReadPixels(new(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul), (nint)start, size * 4);
            var surface = SDL_CreateSurfaceFrom(size, size, SDL_PIXELFORMAT_RGBA32, (nint)start, size * 4);
            SDL_SetWindowIcon(window, surface);
            SDL_DestroySurface(surface);
        }
    }

    public void MakeCurrent() => SDL_GL_MakeCurrent(window, context);

    public nint GetProcAddress(string name) => SDL_GL_GetProcAddress(name);

    public void Dispose()
    {
        if (isDisposed) return;
        isDisposed = true;
        host.Display.Dispose();
        host.SafeArea = null;
        if (!isVirtual) (Clipboard.Device, WebAddress.Opener) = (null, null);
        Release();
    }

    void Release()
    {
        if (context != null) SDL_GL_DestroyContext(context);
        if (window != null) SDL_DestroyWindow(window);
        Sdl.End(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>False while the window can't be seen, and every other frame to save power or while the user is busy elsewhere.</summary>
    bool IsWorthDrawing()
    {
        var flags = SDL_GetWindowFlags(window);
        var isSeen = isVirtual || (flags & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) == 0;
        var isBusy = isVirtual || HasFocus;
        if (!isBusy && Time.Frame % 60 == 0) Memory.Tidy();
        wasDrawn = isSeen && !(wasDrawn && (Screen.SavesPower || !isBusy));
        return wasDrawn;
    }

    void Wait()
    {
        var left = pacer.TimeLeft(SDL_GetTicksNS());
        if (left > 0) SDL_DelayNS((ulong)left);
    }

    /// <summary>Asks the window for its size, which the user or the system may have changed.</summary>
    void Measure()
    {
        int width, height, ownHeight;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        SDL_GetWindowSize(window, null, &ownHeight);
        (Width, Height) = (width, height);
        Scale = ownHeight > 0 ? (float)height / ownHeight : 1;
    }

    Rect MeasureSafeArea()
    {
        SDL_Rect area;
        if (!SDL_GetWindowSafeArea(window, &area)) return new(0, 0, Width, Height);
        return new(ToPlace(area.x, area.y + area.h), new Vector2(area.w, area.h) * Scale);
    }

    /// <summary>From the window's own coordinates, y down, to pixels, y up.</summary>
    Vector2 ToPlace(float x, float y) => new(x * Scale, Height - y * Scale);
}
