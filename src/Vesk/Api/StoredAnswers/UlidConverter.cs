/*
 * Lets Json.NET write a Ulid as text and read it back; AnswerText registers it in its serializer.
 */
using Newtonsoft.Json;

namespace Vesk.Api;

/// <summary>Writes keys as their 26 characters. An empty text is the empty key.</summary>
public sealed class UlidConverter : JsonConverter
{
    public override bool CanConvert(Type objectType) => objectType == typeof(Ulid);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => writer.WriteValue(value?.ToString());

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        // JSON null, an empty text or a number counts as no key: a Ulid becomes its default,
        // another target type null. Other text must parse, or reading fails.
        if (reader.Value is not string { Length: > 0 } text) return objectType == typeof(Ulid) ? default(Ulid) : null;
        return UlidText.TryParse(text, out var key) ? key : throw new JsonSerializationException($"\"{text}\" is no key.");
    }
}
