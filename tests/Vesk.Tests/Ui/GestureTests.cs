/*
 * Plays finger moves on cards and lists and checks which gesture callbacks they cause. Most tests
 * put a component on a page made by Page, let a frame pass, then press, move and release.
 * Callbacks write words into one shared list, whose order and content are compared at the end. The
 * interesting limits are those of distance, time, and which component gets a touch that several
 * could claim.
 */
using System.Numerics;
using Kiln;
using Vesk.Content;

namespace Vesk.Tests;

public sealed class GestureTests : UiTest
{
    /// <summary>
    /// The test framework creates a new instance for each test and each data row, so the list
    /// starts empty.
    /// </summary>
    readonly List<string> told = [];

    Actor Page()
    {
        var page = Ui.Card(1000, 1800);
        page.On(Canvas.Actor).Pin(Corner.Middle);
        return page.Actor;
    }

    /// <summary>
    /// Returns the gesture itself, so it can wrap the call that adds it to an actor.
    /// </summary>
    T Follow<T>(T flick) where T : OriginalFlickGesture
    {
        flick.OnUpComplete = () => told.Add("up");
        flick.OnDownComplete = () => told.Add("down");
        flick.OnLeftComplete = () => told.Add("left");
        flick.OnRightComplete = () => told.Add("right");
        return flick;
    }

    /// <summary>
    /// 150 units within 10 frames count, while 21 frames are too slow and 90 units too short. The
    /// longer axis decides the direction, so (60, 150) is up and (-150, 20) is left.
    /// </summary>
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
        // The move is spread over two frames fewer than the row names: 8 for 10 and 19 for 21.
        Finger.MoveBy(new(x, y), frames - 2);
        Finger.Release();
        Assert.Equal(expected, string.Join(' ', told));
    }

    /// <summary>
    /// The list fills the page and takes the touch first. The flick is told just when IgnoreRaycast
    /// is set, and the list is dragged in both cases.
    /// </summary>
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
        // After the release the list may glide on, so its end is counted late and has to come
        // exactly once.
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
        // The flick closes the panel, and the root is hidden when that motion is over. Right after
        // the drag it must therefore still be active.
        body.Add(new FlickCloseWindow { BaseWindow = panel, CloseObj = root });
        panel.Open();
        StepSeconds(0.4);
        Finger.Drag(panel, new(0, -400));
        Assert.True(root.ActiveSelf);
        StepSeconds(0.3);
        Assert.False(root.ActiveSelf);
        Assert.True(panel.IsClose());
    }

    /// <summary>
    /// A pull of 200 units shows the mark but closes nothing. A pull of 700 that is held must close
    /// exactly once.
    /// </summary>
    [Theory]
    [InlineData(-200, 0)]
    [InlineData(-700, 1)]
    public void A_list_pulled_far_beyond_its_top_closes_its_screen(float way, int expected)
    {
        var list = Ui.List(16, 36, Ui.Card(900, 3000)).On(Canvas.Actor);
        var closings = 0;
        Ui.PullClose(list, () => closings++);
        Step(2);
        Finger.Press(new Vector2(270, 800));
        Finger.MoveBy(new(0, way), 20);
        var mark = list.Actor.GetInChildren<PullClose>()!;
        Assert.InRange(mark.Group.Alpha, 0.3f, 1);
        // Reaching the distance isn't enough to close at once, even for the far pull.
        Assert.Equal(0, closings);
        if (expected > 0)
        {
            StepSeconds(0.6);
            Save("PullClose");
            StepSeconds(0.5);
            // Holding lets the circle swell to one and a half times its size while it fades out.
            Assert.Equal((1.5f, 0f), (mark.Circle.Transform.LocalScale.X, mark.Circle.Alpha));
        }
        Finger.Release();
        StepSeconds(1);
        Assert.Equal((expected, 0f), (closings, mark.Group.Alpha));
    }

    /// <summary>
    /// The way is the same 700 units that close a screen elsewhere, but it takes 6 frames instead
    /// of 20 and the finger lets go at once.
    /// </summary>
    [Fact]
    public void A_flick_back_to_the_top_closes_nothing()
    {
        var list = Ui.List(16, 36, Ui.Card(900, 3000)).On(Canvas.Actor);
        Ui.PullClose(list, () => told.Add("close"));
        Step(2);
        Finger.Press(new Vector2(270, 800));
        Finger.MoveBy(new(0, -700), 6);
        Finger.Release();
        StepSeconds(1);
        Assert.Empty(told);
    }

    /// <summary>
    /// The start is told once the finger has rested for a second, the end at each release, even
    /// without a start. The second after the release shows that no late start follows.
    /// </summary>
    [Theory]
    [InlineData(0.5, "end")]
    [InlineData(1.1, "start end")]
    public void A_hold_is_told_after_a_second_and_each_release(double seconds, string expected)
    {
        var item = Ui.Card(200, 200).On(Page()).Pin(Corner.Middle);
        item.Actor.Add(new LongPointer { OnStartLongPointer = () => told.Add("start"), OnEndLongPointer = () => told.Add("end") });
        Step();
        Finger.Press(item);
        StepSeconds(seconds);
        Finger.Release();
        StepSeconds(1);
        Assert.Equal(expected, string.Join(' ', told));
    }

    /// <summary>
    /// The button lies above the page and receives the press, yet the gesture on its parent must
    /// still see the flick.
    /// </summary>
    [Theory]
    [InlineData(0, -300, "down")]
    [InlineData(0, 300, "up")]
    [InlineData(-300, 40, "left")]
    [InlineData(300, 40, "right")]
    public void A_flick_counts_also_when_it_begins_on_a_button(float x, float y, string expected)
    {
        var page = Page();
        var button = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, "Shoot").On(page).Pin(Corner.Middle);
        var flick = page.Add(new SimpleFlickGesture());
        flick.OnUpComplete = _ => told.Add("up");
        flick.OnDownComplete = _ => told.Add("down");
        flick.OnLeftComplete = _ => told.Add("left");
        flick.OnRightComplete = _ => told.Add("right");
        Step();
        Finger.Drag(button, new(x, y), 6);
        Assert.Equal(expected, string.Join(' ', told));
    }

    [Fact]
    public void A_held_item_is_picked_up_and_hangs_beside_the_finger()
    {
        var item = Ui.Card(200, 200).On(Page()).Pin(Corner.Middle);
        var drag = item.Actor.Add(new LongPointerDraggable { OnDragStart = (_, _) => told.Add("start"), OnDragEnd = (_, _) => told.Add("end") });
        Step();
        Finger.Press(item);
        // Moving before the second is over spoils the hold, so waiting longer afterwards doesn't
        // pick the item up.
        Finger.MoveBy(new(0, 300), 3);
        StepSeconds(1.1);
        Finger.Release();
        Assert.Empty(told);

        Finger.Press(item);
        StepSeconds(1.1);
        Finger.MoveBy(new(100, -250), 5);
        // The item follows the finger by (100, -250) and hangs 30 units right of it and above it,
        // which gives (130, -220).
        Assert.Equal(new(130, -220), item.Rect.AnchoredPosition, new Near());
        Finger.Release();
        Assert.Equal("start end", string.Join(' ', told));
        Assert.False(drag.IsActive);
    }

    [Fact]
    public void A_rectangle_can_be_moved_with_the_finger()
    {
        var item = Ui.Card(200, 200).On(Page()).Pin(Corner.Middle);
        item.Actor.Add(new EzDraggable());
        Step();
        Finger.Press(item);
        Finger.MoveBy(new(0, 40), 2);
        // Measured after a first small move, so whatever the drag swallows at its beginning
        // doesn't enter the difference.
        var before = item.Rect.AnchoredPosition;
        Finger.MoveBy(new(120, -80), 12);
        Assert.Equal(new(120, -80), item.Rect.AnchoredPosition - before, new Near());
    }

    /// <summary>The screen has fewer pixels than the canvas has units.</summary>
    sealed class Near : IEqualityComparer<Vector2>
    {
        /// <summary>
        /// Rounding to whole pixels can shift a position slightly, so a distance below 2 units
        /// counts as equal.
        /// </summary>
        public bool Equals(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 2;

        /// <summary>
        /// Equal vectors must have equal hashes, and with a tolerance just a constant can ensure
        /// that.
        /// </summary>
        public int GetHashCode(Vector2 vector) => 0;
    }
}
