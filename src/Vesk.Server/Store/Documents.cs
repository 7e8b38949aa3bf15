using System.Text.Json;

namespace Vesk.Server;

/// <summary>
/// The documents as one piece of work sees them. A document is a plain class with a parameterless constructor; what was
/// never written reads as a new one. Its class name is its name in the file. The owner is a user, a stadium, or any text
/// by which something must be found, such as a name that may be taken only once.
/// </summary>
sealed class Documents(DocumentStore store)
{
    readonly Dictionary<DocumentKey, StoredDocument> seen = [];
    readonly Dictionary<DocumentKey, object?> edited = [];
    List<Action>? afterwards;

    /// <summary>Whether the work means to change anything.</summary>
    public bool HasEdits => edited.Count > 0;

    internal IReadOnlyDictionary<DocumentKey, StoredDocument> Seen => seen;

    /// <summary>For looking only: everybody shares this object. After an edit it is the edited one.</summary>
    public T Read<T>(Ulid owner)
        where T : class, new() => Read<T>(owner.ToString());

    /// <inheritdoc cref="Read{T}(Ulid)"/>
    public T Read<T>(string owner)
        where T : class, new()
    {
        var key = new DocumentKey(typeof(T), owner);
        return edited.TryGetValue(key, out var own) ? (T?)own ?? new T() : See(key).Shared<T>();
    }

    /// <summary>For changing: the work's own copy, which is written at its end.</summary>
    public T Edit<T>(Ulid owner)
        where T : class, new() => Edit<T>(owner.ToString());

    /// <inheritdoc cref="Edit{T}(Ulid)"/>
    public T Edit<T>(string owner)
        where T : class, new()
    {
        var key = new DocumentKey(typeof(T), owner);
        if (edited.TryGetValue(key, out var own) && own is not null) return (T)own;
        var copy = edited.ContainsKey(key) ? new T() : See(key).Copy<T>();
        edited[key] = copy;
        return copy;
    }

    public bool Has<T>(Ulid owner)
        where T : class, new() => Has<T>(owner.ToString());

    public bool Has<T>(string owner)
        where T : class, new()
    {
        var key = new DocumentKey(typeof(T), owner);
        return edited.TryGetValue(key, out var own) ? own is not null : See(key).Body is not null;
    }

    public void Remove<T>(Ulid owner)
        where T : class, new() => Remove<T>(owner.ToString());

    public void Remove<T>(string owner)
        where T : class, new()
    {
        var key = new DocumentKey(typeof(T), owner);
        See(key);
        edited[key] = null;
    }

    /// <summary>
    /// Owners of all documents of this class. Reads the file and misses what the work itself has added: meant for the
    /// start and for work in the background, not for calls.
    /// </summary>
    public IReadOnlyList<string> Owners<T>()
        where T : class, new() => store.Owners(typeof(T));

    /// <summary>Runs once, when the work's changes are kept: the place for messages to clients.</summary>
    public void Afterwards(Action action) => (afterwards ??= []).Add(action);

    internal void RunAfterwards() => afterwards?.ForEach(action => action());

    /// <summary>What is to be written; no body means that the document goes.</summary>
    internal IReadOnlyList<(DocumentKey Key, byte[]? Body)> Changes()
    {
        foreach (var document in seen.Values)
            document.CheckUntouched();
        return
        [
            .. edited
                .Select(pair => (pair.Key, Body: pair.Value is null ? null : JsonSerializer.SerializeToUtf8Bytes(pair.Value, pair.Key.Type, DocumentJson.Options)))
                .Where(change => !Equals(change.Body, seen[change.Key].Body)),
        ];
    }

    static bool Equals(byte[]? one, byte[]? other) =>
        one is null || other is null ? one == other : one.AsSpan().SequenceEqual(other);

    StoredDocument See(DocumentKey key)
    {
        if (!seen.TryGetValue(key, out var document)) seen[key] = document = store.Load(key);
        return document;
    }
}
