using System.ComponentModel;
using System.Text;

namespace Vesk;

public static class StringUtility
{
    const string Letters = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ[]./-:;";

    /// <summary>Not for secrets.</summary>
    public static string RandomString(int length) => new(Random.Shared.GetItems(Letters.AsSpan(), length));

    public static string Base64Encode(string text, string encoding) => Convert.ToBase64String(Encoding.GetEncoding(encoding).GetBytes(text));

    /// <summary>False, with the reason in the log, if the text can't be read as this type.</summary>
    public static bool TryParse<T>(string input, out T? result)
    {
        result = default;
        var converter = TypeDescriptor.GetConverter(typeof(T));
        if (!converter.CanConvertFrom(typeof(string))) return false;
        try
        {
            result = (T?)converter.ConvertFromString(input);
            return true;
        }
        catch (Exception e)
        {
            Log.Warn($"\"{input}\" is no {typeof(T).Name}: {e.Message}");
            return false;
        }
    }
}
