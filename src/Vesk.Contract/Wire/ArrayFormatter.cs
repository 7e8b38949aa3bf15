/*
 * Encodes null as nil and an array as a header plus its elements, handing each one to the given
 * element formatter; SequenceFormatter delegates here too.
 */
using MessagePack;
using MessagePack.Formatters;

namespace Vesk.Contract;

/// <summary>Writes and reads an array. Memory is allocated as elements arrive, not for the announced count.</summary>
sealed class ArrayFormatter<T>(IMessagePackFormatter<T> element) : IMessagePackFormatter<T[]?>
{
    const int FirstRoom = 256;

    public void Serialize(ref MessagePackWriter writer, T[]? value, MessagePackSerializerOptions options)
    {
        if (value is null)
        {
            writer.WriteNil();
            return;
        }

        writer.WriteArrayHeader(value.Length);
        foreach (var item in value)
            element.Serialize(ref writer, item, options);
    }

    public T[]? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil()) return null;

        var count = reader.ReadArrayHeader();
        if (count == 0) return [];

        // Counts this array as one level of nesting until Depth is lowered again below.
        options.Security.DepthStep(ref reader);
        var items = new T[Math.Min(count, FirstRoom)];
        for (var i = 0; i < count; i++)
        {
            // Doubles the room up to count: 1,000 elements go through 256, 512 and 1,000, so the
            // final array is exactly full. 2L keeps the doubling from overflowing int.
            if (i == items.Length) Array.Resize(ref items, (int)Math.Min(count, 2L * i));
            items[i] = element.Deserialize(ref reader, options);
        }

        reader.Depth--;
        return items;
    }
}
