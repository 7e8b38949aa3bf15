/*
 * Translates typed text, compositions and key presses into edits. Everything that can alter the
 * text passes through Change, which refreshes the display and raises Changed only if the text
 * differs; plain caret moves just call Show. Compose holds provisional text until Type ends the
 * composition and inserts the final one.
 */
namespace Kiln;

/// <summary>What keys and the input method do to the text.</summary>
public sealed partial class TextField
{
    internal void Type(string text)
    {
        composition = "";
        // Insert refreshes the display itself; an empty text still needs Show to take the
        // composition off the label.
        if (text.Length > 0) Insert(text);
        else Show();
    }

    /// <summary>Shows text that is still being composed, in place of the selection.</summary>
    internal void Compose(string text, int caret)
    {
        // The selection goes first, since the composition is shown at the caret. This is a real
        // edit and raises Changed, whereas the composition itself doesn't.
        if (text.Length > 0 && edit.HasSelection) Insert("");
        composition = text;
        // A caret outside the composed text is put at its end.
        compositionCaret = caret < 0 || caret > text.Length ? text.Length : caret;
        Show();
    }

    /// <summary>False if a text field has no use for the key.</summary>
    internal bool Press(Key key, KeyModifiers modifiers)
    {
        // While text is being composed, keys are swallowed here, so that they don't edit the text
        // around it.
        if (composition.Length > 0) return true;
        var isCommand = (modifiers & (KeyModifiers.Control | KeyModifiers.Meta)) != 0;
        var selects = (modifiers & KeyModifiers.Shift) != 0;
        switch (key)
        {
            case Key.Left:
                // Without Shift, a selection collapses to its left end instead of moving a step
                // further.
                edit.MoveTo(edit.HasSelection && !selects ? edit.Start : edit.Previous(isCommand), selects);
                break;
            case Key.Right:
                edit.MoveTo(edit.HasSelection && !selects ? edit.End : edit.Next(isCommand), selects);
                break;
            // Must stand before the next two cases, which treat Up and Down in a single line like
            // Home and End.
            case Key.Up or Key.Down when IsMultiline:
                MoveLine(key == Key.Up ? -1 : 1, selects);
                break;
            case Key.Home or Key.Up:
                edit.MoveTo(0, selects);
                break;
            case Key.End or Key.Down:
                edit.MoveTo(edit.Text.Length, selects);
                break;
            case Key.Backspace or Key.Delete:
                Change(() => edit.Delete(key == Key.Delete, isCommand));
                return true;
            case Key.Enter when IsMultiline && !isCommand:
                Insert("\n");
                return true;
            case Key.Enter:
                // Leaves the focus first, so that Ended comes before Submitted.
                Unfocus();
                Submitted?.Invoke(Text);
                return true;
            case Key.Escape:
                Unfocus();
                return true;
            default:
                return isCommand && Command(key);
        }
        Show();
        return true;
    }

    bool Command(Key key)
    {
        switch (key)
        {
            case Key.A:
                edit.SelectAll();
                Show();
                return true;
            case Key.C or Key.X:
                // The key counts as used even when nothing is copied; in a password field, cutting
                // removes nothing either.
                if (IsPassword || !edit.HasSelection) return true;
                Clipboard.Text = edit.Selected;
                if (key == Key.X) Insert("");
                return true;
            case Key.V:
                Insert(Clipboard.Text);
                return true;
            default:
                return false;
        }
    }

    void MoveLine(int lines, bool selects)
    {
        var (top, height) = Label.Layout.CaretAt(edit.Caret);
        // Aims at the middle of the neighbouring line, at the caret's x. With a top of 80 and a
        // height of 40, down gives 140 and up gives 60.
        edit.MoveTo(Label.Layout.LetterAt(new(top.X, top.Y + height * (lines + 0.5f))), selects);
    }

    void Insert(string text) => Change(() => edit.Insert(Filter(text), MaxLength));

    /// <summary>
    /// Changed comes after Show, so handlers find the label up to date. Backspace at the very
    /// beginning raises nothing.
    /// </summary>
    void Change(Action change)
    {
        var before = edit.Text;
        change();
        Show();
        if (edit.Text != before) Changed?.Invoke(edit.Text);
    }

    /// <summary>Keeps only what this field accepts. Digits of Japanese and other scripts become plain ones.</summary>
    string Filter(string text)
    {
        // Makes each line break a single char first, so that in a single line a pasted "\r\n"
        // becomes one space.
        text = text.ReplaceLineEndings("\n");
        if (IsNumeric) return string.Concat(text.Where(char.IsDigit).Select(digit => (char)('0' + (int)char.GetNumericValue(digit))));
        return string.Concat(text.Select(letter => letter is '\n' or '\t' && !IsMultiline ? ' ' : letter).Where(letter => letter == '\n' || !char.IsControl(letter)));
    }
}
