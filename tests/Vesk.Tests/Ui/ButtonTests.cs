/*
 * Checks how the buttons behave over time: sound, pop, action, hold and highlight. A test puts a
 * button on the canvas, moves Finger, lets game time pass with StepSeconds and then compares
 * counters. The counters actions and sounds belong to the instance, and xUnit creates a new one
 * for each test, so they start at zero. The times between the checks matter, because they fall
 * before, within or after an animation.
 */
using Kiln;
using R3;
using Vesk.Content;

namespace Vesk.Tests;

public sealed class ButtonTests : UiTest
{
    readonly List<string> sounds = [];
    int actions;

    /// <summary>
    /// UiSound.Player is static, so each new instance has to point it at its own list.
    /// </summary>
    public ButtonTests() => UiSound.Player = sounds.Add;

    T Put<T>() where T : Component, new() => Ui.Button<T>(ButtonKind.Secondary, ButtonSize.Large, "Go").On(Canvas.Actor).Pin(Corner.Middle);

    [Fact]
    public void The_action_follows_the_pop_and_a_second_press_waits_for_its_end()
    {
        var button = Put<SimplePressButtonPane>();
        // A call with the wrong actor adds 100 instead of 1, so the count below tells it from a
        // right one.
        button.OnReactionComplete = pressed => actions += pressed == button.Actor ? 1 : 100;
        Step();
        Finger.Click(button);
        // The sound comes with the click, the action only when the pop is over.
        Assert.Equal((0, 1), (actions, sounds.Count));
        StepSeconds(0.1);
        Assert.True(button.Transform.LocalScale.X > 1);
        // This click falls into the pop and is dropped, without sound or action. 0.1 seconds later
        // the first click's action has come and the scale is back at exactly 1. The third click,
        // after a pause, counts again.
        Finger.Click(button);
        StepSeconds(0.1);
        Assert.Equal((1, 1, 1f), (actions, sounds.Count, button.Transform.LocalScale.X));
        StepSeconds(0.3);
        Finger.Click(button);
        StepSeconds(0.2);
        Assert.Equal((2, 2), (actions, sounds.Count));
    }

    [Fact]
    public void A_failing_action_is_told_and_the_button_lives_on()
    {
        var (pane, gesture) = (Put<SimplePressButtonPane>().Pin(Corner.Top), Put<SimplePressButton>());
        // Two buttons in two rounds make four actions, and each throws, so four errors. The second
        // round shows that the failure did not leave a button locked.
        pane.OnReactionComplete = gesture.OnReactionComplete = _ =>
        {
            actions++;
            throw new InvalidOperationException("The screen's own fault");
        };
        Step();
        for (var i = 0; i < 2; i++)
        {
            Finger.Click(pane);
            Finger.Click(gesture);
            StepSeconds(0.6);
        }
        Assert.Equal((4, 4), (actions, Errors.Count));
    }

    [Fact]
    public void Switched_off_it_neither_sounds_nor_acts_and_looks_so()
    {
        var (pane, gesture) = (Put<SimplePressButtonPane>().Pin(Corner.Top), Put<SimplePressButton>());
        pane.OnReactionComplete = gesture.OnReactionComplete = _ => actions++;
        Step();
        // The enabled picture is kept to show by reference that the switched-off button wears
        // another one.
        var face = pane.Face().Plate.Picture;
        pane.Interactable = false;
        gesture.SetEnable(false);
        Finger.Click(pane);
        Finger.Click(gesture);
        StepSeconds(0.4);
        Assert.Equal((0, 0), (actions, sounds.Count));
        Assert.NotSame(face, pane.Face().Plate.Picture);
    }

    [Fact]
    public void A_hold_steps_at_once_then_twenty_times_a_second_until_it_slides_off()
    {
        var button = Put<SimpleCountUpDownButtonPane>();
        var steps = 0;
        button.OnPress = () => actions++;
        button.OnLongPress = () => steps++;
        Step();
        Finger.Press(button);
        Assert.Equal((1, 0), (actions, steps));
        StepSeconds(1);
        // At twenty steps a second, ten steps take half a second, so the repeating begins about
        // half a second into the hold.
        Assert.InRange(steps, 9, 10);
        var before = steps;
        // Sliding off ends this hold for good. The 0.7 seconds after the return are longer than
        // the first delay, so a hold that began anew would show in steps.
        Finger.MoveBy(new(0, 600));
        StepSeconds(0.3);
        Finger.MoveTo(button);
        StepSeconds(0.7);
        Assert.Equal((1, before), (actions, steps));
    }

    [Fact]
    public void A_long_press_and_the_press_that_ends_it_both_count()
    {
        var button = Put<SimpleLongPressButtonPane>();
        var holds = 0;
        button.OnLongPress = () => holds++;
        button.OnReactionComplete = _ => actions++;
        Step();
        Finger.Press(button);
        StepSeconds(0.6);
        // The hold is told while the finger is still down; the action has to wait for the release.
        Assert.Equal((1, 0), (holds, actions));
        Finger.Release();
        StepSeconds(0.2);
        Assert.Equal((1, 1), (holds, actions));
    }

    [Fact]
    public void In_dialogs_a_hold_pauses_beside_the_button_and_goes_on_when_the_finger_is_back()
    {
        var button = Put<SimpleCountUpDownButton>();
        var steps = 0;
        button.OnPress = () => actions++;
        button.OnLongPress = () => steps++;
        Step();
        Finger.Press(button);
        StepSeconds(0.8);
        Assert.Equal(1, actions);
        // After a delay of half a second, 0.3 seconds remain, which is six steps at twenty a
        // second. The range leaves room for the frames.
        Assert.InRange(steps, 4, 6);
        Finger.MoveBy(new(0, 600));
        var before = steps;
        StepSeconds(0.5);
        Assert.Equal(before, steps);
        Finger.MoveTo(button);
        StepSeconds(0.3);
        // Again about six steps in 0.3 seconds, so the hold goes on without a new delay; half a
        // second of waiting would leave none.
        Assert.InRange(steps - before, 4, 6);
        Finger.Release();
        before = steps;
        StepSeconds(0.3);
        Assert.Equal((1, before), (actions, steps));
    }

    [Fact]
    public void A_button_draws_the_eye_until_it_is_pressed()
    {
        var button = Put<SimplePressButtonPane>();
        // The button's own pop is switched off, so that growth can come only from the effect added
        // next.
        button.Motion.IsPunch = false;
        button.Actor.Add(new EzButtonEffect { Motion = { IsPunch = true } });
        // The windows follow each other: growth within 0.3 seconds, rest until 2.2, growth again
        // by 2.6. The five seconds after the click are longer than two such rounds, so a living
        // effect could not hide.
        Assert.True(Grows(0.3));
        Assert.False(Grows(1.9));
        Assert.True(Grows(0.4));
        Finger.Click(button);
        StepSeconds(0.5);
        Assert.False(Grows(5));

        bool Grows(double seconds)
        {
            // Steps frame by frame and keeps the largest scale, because a look at the end alone
            // could miss a pop. Growth up to 1.02 does not count.
            var largest = 0f;
            for (var end = Time.Now + seconds; Time.Now < end;)
            {
                Step();
                largest = MathF.Max(largest, button.Transform.LocalScale.X);
            }
            return largest > 1.02f;
        }
    }

    [Fact]
    public void A_stream_of_clicks_follows_the_pops()
    {
        var button = Put<Button>();
        var clicks = button.Actor.Add(new TweenButton { Motion = { IsPunch = true } });
        using var watch = clicks.OnClick.Subscribe(_ => actions++);
        Step();
        Finger.Click(button);
        StepSeconds(0.2);
        Assert.Equal(0, actions);
        StepSeconds(0.2);
        Assert.Equal(1, actions);
    }

    [Fact]
    public void A_highlight_changes_with_each_press_after_the_action()
    {
        var button = Put<SimplePressButtonPane>();
        var label = Ui.Text(TextStyles.Row, "Shoot").On(Canvas.Actor);
        var highlight = button.Actor.Add(new HighlightButton { SimpleButton = button, LabelText = label });
        // The action runs before the highlight changes: the first press finds it inactive and adds
        // 1, the second finds it active and adds 10, which makes 11. The label's colour is already
        // the new one when it is checked.
        highlight.SetAction(_ => actions += highlight.IsActive ? 10 : 1);
        highlight.SaveTextColor(null, Palette.Turf500);
        Step();
        Finger.Click(button);
        StepSeconds(0.6);
        Assert.Equal((1, Palette.Turf500), (actions, label.Color));
        Finger.Click(button);
        StepSeconds(0.6);
        Assert.Equal((11, Palette.TextOnLight), (actions, label.Color));
    }
}
