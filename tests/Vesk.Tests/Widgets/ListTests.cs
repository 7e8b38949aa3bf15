/*
 * Checks which entries a scrolling list fills, where its cells stand, and how wheel, keys and a
 * grid with headers behave. Rows builds an endless list whose fill callback writes each index into
 * filled, and MoveTo clears that record before it moves the content, so filled holds just what the
 * last move caused. The numbers follow from rows of 100 in a view of 600, where the furthest place
 * is the content's height less 600.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Tests;

public sealed class ListTests : UiTest
{
    readonly List<int> filled = [];

    /// <summary>Rows of 100 in a view of 600: nine cells.</summary>
    InfiniteScroll Rows(int max, int columns = 1)
    {
        var list = Ui.InfiniteList(() => Ui.Card(300, 100), (index, _) => filled.Add(index), columns, spacing: 0, padding: 0);
        list.On(Canvas.Actor).Pin(Corner.Middle, 0, 0, 1000, 600);
        list.Init(max);
        Step();
        return list;
    }

    void MoveTo(InfiniteScroll list, float place)
    {
        filled.Clear();
        list.View.Content.AnchoredPosition = new(0, place);
        // The list takes notice of the new place during the frame, so filled may be read only
        // after this.
        Step();
    }

    [Fact]
    public void A_cell_comes_in_again_two_lines_after_it_has_left_and_returns_at_once()
    {
        var list = Rows(1000);
        Assert.Equal(Enumerable.Range(0, 9), filled);
        MoveTo(list, 200);
        Assert.Empty(filled);
        MoveTo(list, 200.5f);
        Assert.Equal([9], filled);
        MoveTo(list, 101);
        Assert.Empty(filled);
        MoveTo(list, 99);
        Assert.Equal([0], filled);
        MoveTo(list, -150);
        Assert.Equal((0, 0), (filled.Count, list.CurrentItemNo));
    }

    [Fact]
    public void A_line_is_there_as_soon_as_its_edge_can_be_seen()
    {
        var list = Ui.InfiniteList(() => Ui.Card(300, 100), (index, _) => filled.Add(index), spacing: 10, padding: 30).On(Canvas.Actor).Pin(Corner.Middle, 0, 0, 1000, 600);
        list.Init(100);
        Step();
        // Coming from far below matters: on the way down a line keeps its cell for a while after
        // leaving, and nothing would be filled at 569.
        MoveTo(list, 1000);
        // The fifth line ends 30 + 5 * 110 - 10 below the top.
        MoveTo(list, 571);
        Assert.Equal(5, list.CurrentItemNo);
        MoveTo(list, 569);
        Assert.Equal([4], filled);
    }

    [Theory]
    [InlineData(50_000, 498)]
    [InlineData(99_400, 991)]
    public void A_leap_fills_each_cell_once(float place, int first)
    {
        var list = Rows(1000);
        MoveTo(list, place);
        Assert.Equal(Enumerable.Range(first, 9), filled);
        Assert.Equal(Enumerable.Range(first, 9).Select(index => -index * 100f - 50), list.ItemList.Select(cell => cell.Rect.AnchoredPosition.Y));
    }

    [Fact]
    public void A_list_stays_where_it_is_when_entries_go_and_begins_anew_for_others()
    {
        var list = Rows(100);
        MoveTo(list, 3000);
        list.Refresh(50);
        Step();
        // Fifty rows are 5000 high and allow places up to 4400, so 3000 can stay.
        Assert.Equal((3000, 5000), (list.View.Content.AnchoredPosition.Y, list.View.Content.Height));
        MoveTo(list, 4400);
        list.Refresh(30);
        // Thirty rows are 3000 high, so 4400 is pulled back to 2400, and the last cell holds entry
        // 29. This holds at once, without a frame.
        Assert.Equal((2400, 29), (list.View.Content.AnchoredPosition.Y, list.CurrentItemNo + list.ItemList.Count() - 1));
        list.Refresh(4);
        // Four rows are lower than the view, which leaves 0 as the only place.
        Assert.Equal((0, 4), (list.View.Content.AnchoredPosition.Y, list.ItemList.Count()));
        list.Init(7);
        Step();
        Assert.Equal((0, 7), (list.View.Content.AnchoredPosition.Y, list.ItemList.Count()));
        // Nine cells were in use before; those beyond the seven entries must not stay visible.
        Assert.Equal(7, list.View.Content.Actor.Children.Count(cell => cell.ActiveSelf));
    }

    [Fact]
    public void Entries_stand_side_by_side_and_the_last_line_may_be_short()
    {
        var list = Rows(8, columns: 3);
        // Eight entries in three columns make lines of 3, 3 and 2. The last two stand in the first
        // two columns, and the short line still counts as 100 of the height.
        Assert.Equal([new Vector2(-300, -250), new Vector2(0, -250)], list.ItemList.TakeLast(2).Select(cell => cell.Rect.AnchoredPosition));
        Assert.Equal(300, list.View.Content.Height);
    }

    [Fact]
    public void Wheel_and_keys_scroll_a_list_that_nothing_covers()
    {
        var list = Rows(1000);
        float Place() => list.View.Content.AnchoredPosition.Y;
        Host.Input.Wheel(list.Rect.ScreenCenter(), new(0, -2));
        StepSeconds(1);
        // Two notches of the wheel go 320 down, 160 each. PageDown then goes 540, nine tenths of
        // the view, so some of the old page stays in sight.
        Assert.Equal(320, Place(), 1f);
        Scroll(Key.PageDown);
        Assert.Equal(320 + 540, Place(), 1f);
        Scroll(Key.End);
        Assert.Equal(99_400, Place(), 1f);
        // Put on the canvas after the list, the card lies over it, and Home must no longer reach
        // the list.
        Ui.Card(1000, 1000).On(Canvas.Actor).Pin(Corner.Middle);
        Scroll(Key.Home);
        Assert.Equal(99_400, Place(), 1f);
    }

    [Fact]
    public void A_list_of_ready_entries_has_the_same_keys_and_shows_where_it_is()
    {
        var list = Ui.List(0, 0, [.. Enumerable.Range(0, 50).Select(_ => Ui.Card(300, 100))]).On(Canvas.Actor).Pin(Corner.Middle, 0, 0, 1000, 600);
        Step();
        Scroll(Key.PageDown);
        Assert.Equal(540, list.Content.AnchoredPosition.Y, 1f);
        // The bar stands at 1 at the top and falls towards 0: 540 of 5000 - 600 is about 0.12,
        // which leaves 0.88.
        Assert.InRange(list.VerticalBar!.Value, 0.85f, 0.9f);
    }

    [Fact]
    public void Headers_have_lines_of_their_own_and_can_be_scrolled_to()
    {
        var view = Ui.ScrollArea().On(Canvas.Actor).Pin(Corner.Middle, 0, 0, 700, 200);
        var layout = view.Content.Actor.Add(new OriginalLayoutGroup { CellSize = new(200, 100) });
        Component Entry(float width, float height) => Ui.Card(width, height);
        Component[] entries = [Entry(700, 60), Entry(200, 100), Entry(200, 100), Entry(200, 100), Entry(200, 100), Entry(700, 60), Entry(200, 100)];
        for (var i = 0; i < entries.Length; i++) layout.Add(entries[i], header: i is 0 or 5);
        layout.CalcLayout();
        // Three cells of 200 fill 600 of the 700, so the lines begin 50 from the edge. The second
        // header comes after 60 + 2 * 100, its middle at 260 + 30.
        Vector2[] places = [new(350, -30), new(150, -110), new(350, -110), new(550, -110), new(150, -210), new(350, -290), new(150, -370)];
        Assert.Equal(places, entries.Select(entry => entry.Rect.AnchoredPosition));
        Assert.Equal(420, view.Content.Height);

        view.VerticalPosition = layout.GetHeaderNormalizePosition(1);
        // The second header begins at 260, but content of 420 in a view of 200 can go no further
        // than 220.
        Assert.Equal(220, view.Content.AnchoredPosition.Y, 0.1f);
        // Entry 4 was alone in its line, so the line vanishes and the header behind it moves up by
        // 100.
        layout.Remove(entries[4].Actor);
        layout.CalcLayout();
        Assert.Equal(new(350, -190), entries[5].Rect.AnchoredPosition);
    }

    [Fact]
    public void A_mirrored_layout_begins_inside_its_corner()
    {
        var content = Ui.Card(700, 400).On(Canvas.Actor);
        var layout = content.Actor.Add(new OriginalLayoutGroup { CellSize = new(200, 100), StartCorner = Corner.BottomRight });
        var cell = Ui.Card(200, 100);
        cell.Rect.Pivot = Corner.TopLeft;
        layout.Add(cell);
        layout.CalcLayout();
        // Measured from the bottom right corner to the cell's top left: its right edge is at -250
        // + 200 = -50, the margin of a centred line, and its lower edge at 0.
        Assert.Equal(new(-250, 100), cell.Rect.AnchoredPosition);
    }

    void Scroll(Key key)
    {
        Press(key);
        // Press has already stepped 0.4 seconds; the rest lets the slide come to its end.
        StepSeconds(0.6);
    }
}
