/*
 * Wraps a value in an envelope of "ZRv1", the MD5 hash of the payload, and the payload itself.
 * Deserialize checks length, marker and hash in that order before it reads the value.
 */
using System.Security.Cryptography;

namespace Vesk.Contract;

/// <summary>The outermost format of REST calls and answers: a marker, a checksum and one value.</summary>
public static class ZR1
{
    /// <summary>
    /// 4 bytes of marker and 16 of MD5.
    /// </summary>
    const int HeaderLength = 20;

    static ReadOnlySpan<byte> MAGICK_KEY => "ZRv1"u8;

    public static void Serialize<T>(T value, Stream OutputStream)
    {
        ArgumentNullException.ThrowIfNull(OutputStream);
        // Packed first, since the hash precedes it in the stream.
        var payload = Wire.Write(value);
        OutputStream.Write(MAGICK_KEY);
        OutputStream.Write(MD5.HashData(payload));
        OutputStream.Write(payload);
        OutputStream.Flush();
    }

    public static T? Deserialize<T>(byte[] buffer, int offset, int length)
    {
        ArgumentNullException.ThrowIfNull(buffer);
        var envelope = buffer.AsMemory(offset, length);
        // A header without any payload is rejected too.
        if (length <= HeaderLength) throw new WireFormatException("バッファの長さが不足しています");
        if (!envelope.Span.StartsWith(MAGICK_KEY)) throw new WireFormatException("マジックキーが一致しません");

        var payload = envelope[HeaderLength..];
        if (!envelope.Span[MAGICK_KEY.Length..HeaderLength].SequenceEqual(MD5.HashData(payload.Span)))
            throw new WireFormatException("MD5チェックサムが一致しません");
        return Wire.Read<T>(payload);
    }
}
