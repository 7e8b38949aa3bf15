using MessagePack;
using MessagePack.Resolvers;

namespace Vesk.Contract;

/// <summary>
/// Turns values into bytes and back. Bytes that can't be read, for whatever reason, cause a
/// <see cref="WireFormatException"/>.
/// </summary>
public static class Wire
{
    /// <summary>The options for everything that is sent, including the contents of hub messages.</summary>
    public static MessagePackSerializerOptions Options { get; } =
        new MessagePackSerializerOptions(CompositeResolver.Create(
            [UtcDateTimeFormatter.Instance],
            [
                ZRAPIConstGeneratedResolver.Instance,
                UlidMessagePackResolver.Instance,
                BuiltinResolver.Instance,
                DynamicGenericResolver.Instance,
            ]))
        .WithSecurity(MessagePackSecurity.UntrustedData.WithMaximumObjectGraphDepth(64));

    public static byte[] Write<T>(T value) => MessagePackSerializer.Serialize(value, Options);

    /// <summary>Reads the value at the start of the bytes.</summary>
    public static T? Read<T>(ReadOnlyMemory<byte> bytes)
    {
        try
        {
            return MessagePackSerializer.Deserialize<T?>(bytes, Options);
        }
        catch (MessagePackSerializationException e)
        {
            throw new WireFormatException($"The bytes are no {typeof(T).Name}.", e);
        }
    }
}
