using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>Draws cameras by depth and canvases by order, once a frame and only if something changed.</summary>
sealed class Display
{
    readonly List<ICanvasPainter> canvases = [];
    IGlSurface? surface;
    GlDevice? device;
    SkiaPainter? skia;
    GlTarget? stage;
    Fingerprint shown;

    /// <summary>The size that is assumed while there is no surface.</summary>
    public Vector2 SizeWithoutSurface { get; set; } = new(540, 960);

    public Vector2 Size => surface == null ? SizeWithoutSurface : new(surface.Width, surface.Height);

    public float Scale => surface?.Scale ?? 1;

    public List<Camera> Cameras { get; } = [];

    public List<Renderer> Renderers { get; } = [];

    public string DeviceName => device?.Name ?? "none";

    /// <summary>Frames that were really drawn.</summary>
    public int DrawnFrames { get; private set; }

    /// <summary>Draws on this surface from now on. Call it once, before the first frame.</summary>
    public void Use(IGlSurface newSurface)
    {
        surface = newSurface;
        device = new(newSurface);
        skia = new(device, newSurface);
    }

    public void Add(ICanvasPainter canvas) => canvases.Add(canvas);

    public void Remove(ICanvasPainter canvas) => canvases.Remove(canvas);

    /// <summary>Draws the next frame even if nothing changed, since the window lost what it showed.</summary>
    public void Refresh() => shown = default;

    public void Draw()
    {
        if (surface == null || device == null || surface.Width <= 0 || surface.Height <= 0) return;
        device.ReleaseForgotten();
        device.Uploads.BeginFrame();
        Compose(surface, device);
    }

    public Picture? Capture()
    {
        if (device == null || stage == null) return null;
        return SkiaPictures.Bitmap(SKImage.FromPixelCopy(new SKImageInfo(stage.Width, stage.Height, SKColorType.Rgba8888, SKAlphaType.Premul), stage.Read()));
    }

    public void DrawNow(Camera camera)
    {
        if (device == null) return;
        var list = ListOf(camera);
        device.Uploads.MustHaveAll = true;
        Draw(camera, list, camera.Target!.TargetOn(device));
        device.Uploads.MustHaveAll = false;
    }

    public SKImage? ImageOf(RenderTexture texture) => device == null ? null : skia!.ImageOf(texture.On(device), texture.Width, texture.Height);

    public void Dispose()
    {
        stage?.Release();
        skia?.Dispose();
        device?.Dispose();
        (surface, device, skia, stage) = (null, null, null, null);
    }

    void Compose(IGlSurface surface, GlDevice device)
    {
        var ordered = Cameras.OrderBy(camera => camera.Depth).ToArray();
        var print = Fingerprint.Start.With(surface.Width).With(surface.Height);
        var isMoving = false;
        foreach (var camera in ordered)
        {
            var list = ListOf(camera);
            if (camera.Target != null)
            {
                Draw(camera, list, camera.Target.TargetOn(device));
                continue;
            }
            print = print.With((long)list.Fingerprint.Value);
            isMoving |= list.IsMoving;
        }
        var painters = canvases.OrderBy(canvas => canvas.Order).ToArray();
        foreach (var canvas in painters) print = print.With(canvas.Version);
        if (print == shown && !isMoving) return;
        shown = print;

        if (stage == null || stage.Width != surface.Width || stage.Height != surface.Height)
        {
            stage?.Release();
            stage = new(device, surface.Width, surface.Height);
        }
        foreach (var camera in ordered)
            if (camera.Target == null) Draw(camera, camera.DrawList, stage);
        foreach (var canvas in painters)
            if (canvas.Camera == null) Paint(canvas, stage);
        stage.CopyTo(null, surface.Width, surface.Height);
        surface.Present();
        if (device.Uploads.HaveLeftSomething) Refresh();
        DrawnFrames++;
    }

    DrawList ListOf(Camera camera)
    {
        var matrix = camera.ToClip;
        camera.DrawList.Fill(camera, Renderers, Fingerprint.Start.With(matrix.GetHashCode()).With((camera.Lighting ?? Lighting.Everywhere).Version));
        return camera.DrawList;
    }

    void Draw(Camera camera, DrawList list, GlTarget target)
    {
        target.Use();
        device!.Begin(FrameBlock.Of(camera, new(target.Width, target.Height)));
        device.Clear(camera.Clear is CameraClear.Color or CameraClear.Sky ? camera.Background : null, camera.Clear != CameraClear.Nothing);
        device.Draw(list, list.Items, (camera.Lighting ?? Lighting.Everywhere).HasFog);
        foreach (var canvas in canvases.Where(canvas => canvas.Camera == camera).OrderBy(canvas => canvas.Order)) Paint(canvas, target);
        camera.Target?.WasDrawn();
    }

    void Paint(ICanvasPainter canvas, GlTarget target) => skia!.Paint(target, on => canvas.Paint(on, new(target.Width, target.Height)));
}
