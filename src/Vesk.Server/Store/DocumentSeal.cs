using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Vesk.Server;

/// <summary>
/// Ends a stored document with a sum over it and its key: a bit that has turned on the disk may leave both readable, but wrong.
/// Versions of the game that know no such sums take it for a member of theirs that is gone.
/// </summary>
static class DocumentSeal
{
    const int SumLength = 8;
    const string Mark = "\"$seal\":\"";

    /// <summary>Of earlier versions, which left the key out of the sum.</summary>
    const string FormerMark = "\"$sum\":\"";

    public static byte[] Add(string type, string owner, byte[] document) =>
        [.. document.AsSpan(..^1), .. Bytes(document.Length > 2 ? "," : ""), .. Bytes(Mark), .. SumOf(document, $"{type}/{owner}"), .. "\"}"u8];

    /// <summary>The document as it was, or null when it is another one now. Without a seal it only has to be readable.</summary>
    public static byte[]? Remove(DocumentRow stored)
    {
        var body = stored.Body;
        foreach (var (mark, key) in new[] { (Mark, $"{stored.Type}/{stored.Owner}"), (FormerMark, "") })
        {
            var sum = body.Length - SumLength - 2;
            var start = sum - mark.Length;
            if (start < 1 || !body.AsSpan(start).StartsWith(Bytes(mark)))
                continue;
            byte[] document = [.. body.AsSpan(..(body[start - 1] == ',' ? start - 1 : start)), (byte)'}'];
            return body.AsSpan(sum, SumLength).SequenceEqual(SumOf(document, key)) ? document : null;
        }

        return IsJson(body) ? body : null;
    }

    static bool IsJson(byte[] body)
    {
        try
        {
            using var document = JsonDocument.Parse(body);
            return document.RootElement.ValueKind == JsonValueKind.Object;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    static byte[] SumOf(byte[] document, string key) =>
        Bytes(Convert.ToHexStringLower(SHA256.HashData([.. document, .. Bytes(key)]).AsSpan(..(SumLength / 2))));

    static byte[] Bytes(string text) => Encoding.UTF8.GetBytes(text);
}
