using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>A picture scaled to its rectangle. Drawn pictures are painted at that size, so they are sharp.</summary>
public sealed class Image : Graphic
{
    Picture? picture;
    bool isPlain;
    bool keepsAspect;

    /// <summary>Null draws nothing, unless <see cref="IsPlain"/>.</summary>
    public Picture? Picture
    {
        get => picture;
        set => Set(ref picture, value);
    }

    /// <summary>Fills its rectangle with its colour when it has no picture.</summary>
    public bool IsPlain
    {
        get => isPlain;
        set => Set(ref isPlain, value);
    }

    /// <summary>Shows the picture as large as fits, in its own proportions.</summary>
    public bool KeepsAspect
    {
        get => keepsAspect;
        set => Set(ref keepsAspect, value);
    }

    internal override float Overhang => picture?.Overhang ?? 0;

    /// <summary>The pixels that it was last shown with.</summary>
    internal PictureRaster? Raster { get; set; }

    /// <summary>The raster it needed when last painted.</summary>
    internal RasterKey Seen { get; set; }

    internal override void Paint(UiPainter painter)
    {
        if (picture == null && !isPlain) return;
        var area = UiPainter.AreaOf(Rect);
        if (picture != null && keepsAspect) area = Fit(picture.Size, area);
        if (area.Width <= 0 || area.Height <= 0) return;
        if (picture == null) painter.Fill(area, Color);
        else if (picture is BitmapPicture bitmap) painter.DrawImage(bitmap.Image, area, Color);
        else painter.DrawPicture(this, picture, area, Color);
    }

    static SKRect Fit(Vector2 size, SKRect area)
    {
        var scale = MathF.Min(area.Width / size.X, area.Height / size.Y);
        var half = size * scale / 2;
        return new(area.MidX - half.X, area.MidY - half.Y, area.MidX + half.X, area.MidY + half.Y);
    }
}
