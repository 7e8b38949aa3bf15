using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>
/// Anything flat that can be shown: a bitmap, or a drawing that is repainted, and so sharp, at every size. Pictures don't change and
/// may be shared between threads.
/// </summary>
public abstract class Picture
{
    /// <summary>Its natural size.</summary>
    public Vector2 Size { get; private protected init; }

    public float Width => Size.X;
    public float Height => Size.Y;

    /// <summary>How far it paints beyond its area, as shadows do.</summary>
    public float Overhang { get; private protected init; }

    /// <summary>Paints it into a rectangle with y down.</summary>
    internal abstract void Paint(SKCanvas canvas, SKRect area);
}

sealed class DrawnPicture : Picture
{
    readonly Action<SKCanvas, SKRect> paint;

    public DrawnPicture(Vector2 size, Action<SKCanvas, SKRect> paint, float overhang)
    {
        Size = size;
        Overhang = overhang;
        this.paint = paint;
    }

    internal override void Paint(SKCanvas canvas, SKRect area) => paint(canvas, area);
}

sealed class BitmapPicture : Picture
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public BitmapPicture(SKImage image)
    {
        Image = image;
        Size = new(image.Width, image.Height);
    }

    public SKImage Image { get; }

    internal override void Paint(SKCanvas canvas, SKRect area) => canvas.DrawImage(Image, area, smooth);
}
