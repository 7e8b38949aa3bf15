using System.Numerics;
using SkiaSharp;

namespace Kiln;

public enum FillFrom
{
    Left,
    Right,
    Bottom,
    Top,

    /// <summary>Round its centre, beginning at the top.</summary>
    Clockwise,
    CounterClockwise
}

/// <summary>A picture in the size of its rectangle: drawn ones are painted for that size, so they are sharp.</summary>
public sealed class Image : Graphic
{
    Picture? picture;
    bool isPlain;
    bool keepsAspect;
    float border;
    float fillAmount = 1;
    FillFrom fillFrom;

    /// <summary>None draws nothing, unless <see cref="IsPlain"/>.</summary>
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

    /// <summary>For bitmaps: so much of each edge keeps its size while the middle stretches.</summary>
    public float Border
    {
        get => border;
        set => Set(ref border, value);
    }

    /// <summary>The share that is shown, from <see cref="FillFrom"/> on.</summary>
    public float FillAmount
    {
        get => fillAmount;
        set => Set(ref fillAmount, Math.Clamp(value, 0, 1));
    }

    public FillFrom FillFrom
    {
        get => fillFrom;
        set => Set(ref fillFrom, value);
    }

    internal override float Overhang => picture?.Overhang ?? 0;

    /// <summary>The pixels that it was last shown with.</summary>
    internal PictureRaster? Raster { get; set; }

    /// <summary>What was wanted when it was last painted.</summary>
    internal RasterKey Seen { get; set; }

    internal override void Paint(UiPainter painter)
    {
        if (picture == null && !isPlain || fillAmount <= 0) return;
        var area = UiPainter.AreaOf(Rect);
        if (picture != null && keepsAspect) area = Fit(picture.Size, area);
        if (area.Width <= 0 || area.Height <= 0) return;
        if (fillAmount < 1)
        {
            painter.Target.Save();
            Clip(painter.Target, area);
        }
        Draw(painter, area);
        if (fillAmount < 1) painter.Target.Restore();
    }

    void Draw(UiPainter painter, SKRect area)
    {
        if (picture == null)
        {
            painter.Fill(area, Color, Gradient);
            return;
        }
        var gradient = Gradient;
        if (gradient != null) painter.BeginGradient(area, Overhang);
        if (picture is not BitmapPicture bitmap) painter.DrawPicture(this, picture, area, Color);
        else if (border <= 0) painter.DrawImage(bitmap.Image, area, Color);
        else painter.DrawSliced(bitmap.Image, MiddleOf(bitmap.Image), area, Color);
        if (gradient != null) painter.EndGradient(gradient, area, Overhang);
    }

    SKRectI MiddleOf(SKImage image)
    {
        var edge = (int)MathF.Min(border, (MathF.Min(image.Width, image.Height) - 1) / 2f);
        return new(edge, edge, image.Width - edge, image.Height - edge);
    }

    static SKRect Fit(Vector2 size, SKRect area)
    {
        var scale = MathF.Min(area.Width / size.X, area.Height / size.Y);
        var half = size * scale / 2;
        return new(area.MidX - half.X, area.MidY - half.Y, area.MidX + half.X, area.MidY + half.Y);
    }

    void Clip(SKCanvas target, SKRect area)
    {
        var (width, height) = (area.Width * fillAmount, area.Height * fillAmount);
        var overhang = Overhang;
        switch (fillFrom)
        {
            case FillFrom.Left:
                target.ClipRect(new(area.Left - overhang, area.Top - overhang, area.Left + width, area.Bottom + overhang), antialias: true);
                break;
            case FillFrom.Right:
                target.ClipRect(new(area.Right - width, area.Top - overhang, area.Right + overhang, area.Bottom + overhang), antialias: true);
                break;
            case FillFrom.Bottom:
                target.ClipRect(new(area.Left - overhang, area.Bottom - height, area.Right + overhang, area.Bottom + overhang), antialias: true);
                break;
            case FillFrom.Top:
                target.ClipRect(new(area.Left - overhang, area.Top - overhang, area.Right + overhang, area.Top + height), antialias: true);
                break;
            default:
                ClipRound(target, area);
                break;
        }
    }

    void ClipRound(SKCanvas target, SKRect area)
    {
        var radius = MathF.Sqrt(area.Width * area.Width + area.Height * area.Height);
        var circle = new SKRect(area.MidX - radius, area.MidY - radius, area.MidX + radius, area.MidY + radius);
        using var wedge = new SKPathBuilder();
        wedge.MoveTo(area.MidX, area.MidY);
        wedge.ArcTo(circle, -90, fillFrom == FillFrom.Clockwise ? fillAmount * 360 : -fillAmount * 360, false);
        wedge.Close();
        using var path = wedge.Detach();
        target.ClipPath(path, antialias: true);
    }
}
