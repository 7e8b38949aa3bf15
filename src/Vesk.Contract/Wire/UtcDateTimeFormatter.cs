using MessagePack;
using MessagePack.Formatters;

namespace Vesk.Contract;

/// <summary>
/// Writes a time as a timestamp in UTC. A time that isn't marked as UTC is local, except the unset one, which is
/// the same everywhere.
/// </summary>
sealed class UtcDateTimeFormatter : IMessagePackFormatter<DateTime>
{
    public static readonly UtcDateTimeFormatter Instance = new();

    public void Serialize(ref MessagePackWriter writer, DateTime value, MessagePackSerializerOptions options) =>
        writer.Write(value == default ? DateTime.SpecifyKind(value, DateTimeKind.Utc) : value.ToUniversalTime());

    public DateTime Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) => reader.ReadDateTime();
}
