using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>Drawn pictures on the graphics card.</summary>
sealed partial class UiPainter
{
    /// <summary>So much larger than they are pixels may be shown while something grows.</summary>
    const float MostStretch = 1.3f;

    /// <summary>Null paints every picture afresh.</summary>
    public PictureRasters? Rasters { get; set; }

    public void DrawPicture(Image image, Picture picture, SKRect area, Color color)
    {
        if (Rasters == null || perspective != null)
        {
            DrawPicture(picture, area, color);
            return;
        }
        var scale = PixelsPerUnit;
        var size = new Vector2(area.Width, area.Height);
        var raster = image.Raster;
        var fits = raster != null && raster.Key.Picture == picture && raster.Key.Size == size;
        if (!fits || raster!.Key.Scale != scale || raster.Image == null)
        {
            // What grows or shrinks is shown as it is at rest and gets its own pixels when it stands still.
            var isMoving = image.LastScale != scale;
            image.LastScale = scale;
            var wanted = Rasters.Get(new(picture, size, isMoving ? RestScale : scale));
            if (isMoving || wanted.Image == null) IsUnsettled = true;
            if (wanted.Image != null || !fits) raster = image.Raster = wanted;
        }
        raster!.LastUse = Time.Frame;
        if (raster.Image == null || scale.X > raster.Key.Scale.X * MostStretch || scale.Y > raster.Key.Scale.Y * MostStretch) DrawPicture(picture, area, color);
        else Draw(raster, area, scale, color);
    }

    Vector2 RestScale => new(MathF.Abs(view.M11), MathF.Abs(view.M22));

    void Draw(PictureRaster raster, SKRect area, Vector2 scale, Color color)
    {
        var corner = new Vector2(area.Left, area.Top) - new Vector2(raster.Key.Picture.Overhang);
        var image = raster.Image!;
        if (raster.Key.Scale == scale && IsUpright)
        {
            var pixel = corner * scale + Origin;
            Target.SetMatrix(SKMatrix.CreateTranslation(MathF.Round(pixel.X), MathF.Round(pixel.Y)));
            Target.DrawImage(image, 0, 0, default, PaintFor(color));
            Return();
            return;
        }
        var size = new Vector2(image.Width, image.Height) / raster.Key.Scale;
        Target.DrawImage(image, new SKRect(corner.X, corner.Y, corner.X + size.X, corner.Y + size.Y), plain, PaintFor(color));
    }
}
