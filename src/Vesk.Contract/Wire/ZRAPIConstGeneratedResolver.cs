using MessagePack;
using MessagePack.Formatters;

namespace Vesk.Contract;

/// <summary>Knows the formatter of every record, enumeration and collection that travels.</summary>
public sealed class ZRAPIConstGeneratedResolver : IFormatterResolver
{
    public static readonly ZRAPIConstGeneratedResolver Instance = new();

    public IMessagePackFormatter<T>? GetFormatter<T>() => FormatterCache<T>.formatter;

    /// <summary>The formatter of one type, created on first use; null for types that aren't ours.</summary>
    internal static class FormatterCache<T>
    {
        public static readonly IMessagePackFormatter<T>? formatter =
            (IMessagePackFormatter<T>?)ZRAPIConstGeneratedResolverGetFormatterHelper.GetFormatter(typeof(T));
    }
}
