/*
 * Handles only the nil case itself and leaves a present ULID to UlidMessagePackFormatter, so both
 * share one byte layout.
 */
using MessagePack;
using MessagePack.Formatters;

namespace Vesk.Contract;

/// <summary>Writes an optional ULID as its 16 bytes, or nil when absent.</summary>
public sealed class NullableUlidMessagePackFormatter : IMessagePackFormatter<Ulid?>
{
    public void Serialize(ref MessagePackWriter writer, Ulid? value, MessagePackSerializerOptions options)
    {
        if (value is { } ulid) UlidMessagePackFormatter.Instance.Serialize(ref writer, ulid, options);
        else writer.WriteNil();
    }

    /// <summary>
    /// TryReadNil consumes input only if nil is next, so otherwise the ULID is still unread.
    /// </summary>
    public Ulid? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
        reader.TryReadNil() ? null : UlidMessagePackFormatter.Instance.Deserialize(ref reader, options);
}
