/*
 * Holds the text of a field and edits it without knowing about labels or keys. Caret and Anchor
 * are char indexes into Text, and the selection is whatever lies between them. Every edit goes
 * through Insert, which replaces that range and leaves both at its end; Delete merely selects
 * something first.
 */
using System.Globalization;

namespace Kiln;

/// <summary>A text with a caret and a selection. It never splits a character that takes several chars.</summary>
sealed class TextEdit
{
    public string Text { get; private set; } = "";
    public int Caret { get; private set; }

    /// <summary>Where the selection began; the caret is its other end.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);
    public int End => Math.Max(Caret, Anchor);
    public bool HasSelection => Caret != Anchor;
    public string Selected => Text[Start..End];

    public void Set(string text)
    {
        Text = text;
        (Caret, Anchor) = (Math.Min(Caret, text.Length), Math.Min(Anchor, text.Length));
    }

    public void MoveTo(int place, bool selects)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!selects) Anchor = Caret;
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    /// <summary>
    /// Place must lie within the text, as it isn't clamped here. Right after a word it takes that
    /// word: place 2 in "ab cd" selects "ab". With no word on either side the selection is empty.
    /// </summary>
    public void SelectWord(int place)
    {
        var (start, end) = (place, place);
        while (start > 0 && IsWord(Text[start - 1])) start--;
        while (end < Text.Length && IsWord(Text[end])) end++;
        (Anchor, Caret) = (start, end);
    }

    /// <summary>Replaces the selection with a text, as far as the limit allows.</summary>
    /// <param name="limit">In characters as people count them; 0 is no limit.</param>
    public void Insert(string text, int limit)
    {
        // The selection is about to go, so its characters count as room: limit 5, "hello" with
        // "ll" selected leaves room for 2.
        if (limit > 0) text = Shorten(text, limit - CountOf(Text) + CountOf(Selected));
        var start = Start;
        Text = string.Concat(Text.AsSpan(0, start), text, Text.AsSpan(End));
        Caret = Anchor = start + text.Length;
    }

    public void Delete(bool forward, bool byWord)
    {
        // At either end of the text this selects nothing, and the Insert below changes nothing.
        if (!HasSelection) MoveTo(forward ? Next(byWord) : Previous(byWord), selects: true);
        Insert("", 0);
    }

    public int Previous(bool byWord)
    {
        if (!byWord)
        {
            var before = 0;
            // Text elements can only be measured forwards, so it walks from the beginning and
            // keeps the last boundary before the caret.
            for (var at = 0; at < Caret; at += StringInfo.GetNextTextElementLength(Text.AsSpan(at))) before = at;
            return before;
        }
        // Skips separators, then the word: from the end of "foo bar " it goes to 4.
        var place = Caret;
        while (place > 0 && !IsWord(Text[place - 1])) place--;
        while (place > 0 && IsWord(Text[place - 1])) place--;
        return place;
    }

    public int Next(bool byWord)
    {
        var place = Caret;
        if (!byWord) return place < Text.Length ? place + StringInfo.GetNextTextElementLength(Text.AsSpan(place)) : place;
        while (place < Text.Length && !IsWord(Text[place])) place++;
        while (place < Text.Length && IsWord(Text[place])) place++;
        return place;
    }

    /// <summary>
    /// Surrogates count as word letters, so that a step by word can't stop between the two halves
    /// of a pair.
    /// </summary>
    static bool IsWord(char letter) => char.IsLetterOrDigit(letter) || char.IsSurrogate(letter);

    static int CountOf(string text) => new StringInfo(text).LengthInTextElements;

    /// <summary>
    /// Takes whole text elements only; with no room left, or less than none, the result is empty.
    /// </summary>
    static string Shorten(string text, int room)
    {
        var end = 0;
        for (; room > 0 && end < text.Length; room--) end += StringInfo.GetNextTextElementLength(text.AsSpan(end));
        return text[..end];
    }
}
