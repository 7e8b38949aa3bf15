using System.Numerics;
using Kiln;
using Vesk.Content;

namespace Vesk.Tests;

public sealed class GestureTests : UiTest
{
    readonly List<string> told = [];

    Actor Page()
    {
        var page = Ui.Card(1000, 1800);
        page.On(Canvas.Actor).Pin(Corner.Middle);
        return page.Actor;
    }

    T Follow<T>(T flick) where T : OriginalFlickGesture
    {
        flick.OnUpComplete = () => told.Add("up");
        flick.OnDownComplete = () => told.Add("down");
        flick.OnLeftComplete = () => told.Add("left");
        flick.OnRightComplete = () => told.Add("right");
        return flick;
    }

    [Theory]
    [InlineData(0, -150, 10, "down")]
    [InlineData(60, 150, 10, "up")]
    [InlineData(-150, 20, 10, "left")]
    [InlineData(150, 0, 10, "right")]
    [InlineData(0, -150, 21, "")]
    [InlineData(0, -90, 10, "")]
    public void A_flick_is_quick_and_far(float x, float y, int frames, string expected)
    {
        Follow(Page().Add(new OriginalFlickGesture()));
        Step();
        Finger.Press(new Vector2(270, 480));
        Finger.MoveBy(new(x, y), frames - 2);
        Finger.Release();
        Assert.Equal(expected, string.Join(' ', told));
    }

    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "down")]
    public void A_flick_on_a_list_moves_the_list_unless_it_is_told_otherwise(bool ignoresRaycast, string expected)
    {
        var page = Page();
        Follow(page.Add(new OriginalFlickGesture { IgnoreRaycast = ignoresRaycast }));
        var content = Ui.Card(900, 4000).Pin(Corner.Top);
        var view = Actor.WithRect("List", rect => rect.Fill());
        content.On(view);
        view.SetParent(page);
        var list = view.Add(new DraggableScrollView { Content = content.Rect });
        var ends = 0;
        list.OnScrollEnd = () => ends++;
        Step();
        Finger.Press(new Vector2(270, 480));
        Finger.MoveBy(new(0, -300), 6);
        Assert.True(list.Dragging);
        Finger.Release();
        Assert.Equal(expected, string.Join(' ', told));
        StepSeconds(3);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_window_closes_by_a_flick_downwards_and_is_hidden_afterwards()
    {
        var root = Ui.Group("Window");
        root.SetParent(Canvas.Actor);
        var body = Page();
        body.SetParent(root);
        var panel = Ui.Panel(body);
        body.Add(new FlickCloseWindow { BaseWindow = panel, CloseObj = root });
        panel.Open();
        StepSeconds(0.4);
        Finger.Drag(panel, new(0, -400));
        Assert.True(root.ActiveSelf);
        StepSeconds(0.3);
        Assert.False(root.ActiveSelf);
        Assert.True(panel.IsClose());
    }
}
