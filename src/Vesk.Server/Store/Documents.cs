using System.Text.Json;

namespace Vesk.Server;

/// <summary>
/// The documents as seen by one unit of work. A document is a plain class with a parameterless constructor; one that was
/// never written reads as a new object. It is stored under its class name. The owner is a user, a stadium, or any text by
/// which something must be found, such as a name that may be taken only once.
/// </summary>
sealed class Documents(DocumentStore store)
{
    readonly Dictionary<DocumentKey, StoredDocument> seen = [];
    readonly Dictionary<DocumentKey, object?> edited = [];
    List<Action>? afterwards;

    /// <summary>Whether the work has edited anything.</summary>
    public bool HasEdits => edited.Count > 0;

    internal IReadOnlyDictionary<DocumentKey, StoredDocument> Seen => seen;

    /// <summary>For reading only: this object is shared by everybody. After an edit, returns the edited copy.</summary>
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
    /// The owners of all documents of this class. Reads the file and misses what the work itself has added: meant for the
    /// start, sign-in and background work, not for ordinary calls.
    /// </summary>
    public IReadOnlyList<string> Owners<T>()
        where T : class, new() => store.Owners(typeof(T));

    /// <summary>Runs an action once the changes have been saved. Meant for messages to clients.</summary>
    public void Afterwards(Action action) => (afterwards ??= []).Add(action);

    internal void RunAfterwards() => afterwards?.ForEach(action => action());

    /// <summary>What has to be written; a null body removes the document.</summary>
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
