using System.Buffers;
using System.Buffers.Binary;

namespace Vesk.Contract;

/// <summary>
/// Packs the arguments of one operation: their count, then each one preceded by its length. From
/// 64 bytes on, all of it is compressed.
/// </summary>
public sealed class RequestParametersEncoder
{
    const int MaximumLength = 0xFFFFFF;

    ArrayBufferWriter<byte>? body = new(64);
    byte[]? compressed;

    /// <summary>Set once, before the first argument.</summary>
    public int ParameterCount
    {
        set
        {
            ArgumentOutOfRangeException.ThrowIfNegative(value);
            ArgumentOutOfRangeException.ThrowIfGreaterThan(value, byte.MaxValue);
            Body.Write([(byte)value]);
        }
    }

    /// <summary>The bytes to send. Ends the packing.</summary>
    public byte[] CompressedBuffer => compressed ??= Finish();

    ArrayBufferWriter<byte> Body
    {
        get
        {
            ObjectDisposedException.ThrowIf(body is null, this);
            return body;
        }
    }

    public void AddParameter<T>(T value)
    {
        var target = Body;
        var packed = Wire.Write(value);
        WriteLength(target.GetSpan(3), packed.Length);
        target.Advance(3);
        target.Write(packed);
    }

    byte[] Finish()
    {
        var content = Body.WrittenSpan;
        byte[] block;
        if (content.Length < Lz4Block.Threshold)
        {
            block = [0, .. content];
        }
        else
        {
            block = Lz4Block.Compress(content, headerLength: 4);
            block[0] = 1;
            WriteLength(block.AsSpan(1), content.Length);
        }

        body = null;
        return block;
    }

    static void WriteLength(Span<byte> target, int length)
    {
        if (length > MaximumLength) throw new ArgumentException("The arguments of a call are longer than 16 MB.");
        target[0] = (byte)(length >> 16);
        BinaryPrimitives.WriteUInt16BigEndian(target[1..], (ushort)length);
    }
}
