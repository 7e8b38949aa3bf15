/*
 * Stores a text as one JSON object with a property for each language; the names come from
 * Languages.Names when writing and from language.Name() when reading, so both must agree for a
 * text to survive.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vesk.Server;

/// <summary>Reads and writes texts under the language names of the game data.</summary>
sealed class LanguageStringConverter : JsonConverter<LanguageStringValue>
{
    public override LanguageStringValue Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        // A language without a property gets null instead of an exception.
        var texts = JsonSerializer.Deserialize<Dictionary<string, string>>(ref reader) ?? [];
        return LanguageStringValue.Create(language => texts.GetValueOrDefault(language.Name()));
    }

    public override void Write(Utf8JsonWriter writer, LanguageStringValue value, JsonSerializerOptions options)
    {
        writer.WriteStartObject();
        foreach (var (language, name) in Languages.Names) writer.WriteString(name, value[language]);
        writer.WriteEndObject();
    }
}
