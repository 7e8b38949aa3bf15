/*
 * Compares movie frames as pixels: the title must end on the frame where its loop begins, and the
 * loop must end there too. The stored pictures of the title's player are held against fresh
 * drawings in the same way.
 */
using Kiln;

namespace Vesk.Content.Tests;

public class MovieTests
{
    [Fact]
    public void The_title_goes_over_into_its_loop_without_a_jump()
    {
        var scene = new TitleScene();
        MovieClip title = new TitleMovie(scene), loop = new TitleLoopMovie(scene);
        title.Prepare();
        loop.Prepare();

        var start = Pixels(loop.At(0));
        Assert.Equal(start, Pixels(title.At(title.Seconds)), CloseEnough);
        Assert.Equal(start, Pixels(loop.At(loop.Seconds)), CloseEnough);
        // A loop that stood still would pass the two checks above, so a frame from its middle must
        // differ.
        Assert.NotEqual(start, Pixels(loop.At(loop.Seconds / 3)), CloseEnough);
    }

    /// <summary>If this fails, redraw him: dotnet run --project tests/Vesk.Content.Tests -- TitlePlayers</summary>
    [Fact]
    public void The_title_shows_its_player_as_people_are_drawn_now()
    {
        Assert.All(Enumerable.Range(0, TitlePlayer.Turns), turn => Assert.Equal(Pixels(TitlePlayer.Draw(turn)), Pixels(TitlePlayer.Take(turn)), CloseEnough));

        static byte[] Pixels(Picture picture) => picture.ToPixels(90, 144);
    }

    static byte[] Pixels(Picture picture) => picture.ToPixels(270, 480);

    /// <summary>
    /// The largest difference of a single byte decides, not the average. Zip stops at the shorter
    /// array, so both must have the same size.
    /// </summary>
    static bool CloseEnough(byte[] a, byte[] b) => a.Zip(b, (x, y) => Math.Abs(x - y)).Max() < 12;
}
