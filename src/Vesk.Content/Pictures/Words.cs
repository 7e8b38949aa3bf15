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

    static readonly Lazy<Dictionary<string, Row>> rows = new(() =>
        GameData.Installed.Read<Row[]>("texts/texts.json").Where(row => row.Category == "Game").ToDictionary(row => row.Id));

    public static IEnumerable<string> Languages => columns.Keys;

    /// <summary>Null for a language or a text that doesn't exist.</summary>
    public static string? Get(string id, string language) =>
        columns.TryGetValue(language, out var column) && rows.Value.TryGetValue(id, out var row) ? row.In(column) : null;

    /// <summary>The text in the game's current language.</summary>
    public static string InGameLanguage(string id) => rows.Value[id].In(Fonts.Language.StartsWith("zh", StringComparison.Ordinal) ? "zhHant" : Fonts.Language);

    sealed record Row(string Id, string Category, string En, string Fr, string De, string It, string Es, string Pt, string ZhHant, string Ja)
    {
        public string In(string column) => column switch
        {
            "fr" => Fr,
            "de" => De,
            "it" => It,
            "es" => Es,
            "pt" => Pt,
            "zhHant" => ZhHant,
            "ja" => Ja,
            _ => En
        };
    }
}
