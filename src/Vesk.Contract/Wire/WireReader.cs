using System.Buffers;
using MessagePack;

namespace Vesk.Contract;

/// <summary>Reading code that the formatters of records share.</summary>
static class WireReader
{
    /// <summary>Reads a record's key straight from the input.</summary>
    public static ReadOnlySpan<byte> ReadKey(ref MessagePackReader reader)
    {
        if (reader.TryReadStringSpan(out var key)) return key;
        return reader.ReadStringSequence() is { } pieces
            ? pieces.ToArray()
            : throw new MessagePackSerializationException("A record's key is nil.");
    }

    public static byte[]? ReadBytes(ref MessagePackReader reader) => reader.ReadBytes()?.ToArray();

    /// <summary>Skips one value with everything nested in it. Counts instead of recursing, so depth costs nothing.</summary>
    public static void Skip(ref MessagePackReader reader)
    {
        for (long left = 1; left > 0; left--)
        {
            switch (reader.NextMessagePackType)
            {
                case MessagePackType.Array:
                    left += reader.ReadArrayHeader();
                    break;
                case MessagePackType.Map:
                    left += 2L * reader.ReadMapHeader();
                    break;
                default:
                    reader.Skip();
                    break;
            }
        }
    }
}
