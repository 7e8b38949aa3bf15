using System.Numerics;
using SkiaSharp;

namespace Kiln;

public sealed partial class Canvas
{
    long changes;

    long ICanvasPainter.Version => changes;

    /// <summary>Something on it looks different.</summary>
    internal void Redraw()
    {
        changes++;
        if (!IsSeparate) Actor.Parent?.Canvas?.Redraw();
    }

    void ICanvasPainter.Paint(SKCanvas canvas, Vector2 size)
    {
    }

    void Forget()
    {
    }
}
