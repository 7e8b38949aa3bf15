namespace Kiln;

/// <summary>Where a line may end.</summary>
static class LineBreaks
{
    /// <summary>Never at the start of a line in Japanese and Chinese: closing marks, small kana, repeat and length marks.</summary>
    const string NeverFirst =
        "、。，．・：；？！‐〜～ー゛゜ヽヾゝゞ々〻‥…—–）〕］｝〉》」』】〙〗｠»’”%％‰℃°¢′″" +
        "ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶㇰㇱㇲㇳㇴㇵㇶㇷㇸㇹㇺㇻㇼㇽㇾㇿ" +
        ")]},.!?:;/";

    /// <summary>Never at the end of one: opening marks and signs before numbers.</summary>
    const string NeverLast = "（〔［｛〈《「『【〘〖｟«‘“([{$¥￥£€＄￡#＃№+±@";

    /// <summary>Natural pauses in Japanese and Chinese: good places to end a line, as there are no spaces between words.</summary>
    const string Pauses = "。！？、，：・";

    /// <summary>Kept together when they come in pairs.</summary>
    const string Inseparable = "…‥—―";

    public static bool IsBreakingSpace(char letter) => letter is ' ' or '\t' or '\u3000' or '\u200B' or (>= '\u2000' and <= '\u200A' and not '\u2007');

    public static bool IsPause(char letter) => Pauses.Contains(letter);

    public static bool HasPauses(string text) => text.AsSpan().IndexOfAny(Pauses) >= 0;

    /// <summary>Whether it contains kana, which Chinese doesn't have.</summary>
    public static bool IsJapanese(string text) => text.AsSpan().ContainsAnyInRange('\u3041', '\u30FF');

    /// <summary>How bad it is to end a line of Japanese here: 0 at a pause, 100 within a word in katakana.</summary>
    public static int CostOf(char last, char next)
    {
        if (IsPause(last) || IsBreakingSpace(last)) return 0;
        if (IsKatakana(last) && IsKatakana(next)) return 100;
        // Most phrases end with hiragana: 自分の足で.
        return IsHiragana(last) && !IsHiragana(next) ? 1 : 3;
    }

    /// <summary>Whether it is a foreign name in Japanese: katakana with dots between the words.</summary>
    public static bool IsName(string text) => text.Contains('・') && text.All(letter => letter is >= '\u30A0' and <= '\u30FF');

    /// <summary>Whether a line may end between two characters that aren't spaces.</summary>
    public static bool Between(char last, char next)
    {
        if (last is '\u00A0' or '\u2060' or '\u202F' || next is '\u00A0' or '\u2060' or '\u202F') return false;
        if (last == next && Inseparable.Contains(last)) return false;
        if (IsEastAsian(last) || IsEastAsian(next)) return !NeverLast.Contains(last) && !NeverFirst.Contains(next);
        if (char.IsSurrogate(last) && char.IsSurrogate(next)) return true;
        return last switch
        {
            '-' or '\u2010' => char.IsLetter(next),
            '–' or '—' => !char.IsPunctuation(next),
            // Not within a date or a fraction.
            '/' => char.IsLetter(next),
            _ => false
        };
    }

    /// <summary>Whether only a few letters of a word follow its hyphen, as in "check-ins": they stay with it.</summary>
    public static bool IsShortEnd(string text, int start)
    {
        if (text[start - 1] is not ('-' or '\u2010')) return false;
        var end = start;
        while (end < text.Length && char.IsLetter(text[end])) end++;
        return end - start < 4;
    }

    public static bool ContainsEastAsian(this ReadOnlySpan<char> text)
    {
        foreach (var letter in text)
            if (IsEastAsian(letter)) return true;
        return false;
    }

    static bool IsHiragana(char letter) => letter is >= '\u3041' and <= '\u309F';

    /// <summary>Includes the length mark, but not the dot between two words.</summary>
    static bool IsKatakana(char letter) => letter is >= '\u30A1' and <= '\u30FF' and not '・';

    /// <summary>Characters between which a line may end without a space. Korean has spaces between its words.</summary>
    static bool IsEastAsian(char letter) => letter is
        >= '\u2E80' and <= '\u312F' or >= '\u3190' and <= '\uA4CF' or >= '\uF900' and <= '\uFAFF' or >= '\uFE30' and <= '\uFE4F' or >= '\uFF00' and <= '\uFFEF';
}
