/*
 * Wraps ArrayFormatter, so sequences and arrays look the same on the wire and a sequence that was
 * read is really a T[].
 */
using MessagePack;
using MessagePack.Formatters;

namespace Vesk.Contract;

/// <summary>Writes any sequence as an array, and reads it as one.</summary>
sealed class SequenceFormatter<T>(IMessagePackFormatter<T> element) : IMessagePackFormatter<IEnumerable<T>?>
{
    readonly ArrayFormatter<T> array = new(element);

    /// <summary>
    /// An array passes uncopied; another sequence is gathered first, because the header needs its
    /// length.
    /// </summary>
    public void Serialize(ref MessagePackWriter writer, IEnumerable<T>? value, MessagePackSerializerOptions options) =>
        array.Serialize(ref writer, value as T[] ?? value?.ToArray(), options);

    public IEnumerable<T>? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
        array.Deserialize(ref reader, options);
}
