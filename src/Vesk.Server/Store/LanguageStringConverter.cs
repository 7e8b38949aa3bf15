using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vesk.Server;

/// <summary>Reads and writes texts under the language names of the game data.</summary>
sealed class LanguageStringConverter : JsonConverter<LanguageStringValue>
{
    public override LanguageStringValue Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        var texts = JsonSerializer.Deserialize<Dictionary<string, string>>(ref reader) ?? [];
        return new LanguageStringValue
        {
            JA = texts.GetValueOrDefault("ja"),
            EN = texts.GetValueOrDefault("en"),
            DE = texts.GetValueOrDefault("de"),
            ES = texts.GetValueOrDefault("es"),
            FR = texts.GetValueOrDefault("fr"),
            IT = texts.GetValueOrDefault("it"),
            PT_BR = texts.GetValueOrDefault("pt"),
            ZH_TW = texts.GetValueOrDefault("zhHant"),
            AR = texts.GetValueOrDefault("ar"),
        };
    }

    public override void Write(Utf8JsonWriter writer, LanguageStringValue value, JsonSerializerOptions options)
    {
        writer.WriteStartObject();
        writer.WriteString("ja", value.JA);
        writer.WriteString("en", value.EN);
        writer.WriteString("de", value.DE);
        writer.WriteString("es", value.ES);
        writer.WriteString("fr", value.FR);
        writer.WriteString("it", value.IT);
        writer.WriteString("pt", value.PT_BR);
        writer.WriteString("zhHant", value.ZH_TW);
        writer.WriteString("ar", value.AR);
        writer.WriteEndObject();
    }
}
