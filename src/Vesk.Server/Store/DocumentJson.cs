using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Vesk.Server;

/// <summary>How documents and game data rows are serialized: by member name, so that members can be added later.</summary>
static class DocumentJson
{
    public static JsonSerializerOptions Options { get; } = new()
    {
        PropertyNameCaseInsensitive = true,
        IgnoreReadOnlyProperties = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Converters = { new LanguageStringConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepWireMembers } },
    };

    /// <summary>Contract records have aliases for some members; only those sent over the wire are stored.</summary>
    static void KeepWireMembers(JsonTypeInfo type)
    {
        if (type.Type.Assembly != typeof(KeyAttribute).Assembly) return;
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            if (type.Properties[i].AttributeProvider?.IsDefined(typeof(KeyAttribute), inherit: true) != true) type.Properties.RemoveAt(i);
        }
    }
}
