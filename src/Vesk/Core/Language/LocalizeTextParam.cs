/*
 * Holds one row of the text table, which TextTable selects by category, finds by ID and reads
 * through In with the current language.
 */
using System.Text.Json.Serialization;

namespace Vesk;

/// <summary>A text in all languages. A missing one isn't replaced by another.</summary>
public class LocalizeTextParam : StringID
{
    /// <summary>
    /// Compared exactly, including case, with the category of a TextTable, such as "Game" or
    /// "System".
    /// </summary>
    public string Category { get; init; } = "";
    [JsonPropertyName("en")] public string English { get; init; } = "";
    [JsonPropertyName("fr")] public string French { get; init; } = "";
    [JsonPropertyName("de")] public string German { get; init; } = "";
    [JsonPropertyName("it")] public string Italian { get; init; } = "";
    [JsonPropertyName("es")] public string Spanish { get; init; } = "";
    [JsonPropertyName("pt")] public string Portuguese { get; init; } = "";
    [JsonPropertyName("zhHant")] public string ChineseTraditional { get; init; } = "";
    [JsonPropertyName("ja")] public string Japanese { get; init; } = "";

    /// <summary>
    /// English also answers for a value outside the enum. A language missing from the row gives an
    /// empty text, not null, so TextTable.Get returns it without logging, whereas an unknown id is
    /// logged and shown itself.
    /// </summary>
    public string In(Language.Type language) => language switch
    {
        Language.Type.French => French,
        Language.Type.German => German,
        Language.Type.Italian => Italian,
        Language.Type.Spanish => Spanish,
        Language.Type.Portuguese => Portuguese,
        Language.Type.ChineseTraditional => ChineseTraditional,
        Language.Type.Japanese => Japanese,
        _ => English
    };
}
