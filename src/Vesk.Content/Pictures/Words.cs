using System.Text.Json;
using Kiln;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>Texts that are drawn into pictures, by the word that names a language in a picture's path.</summary>
static class Words
{
    static readonly Dictionary<string, string> columns = new()
    {
        ["English"] = "en",
        ["French"] = "fr",
        ["German"] = "de",
        ["Italian"] = "it",
        ["Spanish"] = "es",
        ["Portuguese"] = "pt",
        ["Chinese"] = "zhHant",
        ["JP"] = "ja"
    };

    static readonly Lazy<Dictionary<string, JsonElement>> rows = new(() => GameData.Installed.Read<JsonElement[]>("texts/texts.json")
        .Where(row => row.GetProperty("category").ValueEquals("Game")).ToDictionary(row => row.GetProperty("id").GetString()!));

    public static IEnumerable<string> Languages => columns.Keys;

    /// <summary>Null for a language or a text that doesn't exist.</summary>
    public static string? Get(string id, string language) =>
        columns.TryGetValue(language, out var column) && rows.Value.TryGetValue(id, out var row) ? In(row, column) : null;

    /// <summary>The text in the game's current language.</summary>
    public static string InGameLanguage(string id) =>
        In(rows.Value[id], Fonts.Language.StartsWith("zh", StringComparison.Ordinal) ? "zhHant" : Fonts.Language) ?? Get(id, "English")!;

    static string? In(JsonElement row, string column) => row.TryGetProperty(column, out var text) ? text.GetString() : null;
}
