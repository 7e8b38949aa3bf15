using SkiaSharp;

namespace Vesk.Content;

/// <summary>A rolling ball.</summary>
static class BallArt
{
    /// <summary>The radius of the ball in the drawing.</summary>
    const float DrawnRadius = 115;

    /// <param name="turned">Degrees it has rolled.</param>
    public static void Paint(SKCanvas canvas, SKPoint middle, float radius, float turned)
    {
        var drawing = Drawing.Get("connecting");
        canvas.Save();
        canvas.Translate(middle.X, middle.Y);
        canvas.Scale(radius / DrawnRadius);
        canvas.Save();
        canvas.RotateDegrees(turned);
        canvas.Translate(-256, -256);
        drawing.PaintHere(canvas, default, part => part == "ball");
        canvas.Restore();
        canvas.Translate(-256, -256);
        drawing.PaintHere(canvas, default, part => part == "shade");
        canvas.Restore();
    }
}
