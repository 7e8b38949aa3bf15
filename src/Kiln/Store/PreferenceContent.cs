/*
 * Converts between the store's one dictionary of mixed values and a JSON document with a table for
 * each type. Of and ToFile lead to the file's bytes, Parse and ToValues lead back. The separate
 * tables keep the type, which a JSON number alone would lose: a float of 1 returns as a float
 * because it stands in Floats.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kiln;

/// <summary>The preferences as stored in their file.</summary>
sealed record PreferenceContent(Dictionary<string, int> Ints, Dictionary<string, float> Floats, Dictionary<string, string> Texts)
{
    /// <summary>
    /// Named literals let NaN and the infinities be stored. The last two settings make Parse throw
    /// if a table is missing or null, so ToValues can loop over all three without checks.
    /// </summary>
    static readonly JsonSerializerOptions options = new()
    {
        WriteIndented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        RespectRequiredConstructorParameters = true,
        RespectNullableAnnotations = true
    };

    /// <summary>
    /// Values must be int, float or string: one of another type fits no table and would not be
    /// stored.
    /// </summary>
    public static PreferenceContent Of(IReadOnlyDictionary<string, object> values) => new(Those<int>(values), Those<float>(values), Those<string>(values));

    /// <exception cref="JsonException">It isn't a preferences file.</exception>
    public static PreferenceContent Parse(ReadOnlySpan<byte> file) =>
        JsonSerializer.Deserialize<PreferenceContent>(file, options) ?? throw new JsonException("There is nothing in it.");

    public byte[] ToFile() => JsonSerializer.SerializeToUtf8Bytes(this, options);

    public Dictionary<string, object> ToValues()
    {
        // If a file has a key in several tables, the last one read wins, so a text replaces a
        // number.
        var values = new Dictionary<string, object>();
        foreach (var (key, value) in Ints) values[key] = value;
        foreach (var (key, value) in Floats) values[key] = value;
        foreach (var (key, value) in Texts) values[key] = value;
        return values;
    }

    static Dictionary<string, T> Those<T>(IReadOnlyDictionary<string, object> values) =>
        values.Where(static entry => entry.Value is T).ToDictionary(static entry => entry.Key, static entry => (T)entry.Value);
}
