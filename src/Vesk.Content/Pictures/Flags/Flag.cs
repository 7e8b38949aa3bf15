/*
 * Offers the brush strokes that flags are made of, on a canvas that the caller has already scaled
 * to 300 by 200 units. The methods paint at once and return the same flag, so calls are chained
 * from the back to the front: what comes later covers what came before. The only state is the
 * canvas, whose clip and transform apply to each stroke.
 */
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>A flag that is being painted, 300 wide and 200 high whatever the real one measures.</summary>
sealed class Flag(SKCanvas canvas)
{
    public const float Width = 300, Height = 200;

    /// <summary>
    /// For painters that clip or turn the canvas themselves; they have to pair Save and Restore, or
    /// later strokes are moved too.
    /// </summary>
    public SKCanvas Canvas => canvas;

    public Flag Field(string color) => Box(0, 0, Width, Height, color);

    public Flag Box(float x, float y, float width, float height, string color)
    {
        using var paint = new SKPaint { Color = Color.Hex(color).ToSk() };
        canvas.DrawRect(x, y, width, height, paint);
        return this;
    }

    public Flag Upright(params ReadOnlySpan<string> colors)
    {
        var width = Width / colors.Length;
        // One unit of overlap keeps gaps from showing between stripes when the flag is scaled.
        // Three colours give boxes at 0, 100 and 200, each 101 wide; the last one reaches past the
        // edge.
        for (var i = 0; i < colors.Length; i++) Box(i * width, 0, width + 1, Height, colors[i]);
        return this;
    }

    public Flag Level(params ReadOnlySpan<string> colors)
    {
        var height = Height / colors.Length;
        for (var i = 0; i < colors.Length; i++) Box(0, i * height, Width, height + 1, colors[i]);
        return this;
    }

    public Flag Disc(float x, float y, float radius, string color)
    {
        canvas.FillCircle(new(x, y), radius, Color.Hex(color));
        return this;
    }

    public Flag Hoop(float x, float y, float radius, float width, string color)
    {
        canvas.RingCircle(new(x, y), radius, width, Color.Hex(color));
        return this;
    }

    public Flag Shape(string path, string color)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        canvas.Fill(shape, Color.Hex(color));
        return this;
    }

    public Flag Line(string path, float width, string color)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, Color = Color.Hex(color).ToSk() };
        canvas.DrawPath(shape, paint);
        return this;
    }

    /// <param name="inner">How deep the star is cut, a share of the radius.</param>
    public Flag Star(float x, float y, float radius, string color, int points = 5, float inner = 0.382f, float turn = 0)
    {
        // Corners alternate between the tips and the cuts, so five points make ten corners, 36
        // degrees apart.
        using var shape = Strokes.Polygon(points * 2, i => Strokes.On(new(x, y), i % 2 == 0 ? radius : radius * inner, turn + i * 180f / points));
        canvas.Fill(shape, Color.Hex(color));
        return this;
    }

    /// <summary>A cross from edge to edge.</summary>
    public Flag Cross(float x, float y, float width, string color) => Box(x - width / 2, 0, width, Height, color).Box(0, y - width / 2, Width, width, color);

    /// <summary>Paints something into a part of the flag.</summary>
    public Flag Inside(float x, float y, float width, float height, Action<Flag> paint)
    {
        canvas.Save();
        // The clip is set before the move and the scale because its rectangle is in the outer
        // units. After them, paint can use the full 300 by 200 again.
        canvas.ClipRect(SKRect.Create(x, y, width, height), antialias: true);
        canvas.Translate(x, y);
        canvas.Scale(width / Width, height / Height);
        paint(this);
        canvas.Restore();
        return this;
    }
}
