/*
 * Writes and reads a plain integer count and then the values one after another, without a
 * MessagePack array header. Serialize and Deserialize both use Wire.Options, so that each value
 * has the same form in both directions.
 */
using System.Buffers;
using MessagePack;

namespace Vesk.Contract;

/// <summary>A count followed by that many values: the format of a master table's rows.</summary>
public static class MessagePackArray
{
    public static byte[] Serialize<T>(IReadOnlyCollection<T> values)
    {
        var buffer = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        writer.Write(values.Count);
        foreach (var value in values)
            MessagePackSerializer.Serialize(ref writer, value, Wire.Options);
        // The writer holds back its last bytes until flushed; without this they would be missing
        // from the buffer.
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }

    /// <summary>Allocates memory as the values arrive, not for the announced count.</summary>
    public static T[] Deserialize<T>(ReadOnlyMemory<byte> buffer)
    {
        try
        {
            var reader = new MessagePackReader(buffer);
            var count = reader.ReadInt32();
            ArgumentOutOfRangeException.ThrowIfNegative(count);
            var values = new List<T>();
            while (values.Count < count)
                values.Add(MessagePackSerializer.Deserialize<T>(ref reader, Wire.Options));
            // Bytes after the last value are ignored.
            return [.. values];
        }
        catch (Exception e) when (e is MessagePackSerializationException or EndOfStreamException or ArgumentOutOfRangeException or OverflowException)
        {
            // Callers see one exception type, whether the count is negative or the data malformed
            // or cut short.
            throw new WireFormatException($"The bytes hold no run of {typeof(T).Name}.", e);
        }
    }
}
