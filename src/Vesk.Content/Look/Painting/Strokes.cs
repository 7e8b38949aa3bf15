/*
 * Paints shapes on a Skia canvas and works out the points and rectangles they need. Each painting
 * method takes a new paint from PaintOf or LineOf, which let the Fill prepare it for an area, then
 * draws and disposes the paint. LeanAbout and Fit paint nothing: they change the canvas's matrix
 * without saving it, so callers put Save and Restore round them.
 */
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>The few strokes that everything is painted with.</summary>
static class Strokes
{
    /// <summary>How far plates and titles lean to the right, a share of their height.</summary>
    public static readonly float Lean = Tokens.Number("skew.tangent");

    public static SKColor ToSk(this Color color) => new(Byte(color.R), Byte(color.G), Byte(color.B), Byte(color.A));

    /// <param name="whole">The larger area that this one is part of, if the fill goes on beyond it.</param>
    public static void Fill(this SKCanvas canvas, SKRect area, float radius, Fill fill, SKRect? whole = null)
    {
        using var paint = PaintOf(fill, whole ?? area);
        canvas.DrawRoundRect(area, radius, radius, paint);
    }

    /// <summary>
    /// Without an area the fill spans the path's bounds, which in Skia take in the control points
    /// of curves too.
    /// </summary>
    public static void Fill(this SKCanvas canvas, SKPath path, Fill fill, SKRect? area = null)
    {
        using var paint = PaintOf(fill, area ?? path.Bounds);
        canvas.DrawPath(path, paint);
    }

    public static void FillCircle(this SKCanvas canvas, SKPoint middle, float radius, Fill fill)
    {
        using var paint = PaintOf(fill, Around(middle, radius));
        canvas.DrawCircle(middle, radius, paint);
    }

    /// <summary>A line inside the edge.</summary>
    public static void Ring(this SKCanvas canvas, SKRect area, float radius, float width, Fill fill)
    {
        // Made before the area shrinks, so that the fill spans the outer area.
        using var paint = LineOf(fill, width, area);
        // A stroke lies half on each side of its path. Width 4 and radius 10 give an inset of 2
        // and a radius of 8, which keeps the outer edge on the area.
        area.Inflate(-width / 2, -width / 2);
        canvas.DrawRoundRect(area, MathF.Max(0, radius - width / 2), MathF.Max(0, radius - width / 2), paint);
    }

    public static void FillOval(this SKCanvas canvas, SKRect area, Fill fill)
    {
        using var paint = PaintOf(fill, area);
        canvas.DrawOval(area, paint);
    }

    public static void RingCircle(this SKCanvas canvas, SKPoint middle, float radius, float width, Fill fill)
    {
        using var paint = LineOf(fill, width, Around(middle, radius));
        // The outer edge lies at the radius here, whereas Arc centres its line on the radius.
        canvas.DrawCircle(middle, radius - width / 2, paint);
    }

    public static void Line(this SKCanvas canvas, SKPath path, float width, Fill fill)
    {
        using var paint = LineOf(fill, width, path.Bounds);
        canvas.DrawPath(path, paint);
    }

    /// <summary>A part of a ring, clockwise from the top.</summary>
    public static void Arc(this SKCanvas canvas, SKPoint middle, float radius, float width, float fromDegrees, float degrees, Fill fill, bool round = true)
    {
        var area = Around(middle, radius);
        using var paint = LineOf(fill, width, area);
        if (!round) paint.StrokeCap = SKStrokeCap.Butt;
        // A full turn is a closed circle without ends. Zero or less paints nothing, not even the
        // dot of a round cap. Skia counts from the right, hence the 90 degrees taken off.
        if (degrees >= 359.9f) canvas.DrawCircle(middle, radius, paint);
        else if (degrees > 0) canvas.DrawArc(area, fromDegrees - 90, degrees, false, paint);
    }

    /// <summary>Everything painted until the canvas is restored leans about the middle of the area.</summary>
    public static void LeanAbout(this SKCanvas canvas, SKRect area) => canvas.LeanAbout(area.MidY);

    public static void LeanAbout(this SKCanvas canvas, float middle)
    {
        // Together these turn x into x - Lean * (y - middle): with a lean of 0.2, a point 10 above
        // the middle moves 2 to the right.
        canvas.Translate(0, middle);
        canvas.Skew(-Lean, 0);
        canvas.Translate(0, -middle);
    }

    /// <summary>Fits a space of the given size into the middle of the area, and returns the scale.</summary>
    public static float Fit(this SKCanvas canvas, SKRect area, float width, float height)
    {
        // The smaller ratio keeps the whole space visible: 50 by 50 in 200 by 100 gets a scale of
        // 2, with 50 left over on both sides.
        var scale = MathF.Min(area.Width / width, area.Height / height);
        canvas.Translate(area.MidX - width * scale / 2, area.MidY - height * scale / 2);
        canvas.Scale(scale);
        return scale;
    }

    public static SKPath Polygon(params ReadOnlySpan<SKPoint> corners)
    {
        using var outline = new SKPathBuilder();
        outline.AddPoly(corners, close: true);
        // The path leaves the builder before that is disposed, and belongs to the caller.
        return outline.Detach();
    }

    public static SKPath Polygon(int corners, Func<int, SKPoint> at)
    {
        // Lies on the stack, so the number of corners must be small and not negative.
        Span<SKPoint> all = stackalloc SKPoint[corners];
        for (var i = 0; i < corners; i++) all[i] = at(i);
        return Polygon(all);
    }

    public static SKRect Around(SKPoint middle, float radius) => new(middle.X - radius, middle.Y - radius, middle.X + radius, middle.Y + radius);

    public static SKPoint Middle(this SKRect area) => new(area.MidX, area.MidY);

    public static SKRect Inset(this SKRect area, float by) => new(area.Left + by, area.Top + by, area.Right - by, area.Bottom - by);

    public static SKRect Moved(this SKRect area, float x, float y) => new(area.Left + x, area.Top + y, area.Right + x, area.Bottom + y);

    /// <summary>A point on a circle, clockwise from the top.</summary>
    public static SKPoint On(SKPoint middle, float radius, float degrees)
    {
        // With y down, 0 degrees gives the point straight above the middle and 90 the one to its
        // right.
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(middle.X + sin * radius, middle.Y - cos * radius);
    }

    static SKPaint PaintOf(Fill fill, SKRect area)
    {
        var paint = new SKPaint { IsAntialias = true };
        fill.Prepare(paint, area);
        return paint;
    }

    static SKPaint LineOf(Fill fill, float width, SKRect area)
    {
        var paint = PaintOf(fill, area);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeJoin = SKStrokeJoin.Round;
        return paint;
    }

    /// <summary>
    /// The cast cuts off, so the added half rounds: 0.5 becomes 128, and 1 becomes 255.5 and then
    /// 255. Clamping first keeps the result within a byte.
    /// </summary>
    static byte Byte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
