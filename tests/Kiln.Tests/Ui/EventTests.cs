/*
 * Checks who receives touches and keys when buttons, lists, masks, canvases and blockers lie over
 * each other. Teller buttons write their pointer events to Told, and a test compares that list or
 * looks for a click in it. Touches come from a TestPointer that steps the host through its
 * callback, keys go to Host.Input and need a step afterwards. As quick clicks on one place can
 * count as a double click, some tests let half a second pass between them.
 */
using System.Numerics;

namespace Kiln.Tests;

public sealed class EventTests : UiTest
{
    /// <summary>
    /// The overrides do not call the base handlers, so a Teller only tells. The test of IsHeld uses
    /// a plain Button instead.
    /// </summary>
    sealed class Teller(List<string> told, string name) : Button
    {
        public override void OnPointerDown(PointerEvent e) => told.Add($"{name} down");
        public override void OnPointerUp(PointerEvent e) => told.Add($"{name} up");
        public override void OnPointerClick(PointerEvent e) => told.Add($"{name} click");
    }

    readonly TestPointer pointer;

    public EventTests() => pointer = new(() => Step());

    Teller PutButton(string name, float x = 0, float y = 0, Actor? parent = null) => Put(new Teller(Told, name), 200, 100, x, y, parent);

    Canvas AddCanvas(int order) => Scene.Add(Actor.WithRect($"Canvas {order}")).Add(new Canvas { Order = order });

    [Fact]
    public void A_click_is_released_where_it_was_pressed_and_comes_after_the_up()
    {
        var (button, other) = (PutButton("a"), PutButton("b", 400));
        pointer.Click(button);
        Assert.Equal(["a down", "a up", "a click"], Told);

        Told.Clear();
        // The up goes to the button that was pressed, although the pointer is over the other one,
        // which hears nothing.
        pointer.Press(button);
        pointer.MoveTo(other);
        pointer.Release();
        Assert.Equal(["a down", "a up"], Told);
    }

    [Fact]
    public void The_second_half_of_a_double_click_presses_nothing_that_was_not_there()
    {
        var asks = PutButton("asks");
        for (var i = 0; i < 2; i++) pointer.Click(asks);
        Assert.Equal(2, Told.Count(told => told == "asks click"));
        // It lies exactly over "asks", which has just been clicked. The click that follows at once
        // and the one 0.3 s later reach neither button; after another 0.2 s the new button can be
        // pressed.
        var answer = PutButton("answer");
        Told.Clear();
        pointer.Click(answer);
        StepSeconds(0.3);
        pointer.Click(answer);
        Assert.Empty(Told);
        StepSeconds(0.2);
        pointer.Click(answer);
        Assert.Equal("answer click", Told[^1]);

        // Its own guard of 0.8 s outlasts the 0.6 s waited here, so the tap does not pay. Enter
        // does so a step later: the guard holds back touches, not the key.
        Put(new TapGesture { Tapped = () => Told.Add("paid"), GuardSeconds = 0.8 }, 400, 400).Actor.Add(new KeyRole(KeyMeaning.Confirm));
        StepSeconds(0.6);
        pointer.Click(answer);
        Assert.DoesNotContain("paid", Told);
        Host.Input.KeyDown(Key.Enter);
        Step();
        Assert.Equal("paid", Told[^1]);
    }

    [Fact]
    public void A_drag_that_the_list_takes_is_no_click_of_its_cell()
    {
        var content = Actor.WithRect("Content", rect => rect.Place(new(0.5f, 1), Vector2.Zero, new(400, 2000)));
        var list = Put(new ScrollView { Content = content.Rect }, 400, 600);
        list.Actor.With(content);
        var cell = PutButton("cell", 0, 800, content);

        // 12 units are still a click and leave the list where it is. With 100 the list takes the
        // drag over, and the cell gets its up but no click.
        pointer.Drag(cell, new(0, 12));
        Assert.Equal(["cell down", "cell up", "cell click"], Told);
        Assert.Equal(0, content.Rect.AnchoredPosition.Y);

        Told.Clear();
        pointer.Drag(cell, new(0, 100));
        Assert.Equal(["cell down", "cell up"], Told);
        Assert.True(content.Rect.AnchoredPosition.Y > 50);
    }

    [Fact]
    public void A_swipe_across_a_list_moves_the_pages_around_it()
    {
        ScrollView PutView(Vector2 content, bool isHorizontal, Actor? parent = null)
        {
            var inner = Actor.WithRect("Content", rect => rect.Place(new(0, 1), Vector2.Zero, content));
            var view = Put(new ScrollView { Content = inner.Rect, IsHorizontal = isHorizontal, IsVertical = !isHorizontal }, 600, 600, parent: parent);
            view.Actor.With(inner);
            return view;
        }
        var pages = PutView(new(1800, 600), isHorizontal: true);
        var list = PutView(new(600, 3000), isHorizontal: false, pages.Content.Actor);
        // The pages are 600 wide in a content of 1800, so -600 from the middle is the first page,
        // the one in view.
        list.Rect.AnchoredPosition = new(-600, 0);
        pointer.Press(list);
        // The move is mostly sideways, so the inner list, which scrolls only vertically, leaves it
        // to the pages around it. The drag after it is mostly upright and stays with the list.
        pointer.MoveBy(new(-100, 10), 4);
        Assert.Equal(0, list.Content.AnchoredPosition.Y);
        Assert.True(pages.Content.AnchoredPosition.X < -50);
        pointer.Release();
        pointer.Drag(list, new(10, 100));
        Assert.True(list.Content.AnchoredPosition.Y > 50);
    }

    [Fact]
    public void What_is_switched_off_takes_the_touch_and_does_nothing()
    {
        PutButton("behind");
        var group = Put(new CanvasGroup(), 400, 400);
        var button = PutButton("front", parent: group.Actor);

        // A button that is off still covers what lies behind it, whether it or its group was
        // switched off. Only without BlocksTouches does the group let the touch through.
        button.Interactable = false;
        pointer.Click(button);
        Assert.DoesNotContain("front click", Told);
        Assert.DoesNotContain("behind click", Told);

        (button.Interactable, group.Interactable) = (true, false);
        pointer.Click(button);
        Assert.DoesNotContain("front click", Told);
        Assert.DoesNotContain("behind click", Told);

        group.BlocksTouches = false;
        StepSeconds(0.5);
        pointer.Click(button);
        Assert.Contains("behind click", Told);
    }

    [Fact]
    public void The_order_of_canvases_holds_over_all_scenes_and_for_those_on_others()
    {
        var front = AddCanvas(5);
        PutButton("front", parent: front.Actor);
        var back = PutButton("back");
        pointer.Click(back);
        Assert.Contains("front click", Told);

        Told.Clear();
        // This canvas lies inside the usual one, which is behind "front". By sorting alone it is
        // ordered by its own 30000 and comes before the 5.
        var list = Put(new Canvas { SortsAlone = true, Order = 30000 }, 300, 300);
        PutButton("list", parent: list.Actor);
        StepSeconds(0.5);
        pointer.Click(back);
        Assert.Contains("list click", Told);

        Told.Clear();
        (list.Enabled, front.Enabled) = (false, false);
        StepSeconds(0.5);
        pointer.Click(back);
        Assert.Contains("back click", Told);
    }

    [Fact]
    public void A_blocker_stops_touches_keys_text_and_gestures_behind_its_canvas_and_nothing_in_front()
    {
        var close = PutButton("behind");
        close.Actor.Add(new KeyRole(KeyMeaning.Leave));
        close.Actor.Add(new TapGesture { Tapped = () => Told.Add("tap") });
        var field = Put(new TextField { Label = Put(new Label(), 300, 80, 0, 300) }, 300, 80, 0, 300);
        var error = PutButton("error", 0, -300, AddCanvas(20).Actor);
        field.Focus();
        Step();

        pointer.Press(close);
        // The blocker arrives while the button is pressed. The button gets its up in the next
        // step, before the pointer is released, and so never a click.
        var blocker = AddCanvas(10).Actor.Add(new InputBlocker());
        Step();
        Assert.Equal(["behind down", "behind up"], Told);
        pointer.Release();

        Told.Clear();
        // Order 10 lies between the usual canvas and the error's 20. Touch, Escape, text and held
        // keys are kept from what is behind, even from the field that has the focus, while the
        // error still works.
        pointer.Click(close);
        Host.Input.KeyDown(Key.Escape);
        Host.Input.Text("x");
        Host.Input.KeyDown(Key.A);
        Step();
        Assert.Empty(Told);
        Assert.Empty(field.Text);
        Assert.False(Input.IsHeld(Key.A));
        pointer.Click(error);
        Assert.Contains("error click", Told);

        blocker.Enabled = false;
        Told.Clear();
        pointer.Click(close);
        // The gesture's tap comes after the button's click. The Escape from before adds no click
        // of its own.
        Assert.Equal(["behind down", "behind up", "behind click", "tap"], Told);
    }

    [Fact]
    public void Escape_and_Enter_press_the_foremost_button_that_a_touch_would_reach()
    {
        var menu = PutButton("menu", 0, 500);
        menu.Actor.Add(new KeyRole(KeyMeaning.Leave));
        var dialog = AddCanvas(5);
        // The image makes the dialog's whole rect take touches, not just its two buttons, so the
        // menu is out of reach behind it.
        dialog.Actor.Add(new Image());
        var no = PutButton("no", -200, 0, dialog.Actor);
        no.Actor.Add(new KeyRole(KeyMeaning.Leave));
        PutButton("yes", 200, 0, dialog.Actor).Actor.Add(new KeyRole(KeyMeaning.Confirm));

        void Press(Key key)
        {
            Told.Clear();
            Host.Input.KeyDown(key);
            Step();
        }

        Press(Key.Escape);
        Assert.Contains("no click", Told);
        Press(Key.Enter);
        Assert.Contains("yes click", Told);
        // A button that is off still keeps the key to itself: Escape does not pass on to the menu
        // until the dialog is gone.
        no.Interactable = false;
        Press(Key.Escape);
        Assert.Empty(Told);
        dialog.Enabled = false;
        Press(Key.Escape);
        Assert.Contains("menu click", Told);
    }

    [Fact]
    public void Escape_while_input_is_blocked_presses_later_what_it_was_meant_for()
    {
        var close = PutButton("close");
        close.Actor.Add(new KeyRole(KeyMeaning.Leave));
        var blocker = AddCanvas(10).Actor.Add(new InputBlocker());

        // Presses and releases Escape while the blocker is on, lets meanwhile happen, and checks
        // that nothing has been told until then. It returns the clicks told in the three steps
        // after the blocker is switched off.
        IEnumerable<string> After(Action meanwhile)
        {
            blocker.Enabled = true;
            Told.Clear();
            Host.Input.KeyDown(Key.Escape);
            Host.Input.KeyUp(Key.Escape);
            Step();
            meanwhile();
            Step();
            Assert.Empty(Told);
            blocker.Enabled = false;
            Step(3);
            return Told.Where(told => told.EndsWith("click", StringComparison.Ordinal));
        }

        // The waiting Escape presses "close" once, even if the key came twice. A click in the
        // meantime cancels it, and so does a new button in front with the same role: the key was
        // not meant for that one, so neither is pressed.
        Assert.Equal(["close click"], After(() => { }));
        Assert.Equal(["close click"], After(() => Host.Input.KeyDown(Key.Escape)));
        Assert.Empty(After(() => pointer.Click(close)));
        Assert.Empty(After(() => PutButton("answer", 0, 0).Actor.Add(new KeyRole(KeyMeaning.Leave))));
    }

    [Fact]
    public void Tab_goes_through_the_buttons_that_a_touch_would_reach_and_Enter_presses_the_one_it_has_come_to()
    {
        // The buttons are created out of order because Tab goes by place, from top to bottom and
        // from left to right. The one that is off and the one far outside the screen are left out.
        PutButton("third", 0, -300);
        PutButton("second", 200, 200);
        PutButton("first", -200, 200).Actor.Add(new KeyRole(KeyMeaning.Confirm));
        PutButton("off", 0, 600).Interactable = false;
        Put(new Button(), 2000, 4000).Actor.SiblingIndex = 0;
        var list = Put(new ScrollView { Content = Put(new Image(), 300, 900).Rect }, 300, 300, 0, -600);
        list.Content.Actor.SetParent(list.Actor);
        list.Actor.Add(new Mask());
        // It sits at the lower end of a content three times as high as the list, so the mask hides
        // it unless the list is scrolled down. Tab comes to it all the same.
        PutButton("in the list", 0, -400, list.Content.Actor);

        var pressed = new List<string>();
        // Four buttons can be reached, so the fifth Tab is back at the first. Enter follows the
        // mark and not the Confirm role, which only "first" has.
        for (var i = 0; i < 5; i++)
        {
            Host.Input.KeyDown(Key.Tab);
            Step();
            Told.Clear();
            Host.Input.KeyDown(Key.Enter);
            Step();
            pressed.Add(Told.Last());
        }
        Assert.Equal(["first click", "second click", "third click", "in the list click", "first click"], pressed);

        Host.Input.KeyDown(Key.Tab, KeyModifiers.Shift);
        Host.Input.KeyDown(Key.Enter);
        Step();
        Assert.Equal("in the list click", Told.Last());
        // A press on an empty corner takes the mark away.
        pointer.Press(new Vector2(5, 5));
        pointer.Release();
        Step();
        Assert.Null(KeyFocus.Button);
    }

    [Fact]
    public void The_mark_begins_past_the_way_out_waits_under_a_dialog_and_goes_on_beside_what_has_gone()
    {
        // It is the topmost button, but the first Tab passes over it because its role is Leave.
        PutButton("close", 300, 600).Actor.Add(new KeyRole(KeyMeaning.Leave));
        var (first, second) = (PutButton("first", 0, 200), PutButton("second"));
        PutButton("third", 0, -200);
        Assert.Same(first, Press(Key.Tab));
        Assert.Same(second, Press(Key.Tab));

        var dialog = AddCanvas(1);
        // The image covers the whole screen, so the marked button can no longer be touched and the
        // mark goes. It comes back to "second" once the dialog is destroyed.
        Put(new Image(), 4000, 4000, parent: dialog.Actor);
        var yes = PutButton("yes", parent: dialog.Actor);
        Step();
        Assert.Null(KeyFocus.Button);
        Assert.Same(yes, Press(Key.Tab));
        dialog.Actor.Destroy();
        Step();
        Assert.Same(second, KeyFocus.Button);

        // A list that is filled anew.
        second.Actor.Destroy();
        // It stands close to where "second" was, so the next Tab goes there and not back to
        // "first".
        var newcomer = PutButton("newcomer", 0, 10);
        Step();
        Assert.Same(newcomer, Press(Key.Tab));
        // Go returns false when nothing lies in that direction, and the mark stays. The plain Left
        // key further down leaves no button marked.
        Assert.False(KeyFocus.Go(-Vector2.UnitX, newcomer.Actor.Parent!));
        Assert.True(KeyFocus.Go(Vector2.UnitY, newcomer.Actor.Parent!));
        Assert.Same(first, KeyFocus.Button);
        Assert.Null(Press(Key.Left));

        Component? Press(Key key)
        {
            Host.Input.KeyDown(key);
            Step();
            return KeyFocus.Button;
        }
    }

    [Fact]
    public void Arrows_stay_at_the_last_button()
    {
        var (upper, lower) = (PutButton("upper", 0, 200), PutButton("lower"));
        Step();
        KeyFocus.Set(upper);
        // Unlike Tab, Go does not start over at the other end: the second call returns false and
        // "lower" keeps the mark.
        Assert.True(KeyFocus.Go(-Vector2.UnitY, upper.Actor.Parent!));
        Assert.False(KeyFocus.Go(-Vector2.UnitY, upper.Actor.Parent!));
        Assert.Same(lower, KeyFocus.Button);
    }

    [Fact]
    public void What_a_mask_hides_can_not_be_touched()
    {
        var mask = Put(new Mask(), 200, 200);
        // The button reaches from 250 to 350 above the mask's centre, and the mask ends at 100.
        var button = PutButton("hidden", 0, 300, mask.Actor);
        pointer.Click(button);
        Assert.Empty(Told);
        mask.Enabled = false;
        pointer.Click(button);
        Assert.Contains("hidden click", Told);
    }

    [Fact]
    public void A_button_is_held_only_while_the_pointer_is_over_it_and_not_after_the_window_lost_the_focus()
    {
        var button = Put(new Button(), 200, 100);
        pointer.Press(button);
        Assert.True(button.IsHeld);
        pointer.MoveBy(new(0, 300));
        Assert.False(button.IsHeld);
        pointer.MoveBy(new(0, -300));
        Assert.True(button.IsHeld);
        // The pointer is still down and over the button here, so it is the lost focus alone that
        // ends the hold.
        Host.Input.FocusLost();
        Step();
        Assert.False(button.IsHeld);
    }
}
