using SkiaSharp;

namespace Kiln;

/// <summary>A picture on the graphics card, for materials and for raw images of the interface.</summary>
public class Texture(int width, int height)
{
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>Grows whenever it shows something else.</summary>
    public long Version { get; private protected set; }

    /// <summary>Paints a part of it, in pixels from its upper left corner, into a rectangle of a canvas.</summary>
    internal virtual void Paint(SKCanvas canvas, SKRect part, SKRect area, SKPaint? paint = null)
    {
    }
}
