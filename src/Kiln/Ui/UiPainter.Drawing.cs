/*
 * Gives graphics the calls they paint with: text, rectangles, textures, images and pictures go to
 * the current Target, in the space that TryEnter has set. Text and fills carry the colour in
 * paints of their own, whereas textures, images and layers share the one paint that PaintFor sets
 * up anew for each call.
 */
using SkiaSharp;

namespace Kiln;

/// <summary>Drawing methods for graphics. Colours are multiplied by the groups' alpha.</summary>
sealed partial class UiPainter
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    static readonly SKSamplingOptions plain = new(SKFilterMode.Linear);

    readonly SKPaint fillPaint = new() { IsAntialias = true };
    readonly SKPaint imagePaint = new();
    Color filterColor = Color.White;

    public float Alpha => alpha;

    public void DrawText(SKTextBlob glyphs, float x, float y, Color color)
    {
        textPaint.Color = ToSkia(color);
        Target.DrawText(glyphs, x, y, textPaint);
    }

    public void Fill(SKRect area, Color color)
    {
        fillPaint.Color = ToSkia(color);
        // Turned, mirrored or perspective rectangles get smoothed edges; upright ones keep hard
        // edges that don't blend over two pixels.
        fillPaint.IsAntialias = !IsUpright;
        Target.DrawRect(area, fillPaint);
    }

    public void DrawTexture(Texture texture, SKRect part, SKRect area, Color color)
    {
        Watched.Add(texture);
        texture.Paint(Target, part, area, PaintFor(color));
    }

    public void DrawImage(SKImage image, SKRect area, Color color, bool isExact = false) =>
        Target.DrawImage(image, area, isExact ? plain : smooth, PaintFor(color));

    /// <summary>Paints it afresh at this size.</summary>
    public void DrawPicture(Picture picture, SKRect area, Color color) => DrawLive(picture.Paint, area, picture.Overhang, color);

    public void DrawLive(Action<SKCanvas, SKRect> paint, SKRect area, float overhang, Color color)
    {
        // The callback takes no colour, so a tint or fade needs a layer. Opaque white changes
        // nothing and is painted directly.
        if (alpha >= 0.999f && color == Color.White)
        {
            paint(Target, area);
            return;
        }
        var bounds = area;
        bounds.Inflate(overhang, overhang);
        Target.SaveLayer(bounds, PaintFor(color));
        paint(Target, area);
        Target.Restore();
    }

    /// <summary>Tints pictures.</summary>
    SKPaint PaintFor(Color color)
    {
        // Alpha is kept out of the filter, so a picture that only fades reuses it; a new one is
        // made only when the tint changes.
        var shade = color.WithAlpha(1);
        if (shade != filterColor)
        {
            imagePaint.ColorFilter?.Dispose();
            imagePaint.ColorFilter = shade == Color.White ? null : SKColorFilter.CreateBlendMode(Plain(shade), SKBlendMode.Modulate);
            filterColor = shade;
        }
        // A colour's alpha of 0.5 in a group at 0.5 gives 0.25, which is stored as 64.
        imagePaint.Color = SKColors.White.WithAlpha(ToByte(color.A * alpha));
        return imagePaint;
    }

    SKColor ToSkia(Color color) => Plain(color.WithAlpha(color.A * alpha));

    internal static SKColor Plain(Color color) => new(ToByte(color.R), ToByte(color.G), ToByte(color.B), ToByte(color.A));
}
