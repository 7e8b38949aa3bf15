using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>Creates pictures, for code that paints; the game itself only passes them on.</summary>
public static class SkiaPictures
{
    /// <param name="paint">Paints into any rectangle, y down, leaving no state behind. May be called on any thread.</param>
    /// <param name="overhang">How far it paints beyond that rectangle: room for shadows.</param>
    public static Picture Draw(Vector2 size, Action<SKCanvas, SKRect> paint, float overhang = 0) => new DrawnPicture(size, paint, overhang);

    public static Picture Bitmap(SKImage image) => new BitmapPicture(image);

    public static void PaintOn(this Picture picture, SKCanvas canvas, SKRect area) => picture.Paint(canvas, area);

    /// <summary>A copy as pixels, for uploads, files and textures.</summary>
    public static SKImage ToImage(this Picture picture, int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        picture.Paint(surface.Canvas, new(0, 0, width, height));
        return surface.Snapshot();
    }

    /// <summary>The pixels as RGBA, top row first, with premultiplied alpha.</summary>
    public static byte[] ToPixels(this Picture picture, int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        picture.Paint(surface.Canvas, new(0, 0, width, height));
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }
}
