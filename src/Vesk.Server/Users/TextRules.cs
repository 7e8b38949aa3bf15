using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Vesk.Server;

/// <summary>What users may call themselves, their teams and stadiums, and write to each other.</summary>
sealed partial class TextRules(GameData data)
{
    const char FirstEastAsian = '\u2E80';

    readonly HashSet<string> blockedWords = [.. data.Read<string[]>("rules/blocked-words.json").Select(Fold)];

    /// <summary>Converts a text to a form in which lookalikes are equal.</summary>
    public static string Fold(string text)
    {
        var bare = text.Normalize(NormalizationForm.FormKD).Where(c => char.GetUnicodeCategory(c) != UnicodeCategory.NonSpacingMark);
        return string.Concat(bare).Normalize(NormalizationForm.FormKC).ToLowerInvariant();
    }

    /// <summary>The text as it will be stored: with tidy spaces and combined accents. Refuses what isn't allowed.</summary>
    public string Accept(string? text, TextLimits limits)
    {
        if (!IsReadable(text)) throw new Refusal(limits.Invalid);
        var tidy = Spaces().Replace(text.Normalize(), " ").Trim();
        if (tidy.Length == 0) throw new Refusal(limits.Empty);
        if (tidy.Length > limits.Length * 4 || new StringInfo(tidy).LengthInTextElements > limits.Length) throw new Refusal(limits.TooLong);
        return IsBlocked(tidy) ? throw new Refusal(limits.Blocked) : tidy;
    }

    /// <summary>Matches whole words, as harmless ones may contain a bad one. Chinese and Japanese use no spaces, so any match counts.</summary>
    bool IsBlocked(string text)
    {
        var folded = Fold(text);
        return Words().Matches(folded).Any(word => blockedWords.Contains(word.Value))
            || blockedWords.Any(word => word[0] >= FirstEastAsian && folded.Contains(word, StringComparison.Ordinal));
    }

    /// <summary>No control characters, no broken surrogate pairs, nothing that changes the text's direction.</summary>
    static bool IsReadable([NotNullWhen(true)] string? text) =>
        text is not null && text.EnumerateRunes().All(rune => rune != Rune.ReplacementChar && Rune.GetUnicodeCategory(rune) switch
        {
            UnicodeCategory.Control or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator => false,
            UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned => false,

            // These join letters and the parts of emoji.
            UnicodeCategory.Format => rune.Value is 0x200C or 0x200D or >= 0xE0020,
            _ => true,
        });

    [GeneratedRegex(@"\s+")]
    private static partial Regex Spaces();

    [GeneratedRegex(@"\p{L}+")]
    private static partial Regex Words();
}
