using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>Pictures of the interface without a window or a graphics card. What cameras see is missing.</summary>
public static class UiSnapshot
{
    /// <summary>All canvases as they are now, in a window of this size.</summary>
    public static Picture Take(int width = 540, int height = 960, Color? background = null)
    {
        var system = KilnHost.Current.Ui;
        system.Arrange();
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        if (background is { } color) surface.Canvas.Clear(UiPainter.Plain(color));
        foreach (var canvas in system.Canvases.FrontToBack.Reverse()) canvas.PaintTree(surface.Canvas, new Vector2(width, height));
        return SkiaPictures.Bitmap(surface.Snapshot());
    }
}
