using System.Runtime.InteropServices;
using System.Text;

namespace Vesk;

public static class StringExtensions
{
    /// <summary>As UTF-16, the lower byte first.</summary>
    public static byte[] ToByteArray(this string text) => Encoding.Unicode.GetBytes(text);

    public static string FromByteArray(this byte[] bytes) => Encoding.Unicode.GetString(bytes);

    public static List<byte> ToByteList(this string text) => [.. text.ToByteArray()];

    public static string FromByteList(this List<byte> bytes) => Encoding.Unicode.GetString(CollectionsMarshal.AsSpan(bytes));

    /// <summary>Converts a text from one encoding to another. Characters that either lacks are replaced.</summary>
    public static string ConvertEncoding(this string text, Encoding source, Encoding target) =>
        target.GetString(Encoding.Convert(source, target, source.GetBytes(text)));

    /// <summary>Reads the mark at the beginning of a file; null without one.</summary>
    /// <param name="bom">Whether the encoding writes such a mark itself.</param>
    public static Encoding? DetectEncoding(this byte[] bytes, bool bom) => bytes switch
    {
        [0xFE, 0xFF, ..] => new UnicodeEncoding(bigEndian: true, bom),
        [0xFF, 0xFE, 0, 0, ..] => new UTF32Encoding(bigEndian: false, bom),
        [0xFF, 0xFE, ..] => new UnicodeEncoding(bigEndian: false, bom),
        [0xEF, 0xBB, 0xBF, ..] => new UTF8Encoding(encoderShouldEmitUTF8Identifier: true, throwOnInvalidBytes: true),
        [0, 0, 0xFE, 0xFF, ..] => new UTF32Encoding(bigEndian: true, bom),
        _ => null
    };
}
