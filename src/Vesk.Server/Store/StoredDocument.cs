using System.Text.Json;

namespace Vesk.Server;

/// <summary>One version of a document; a change creates a new one. A null body means that there is no such document.</summary>
sealed class StoredDocument(byte[]? body)
{
    object? shared;
#if DEBUG
    byte[] whenRead = [];
#endif

    public byte[]? Body { get; } = body;

    /// <summary>Throws if the body isn't a document of this class, because it was damaged or written by another version of the game.</summary>
    public void Check(Type type)
    {
        if (Body is not null) JsonSerializer.Deserialize(Body, type, DocumentJson.Options);
    }

    /// <summary>The object that all readers share.</summary>
    public T Shared<T>()
        where T : class, new()
    {
        if (shared is T known) return known;
        var read = Copy<T>();
#if DEBUG
        whenRead = JsonSerializer.SerializeToUtf8Bytes(read, DocumentJson.Options);
#endif
        return (T)(Interlocked.CompareExchange(ref shared, read, null) ?? read);
    }

    /// <summary>An object for one caller alone.</summary>
    public T Copy<T>()
        where T : class, new() =>
        Body is null ? new T() : JsonSerializer.Deserialize<T>(Body, DocumentJson.Options) ?? new T();

    /// <summary>In debug builds, throws if somebody has changed the shared object.</summary>
    [System.Diagnostics.Conditional("DEBUG")]
    public void CheckUntouched()
    {
#if DEBUG
        if (shared is not null && !JsonSerializer.SerializeToUtf8Bytes(shared, shared.GetType(), DocumentJson.Options).AsSpan().SequenceEqual(whenRead))
            throw new InvalidOperationException($"A {shared.GetType().Name} was read and then changed. Ask for it with Edit.");
#endif
    }
}
