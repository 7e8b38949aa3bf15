using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Vesk.Server;

/// <summary>
/// Appends a checksum of a document and its key: a flipped bit on the disk may leave both readable, but wrong. Older versions of the game
/// ignore it like any unknown member.
/// </summary>
static class DocumentSeal
{
    const int SumLength = 8;
    const string Mark = "\"$seal\":\"";

    /// <summary>Used by earlier versions, which left the key out of the checksum.</summary>
    const string FormerMark = "\"$sum\":\"";

    /// <summary>How many bytes of a mark may have changed. Names of real members differ in more.</summary>
    const int MostDifferences = 2;

    public static byte[] Add(string type, string owner, byte[] document) =>
        [.. document.AsSpan(..^1), .. Bytes(document.Length > 2 ? "," : ""), .. Bytes(Mark), .. SumOf(document, $"{type}/{owner}"), .. "\"}"u8];

    /// <summary>The document as it was written, or null if it has changed. Without a seal, it only has to be valid JSON.</summary>
    public static byte[]? Remove(DocumentRow stored)
    {
        var body = stored.Body;
        var isSealed = false;
        foreach (var (mark, key) in new[] { (Mark, $"{stored.Type}/{stored.Owner}"), (FormerMark, "") })
        {
            // The seal is found by its position, since the mark or the comma before it may have changed on the disk.
            var start = body.Length - mark.Length - SumLength - 2;
            if (start < 1) continue;
            byte[] document = [.. body.AsSpan(..Math.Max(1, start - 1)), (byte)'}'];
            if (body.AsSpan(start + mark.Length, SumLength).SequenceEqual(SumOf(document, key))) return document;
            isSealed |= Differences(body.AsSpan(start), mark) <= MostDifferences;
        }

        return !isSealed && IsJson(body) ? body : null;
    }

    static int Differences(ReadOnlySpan<byte> body, string mark)
    {
        var count = 0;
        for (var i = 0; i < mark.Length; i++)
            count += body[i] == mark[i] ? 0 : 1;
        return count;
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
