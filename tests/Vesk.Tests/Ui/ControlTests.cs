using Kiln;
using Vesk.Content;

namespace Vesk.Tests;

public sealed class ControlTests : UiTest
{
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
        StepSeconds(width / 100 - 1 + 0.2);
        Assert.InRange(X(), 100, 200);
        StepSeconds(2.2);
        Assert.Equal(0, X());

        text.Text = "Mika";
        StepSeconds(3);
        Assert.Equal(0, X());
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
        Step(2);
        Press(Key.Enter);
        Assert.Empty(answers);

        dialog.Open();
        StepSeconds(0.4);
        Press(Key.Enter);
        Press(Key.Escape);
        Assert.Equal(["yes", "no"], answers);

        var closing = dialog.Close();
        StepSeconds(0.3);
        Assert.Equal((true, false), (closing.IsCompletedSuccessfully, dialog.Content.ActiveSelf));
    }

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

    void Press(Key key)
    {
        Host.Input.KeyDown(key);
        Host.Input.KeyUp(key);
        StepSeconds(0.3);
    }
}
