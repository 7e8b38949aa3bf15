/*
 * Checks paged views, carousels, choice strips and tabs by where their content stops and what they
 * tell. The callback under test writes page numbers into told, which begins empty in each test
 * case. Page n has its content at minus n times the page width, which PlaceOf reads. Slides take
 * time, so most steps wait half a second before the next input or check.
 */
using Kiln;

namespace Vesk.Tests;

public sealed class TabTests : UiTest
{
    readonly List<int> told = [];

    SnapScrollRect Pages(int count)
    {
        var pages = Ui.Pages([.. Enumerable.Range(0, count).Select(i => Ui.Group("Page " + i))]);
        pages.On(Canvas.Actor).Pin(Corner.Middle, 0, 0, 1000, 800);
        pages.OnValueChanged = told.Add;
        Step();
        return pages;
    }

    static float PlaceOf(SnapScrollRect pages) => pages.ScrollView.Content.AnchoredPosition.X;

    [Theory]
    [InlineData(-450, 40, 0)]
    [InlineData(-560, 40, 1)]
    [InlineData(-150, 3, 1)]
    [InlineData(300, 3, 0)]
    public void A_drag_ends_on_the_nearest_page_and_a_flick_on_the_next(float way, int frames, int page)
    {
        var pages = Pages(3);
        Finger.Press(pages);
        Finger.MoveBy(new(way, 0), frames);
        // A finger that rests before it lets go makes no flick, so only the distance counts: 450
        // of 1000 falls back to page 0, 560 goes on to page 1. The quick drags skip the rest, and
        // 150 is enough.
        if (frames > 10) StepSeconds(0.5);
        Finger.Release();
        StepSeconds(0.5);
        Assert.Equal((page, -1000f * page), (pages.XIndex, PlaceOf(pages)));
        // Told once even if the view returns to the page it came from.
        Assert.Equal([page], told);
    }

    /// <summary>In a wide window there is room for a drag over more pages than there are.</summary>
    [Theory]
    [InlineData(-1300, 1), InlineData(1300, 2), InlineData(4100, 2), InlineData(-7100, 1)]
    public void Pages_that_go_round_have_no_end(float way, int page)
    {
        var pages = Pages(3);
        pages.IsRound = true;
        Finger.Press(pages);
        Finger.MoveBy(new(way, 0), 40);
        StepSeconds(0.5);
        Finger.Release();
        StepSeconds(0.5);
        // Three pages repeat: 1300 to the right is nearest to page -1, which is 2, and 7100 to the
        // left is nearest to page 7, which is 1. The content itself is brought back among the real
        // pages.
        Assert.Equal((page, -1000f * page), (pages.XIndex, PlaceOf(pages)));
    }

    [Fact]
    public void Pages_that_go_round_do_so_however_far_a_wheel_takes_them()
    {
        var pages = Pages(3);
        pages.IsRound = true;
        Host.Input.Wheel(pages.Rect.ScreenCenter(), new(0, 5));
        StepSeconds(0.5);
        // Five notches go back five pages from 0, and -5 + 6 is page 1. The pages passed on the
        // way are not told.
        Assert.Equal([1], told);
    }

    [Fact]
    public void Another_page_may_be_asked_for_during_a_slide()
    {
        var pages = Pages(4);
        pages.ScrollTo(3, -1);
        StepSeconds(0.08);
        // Comes while the slide to page 3 is still running. That slide is dropped without a word,
        // and only page 1 is told.
        pages.ScrollTo(1, -1);
        StepSeconds(0.5);
        Assert.Equal([1], told);
        Assert.Equal(-1000, PlaceOf(pages));
        pages.ScrollImmediate(2, -1);
        Step();
        // An immediate move changes the place but tells nobody, so the count stays at 1.
        Assert.Equal((1, -2000f), (told.Count, PlaceOf(pages)));
    }

    [Fact]
    public void A_carousel_is_turned_by_its_arrows_and_by_the_finger()
    {
        var carousel = Ui.Carousel(Ui.Group("A"), Ui.Group("B"), Ui.Group("C")).On(Canvas.Actor);
        carousel.Turned = told.Add;
        Step();
        Assert.False(carousel.Back.Actor.ActiveSelf);
        Finger.Click(carousel.Next);
        StepSeconds(0.5);
        // 400 is less than half a page; the three frames make it a flick.
        Finger.Drag(carousel, new(-400, 0), 3);
        StepSeconds(0.5);
        Assert.Equal([1, 2], told);
        Assert.Equal((2, 2, false), (carousel.Page, carousel.Dots.Current, carousel.Next.Actor.ActiveSelf));
        carousel.Show(0);
        // Show sets the dots at once, and Turned stays silent, since no user turned the page.
        Assert.Equal((2, 0), (told.Count, carousel.Dots.Current));

        var early = Ui.Carousel(Ui.Group("A"), Ui.Group("B"));
        // Asked for before the carousel is on a canvas, so the wish must last until the pages have
        // their width of 1080.
        early.Show(1);
        early.On(Canvas.Actor);
        Step(2);
        Assert.Equal(-1080, PlaceOf(early.Pages));
    }

    [Fact]
    public void What_stands_in_the_middle_of_a_strip_is_chosen()
    {
        var chips = Enumerable.Range(0, 8).Select(_ => Ui.ColorParts()).ToArray();
        var strip = Ui.ChoiceStrip(116, 14, chips).On(Canvas.Actor).Pin(Corner.Middle, 0, 0, 1000, 150);
        strip.Pages.ScrollImmediate(3, -1);
        // Set after the strip was put on chip 3, so told holds only the click and the drag.
        strip.Pages.OnTurn = told.Add;
        Step(2);
        float MiddleOf(int chip) => chips[chip].Rect.ScreenCenter().X;
        Assert.Equal(270, MiddleOf(3), 0.1f);
        Finger.Click(chips[5]);
        StepSeconds(0.5);
        Assert.Equal(270, MiddleOf(5), 0.1f);
        // Dragging to the right goes back: three chips from 5 is 2.
        Finger.Drag(strip, new(3 * 116, 0), 40);
        StepSeconds(0.5);
        Assert.Equal([5, 2], told);
    }

    [Fact]
    public void Tabs_keys_wheel_and_swipes_over_a_list_turn_the_same_pages()
    {
        var list = Ui.List(entries: [.. Enumerable.Range(0, 30).Select(_ => Ui.Card())]);
        var tabs = Ui.TabPages(Ui.TabBar("A", "B", "C"), list.Actor, Ui.Group("B"), Ui.Group("C")).On(Canvas.Actor);
        tabs.TabChangeAction = told.Add;
        Step();
        // Starts on the list, which scrolls up and down, but goes mostly sideways, so the pages
        // take it.
        Finger.Drag(list, new(-300, 20), 3);
        StepSeconds(0.5);
        Assert.Equal(1, tabs.NowNum);
        Host.Input.KeyDown(Key.Right);
        Host.Input.KeyUp(Key.Right);
        StepSeconds(0.5);
        Host.Input.Wheel(tabs.Pages.Rect.ScreenCenter(), new(0, 1));
        StepSeconds(0.5);
        Finger.Click(tabs.Bar.Tabs[2]);
        Step(3);
        // Clicked while the slide to page 2 is still under way. Page 2 is told all the same,
        // because a tab reports when it is clicked.
        Finger.Click(tabs.Bar.Tabs[0]);
        StepSeconds(0.5);
        Assert.Equal([1, 2, 1, 2, 0], told);
        Assert.Equal(0, PlaceOf(tabs.Pages));
    }

    [Fact]
    public void The_open_tab_is_silent_where_it_shall_be()
    {
        var heard = new List<string>();
        UiSound.Player = heard.Add;
        var bar = Ui.TabBar("A", "B").On(Canvas.Actor);
        bar.IsOpenSilent = true;
        Step();
        // Tab 0 is open from the start and the second click on 1 finds it open, so only the first
        // click on 1 makes a sound.
        foreach (var tab in (int[])[0, 1, 1])
        {
            Finger.Click(bar.Tabs[tab]);
            StepSeconds(0.5);
        }
        // The player is shared by the whole program and would go on writing into this test's list.
        UiSound.Player = null;
        Assert.Equal([UiSound.Press], heard);
    }

    [Fact]
    public void A_page_can_be_asked_for_before_its_screen_opens()
    {
        TabController.TabDefaultValue(1);
        var tabs = Ui.TabPages(Ui.TabBar("A", "B"), Ui.Group("A"), Ui.Group("B")).On(Canvas.Actor);
        Step(2);
        Assert.Equal(1, tabs.NowNum);
        TabController.TabDefaultValue(0);
        // With tabs on the screen the wish takes effect at once, without a frame. After they are
        // destroyed the same call must not log an error.
        Assert.Equal(0, tabs.NowNum);
        tabs.Actor.Destroy();
        TabController.TabDefaultValue(1);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_long_name_takes_room_from_the_tabs_beside_it()
    {
        var bar = Ui.TabBar([.. "Duelo Entrenamiento Extras Estadio".Split(' ').Select(name => Ui.Tab(name, Icons.Ball))]).On(Canvas.Actor);
        Step();
        var labels = bar.Tabs.Select(tab => tab.Get<TabFace>()!.Label).ToArray();
        // Each label must get the width its text asks for, with half a unit for rounding.
        Assert.All(labels, label => Assert.True(label.Rect.Width > label.PreferredWidth - 0.5f, $"\"{label.Text}\" had to shrink."));
        // The widths and the three gaps of 14 still add up to the bar, so a long name gains room
        // only at its neighbours' cost.
        Assert.Equal(bar.Rect.Width, bar.Tabs.Sum(tab => tab.Rect.Width) + 3 * 14, 1f);
    }
}
