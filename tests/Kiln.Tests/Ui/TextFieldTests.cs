/*
 * Drives text fields with keys, typed text and compositions and checks their text, caret and
 * callbacks. PutField builds a field inside a mask, and Press and Type send input to the host and
 * step once so that it takes effect. Input goes to whichever field has the focus, so each test
 * focuses or clicks one before typing.
 */
namespace Kiln.Tests;

public sealed class TextFieldTests : UiTest
{
    TextField PutField(float y = 0)
    {
        var area = Put(new Mask(), 400, 100, 0, y);
        var label = Put(new Label { Style = new("Regular", 40) }, 360, 100, parent: area.Actor);
        var field = area.Actor.Add(new TextField { Label = label });
        Step();
        return field;
    }

    void Press(Key key, KeyModifiers modifiers = KeyModifiers.None)
    {
        Host.Input.KeyDown(key, modifiers);
        Step();
    }

    void Type(string text)
    {
        Host.Input.Text(text);
        Step();
    }

    [Fact]
    public void Typing_replaces_the_selection_and_never_cuts_a_letter_in_half()
    {
        var field = PutField();
        field.Changed = text => Told.Add(text);
        new TestPointer(() => Step()).Click(field);
        Type("Mia 👩‍👧");
        Press(Key.Backspace);
        // The family is one visible letter made of several chars, and a single Backspace has to
        // take them all.
        Assert.Equal("Mia ", field.Text);
        // Selects back to the start of the word, trailing space included, so cutting empties the
        // field and each paste brings back "Mia ".
        Press(Key.Left, KeyModifiers.Shift | KeyModifiers.Control);
        Press(Key.X, KeyModifiers.Control);
        Assert.Equal("", field.Text);
        Press(Key.V, KeyModifiers.Control);
        Press(Key.V, KeyModifiers.Control);
        Assert.Equal(["Mia 👩‍👧", "Mia ", "", "Mia ", "Mia Mia "], Told);

        field.MaxLength = 10;
        Type("é👩‍👧👩‍👧");
        // The limit counts visible letters: the 8 already there, the é and one family make 10, so
        // the second family is dropped whole.
        Assert.Equal("Mia Mia é👩‍👧", field.Text);
    }

    [Fact]
    public void Composed_text_is_shown_at_the_caret_and_counts_when_it_is_finished()
    {
        var field = PutField();
        field.Text = "ab";
        field.Focus();
        Press(Key.Home);
        Press(Key.Right);
        Host.Input.Composition("にほ");
        Step();
        Assert.Equal("aにほb", field.Label.Text);
        // The label shows the composition between a and b, but the field's own text stays as it
        // was until the composition is finished.
        Assert.Equal("ab", field.Text);
        Assert.NotNull(TextInputArea.Area);
        // While composing, these keys belong to the composition: Left must not move the caret and
        // Enter must not end the edit, as the text and focus below prove.
        Press(Key.Left);
        Press(Key.Enter);
        Host.Input.Composition("");
        Host.Input.Text("日本");
        Step();
        Assert.Equal("a日本b", field.Text);
        Assert.True(field.IsFocused);
    }

    [Fact]
    public void Tab_goes_to_the_next_field_and_Enter_or_a_press_outside_it_ends_the_edit()
    {
        var (lower, upper) = (PutField(-200), PutField(200));
        upper.Ended = text => Told.Add($"upper {text}");
        lower.Ended = text => Told.Add($"lower {text}");
        lower.Submitted = _ => Told.Add("submitted");
        upper.Focus();
        Type("1");
        Press(Key.Tab);
        Assert.True(lower.IsFocused);
        Type("2");
        Press(Key.Enter);
        // Tab ends the upper edit without submitting; Enter tells Ended first and Submitted after
        // it.
        Assert.Equal(["upper 1", "lower 2", "submitted"], Told);
        Assert.Null(TextInputArea.Area);

        upper.Focus();
        new TestPointer(() => Step()).Press(new System.Numerics.Vector2(5));
        Assert.False(upper.IsFocused);

        Told.Clear();
        upper.Focus();
        upper.Actor.ActiveSelf = false;
        // Switching the actor off ends the edit at once, without a step.
        Assert.Equal(["upper 1"], Told);
    }

    [Fact]
    public void A_field_for_numbers_takes_full_width_digits_as_plain_ones()
    {
        var field = PutField();
        field.IsNumeric = true;
        field.Focus();
        // Full-width digits turn into plain ones, while the letter and the hyphen are left out.
        Type("１2a-３");
        Assert.Equal("123", field.Text);
    }

    [Fact]
    public void A_text_that_is_longer_than_the_field_keeps_its_caret_in_view()
    {
        var field = PutField();
        field.Focus();
        // Forty wide letters don't fit, so the text has to scroll: the caret is expected in the
        // right half at the end and in the left half after Home.
        Type(new string('m', 40));
        var caret = TextInputArea.Area!.Value.Center.X;
        var middle = field.Rect.ScreenCenter().X;
        Assert.InRange(caret, middle, middle + 100);
        Press(Key.Home);
        Assert.InRange(TextInputArea.Area!.Value.Center.X, middle - 100, middle);
    }
}
