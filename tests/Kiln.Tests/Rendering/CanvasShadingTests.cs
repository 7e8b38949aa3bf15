/*
 * Checks that a graphic on a canvas is painted through the shader of its material. ColorAt paints
 * the whole canvas into a bitmap in memory and reads one pixel, so no window is needed; the last
 * test also watches the version by which the canvas tells that it has changed.
 */
using SkiaSharp;

namespace Kiln.Tests;

public sealed class CanvasShadingTests : UiTest
{
    readonly Image image;
    /// <summary>
    /// The coordinates run from 0 to 1 over the graphic, from its upper left corner. Left of the
    /// split comes a plain colour, and right of it the graphic's own picture above and the other
    /// texture below.
    /// </summary>
    readonly Material material = new(Shader.ForCanvas("Halves", """
        uniform float _Split;
        uniform float4 _Left;
        uniform shader _Other;

        half4 paint(float2 at) { return at.x < _Split ? half4(_Left) : at.y < 0.5 ? picture(at) : half4(_Other.eval(at)); }
        """));

    public CanvasShadingTests()
    {
        image = Put(new Image { IsPlain = true, Color = Color.Hex("FF0000"), Material = material }, 400, 400);
        material.Set("_Split", 0.5f);
        material.Set("_Left", Color.Hex("0000FF"));
        material.Set("_Other", new Texture(1, 1, [0, 255, 0, 255]));
    }

    string ColorAt(int x, int y)
    {
        using var surface = SKSurface.Create(new SKImageInfo(540, 960, SKColorType.Rgba8888));
        Canvas.Paint(surface.Canvas, new(540, 960), usesRasters: false);
        using var pixels = surface.PeekPixels();
        // Counts from the middle of the canvas with Y downwards. The text starts with a sign and
        // two digits of alpha, which are cut off.
        return pixels.GetPixelColor(270 + x, 480 + y).ToString()[3..];
    }

    [Fact]
    public void A_graphic_is_seen_through_its_material()
    {
        // The last point lies below the image, where the shader must not paint.
        Assert.Equal(["0000ff", "ff0000", "00ff00", "000000"], new[] { ColorAt(-50, -50), ColorAt(50, -50), ColorAt(50, 50), ColorAt(0, 150) });
        // The shader's coordinates have to move along with the image, so its upper right quarter
        // is still red.
        image.Rect.AnchoredPosition = new(0, 200);
        Assert.Equal("ff0000", ColorAt(50, -150));
    }

    [Fact]
    public void A_change_of_its_values_is_a_change_of_the_canvas()
    {
        var painter = (ICanvasPainter)Canvas;
        // Paints once so that nothing is pending; after that, asking for the version must not
        // change it.
        ColorAt(0, 0);
        var before = painter.Version;
        Assert.Equal(before, painter.Version);
        // With the split at 0 nothing lies to its left, so the graphic's own red appears there.
        material.Set("_Split", 0f);
        Assert.NotEqual(before, painter.Version);
        Assert.Equal("ff0000", ColorAt(-50, -50));
    }
}
