/*
 * Checks the outline of a disc that is pulled like rubber and then let go. Follow moves it one
 * frame at a time, so 80 frames let it settle before Rim is measured from the centre.
 */
using System.Numerics;
using Vesk.Contract;

namespace Vesk.Content.Tests;

public class RubberDiscTests
{
    [Theory]
    [InlineData(100, 0, false)]
    [InlineData(300, 0, true)]
    [InlineData(-200, -150, true)]
    [InlineData(0, 170, true)]
    public void Only_a_pull_beyond_the_rim_makes_a_drop(float x, float y, bool isDrop)
    {
        var disc = new RubberDisc(128);
        for (var frame = 0; frame < 80; frame++) disc.Follow(new(x, y));

        var pull = new Vector2(x, y);
        var rim = disc.Rim.ToArray();
        // No corner sinks inside the circle or goes past the pull: for (-200, -150) the limit is
        // 250, for (100, 0) it stays 128.
        Assert.All(rim, corner => Assert.InRange(corner.Length(), 127.9f, MathF.Max(128, pull.Length()) + 0.1f));
        Assert.Equal(isDrop, rim.Min(corner => Vector2.Distance(corner, pull)) < 1);
        // What lies behind the pull stays in its place.
        Assert.All(rim.Where(corner => Vector2.Dot(corner, pull) < -1), corner => Assert.Equal(128, corner.Length(), 0.1f));

        for (var frame = 0; frame < 80; frame++) disc.Follow(null);
        // Once at rest, it must return the shared plain picture itself, not an equal copy.
        Assert.Same(Draw.CardFace(POWER_TYPE.Blue, 2), disc.Face(POWER_TYPE.Blue, 2));
    }
}
