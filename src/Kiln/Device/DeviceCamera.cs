using SDL;
using static SDL.SDL3;

namespace Kiln;

/// <summary>A camera of this computer. Its picture is updated whenever the camera delivers a new one.</summary>
public sealed unsafe class DeviceCamera : Component
{
    SDL_Camera* camera;
    Texture? texture;
    byte[] pixels = [];
    bool hasStarted;

    /// <summary>The last picture; null until there is one.</summary>
    public Texture? Texture => texture;

    /// <summary>The last picture as RGBA, top row first. Each picture gets a new array.</summary>
    public byte[] Pixels => pixels;

    /// <summary>Whether there is no camera, or the user doesn't let us use it. Known after <see cref="Open"/>.</summary>
    public bool IsMissing { get; private set; }

    /// <summary>Starts the first camera, at roughly this size. The user may have to give permission first.</summary>
    public void Open(int width, int height)
    {
        hasStarted = Sdl.TryStart(SDL_InitFlags.SDL_INIT_CAMERA);
        using var found = hasStarted ? SDL_GetCameras() : null;
        if (found is { Count: > 0 })
        {
            var wanted = new SDL_CameraSpec { format = SDL_PIXELFORMAT_RGBA32, width = width, height = height, framerate_numerator = 30, framerate_denominator = 1 };
            camera = SDL_OpenCamera(found[0], &wanted);
        }
        IsMissing = camera == null;
        if (IsMissing) Log.Info($"There is no camera: {Sdl.Error}");
    }

    protected override void Update()
    {
        if (camera == null) return;
        if (SDL_GetCameraPermissionState(camera) == SDL_CameraPermissionState.SDL_CAMERA_PERMISSION_STATE_DENIED)
        {
            Close();
            IsMissing = true;
            return;
        }
        ulong time;
        var frame = SDL_AcquireCameraFrame(camera, &time);
        if (frame == null) return;
        Take(frame);
        SDL_ReleaseCameraFrame(camera, frame);
    }

    protected override void OnDestroy() => Close();

    void Take(SDL_Surface* frame)
    {
        var copy = new byte[frame->w * frame->h * 4];
        fixed (byte* start = copy)
            SDL_ConvertPixels(frame->w, frame->h, frame->format, frame->pixels, frame->pitch, SDL_PIXELFORMAT_RGBA32, (nint)start, frame->w * 4);
        pixels = copy;
        if (texture == null || texture.Width != frame->w || texture.Height != frame->h)
        {
            texture?.Dispose();
            texture = new(frame->w, frame->h, copy, TextureFilter.Smooth);
        }
        else texture.SetPixels(copy);
    }

    void Close()
    {
        if (camera != null) SDL_CloseCamera(camera);
        camera = null;
        texture?.Dispose();
        texture = null;
        if (hasStarted) Sdl.End(SDL_InitFlags.SDL_INIT_CAMERA);
        hasStarted = false;
    }
}
