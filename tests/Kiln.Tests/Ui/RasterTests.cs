/*
 * Grows a picture over 40 frames and counts how often its drawing code runs on the test's own
 * thread.
 */
using System.Numerics;
using SkiaSharp;

namespace Kiln.Tests;

public sealed class RasterTests : UiTest
{
    [Fact]
    public void What_grows_is_shown_with_pixels_that_a_worker_made()
    {
        var (main, paintedHere) = (Environment.CurrentManagedThreadId, 0);
        var picture = SkiaPictures.Draw(new(100, 100), (canvas, area) =>
        {
            // Runs on workers too, but only the test's thread touches the counter, so it needs no
            // lock.
            if (Environment.CurrentManagedThreadId == main) paintedHere++;
            canvas.DrawRect(area, new SKPaint { Color = SKColors.Red });
        });
        var image = Put(new Image { Picture = picture }, 100, 100);
        using var target = SKSurface.Create(new SKImageInfo(540, 960));
        for (var i = 0; i < 40; i++)
        {
            var before = paintedHere;
            image.Transform.LocalScale = new(1 + i * 0.04f);
            Step();
            Canvas.Paint(target.Canvas, new Vector2(540, 960), usesRasters: true);
            // After painting here, waits for a worker to finish pixels that later frames can use.
            if (paintedHere > before) Thread.Sleep(100);
        }
        Assert.InRange(paintedHere, 1, 8);
    }
}
