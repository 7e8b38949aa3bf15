/*
 * Checks small helpers for numbers, geometry, rectangles, flags and text encodings, mostly by
 * comparing one call with a known result. Just the rectangle test needs the canvas.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Tests;

public sealed class HelperTests : UiTest
{
    /// <summary>
    /// The result is input * child / parent, but a fraction such as 0.5 becomes 1 or -1, and a
    /// parent of 0 gives 1. The last product is 6,000,000,000, beyond the range of int, so it needs
    /// a wider type in between.
    /// </summary>
    [Theory]
    [InlineData(5, 1, 10, 1)]
    [InlineData(-5, 1, 10, -1)]
    [InlineData(30, 2, 4, 15)]
    [InlineData(7, 3, 0, 1)]
    [InlineData(0, 3, 4, 0)]
    [InlineData(2_000_000, 3_000, 4_000, 1_500_000)]
    public void A_share_never_becomes_nothing(int input, int child, int parent, int expected) => Assert.Equal(expected, MathUtility.CalcRatio(input, child, parent));

    [Theory]
    [InlineData(12, 12)]
    [InlineData(30, 15)]
    [InlineData(0, 5)]
    public void A_step_ends_at_its_target(int target, int expected) => Assert.Equal(expected, MathUtility.Approatch(10, target, 5));

    [Fact]
    public void Lines_meet_in_a_point_or_not_at_all()
    {
        Assert.True(MathUtility.LineSegmentsIntersection(out Vector2 point, new(0, 0), new(2, 2), new(0, 2), new(2, 0)));
        Assert.Equal(Vector2.One, point);
        // The point still holds (1, 1) from the first call, so zero proves that a miss writes it
        // too.
        Assert.False(MathUtility.LineSegmentsIntersection(out point, new(0, 0), new(1, 0), new(0, 1), new(1, 1)));
        Assert.Equal(Vector2.Zero, point);
    }

    [Fact]
    public void New_anchors_and_pivots_leave_a_rectangle_where_it_is()
    {
        var parent = Actor.WithRect("Parent", rect => rect.SizeDelta = new(800, 600));
        parent.SetParent(Canvas.Actor);
        var rect = Ui.Card(200, 100).On(parent).Pin(Corner.Middle, 30, 40).Rect;
        // The corner is kept in world space because its local coordinates change with the pivot.
        var before = rect.LocalToWorld(new(rect.Bounds.Min, 0));
        rect.SetAnchorWithKeepingPosition(new(0, 1));
        // Seen from the upper left corner of the 800 by 600 parent, the centre lies at (400 + 30,
        // -(300 - 40)).
        Assert.Equal((new Vector2(200, 100), new Vector2(430, -260)), (rect.SizeDelta, rect.AnchoredPosition));
        rect.SetAnchorWithKeepingPosition(Vector2.Zero, Vector2.One);
        Assert.Equal(new(200, 100), rect.Size);
        rect.SetAnchorWithKeepingPosition(Corner.Middle);
        rect.SetPivotWithKeepingPosition(new(1, 0));
        Assert.Equal(before, rect.LocalToWorld(new(rect.Bounds.Min, 0)));
    }

    [Fact]
    public void Flags_reach_one_beyond_their_number()
    {
        var flags = new BitStatus(64);
        flags.Set(64, true);
        // Index 64 is still accepted, while 65 is ignored without an exception. The copy must keep
        // its bits when the source is cleared.
        flags.Set(65, true);
        var copy = new BitStatus(flags);
        flags.Clear();
        Assert.Equal((3, true, false, false), (copy.GetWorkSize(), copy.Is(64), copy.Is(65), flags.Is(64)));
    }

    /// <summary>
    /// The utf-32 mark begins with the two bytes of the utf-16 mark, so the longer one has to be
    /// tried first. Without a mark the result is null.
    /// </summary>
    [Theory]
    [InlineData("FFFE0000", "utf-32")]
    [InlineData("FFFE4100", "utf-16")]
    [InlineData("FEFF", "utf-16BE")]
    [InlineData("EFBBBF41", "utf-8")]
    [InlineData("4142", null)]
    public void A_mark_tells_the_encoding(string bytes, string? name) => Assert.Equal(name, Convert.FromHexString(bytes).DetectEncoding(bom: true)?.WebName);
}
