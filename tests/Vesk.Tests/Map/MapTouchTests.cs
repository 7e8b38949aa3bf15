/*
 * Checks which finger movements MapTouch takes for a tap. ShowMap sets the test's clock, builds
 * the touch canvas and counts taps in a field; the tests then move pointers frame by frame and
 * push the clock ahead by the length of one frame before each step. So the outcome depends on
 * pixels and simulated seconds, not on how fast the test runs.
 */
using System.Numerics;
using Kiln;
using Vesk.Map;

namespace Vesk.Tests.Map;

public sealed class MapTouchTests : UiTest
{
    readonly MovedClock clock = new();
    int taps;

    /// <param name="pixels">How far the pointer moves, evenly, in a window 540 wide.</param>
    /// <param name="trembling">How far it swings to both sides on the way.</param>
    /// <param name="frames">A slow screen steps fewer than sixty a second.</param>
    [Theory]
    [InlineData("A long still press", 0, 0, 2.0, 60, true)]
    [InlineData("A slightly trembling hand", 2, 0, 1.0, 60, true)]
    [InlineData("A trembling hand", 0, 6, 1.0, 60, true)]
    [InlineData("A trembling hand on a slower screen", 0, 6, 1.0, 30, true)]
    [InlineData("A slow finger", 6, 0, 0.25, 60, true)]
    [InlineData("A slow hand that slips", 10, 0, 0.4, 60, true)]
    [InlineData("A slow hand that slips on a slower screen", 10, 0, 0.4, 30, true)]
    [InlineData("A hand that slips", 12, 0, 0.1, 60, true)]
    [InlineData("A slow little drag", 12, 0, 1.0, 60, false)]
    [InlineData("The same on a slow screen", 12, 0, 1.0, 10, false)]
    [InlineData("A slow drag", 18, 0, 1.0, 30, false)]
    [InlineData("A quick drag", 60, 0, 0.1, 60, false)]
    public void Only_a_press_that_hardly_moves_is_a_tap(string what, int pixels, int trembling, double seconds, int frames, bool isTap)
    {
        ShowMap();
        var start = new Vector2(200, 300);
        Finger.Press(start);
        var steps = (int)(seconds * frames);
        for (var i = 1; i <= steps; i++)
        {
            clock.Ahead += TimeSpan.FromSeconds(1.0 / frames);
            // The division is one of integers, and the swing is rounded, so the finger lands on
            // whole pixels as a real one does.
            var place = start + new Vector2(pixels * i / steps, MathF.Round(trembling * MathF.Sin(i)));
            // A finger that has not moved sends no move, but the frame must still pass.
            if (place == Finger.Place) Step();
            else Finger.MoveTo(place);
        }
        Finger.Release();
        // Time matters as well as distance: 12 pixels within 0.1 seconds are a slip and still tap,
        // while 12 pixels over a whole second are a drag.
        Assert.True(taps == (isTap ? 1 : 0), what);
    }

    [Fact]
    public void Two_fingers_that_move_apart_do_not_tap_even_if_the_last_one_stayed_where_it_was()
    {
        ShowMap();
        TestPointer still = new(() => Step(), 1), moved = new(() => Step(), 2);
        still.Press(new Vector2(200, 300));
        moved.Press(new Vector2(240, 300));
        for (var i = 0; i < 30; i++)
        {
            clock.Ahead += TimeSpan.FromSeconds(1 / 60.0);
            // Thirty moves of 3 pixels carry this finger 90 pixels away, while the other stays at
            // its first place.
            moved.MoveTo(moved.Place + new Vector2(3, 0));
        }
        moved.Release();
        still.Release();
        Assert.Equal(0, taps);

        // The same press alone does tap, so nothing of the two-finger gesture may linger once both
        // are up.
        still.Press(new Vector2(200, 300));
        still.Release();
        Assert.Equal(1, taps);
    }

    void ShowMap()
    {
        // Set before the canvas is built, so that MapTouch sees no other time than the test's.
        Time.Clock = clock;
        var canvas = MapTouch.Build(new() { Target = new Actor("User").Transform });
        Scene.Add(canvas.Actor);
        var touch = canvas.Actor.Get<MapTouch>()!;
        touch.Tapped = _ => taps++;
        touch.Dragged = (_, _) => { };
        Step();
    }
}
