/*
 * Answers null for types other than Ulid and Ulid?, which lets the CompositeResolver in
 * Wire.Options go on to the next resolver.
 */
using MessagePack;
using MessagePack.Formatters;

namespace Vesk.Contract;

/// <summary>Knows the formatters of ULIDs and optional ULIDs.</summary>
public sealed class UlidMessagePackResolver : IFormatterResolver
{
    public static readonly UlidMessagePackResolver Instance = new();

    public IMessagePackFormatter<T>? GetFormatter<T>() => FormatterCache<T>.formatter;

    static class FormatterCache<T>
    {
        /// <summary>
        /// Evaluated once for each T; later lookups only read the field.
        /// </summary>
        public static readonly IMessagePackFormatter<T>? formatter =
            typeof(T) == typeof(Ulid) ? (IMessagePackFormatter<T>)(object)UlidMessagePackFormatter.Instance
            : typeof(T) == typeof(Ulid?) ? (IMessagePackFormatter<T>)(object)new NullableUlidMessagePackFormatter()
            : null;
    }
}
