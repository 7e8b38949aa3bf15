/*
 * Paints a waving flag and its pole, while the caller's delegate paints what is on the cloth. The
 * delegate runs under a clip of the waving outline; light and shade, the edge and the pole follow
 * in that order.
 */
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>A flag that waves on a pole.</summary>
static class Poles
{
    public static void Paint(SKCanvas canvas, SKRect area, Action<SKRect> cloth)
    {
        // Heights are measured by the width too: the pole ends 96 units down, so the area should
        // be about as high as wide.
        var unit = area.Width / 100;
        var flag = SKRect.Create(area.Left + 17 * unit, area.Top + 14 * unit, 74 * unit, 48 * unit);
        var wave = 4 * unit;
        using var outline = new SKPathBuilder();
        outline.MoveTo(flag.Left, flag.Top);
        outline.CubicTo(flag.Left + flag.Width * 0.35f, flag.Top - 2 * wave, flag.Left + flag.Width * 0.6f, flag.Top + 2.4f * wave, flag.Right, flag.Top + wave * 0.4f);
        outline.LineTo(flag.Right, flag.Bottom + wave * 0.4f);
        // The same curve as the top, drawn backwards, keeps both edges parallel.
        outline.CubicTo(flag.Left + flag.Width * 0.6f, flag.Bottom + 2.4f * wave, flag.Left + flag.Width * 0.35f, flag.Bottom - 2 * wave, flag.Left, flag.Bottom);
        outline.Close();
        using var shape = outline.Detach();
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        // The cloth gets a taller rectangle than the flag, so that the waves don't leave bare
        // spots above or below.
        cloth(new(flag.Left, flag.Top - wave, flag.Right, flag.Bottom + wave * 1.3f));
        // Light on the fold near the pole, shade on the next one.
        canvas.Fill(flag.Inset(-wave * 2), 0, Fill.Across(0, [Color.White.WithAlpha(0.22f), Color.White.WithAlpha(0), Color.Black.WithAlpha(0.14f), Color.Black.WithAlpha(0), Color.White.WithAlpha(0.12f)], [0.05f, 0.4f, 0.58f, 0.8f, 1]));
        canvas.Restore();
        canvas.Line(shape, 1.4f * unit, Palette.TextOnLight.WithAlpha(0.25f));
        var pole = SKRect.Create(area.Left + 10 * unit, area.Top + 6 * unit, 7.5f * unit, 90 * unit);
        canvas.Fill(pole, pole.Width / 2, Palette.TextOnLight);
    }
}
