using System.Globalization;
using System.Text.Json;

namespace Vesk.Server;

/// <summary>The texts that the server itself writes.</summary>
sealed class ServerTexts(GameData data)
{
    readonly Dictionary<string, LanguageStringValue> texts = data.Read<JsonElement[]>("texts/texts.json")
        .Where(row => row.GetProperty("category").ValueEquals("Server"))
        .ToDictionary(
            row => row.GetProperty("id").GetString()!,
            row => LanguageStringValue.Create(language => row.TryGetProperty(language.Name(), out var text) ? text.GetString() : null));

    /// <summary>Ids that start with this, in alphabetical order.</summary>
    public IReadOnlyList<string> Starting(string with) => [.. texts.Keys.Where(id => id.StartsWith(with, StringComparison.Ordinal)).Order(StringComparer.Ordinal)];

    /// <param name="arguments">Numbers, names, dates, or texts from the game data, which are translated.</param>
    public string Write(string id, LANG_CODE language, params object[] arguments) => string.Format(
        CultureInfo.InvariantCulture,
        texts[id].In(language),
        [
            .. arguments.Select(argument => argument switch
            {
                LanguageStringValue words => words.In(language),
                DateTime day => day.ToString("M", Languages.Culture(language.Name())),
                _ => argument,
            }),
        ]);

    /// <inheritdoc cref="Write(string, LANG_CODE, object[])"/>
    public LanguageStringValue Write(string id, params object[] arguments) =>
        LanguageStringValue.Create(language => texts[id][language] is null ? null : Write(id, language, arguments));
}
