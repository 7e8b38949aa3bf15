using System.Text.RegularExpressions;

namespace Vesk.Town.Tests.Data;

/// <summary>Rules that every row of a table has to keep. All violations are reported at once.</summary>
static class Rules
{
    public static void Hold<T>(IEnumerable<T> rows, Func<T, object> name, params (string Rule, Func<T, bool> Holds)[] rules)
    {
        var broken = from row in rows from rule in rules where !rule.Holds(row) select $"{name(row)}: {rule.Rule}";
        Assert.Empty(broken);
    }

    public static void Unique<T>(IEnumerable<T> values) => Assert.All(values.GroupBy(value => value), same => Assert.Single(same));

    public static bool Rising<T>(IEnumerable<T> values) where T : IComparable<T> =>
        values.Zip(values.Skip(1)).All(pair => pair.First.CompareTo(pair.Second) < 0);

    /// <summary>Whether a text fits on screen: at most this many letters, or this many signs in Chinese and Japanese.</summary>
    public static bool Fits(this IReadOnlyDictionary<string, string> text, int letters, int signs) =>
        text.All(entry => entry.Value.Length <= (entry.Key is "zhHant" or "ja" ? signs : letters));

    /// <summary>Whether the pattern covers the whole text.</summary>
    public static bool Is(this string? text, string pattern) => text != null && Regex.IsMatch(text, $"^(?:{pattern})$");
}
