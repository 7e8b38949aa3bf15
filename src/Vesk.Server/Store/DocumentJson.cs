using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Vesk.Server;

/// <summary>How documents and the rows of the game data are written: by member names, so that new members can come later.</summary>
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

    /// <summary>Records of the contract have second names for some members; only what travels is stored.</summary>
    static void KeepWireMembers(JsonTypeInfo type)
    {
        if (type.Type.Assembly != typeof(KeyAttribute).Assembly) return;
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            if (type.Properties[i].AttributeProvider?.IsDefined(typeof(KeyAttribute), inherit: true) != true) type.Properties.RemoveAt(i);
        }
    }
}
