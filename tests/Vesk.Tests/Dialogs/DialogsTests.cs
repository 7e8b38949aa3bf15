/*
 * Opens dialogs, answers them by finger or key, and reads from one list which callbacks came and
 * in what order. Close, which is behind Yes and No, writes its word at once and again with an
 * exclamation mark when closing is complete. A whole answer thus reads "yes closed yes!": the
 * button, onClose, onComplete. Closing takes time, so the tests step through seconds and also look
 * in between.
 */
using System.Globalization;
using System.Numerics;
using Kiln;

namespace Vesk.Tests;

public sealed class DialogsTests : UiTest
{
    readonly List<string> calls = [];
    readonly Dialogs dialogs;

    public DialogsTests()
    {
        dialogs = Dialogs.Build();
        Dialogs.SystemSetup(dialogs);
        Scene.Add(dialogs.Actor);
        StepSeconds(0.1);
    }

    DialogButton No => new("No", () => Close("no"));

    DialogButton Yes => new("Yes", () => Close("yes"));

    [Fact]
    public void Answers_count_once_and_callbacks_come_when_it_is_closed()
    {
        dialogs.OpenTwoButtonMessageDialog("Go?", No, Yes, onClose: () => calls.Add("closed"));
        StepSeconds(0.5);
        Assert.True(dialogs.IsOpen);
        Tap("Yes");
        // The dialog is already closing, and its buttons are still there to be found. Neither this
        // tap nor the next may add a call.
        Tap("No");
        Tap("Yes");
        StepSeconds(0.2);
        // IsOpen turns false when closing begins, while the callbacks wait for its end.
        Assert.Equal((false, "yes"), (dialogs.IsOpen, Calls));
        StepSeconds(0.5);
        Assert.Equal("yes closed yes!", Calls);
        // A closed dialog is removed and not just hidden, so the search includes inactive ones.
        Assert.Empty(Scenes.All<Dialog>(alsoInactive: true));

        // Nothing is open or closing, so this onComplete is dropped.
        dialogs.CloseDialog(onComplete: () => calls.Add("never"));
        StepSeconds(0.5);
        Assert.Equal("yes closed yes!", Calls);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_dialog_that_is_opened_again_runs_only_its_latest_answers()
    {
        dialogs.OpenTwoButtonMessageDialog("First?", No, new("Yes", () => Close("old")), onClose: () => calls.Add("old closed"));
        StepSeconds(0.1);
        // The second text takes over the dialog of the first, whose answers and onClose must never
        // be called.
        dialogs.OpenTwoButtonMessageDialog("Second?", No, Yes, onClose: () => calls.Add("closed"));
        StepSeconds(0.5);
        Assert.Single(Scenes.All<Dialog>());
        Tap("Yes");
        StepSeconds(0.2);
        // While one closes the next one may open: neither loses its callbacks.
        dialogs.OpenTwoButtonMessageDialog("Third?", No, Yes, onClose: () => calls.Add("third closed"));
        StepSeconds(1);
        Assert.Equal(("yes closed yes!", true), (Calls, dialogs.IsOpen));
        Tap("No");
        StepSeconds(1);
        Assert.Equal("yes closed yes! no third closed no!", Calls);
    }

    [Fact]
    public void Dialogs_of_a_kind_close_together_and_others_stay()
    {
        dialogs.OpenOneButtonMessageDialog("One", new("A"), onClose: () => calls.Add("one"));
        // This is of the same kind as One and takes its place, so "one" never appears among the
        // calls.
        dialogs.OpenAvatarChangeMessageDialog("Two", No, Yes, onClose: () => calls.Add("two"));
        dialogs.OpenOneButtonErrorDialog("Three", new("OK"), onClose: () => calls.Add("error"));
        StepSeconds(0.5);
        dialogs.CloseDialog();
        // The dialog is already closing. Unlike a call when nothing is open, this one still gets
        // its onComplete, after the onClose.
        dialogs.CloseDialog(onComplete: () => calls.Add("second call"));
        StepSeconds(0.5);
        Assert.Equal(("two second call", true), (Calls, dialogs.IsOpen));
        Assert.Equal("Three", Scenes.All<Dialog>().Single().Text.Text);
        dialogs.CloseDialog(Dialogs.Kind.Error);
        Assert.False(dialogs.IsOpen);
    }

    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "closed")]
    public void A_press_outside_the_card_closes_it_if_the_screen_allows_it(bool allows, string expected)
    {
        dialogs.OpenOneButtonMessageDialog("Text", new("OK"), allows, () => calls.Add("closed"));
        StepSeconds(0.5);
        // This point near the corner lies outside the card.
        Finger.Press(new Vector2(20, 20));
        Finger.Release();
        StepSeconds(1);
        Assert.Equal((expected, !allows), (Calls, dialogs.IsOpen));
    }

    [Theory]
    [InlineData(Key.Escape, "no")]
    [InlineData(Key.Enter, "yes")]
    public void Keys_answer(Key key, string expected)
    {
        // Escape gives the answer of the first button, Enter that of the second.
        dialogs.OpenTwoButtonMessageDialog("Go?", No, Yes, bgCloseEnable: true);
        StepSeconds(0.5);
        Host.Input.KeyDown(key);
        StepSeconds(1);
        Assert.Equal($"{expected} {expected}!", Calls);
    }

    [Fact]
    public void Holding_plus_buys_more_and_more()
    {
        dialogs.OpenShopMessageDialog(100, new(null, "<b>Ball</b>", "1 < 2", 3), "You have", Yes);
        StepSeconds(0.5);
        var stepper = Scenes.First<Stepper>()!;
        Assert.Equal(1, dialogs.BuyCount);
        Finger.Press(stepper.Plus);
        StepSeconds(1);
        Finger.Release();
        // It starts at 1, so a second of holding has to add at least 40.
        Assert.InRange(dialogs.BuyCount, 41, 60);
        // The total follows the count at 100 apiece: 50 balls cost 5000, written with the
        // separators of the current culture.
        Assert.Contains(Scenes.All<Label>(), label => label.Text == (dialogs.BuyCount * 100).ToString("N0", CultureInfo.CurrentCulture));
        // The title is shown letter by letter; its tags must not turn into bold type.
        Assert.Contains(Scenes.All<Label>(), label => label.ShownText == "<b>Ball</b>");

        // Two steps below the limit, holding for a second would go far beyond it, and the count
        // has to stay at 999.
        stepper.Value = 997;
        Finger.Press(stepper.Plus);
        StepSeconds(1);
        Finger.Release();
        Assert.Equal(999, dialogs.BuyCount);
    }

    [Fact]
    public void The_name_as_it_stands_in_the_field_is_handed_over()
    {
        dialogs.OpenUserNameChangeMessageDialog("Name", "Mika", No, "Yes", name => calls.Add(name));
        StepSeconds(0.5);
        // Changed after opening, so the answer must read the field when it is pressed, not the
        // name it was opened with.
        Scenes.First<TextField>()!.Text = "Mikazuki";
        Tap("Yes");
        StepSeconds(0.5);
        Assert.Equal("Mikazuki", Calls);
    }

    string Calls => string.Join(' ', calls);

    void Close(string call)
    {
        calls.Add(call);
        dialogs.CloseDialog(onComplete: () => calls.Add(call + "!"));
    }

    /// <summary>
    /// First throws when no button has this text, so a tap that finds none fails the test.
    /// </summary>
    void Tap(string text) => Finger.Click(Scenes.All<ButtonFace>().First(face => face.Text == text));
}
