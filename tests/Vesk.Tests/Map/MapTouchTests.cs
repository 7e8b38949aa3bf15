using System.Numerics;
using Kiln;
using Vesk.Map;

namespace Vesk.Tests.Map;

public sealed class MapTouchTests : UiTest
{
    /// <param name="pixels">How far the pointer moves, evenly.</param>
    /// <param name="frames">A slow screen steps fewer than sixty a second.</param>
    [Theory]
    [InlineData("A long still press", 0, 2.0, 60, true)]
    [InlineData("A trembling hand", 2, 1.0, 60, true)]
    [InlineData("A hand that slips", 12, 0.1, 60, true)]
    [InlineData("A slow little drag", 12, 1.0, 60, false)]
    [InlineData("The same on a slow screen", 12, 1.0, 10, false)]
    [InlineData("A quick drag", 60, 0.1, 60, false)]
    public void Only_a_press_that_hardly_moves_is_a_tap(string what, int pixels, double seconds, int frames, bool isTap)
    {
        var clock = new MovedClock();
        Time.Clock = clock;
        var canvas = MapTouch.Build(new() { Target = new Actor("User").Transform });
        Scene.Add(canvas.Actor);
        var (touch, taps) = (canvas.Actor.Get<MapTouch>()!, 0);
        touch.Tapped = _ => taps++;
        touch.Dragged = (_, _) => { };
        Step();

        var start = new Vector2(200, 300);
        Finger.Press(start);
        var steps = (int)(seconds * frames);
        for (var i = 1; i <= steps; i++)
        {
            clock.Ahead += TimeSpan.FromSeconds(1.0 / frames);
            var place = start + new Vector2(pixels * i / steps, 0);
            if (place == Finger.Place) Step();
            else Finger.MoveTo(place);
        }
        Finger.Release();
        Assert.True(taps == (isTap ? 1 : 0), what);
    }
}
