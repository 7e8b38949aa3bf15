/*
 * Builds controls with the Ui factory, mostly puts them on the test canvas, and checks the
 * rectangles, texts and callbacks that follow from keys, finger moves and new values. Step and
 * StepSeconds let frames pass, so a test with motion or layout acts, waits and only then reads.
 * Where a test reads right after setting a text, the control has to follow without a frame in
 * between. Expected numbers are in canvas units unless ToScreen converts them.
 */
using System.Numerics;
using System.Reflection;
using System.Text.Json;
using Kiln;
using Vesk.Content;
using Vesk.Town;

namespace Vesk.Tests;

public sealed class ControlTests : UiTest
{
    /// <summary>
    /// The label rests for one second, then runs left at 100 units a second, so after 2 seconds it
    /// stands near -100.
    /// </summary>
    [Fact]
    public void A_text_wider_than_its_window_waits_runs_out_and_comes_back()
    {
        var text = Ui.Marquee(TextStyles.Row, "Friederike-Charlotte von Oppenheimer").On(Canvas.Actor).Pin(Corner.Middle, 0, 0, 200, 60);
        text.ScrollPause = true;
        Step();
        var width = text.Label.PreferredWidth;
        float X() => text.Label.Rect.AnchoredPosition.X;
        text.ScrollStart();
        StepSeconds(0.9);
        Assert.Equal(0, X());
        StepSeconds(1.1);
        Assert.InRange(X(), -110, -90);
        // After a further width / 100 - 1 seconds the text has left the window at -width. It then
        // enters again from the right edge at 200, and 0.2 seconds later it is near 180.
        StepSeconds(width / 100 - 1 + 0.2);
        Assert.InRange(X(), 100, 200);
        // The way from 180 to 0 takes 1.8 seconds, so this reading falls into the rest at 0 before
        // the next run.
        StepSeconds(2.2);
        Assert.Equal(0, X());

        text.Text = "Mika";
        StepSeconds(3);
        Assert.Equal(0, X());

        // A little is enough.
        text.Rect.Width = text.Label.PreferredWidth - 4;
        // Four units too few must start the scrolling without another ScrollStart: one second of
        // rest and half a second of running give -50.
        StepSeconds(1.5);
        Assert.InRange(X(), -60, -40);
    }

    [Fact]
    public void A_dialog_is_answered_by_keys_and_hides_what_it_showed()
    {
        var answers = new List<string>();
        var no = Ui.Button<SimplePressButton>(ButtonKind.Secondary, ButtonSize.Large, "No");
        var yes = Ui.Button<SimplePressButton>(ButtonKind.Primary, ButtonSize.Large, "Yes");
        var dialog = Ui.Dialog("card", "Title", "Text", null, no, yes).On(Canvas.Actor);
        no.OnReactionComplete = _ => answers.Add("no");
        yes.OnReactionComplete = _ => answers.Add("yes");
        // Before Open the keys must not reach the buttons, although the dialog already hangs on
        // the canvas.
        Step(2);
        Press(Key.Enter);
        Assert.Empty(answers);

        dialog.Open();
        StepSeconds(0.4);
        // Enter answers with the last button and Escape with the first, and the second key still
        // counts after the first answer.
        Press(Key.Enter);
        Press(Key.Escape);
        Assert.Equal(["yes", "no"], answers);

        // The task of Close has to be complete once the content is hidden, so both are read
        // together.
        var closing = dialog.Close();
        StepSeconds(0.3);
        Assert.Equal((true, false), (closing.IsCompletedSuccessfully, dialog.Content.ActiveSelf));
    }

    [Fact]
    public void A_dialog_that_is_opened_while_it_closes_can_be_seen()
    {
        var dialog = Ui.Dialog(Icons.Card, "Title", "Text").On(Canvas.Actor);
        Assert.True(StaysOpen(dialog.Open, dialog.Close, dialog.Content));
        Assert.Equal(1, dialog.Background.Alpha);
        var page = Ui.TrainingAcquireWindow().On(Canvas.Actor).Page;
        Assert.True(StaysOpen(() => page.Open(null, "Skill", ""), page.Close, page.Content));

        // Closing is started without waiting for it and is interrupted after three frames. If its
        // remaining steps still ran to their end, they would hide the content that the second open
        // has just shown, which the last half second would reveal.
        bool StaysOpen(Action open, Func<Task> close, Actor content)
        {
            Step(2);
            open();
            StepSeconds(0.5);
            Canvas.Run(close);
            Step(3);
            open();
            StepSeconds(0.5);
            return content.ActiveSelf;
        }
    }

    [Fact]
    public void A_flick_downwards_closes_a_dialog_unless_something_lies_in_front()
    {
        var dialog = Ui.ChoiceDialog(Icons.Page, "Rules", Ui.Button(ButtonKind.Secondary, ButtonSize.Large, "Terms")).On(Canvas.Actor);
        dialog.CloseOnFlick();
        dialog.Open();
        StepSeconds(0.4);
        // The card covers the title, so the same drag that closes the dialog later must do nothing
        // while the card takes the touch.
        var front = Ui.Card(1080, 1920).On(Canvas.Actor);
        Finger.Drag(dialog.Title, new(0, -200), 3);
        Assert.True(dialog.Panel.IsOpen());
        front.Actor.Destroy();
        Step();
        Finger.Drag(dialog.Title, new(0, -200), 3);
        StepSeconds(0.4);
        Assert.True(dialog.Panel.IsClose());
    }

    [Fact]
    public void A_dialog_with_a_long_text_stays_on_the_screen_and_scrolls()
    {
        var ok = Ui.Button<SimplePressButton>(ButtonKind.Primary, ButtonSize.Large, "OK");
        var dialog = Ui.Dialog(Icons.Card, "Title", "Short", null, ok).On(Canvas.Actor);
        dialog.Open();
        StepSeconds(0.4);
        var view = dialog.TextWindow.Get<DraggableScrollView>()!;
        // While the text fits, the view is as high as its content and scrolling is switched off.
        Assert.Equal((false, view.Content.Height), (view.Enabled, view.Rect.Height));

        dialog.Text.Text = string.Join(' ', Enumerable.Repeat("One more rule for a friendly game.", 100));
        Step(3);
        // The card stops growing at 1600 units, and from there on the text scrolls inside it.
        Assert.Equal(1600, dialog.Card.Rect.Height, 1f);
        // Two notches of the wheel move the content by 320 units, that is 160 for each.
        Host.Input.Wheel(view.Rect.ScreenCenter(), new(0, -2));
        StepSeconds(1);
        Assert.Equal(320, view.Content.AnchoredPosition.Y, 1f);

        dialog.Text.Text = "Short";
        Step(3);
        // A text that fits again must also undo the scrolled position, or its first lines would
        // stay out of view.
        Assert.Equal((0f, view.Content.Height), (view.Content.AnchoredPosition.Y, view.Rect.Height));
    }

    [Fact]
    public void A_text_grows_with_its_words_until_it_is_given_a_size()
    {
        const string later = "What the server answers a moment later, and at some length";
        Label Text() => Ui.Text(TextStyles.Body, "").On(Canvas.Actor);
        // Three ways to place a text: without a size both sides follow the words, with a width
        // just the height does, and with both nothing does.
        var (free, wide, given) = (Text().Pin(Corner.TopRight, -20, -30), Text().At(40, 50, 300), Text().At(40, 50, 300, 60));
        free.Text = wide.Text = given.Text = later;
        Step();
        // The free text stays on one line and grows away from its pinned corner, so its upper
        // right corner remains at (-20, -30).
        Assert.Equal((1, new Vector2(-20, -30)), (free.LineCount, free.Rect.OffsetMax));
        // At counts downwards from the top, so 50 becomes -50 here, and the added lines go below
        // that edge.
        Assert.Equal((300, -50), (wide.Rect.Width, wide.Rect.OffsetMax.Y));
        Assert.InRange(wide.Rect.Height, wide.PreferredHeight, wide.PreferredHeight + 1);
        Assert.True(wide.LineCount > 1);
        Assert.Equal(new(300, 60), given.Rect.Size);

        var (chip, plate) = (Ui.Chip(Icons.Timer, "1"), Ui.Chip(Icons.Timer, "1").At(0, 0, 200));
        // What the chip has beyond its label must be the same after the change, while the plate
        // was given a width of 200 and keeps it.
        var before = chip.Rect.Width - chip.Label.PreferredWidth;
        chip.Label.Text = plate.Label.Text = "1,234,567";
        Assert.Equal(before, chip.Rect.Width - chip.Label.PreferredWidth, 1f);
        Assert.Equal(200, plate.Rect.Width);
    }

    [Fact]
    public void What_somebody_says_keeps_its_corner_and_its_greatest_width()
    {
        var bubble = Ui.Bubble("Hi!", own: true, mostWidth: 500).On(Canvas.Actor).Pin(Corner.TopRight, -36, -100);
        var (width, height) = (bubble.Rect.Width, bubble.Rect.Height);
        bubble.Text = "I have one! In two minutes I am there, wait for me at the stadium.";
        // A height of more than 1.4 times the old one shows that the text has wrapped instead of
        // growing past 500.
        Assert.Equal((true, true), (bubble.Rect.Width > width, bubble.Rect.Height > height * 1.4f));
        Assert.Equal((new Vector2(-36, -100), true), (bubble.Rect.OffsetMax, bubble.Rect.Width <= 500));
    }

    /// <summary>
    /// Longer values widen the whole to the left, since the right edge is the pinned one. The gap
    /// between both values must still hold the arrow.
    /// </summary>
    [Fact]
    public void A_change_of_values_keeps_the_edge_by_which_it_is_pinned()
    {
        var change = Ui.Change("1", "2").On(Canvas.Actor).Pin(Corner.Right, -36);
        change.Set("1,850", "1,775");
        Assert.Equal(-36, change.Rect.OffsetMax.X, 0.01f);
        Assert.True(change.After.Rect.OffsetMin.X > change.Before.Rect.OffsetMax.X + change.Arrow.Rect.Width);
    }

    [Fact]
    public void The_title_of_a_menu_leaves_room_for_what_joins_the_head()
    {
        var frame = Ui.MenuFrame("A rather long title for this menu").On(Canvas.Actor);
        var chip = frame.AddToHead(Ui.Chip(Icons.Card, "1"));
        frame.AddToHead(Ui.RoundButton(Icons.Filter));
        Step(2);
        // The chip grows after it has joined the head, so the title has to give way again and not
        // just when parts are added.
        chip.Label.Text = "9,999 / 9,999";
        Step(2);
        // Edges are compared on the screen because positions within different parents could not be
        // compared directly.
        float LeftOf(Component part) => part.Rect.ToScreen(part.Rect.Bounds.Min).X;
        float RightOf(Component part) => part.Rect.ToScreen(part.Rect.Bounds.Max).X;
        Assert.InRange(RightOf(frame.Title), 1, LeftOf(chip));
        // The round button stands between the chip and the close button, hence the gap of at least
        // 50 pixels.
        Assert.InRange(RightOf(chip), LeftOf(chip) + 1, LeftOf(frame.Close) - 50);
        Assert.False(frame.Title.IsCut);
    }

    [Fact]
    public void A_pager_turns_to_pages_that_there_are_and_tells_only_what_the_user_does()
    {
        var pages = new List<int>();
        var pager = Ui.Pager(0, 3).On(Canvas.Actor).Pin(Corner.Middle);
        pager.Turned = pages.Add;
        Step();
        // From page 0, Back does nothing, Next gives 1, Last gives 2, Next does nothing at the
        // end, and First gives 0.
        foreach (var button in new[] { pager.Back, pager.Next, pager.Last, pager.Next, pager.First })
        {
            Finger.Click(button);
            StepSeconds(0.5);
        }
        Assert.Equal([1, 2, 0], pages);
        // Page 9 of 2 is cut to the last index, 1, and Turned isn't called because the code asked
        // for it.
        pager.Set(9, 2);
        Assert.Equal((1, 3), (pager.Page, pages.Count));
    }

    [Fact]
    public void A_row_shows_another_entry_in_its_place()
    {
        var row = Ui.Row(null, "Mika", "Level 1");
        var left = row.Name.Rect.OffsetMin.X;
        // Set replaces the whole entry: the second text that is left out is hidden, and the new
        // picture pushes the name to the right.
        row.Set(Draw.Coin(paid: true), "Tomo");
        Assert.Equal(("Tomo", false, true), (row.Name.Text, row.Second.Actor.ActiveSelf, row.Picture.Actor.ActiveSelf));
        Assert.True(row.Name.Rect.OffsetMin.X > left + 100, "The name lies on the picture.");

        var item = Ui.ItemRow(Draw.Coin(paid: true), "3", "Coin", "Buys things", "Today");
        item.Set(Draw.Coin(paid: false), "Other coin");
        item.Tile!.Count = "9,999";
        // The note is hidden together with the parent that holds it, so no empty box remains.
        Assert.Equal(("9,999", false), (item.Tile.Label.Text, item.Note!.Actor.Parent!.ActiveSelf));
    }

    [Fact]
    public void Every_close_button_sounds_alike()
    {
        var sounds = new List<string>();
        // Player is static, so it is set back to null before the assertion, lest a failure leave
        // this list attached for later tests.
        UiSound.Player = sounds.Add;
        var (pane, gesture) = (Ui.CloseButton().On(Canvas.Actor).Pin(Corner.Top), Ui.CloseButton<SimplePressButton>().On(Canvas.Actor).Pin(Corner.Bottom));
        Step();
        Finger.Click(pane);
        Finger.Click(gesture);
        Step();
        UiSound.Player = null;
        Assert.Equal(["05", "05"], sounds);
    }

    /// <summary>
    /// Constants count as static fields, so reflection finds them. Both sides are sorted and
    /// compared whole: a missing, a surplus and a doubled name fail alike.
    /// </summary>
    [Fact]
    public void Every_icon_has_its_constant()
    {
        var tokens = GameData.Installed.Read<JsonElement>("look/tokens.json");
        var names = typeof(Icons).GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => (string)field.GetValue(null)!);
        Assert.Equal(tokens.GetProperty("icon").EnumerateObject().Select(icon => icon.Name).Order(), names.Order());
    }

    [Fact]
    public void A_dot_gives_way_to_a_number_and_back()
    {
        // One badge serves both forms, so the reference found here stays valid. The number widens
        // it and is capped at 99+, and going back must restore the size as well as clear the text.
        var button = Ui.RoundButton(Icons.Present);
        button.SetDot();
        var badge = button.Actor.Find("Badge")!;
        var dot = badge.Rect.Size;
        Assert.True(badge.ActiveSelf);
        button.SetBadge(120);
        Assert.Equal(("99+", true), (badge.Get<Badge>()!.Text, badge.Rect.Width > dot.X));
        button.SetDot();
        Assert.Equal((dot, ""), (badge.Rect.Size, badge.Get<Badge>()!.Text));
        button.SetDot(false);
        Assert.False(badge.ActiveSelf);
    }

    /// <summary>
    /// From 2 the first click reaches the maximum 3 and the other two change nothing, so one value
    /// is told. Lowering Max to 2 pulls the value down and tells that too.
    /// </summary>
    [Fact]
    public void A_stepper_stays_between_its_ends_and_tells_each_change_once()
    {
        var values = new List<int>();
        var stepper = Ui.Stepper(1, 3, 2).On(Canvas.Actor).Pin(Corner.Middle);
        stepper.Changed = values.Add;
        Step();
        for (var i = 0; i < 3; i++) Finger.Click(stepper.Plus);
        Assert.Equal([3], values);
        Assert.False(stepper.Plus.Interactable);
        stepper.Max = 2;
        Assert.Equal([3, 2], values);
    }

    /// <summary>
    /// The press selects the old number, so typing 5 gives 5 and not 1505.
    /// </summary>
    [Fact]
    public void A_number_that_is_typed_after_a_press_replaces_the_old_one()
    {
        var stepper = Ui.Stepper(1, 500, 150).On(Canvas.Actor).Pin(Corner.Middle);
        Step();
        Finger.Click(stepper.Number);
        Host.Input.Text("5");
        Press(Key.Enter);
        Assert.Equal(5, stepper.Value);
    }

    [Fact]
    public void Keys_count_the_only_stepper_in_reach_and_go_on_while_they_are_held()
    {
        var stepper = Ui.Stepper(0, 99, 10).On(Canvas.Actor).Pin(Corner.Middle);
        Step();
        Press(Key.Minus);
        Assert.Equal(9, stepper.Value);
        Host.Input.KeyDown(Key.Up);
        StepSeconds(1);
        Host.Input.KeyUp(Key.Up);
        // From 9, the held key must have repeated 6 to 11 times within the second.
        Assert.InRange(stepper.Value, 15, 20);
        var reached = stepper.Value;
        // With two steppers in reach it is unclear which one is meant, so the key must change
        // neither.
        var other = Ui.Stepper(0, 99, 10).On(Canvas.Actor).Pin(Corner.Bottom);
        StepSeconds(0.2);
        Press(Key.Up);
        Assert.Equal((reached, 10), (stepper.Value, other.Value));
    }
}
