using System.Buffers;
using System.Buffers.Binary;
using MessagePack;

namespace Vesk.Contract;

/// <summary>
/// Packs the results of operations. Short results are plain MessagePack; others are an extension that holds the
/// uncompressed length and one LZ4 block.
/// </summary>
public static class ResultCodec
{
    const sbyte CompressedExtension = 99;

    /// <summary>The type byte of a 32-bit integer, and its four bytes.</summary>
    const int LengthSize = 5;

    public static byte[] Pack<T>(T result)
    {
        var plain = Wire.Write(result);
        if (plain.Length < Lz4Block.Threshold) return plain;

        var content = Lz4Block.Compress(plain, LengthSize);
        content[0] = MessagePackCode.Int32;
        BinaryPrimitives.WriteInt32BigEndian(content.AsSpan(1), plain.Length);

        var packed = new ArrayBufferWriter<byte>(content.Length + 6);
        var writer = new MessagePackWriter(packed);
        writer.WriteExtensionFormat(new ExtensionResult(CompressedExtension, content));
        writer.Flush();
        return packed.WrittenSpan.ToArray();
    }

    /// <summary>Reads a result of either form. A record may be null.</summary>
    public static T? Unpack<T>(ReadOnlyMemory<byte> packed) => Wire.Read<T>(Decompress(packed));

    static ReadOnlyMemory<byte> Decompress(ReadOnlyMemory<byte> packed)
    {
        var reader = new MessagePackReader(packed);
        try
        {
            if (reader.NextMessagePackType != MessagePackType.Extension) return packed;
            var header = reader.ReadExtensionFormatHeader();
            if (header.TypeCode != CompressedExtension) return packed;

            var start = (int)reader.Consumed;
            var length = reader.ReadInt32();
            var block = packed.Slice((int)reader.Consumed, (int)header.Length - ((int)reader.Consumed - start));
            return Lz4Block.Decompress(block.Span, length);
        }
        catch (Exception e) when (e is MessagePackSerializationException or EndOfStreamException or ArgumentOutOfRangeException or OverflowException)
        {
            throw new WireFormatException("The result is cut short.", e);
        }
    }
}
