/*
 * Turns an answer into JSON text for LocalProcessManager's files and back. Write builds a token
 * tree, whose leaves ToTexts makes strings; Read lets the same serializer convert them to the
 * members' types. Both directions therefore depend on its converters and culture.
 */
using System.Globalization;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Vesk.Api;

/// <summary>An answer as JSON that people can read and edit: every value in it is a string, which is empty if there is none.</summary>
static class AnswerText
{
    static readonly JsonSerializer serializer = JsonSerializer.Create(new()
    {
        Converters = { new UlidConverter(), new StringEnumConverter() },
        ContractResolver = new StoredMembers(),
        DateTimeZoneHandling = DateTimeZoneHandling.Utc,
        Culture = CultureInfo.InvariantCulture
    });

    public static string Write<T>(T answer)
    {
        if (answer == null) throw new ArgumentNullException(nameof(answer));
        var token = JToken.FromObject(answer, serializer);
        // {"A":5,"B":null} becomes {"A":"5","B":""}, while an answer that is a single value, such
        // as true, keeps its JSON type.
        return (token is JValue ? token : ToTexts(token)).ToString(Formatting.None);
    }

    public static T? Read<T>(string text)
    {
        // Otherwise the reader would turn texts that look like dates into DateTime values, even
        // for string members.
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        return serializer.Deserialize<T>(reader);
    }

    /// <summary>
    /// Bytes and times have their own cases because JValue's ToString would give a type name for
    /// the first and drop fractions of a second from the second.
    /// </summary>
    static JToken ToTexts(JToken token) => token switch
    {
        JObject members => new JObject(members.Properties().Select(member => new JProperty(member.Name, ToTexts(member.Value)))),
        JArray items => new JArray(items.Select(ToTexts)),
        JValue { Value: byte[] bytes } => Convert.ToBase64String(bytes),
        JValue { Value: DateTime time } => time.ToString("o", CultureInfo.InvariantCulture),
        _ => ((JValue)token).ToString(CultureInfo.InvariantCulture)
    };

    /// <summary>Leaves out computed properties.</summary>
    sealed class StoredMembers : DefaultContractResolver
    {
        protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
        {
            var property = base.CreateProperty(member, memberSerialization);
            // Keeps members that are already ignored, and adds those that Read couldn't set.
            property.Ignored |= !property.Writable;
            return property;
        }
    }
}
