using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>The letters of the game's name, each on its own, so that they can land one by one.</summary>
static class TitleLetters
{
    const float Edge = 17;

    static readonly string[] letters = [.. Drawing.Get("title-stacked").Parts.Where(part => part.Contains('-'))];

    public static int Count => letters.Length;

    /// <summary>The letters at rest, painted once with enough pixels for large windows.</summary>
    static readonly Lazy<SKImage> whole = new(() =>
    {
        const float fine = 1.3f;
        var box = Drawing.Get("title-stacked").Box;
        using var surface = SKSurface.Create(new SKImageInfo((int)(box.Width * fine), (int)(box.Height * fine), SKColorType.Rgba8888, SKAlphaType.Premul));
        PaintEach(surface.Canvas, SKRect.Create(box.Width * fine, box.Height * fine), _ => 1);
        return surface.Snapshot();
    });

    /// <param name="landed">For each letter from 0, still far above, to 1; null if all have landed.</param>
    public static void Paint(SKCanvas canvas, SKRect area, Func<int, float>? landed)
    {
        if (landed != null) PaintEach(canvas, area, landed);
        else canvas.DrawImage(whole.Value, area, new SKSamplingOptions(SKFilterMode.Linear));
    }

    static void PaintEach(SKCanvas canvas, SKRect area, Func<int, float> landed)
    {
        var drawing = Drawing.Get("title-stacked");
        canvas.Save();
        canvas.Fit(area, drawing.Box.Width, drawing.Box.Height);
        // All edges first: they run into one another.
        foreach (var isEdge in (ReadOnlySpan<bool>)[true, false])
            for (var i = 0; i < letters.Length; i++)
            {
                var way = landed(i);
                if (way <= 0) continue;
                var shape = drawing.Outline(letters[i]);
                var scale = 1.7f - 0.7f * Ease.OutBack.At(way);
                canvas.Save();
                canvas.Translate(shape.Bounds.MidX, shape.Bounds.MidY);
                canvas.Scale(scale);
                canvas.Translate(-shape.Bounds.MidX, -shape.Bounds.MidY);
                var alpha = MathF.Min(1, way * 3);
                if (isEdge) canvas.Line(shape, Edge * 2, Palette.Ink900.WithAlpha(alpha));
                else drawing.PaintHere(canvas, default, part => part == letters[i]);
                canvas.Restore();
            }
        canvas.Restore();
    }
}
