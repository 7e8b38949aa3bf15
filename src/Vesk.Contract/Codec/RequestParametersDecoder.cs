namespace Vesk.Contract;

/// <summary>Splits the arguments that <see cref="RequestParametersEncoder"/> packed, and reads each when asked.</summary>
public sealed class RequestParametersDecoder
{
    /// <summary>Slightly more than the largest picture that clients send. Each byte can become an object many times its size.</summary>
    const int LongestBody = 512 * 1024;

    readonly List<ReadOnlyMemory<byte>> parameters = [];

    public RequestParametersDecoder(byte[]? requestParameters)
    {
        if (requestParameters is null or []) throw new WireFormatException("requestParameters");

        var body = Body(requestParameters);
        var count = body.IsEmpty ? 0 : body.Span[0];
        for (var position = 1; parameters.Count < count;)
        {
            if (position + 3 > body.Length) throw Incomplete();
            var length = ReadLength(body.Span[position..]);
            position += 3;
            if (length > body.Length - position) throw Incomplete();
            parameters.Add(body.Slice(position, length));
            position += length;
        }
    }

    /// <summary>An argument, or the default where the sender gave fewer.</summary>
    public T? GetRequests<T>(int idx, T? _default)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(idx);
        return idx < parameters.Count ? Wire.Read<T>(parameters[idx]) : _default;
    }

    /// <summary>An argument that must have been sent, but may be null.</summary>
    public T? Optional<T>(int idx) => idx < parameters.Count ? Wire.Read<T>(parameters[idx]) : throw Incomplete();

    /// <summary>An argument that can't be null. If null was sent, it is empty instead, for the operation to judge.</summary>
    public T Required<T>(int idx) => Optional<T>(idx) ?? Empty<T>();

    static T Empty<T>()
    {
        if (typeof(T) == typeof(string)) return (T)(object)"";
        return typeof(T).IsArray ? (T)(object)Array.CreateInstance(typeof(T).GetElementType()!, 0) : Activator.CreateInstance<T>();
    }

    static ReadOnlyMemory<byte> Body(byte[] block)
    {
        if (block[0] == 0) return block.AsMemory(1);
        if (block.Length < 4) throw Incomplete();
        var length = ReadLength(block.AsSpan(1));
        return length <= LongestBody ? Lz4Block.Decompress(block.AsSpan(4), length) : throw new WireFormatException("The arguments are too long.");
    }

    static int ReadLength(ReadOnlySpan<byte> bytes) => bytes[0] << 16 | bytes[1] << 8 | bytes[2];

    static WireFormatException Incomplete() => new("パラメータの分解に失敗しました");
}
