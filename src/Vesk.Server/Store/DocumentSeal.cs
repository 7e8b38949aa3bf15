using System.Security.Cryptography;
using System.Text;

namespace Vesk.Server;

/// <summary>
/// Ends a stored document with a sum over it: a bit that has turned on the disk may leave the text readable, but wrong. Versions
/// of the game that know no sums take it for a member of theirs that is gone.
/// </summary>
static class DocumentSeal
{
    const int SumLength = 8;

    static ReadOnlySpan<byte> Begin => "\"$sum\":\""u8;

    static int Length => Begin.Length + SumLength + 2;

    public static byte[] Add(byte[] document)
    {
        var comma = document.Length > 2 ? "," : "";
        return [.. document.AsSpan(..^1), .. Encoding.UTF8.GetBytes(comma), .. Begin, .. SumOf(document), .. "\"}"u8];
    }

    /// <summary>The document as it was. Throws when it is another one now. Without a seal there is nothing to go by.</summary>
    public static byte[] Remove(byte[] stored)
    {
        var start = stored.Length - Length;
        if (start < 1 || !stored.AsSpan(start).StartsWith(Begin))
            return stored;
        byte[] document = [.. stored.AsSpan(..(stored[start - 1] == ',' ? start - 1 : start)), (byte)'}'];
        return stored.AsSpan(start + Begin.Length, SumLength).SequenceEqual(SumOf(document))
            ? document
            : throw new InvalidDataException("The document has changed on the disk.");
    }

    static byte[] SumOf(byte[] document) => Encoding.UTF8.GetBytes(Convert.ToHexStringLower(SHA256.HashData(document).AsSpan(..(SumLength / 2))));
}
