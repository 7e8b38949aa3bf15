/*
 * Composes each frame from steps, a step being a camera's models or one canvas, and hands them to
 * layered pictures that report whether anything was drawn. Draw first updates the textures that
 * cameras draw on, so that the screen can show them in the same frame, then the screen itself, and
 * presents only if that changed. Capture takes the same path without presenting, and DrawNow
 * redraws one camera's texture at once. Nothing is drawn before Use has supplied a surface.
 */
using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>Draws cameras by depth and canvases by order, once per frame, redrawing only what changed.</summary>
sealed class Display
{
    readonly List<ICanvasPainter> canvases = [];
    IGlSurface? surface;
    Drawing? drawing;
    LayeredPicture? screen;

    /// <summary>The size that is assumed while there is no surface.</summary>
    public Vector2 SizeWithoutSurface { get; set; } = new(540, 960);

    public Vector2 Size => surface == null ? SizeWithoutSurface : new(surface.Width, surface.Height);

    public bool IsFullScreen
    {
        get => surface is { IsFullScreen: true };
        set => surface?.IsFullScreen = value;
    }

    public bool SavesPower { get; set; }

    /// <inheritdoc cref="Screen.ShowsOnlyCorner"/>
    public bool ShowsOnlyCorner
    {
        get;
        set
        {
            // Forgets the kept picture in either direction, as it was drawn under the other
            // setting.
            if (field != value) Refresh();
            field = value;
        }
    }

    public List<Camera> Cameras { get; } = [];

    public List<Renderer> Renderers { get; } = [];

    public Preparations Preparations { get; } = new();

    public GlDevice? Device => drawing?.Device;

    /// <summary>The number of frames actually drawn.</summary>
    public int DrawnFrames { get; private set; }

    /// <summary>Draws on this surface from now on. Call it once, before the first frame.</summary>
    public void Use(IGlSurface newSurface)
    {
        surface = newSurface;
        drawing = new(newSurface, Renderers);
    }

    public void Add(ICanvasPainter canvas) => canvases.Add(canvas);

    public void Remove(ICanvasPainter canvas) => canvases.Remove(canvas);

    /// <summary>Draws the next frame even if nothing changed, for when the window has lost its content.</summary>
    public void Refresh() => screen?.Forget();

    public void Draw()
    {
        if (surface == null || drawing == null || surface.Width <= 0 || surface.Height <= 0) return;
        drawing.BeginFrame();
        DrawTextures(drawing);
        // Set only after the textures, which are thus drawn whole, and reset below so that Capture
        // and DrawNow aren't cut either.
        drawing.Device.DrawsOnlyCorner = ShowsOnlyCorner;
        if (DrawScreen(drawing, mayUseWindow: true))
        {
            // The picture may have been drawn into its own target instead of the window, and then
            // has to be shown before presenting.
            if (!screen!.IsInWindow) screen.Target.Show();
            surface.Present();
            DrawnFrames++;
        }
        drawing.Device.DrawsOnlyCorner = false;
    }

    /// <summary>What the screen shows, including everything that was still waiting to be uploaded.</summary>
    public Picture? Capture()
    {
        if (drawing == null) return null;
        drawing.Device.Uploads.MustHaveAll = true;
        // The kept picture may hold only the corner, so it is drawn anew in full.
        if (ShowsOnlyCorner) Refresh();
        DrawTextures(drawing);
        DrawScreen(drawing, mayUseWindow: false);
        drawing.Device.Uploads.MustHaveAll = false;
        return screen!.Target.ToPicture();
    }

    public void DrawNow(Camera camera)
    {
        if (drawing == null) return;
        drawing.Device.Uploads.MustHaveAll = true;
        var picture = camera.Target!.On(drawing);
        // Forgetting first forces a draw even if nothing changed; forgetting again afterwards
        // makes the next regular frame draw the texture anew too.
        picture.Forget();
        picture.Update([.. StepsOf(camera)]);
        picture.Forget();
        drawing.Device.Uploads.MustHaveAll = false;
        camera.Target.WasDrawn();
    }

    public SKImage? ImageOf(RenderTexture texture) => drawing?.Skia.ImageOf(texture.On(drawing.Device), texture.Width, texture.Height);

    public void Prepare() => Preparations.Advance(Device);

    public void Dispose()
    {
        Preparations.Dispose();
        // The screen goes before the drawing whose device its target uses; the nulls below then
        // make Draw and Capture return early.
        screen?.Dispose();
        drawing?.Dispose();
        (surface, drawing, screen) = (null, null, null);
    }

    void DrawTextures(Drawing drawing)
    {
        // Grouping keeps the order of first appearance: with depths 0 and 2 on texture A and 1 on
        // B, A gets both its cameras in one update before B gets its own.
        foreach (var cameras in Cameras.Where(camera => camera.Target != null).OrderBy(camera => camera.Depth).GroupBy(camera => camera.Target!))
            if (cameras.Key.On(drawing).Update([.. cameras.SelectMany(StepsOf)])) cameras.Key.WasDrawn();
    }

    bool DrawScreen(Drawing drawing, bool mayUseWindow)
    {
        var (width, height) = ((int)Size.X, (int)Size.Y);
        if (screen == null || screen.Target.Width != width || screen.Target.Height != height)
        {
            screen?.Dispose();
            screen = new(drawing, new(drawing.Device, width, height)) { KeepsLowerLayers = true };
        }
        var front = canvases.Where(canvas => canvas.Camera == null).OrderBy(canvas => canvas.Order).Select(canvas => new DrawStep(null, canvas)).ToArray();
        // Finds the topmost canvas that hides others, as the array runs from back to front. With
        // three canvases of which the second hides, the index is 1, and the first canvas and all
        // cameras are skipped; with none it is -1.
        var lowest = Array.FindLastIndex(front, step => step.Canvas!.HidesOthers);
        screen.StillLayers = 0;
        if (lowest >= 0) return screen.Update(front[lowest..], mayUseWindow);
        DrawStep[] back = [.. Cameras.Where(camera => camera.Target == null).OrderBy(camera => camera.Depth).SelectMany(StepsOf)];
        // Counts the leading camera steps, canvases on cameras included, that a freezing canvas
        // holds still: two cameras with one canvas each give 4.
        screen.StillLayers = Array.Exists(front, step => step.Canvas!.FreezesCameras) ? back.Length : 0;
        return screen.Update([.. back, .. front], mayUseWindow);
    }

    /// <summary>A camera's models, then its canvases.</summary>
    IEnumerable<DrawStep> StepsOf(Camera camera) =>
        canvases.Where(canvas => canvas.Camera == camera).OrderBy(canvas => canvas.Order).Select(canvas => new DrawStep(null, canvas)).Prepend(new(camera, null));
}
