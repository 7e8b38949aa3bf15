/*
 * Checks scroll views, sliders, toggles and layouts by their numbers. Controls are worked through
 * a TestPointer that gets Step as its callback, so pointer actions advance the host by themselves.
 * Layouts are settled either by a step or at once by LayoutPart.ArrangeNow, and one of the two has
 * to come before a size is read.
 */
using System.Numerics;

namespace Kiln.Tests;

public sealed class ControlTests : UiTest
{
    readonly TestPointer pointer;

    public ControlTests() => pointer = new(() => Step());

    /// <summary>
    /// The content hangs from the top edge, so its AnchoredPosition.Y is 0 at the top and length -
    /// 600 at the bottom.
    /// </summary>
    ScrollView PutList(float length, ScrollEnds ends = ScrollEnds.Elastic)
    {
        var content = Actor.WithRect("Content", rect => rect.Place(new(0.5f, 1), Vector2.Zero, new(400, length)));
        var list = Put(new ScrollView { Content = content.Rect, Ends = ends }, 400, 600);
        list.Actor.With(content);
        Step();
        return list;
    }

    [Fact]
    public void A_list_rolls_on_slows_down_and_stops_inside_its_ends()
    {
        var list = PutList(10000);
        pointer.Drag(list, new(0, 200));
        var (speed, place) = (list.Velocity.Y, list.Content.AnchoredPosition.Y);
        Assert.InRange(speed, 500, 5000);
        StepSeconds(1);
        // Deceleration is the share of speed left after one second. The way covered is the
        // integral of speed * d^t over that second, speed * (1 - d) / -ln d; with d = 0.5 and
        // speed 1000 it would be about 721. The content is long enough that no end interferes.
        Assert.Equal(speed * list.Deceleration, list.Velocity.Y, speed * 0.02f);
        Assert.Equal(place + speed * (1 - list.Deceleration) / -MathF.Log(list.Deceleration), list.Content.AnchoredPosition.Y, speed * 0.03f);
        pointer.Press(list);
        Assert.Equal(0, list.Velocity.Y);
    }

    [Fact]
    public void Pulled_beyond_its_end_it_follows_less_and_springs_back_exactly()
    {
        var list = PutList(1000);
        Assert.Equal(1, list.VerticalPosition);
        pointer.Press(list);
        pointer.MoveBy(new(0, -20));
        pointer.MoveBy(new(0, -200));
        // The pointer has gone down 220 in all, but beyond the end the content follows by only
        // about a quarter to a half of that.
        Assert.InRange(list.Content.AnchoredPosition.Y, -120, -60);
        pointer.Release();
        StepSeconds(1);
        Assert.Equal(0, list.Content.AnchoredPosition.Y, 0.001f);

        // VerticalPosition runs from 1 at the top to 0 at the bottom, which is 1000 - 600 = 400
        // here.
        list.VerticalPosition = 0;
        Assert.Equal(400, list.Content.AnchoredPosition.Y);
        Host.Input.Wheel(list.Rect.ScreenCenter(), new(0, 1));
        StepSeconds(1);
        Assert.Equal(400 - list.WheelStep, list.Content.AnchoredPosition.Y, 0.1f);
    }

    [Fact]
    public void A_slider_keeps_its_value_between_its_ends_and_follows_the_pointer()
    {
        var values = new List<float>();
        var slider = Put(new Slider { Max = 12, IsWhole = true, Changed = values.Add }, 600, 40);
        // 40 is cut to 12, and lowering Max cuts the value again and tells it. Pressing the middle
        // then gives 5, half of 10, and going far beyond the left end gives 0.
        slider.Value = 40;
        slider.Max = 10;
        Assert.Equal([12, 10], values);
        pointer.Press(slider);
        pointer.MoveBy(new(-5000, 0));
        Assert.Equal([12, 10, 5, 0], values);
    }

    [Fact]
    public void A_toggle_tells_its_changes_unless_it_is_set_silently()
    {
        var toggle = Put(new Toggle { Changed = value => Told.Add($"{value}") }, 100, 100);
        pointer.Click(toggle);
        // The click has already made it true, so this tells nothing.
        toggle.Value = true;
        toggle.Value = false;
        toggle.SetSilently(true);
        Assert.Equal(["True", "False"], Told);
    }

    [Fact]
    public void A_column_fits_its_texts_in_the_frame_in_which_they_change()
    {
        var column = Put(new VerticalLayout { FitsHeight = true, StretchesChildren = true, Spacing = 10, Padding = new(20) }, 400, 10);
        var text = Put(new Label { Style = new("Regular", 40) { Wraps = true }, Text = "short" }, 100, 10, parent: column.Actor);
        text.Actor.Add(new ContentFitter());
        var box = Put(new Image(), 100, 100, parent: column.Actor);
        Step();
        var single = text.Rect.Height;
        Assert.Equal(360, text.Rect.Width);
        // The width is 400 less 20 of padding on both sides. The height adds padding, text,
        // spacing, box and padding; the longer text takes three lines, and one step must carry
        // that through to column and box.
        Assert.Equal(20 + single + 10 + 100 + 20, column.Rect.Height, 0.01f);

        text.Text = "long enough to need more than a single line";
        Step();
        Assert.Equal(3 * single, text.Rect.Height, 0.01f);
        Assert.Equal(20 + 3 * single + 10 + 100 + 20, column.Rect.Height, 0.01f);
        Assert.Equal(-(20 + 3 * single + 10 + 50), box.Rect.AnchoredPosition.Y, 0.01f);

        // The spacing goes with the text: 20 + 100 + 20 = 140.
        text.Actor.Destroy();
        LayoutPart.ArrangeNow();
        Assert.Equal(140, column.Rect.Height, 0.01f);
    }

    [Fact]
    public void A_row_shares_out_the_room_that_is_left_and_a_grid_breaks_into_lines()
    {
        var row = Put(new HorizontalLayout { Spacing = 20 }, 500, 100);
        Put(new Image(), 100, 100, parent: row.Actor);
        var wide = Put(new Image(), 10, 100, parent: row.Actor);
        wide.Actor.Add(new LayoutElement { Grow = 1 });
        var grid = Put(new GridLayout { CellSize = new(100), Spacing = new(10), FitsHeight = true }, 330, 0);
        for (var i = 0; i < 4; i++) Put(new Image(), 1, 1, parent: grid.Actor);
        LayoutPart.ArrangeNow();
        // The row leaves 500 - 100 - 20 = 380. In the grid three cells and two gaps take 320 of
        // 330, so the fourth cell opens a second line, its centre 100 + 10 + 50 below the top.
        Assert.Equal(380, wide.Rect.Width);
        Assert.Equal(210, grid.Rect.Height);
        Assert.Equal(new(50, -160), grid.Actor.Children[3].Rect.AnchoredPosition);
    }

    /// <summary>
    /// Three children and two gaps make 310, which is 210 more than before. Held at the top the
    /// upper edge stays, held in the middle it rises by half, 105, and held at the bottom by all
    /// 210.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(0.5f, 105)]
    [InlineData(0, 210)]
    public void A_layout_that_fits_its_children_grows_away_from_the_edge_that_holds_it(float anchor, float lift)
    {
        var column = Put(new VerticalLayout { FitsHeight = true, Spacing = 10 }, 100, 100);
        column.Rect.Anchor = new(0.5f, anchor);
        var top = column.Rect.OffsetMax.Y;
        for (var i = 0; i < 3; i++) Put(new Image(), 100, 96.666664f, parent: column.Actor);
        LayoutPart.ArrangeNow();
        Assert.Equal(310, column.Rect.Height, 0.1f);
        Assert.Equal(top + lift, column.Rect.OffsetMax.Y, 0.1f);
    }
}
