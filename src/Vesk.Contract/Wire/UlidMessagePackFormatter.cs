/*
 * Stores a ULID as a MessagePack binary value and accepts no other length when reading.
 */
using System.Buffers;
using MessagePack;
using MessagePack.Formatters;

namespace Vesk.Contract;

/// <summary>Writes a ULID as its 16 bytes.</summary>
public sealed class UlidMessagePackFormatter : IMessagePackFormatter<Ulid>
{
    const int Size = 16;

    public static readonly UlidMessagePackFormatter Instance = new();

    public void Serialize(ref MessagePackWriter writer, Ulid value, MessagePackSerializerOptions options)
    {
        writer.WriteBinHeader(Size);
        value.TryWriteBytes(writer.GetSpan(Size));
        writer.Advance(Size);
    }

    public Ulid Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        // Nil becomes an empty sequence here, so it fails the length check with 0 bytes instead of
        // yielding a default ULID.
        var bytes = reader.ReadBytes().GetValueOrDefault();
        if (bytes.Length != Size) throw new ArgumentException($"invalid bytes length, length:{bytes.Length}");
        if (bytes.IsSingleSegment) return new Ulid(bytes.FirstSpan);

        // The 16 bytes may be split across buffer segments, but the constructor needs one
        // contiguous span.
        Span<byte> joined = stackalloc byte[Size];
        bytes.CopyTo(joined);
        return new Ulid(joined);
    }
}
