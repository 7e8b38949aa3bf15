using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>Drawn pictures on the graphics card.</summary>
sealed partial class UiPainter
{
    /// <summary>How far cached pixels may be stretched while something grows.</summary>
    const float MostStretch = 1.3f;

    /// <summary>Null paints every picture afresh.</summary>
    public PictureRasters? Rasters { get; set; }

    public void DrawPicture(Image image, Picture picture, SKRect area, Color color)
    {
        if (Rasters == null)
        {
            DrawPicture(picture, area, color);
            return;
        }
        if (perspective != null)
        {
            DrawOnBoard(Rasters, picture, area, color);
            return;
        }
        var scale = PixelsPerUnit;
        var raster = RasterFor(image, Rasters, new(picture, new(area.Width, area.Height), scale));
        if (raster?.Image == null || scale.X > raster.Key.Scale.X * MostStretch || scale.Y > raster.Key.Scale.Y * MostStretch) DrawPicture(picture, area, color);
        else Draw(raster, area, scale, color);
    }

    /// <summary>
    /// While a picture grows or shrinks, it is shown with its pixels for normal size, or for twice that and so on; it gets its own
    /// when it stands still. A drawing that changes from frame to frame gets none.
    /// </summary>
    PictureRaster? RasterFor(Image image, PictureRasters rasters, RasterKey now)
    {
        var (seen, raster) = (image.Seen, image.Raster);
        image.Seen = now;
        if (raster?.Image == null || raster.Key != now)
        {
            var atRest = now with { Scale = ScaleWhileMoving(now.Scale) };
            var wanted = seen == now ? rasters.Get(now) : seen.IsSameDrawing(now) ? rasters.Get(atRest) : rasters.Find(now) ?? rasters.Find(atRest);
            if (seen != now && wanted?.Key != now || wanted is { IsPending: true }) Watched.AddUnsettled();
            if (wanted?.Image != null || raster != null && !raster.Key.IsSameDrawing(now)) raster = image.Raster = wanted;
        }
        if (raster != null) raster.LastUse = Time.Frame;
        return raster;
    }

    /// <summary>Boards in the world are seen from all distances: their pictures come in a few sizes, each twice the previous one.</summary>
    void DrawOnBoard(PictureRasters rasters, Picture picture, SKRect area, Color color)
    {
        var scale = Math.Clamp(MathF.Pow(2, MathF.Ceiling(MathF.Log2(BoardScale))), 0.125f, 2);
        var raster = rasters.Get(new(picture, new(area.Width, area.Height), new(scale)));
        raster.LastUse = Time.Frame;
        if (raster.Image != null)
        {
            Draw(raster, area, new(scale), color);
            return;
        }
        if (raster.IsPending) Watched.AddUnsettled();
        DrawPicture(picture, area, color);
    }

    Vector2 ScaleWhileMoving(Vector2 scale)
    {
        var rest = new Vector2(MathF.Abs(view.M11), MathF.Abs(view.M22));
        var stretch = MathF.Max(scale.X / rest.X, scale.Y / rest.Y) / MostStretch;
        return stretch > 1 ? rest * MathF.Pow(2, MathF.Ceiling(MathF.Log2(stretch))) : rest;
    }

    void Draw(PictureRaster raster, SKRect area, Vector2 scale, Color color)
    {
        var corner = new Vector2(area.Left, area.Top);
        var margin = raster.Key.Margin;
        var image = raster.Image!;
        if (raster.Key.Scale == scale && IsUpright)
        {
            var pixel = corner * scale + Origin;
            Target.SetMatrix(SKMatrix.CreateTranslation(MathF.Round(pixel.X) - margin.X, MathF.Round(pixel.Y) - margin.Y));
            Target.DrawImage(image, 0, 0, default, PaintFor(color));
            Return();
            return;
        }
        corner -= margin / raster.Key.Scale;
        var size = new Vector2(image.Width, image.Height) / raster.Key.Scale;
        Target.DrawImage(image, new SKRect(corner.X, corner.Y, corner.X + size.X, corner.Y + size.Y), plain, PaintFor(color));
    }
}
