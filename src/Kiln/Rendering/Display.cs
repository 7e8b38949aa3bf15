using System.Numerics;

namespace Kiln;

/// <summary>Draws cameras by depth and canvases by order, once a frame and only if something changed.</summary>
sealed class Display
{
    readonly List<ICanvasPainter> canvases = [];
    IGlSurface? surface;

    /// <summary>The size that is assumed while there is no surface.</summary>
    public Vector2 SizeWithoutSurface { get; set; } = new(540, 960);

    public Vector2 Size => surface == null ? SizeWithoutSurface : new(surface.Width, surface.Height);

    public float Scale => surface?.Scale ?? 1;

    /// <summary>Draws on this surface from now on. Call it once, before the first frame.</summary>
    public void Use(IGlSurface newSurface) => surface = newSurface;

    public void Add(ICanvasPainter canvas) => canvases.Add(canvas);

    public void Remove(ICanvasPainter canvas) => canvases.Remove(canvas);

    public void Draw()
    {
    }

    public Picture? Capture() => null;
}
