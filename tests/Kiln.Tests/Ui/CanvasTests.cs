/*
 * Checks where canvases are painted, which of them a touch reaches and how they follow the
 * window's size. The constructor places a camera 10 units in front of the origin for canvases that
 * stand in the world or belong to a camera; the others are drawn without it. Places are in screen
 * pixels, so hit tests and ColorAt can use the same point.
 */
using System.Numerics;

namespace Kiln.Tests;

public sealed class CanvasTests : UiTest
{
    readonly Camera camera;

    public CanvasTests()
    {
        camera = Scene.Add(new Actor("Camera")).Add(new Camera());
        camera.Transform.LocalPosition = new(0, 0, -10);
    }

    [Fact]
    public void A_board_in_the_world_is_painted_and_touched_where_the_camera_sees_it()
    {
        // At scale 0.01 the board measures 4 by 2 in the world. The sign, centred at (150, 50),
        // fills its upper right corner, so nothing is painted just to the right of it.
        var board = Scene.Add(Actor.WithRect("Board", rect => rect.SizeDelta = new(400, 200))).Add(new Canvas { StandsInWorld = true, Camera = camera });
        board.Transform.LocalPosition = new(1, 2, 0);
        board.Transform.LocalScale = new(0.01f);
        board.Transform.LocalAngles = new(0, 30, 0);
        var sign = Put(new Image { IsPlain = true, Color = new(0, 1, 0) }, 100, 100, 150, 50, board.Actor);

        var place = sign.Rect.ScreenCenter();
        var seen = camera.WorldToScreen(sign.Transform.Position);
        Assert.True(Vector2.Distance(place, new(seen.X, seen.Y)) < 0.1f);
        Assert.Same(sign.Actor, HitTest.First(place));
        Assert.True(Vector2.Distance(sign.Rect.FromScreen(place), Vector2.Zero) < 0.1f);
        Assert.Equal(new Color(0, 1, 0), ColorAt(place));
        Assert.Equal(0, ColorAt(place + new Vector2(60, 0)).A);
    }

    [Fact]
    public void Canvases_of_cameras_lie_behind_the_others_and_go_with_their_camera()
    {
        // Even Order 100 does not lift it over a canvas without a camera: the far image is reached
        // only once the near one lets touches through.
        var behind = Scene.Add(Actor.WithRect("Behind")).Add(new Canvas { Camera = camera, Order = 100 });
        var (far, near) = (Put(new Image(), 200, 200, parent: behind.Actor), Put(new Image(), 200, 200));
        var place = near.Rect.ScreenCenter();
        Assert.Same(near.Actor, HitTest.First(place));
        near.TakesTouches = false;
        Assert.Same(far.Actor, HitTest.First(place));
        camera.Actor.ActiveSelf = false;
        Assert.Null(HitTest.First(place));
    }

    [Fact]
    public void Only_a_canvas_that_fills_the_screen_changes_its_size_with_the_window()
    {
        var dim = Scene.Add(Actor.WithRect("Dim")).Add(new Canvas { FillsScreen = true });
        Host.Display.SizeWithoutSurface = new(1920, 960);
        Step();
        Assert.Equal(Canvas.Reference, Canvas.Rect.Size);
        // 1920 by 960 pixels become 3840 by 1920 units, two to a pixel.
        Assert.Equal(new(3840, 1920), dim.Rect.Size);
        Assert.Equal(new(960, 480), Canvas.Rect.ScreenCenter());
    }

    Color ColorAt(Vector2 place)
    {
        var pixels = UiSnapshot.Take().ToPixels(540, 960);
        // Rows run from the top while place.Y counts from the bottom, hence 959 - Y. A pixel takes
        // 4 values, and place must lie within 540 by 960.
        var at = ((959 - (int)place.Y) * 540 + (int)place.X) * 4;
        return new(pixels[at] / 255f, pixels[at + 1] / 255f, pixels[at + 2] / 255f, pixels[at + 3] / 255f);
    }
}
