using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;

namespace Vesk.Server;

/// <summary>
/// The server's data: documents, each with a class and an owner, in a SQLite file.
/// <para>
/// A unit of work reads and changes them as if it were alone. Its changes are written at the end, all or nothing. If another
/// one has changed what it read in the meantime, it starts over, so it must leave no traces outside its documents.
/// </para>
/// </summary>
sealed class DocumentStore : IDisposable
{
    /// <summary>How often a unit of work may be overtaken before the others have to wait for it.</summary>
    const int Attempts = 4;

    /// <summary>With more documents than this in memory, the cache is cleared.</summary>
    const int CacheLimit = 100_000;

    /// <summary>In bytes. A longer log is emptied before the next change.</summary>
    const int LongLog = 2_000_000;

    /// <summary>Nobody gets an answer while the log is emptied, so it is then left alone for this many times as long.</summary>
    const int Patience = 100;

    /// <summary>How much of a game may be in the log only; on a slow disk, more.</summary>
    static readonly TimeSpan betweenEmptyings = TimeSpan.FromMinutes(1);

    readonly ConcurrentDictionary<DocumentKey, StoredDocument> cache = new();
    readonly Lock gate = new();
    readonly Lock copying = new();
    readonly string path;
    readonly DocumentFile file;
    readonly TimeProvider clock;
    readonly Func<long> freeRoom;
    long lastEmptying;
    TimeSpan pause;

    /// <param name="freeRoom">Overrides how free disk space is measured, in bytes.</param>
    public DocumentStore(string path, TimeProvider clock, Func<long>? freeRoom = null)
    {
        (this.path, this.clock, this.freeRoom) = (path, clock, freeRoom ?? FreeRoom);
        (file, Damaged) = DocumentRescue.Open(path);
        LearnLoss();
        Checkpoint();
    }

    /// <summary>Where a damaged file was put aside, if this one had to take its place.</summary>
    public string? Damaged { get; }

    /// <inheritdoc cref="DocumentFile.LastLoss"/>
    public int LastLoss { get; private set; }

    /// <inheritdoc cref="DocumentFile.AgeOfLastLoss"/>
    public DateTime? AgeOfLastLoss { get; private set; }

    /// <summary>Raised with the class name of a document that was just put aside.</summary>
    public event Action<string>? Lost;

    /// <summary>Runs the work and keeps its changes. When it throws, nothing is kept.</summary>
    public T Run<T>(Func<Documents, T> work)
    {
        for (var attempt = 1; attempt < Attempts; attempt++)
        {
            if (TryRun(work, out var result)) return result;
        }

        lock (gate)
            return TryRun(work, out var result) ? result : throw new InvalidOperationException("The documents changed under the lock.");
    }

    /// <inheritdoc cref="Run{T}"/>
    public void Run(Action<Documents> work) => Run(documents =>
    {
        work(documents);
        return true;
    });

    /// <summary>Makes a copy of everything, from which later starts restore what the disk has lost. Other work continues meanwhile.</summary>
    public void KeepCopy()
    {
        // Two at once would write to the same file.
        lock (copying)
            DocumentRescue.Keep(file, path, gate, freeRoom);
    }

    public void Dispose()
    {
        lock (gate)
            file.Dispose();
    }

    /// <summary>The owners of all documents of this class, sorted.</summary>
    internal IReadOnlyList<string> Owners(Type type)
    {
        lock (gate)
            return file.Owners(type.Name);
    }

    internal StoredDocument Load(DocumentKey key)
    {
        if (cache.TryGetValue(key, out var known)) return known;
        var othersWait = gate.IsHeldByCurrentThread;
        lock (gate)
        {
            if (cache.Count > CacheLimit && !othersWait) cache.Clear();
            return cache.GetOrAdd(key, Read);
        }
    }

    /// <summary>An unreadable document counts as never written, so that it locks nobody out.</summary>
    StoredDocument Read(DocumentKey key)
    {
        try
        {
            var document = new StoredDocument(file.Read(key));
            document.Check(key.Type);
            return document;
        }
        catch (Exception e) when (e is not SqliteException)
        {
            file.PutAside(key);
            LearnLoss();
            Lost?.Invoke(key.Type.Name);

            // Lost since the start, so the copy may still have it.
            if (e is not InvalidDataException || DocumentRescue.FindInCopy(path, key) is not { } former) return new(null);
            file.Write([(key, former)]);
            return new(former);
        }
    }

    bool TryRun<T>(Func<Documents, T> work, out T result)
    {
        var documents = new Documents(this);
        try
        {
            result = work(documents);
        }
        catch when (!IsCurrent(documents))
        {
            result = default!;
            return false;
        }

        var changes = documents.Changes();
        lock (gate)
        {
            if (!IsCurrent(documents)) return false;
            if (changes.Count > 0) Keep(changes);
        }

        documents.RunAfterwards();
        return true;
    }

    /// <summary>Whether everything that the work has read is still as it was.</summary>
    bool IsCurrent(Documents documents) =>
        documents.Seen.All(seen => cache.TryGetValue(seen.Key, out var now) && now == seen.Value);

    void Keep(IReadOnlyList<(DocumentKey Key, byte[]? Body)> changes)
    {
        if (IsLogLong()) Checkpoint();
        file.Write(changes);
        foreach (var (key, body) in changes)
        {
            if (body is null) cache.TryRemove(key, out _);
            else cache[key] = new StoredDocument(body);
        }

        if (clock.GetElapsedTime(lastEmptying) >= pause) Checkpoint();
    }

    /// <summary>Emptying it may take as much free space again.</summary>
    bool IsLogLong() => new FileInfo(path + "-wal") is { Exists: true } log && log.Length > Math.Min(LongLog, freeRoom());

    void Checkpoint()
    {
        var start = clock.GetTimestamp();
        file.Checkpoint();
        lastEmptying = clock.GetTimestamp();
        var wait = Patience * clock.GetElapsedTime(start, lastEmptying);
        pause = wait > betweenEmptyings ? wait : betweenEmptyings;
    }

    long FreeRoom()
    {
        try
        {
            // Some disks report no size, which doesn't mean that they are full.
            return new DriveInfo(path) is { TotalSize: > 0 } disk ? disk.AvailableFreeSpace : long.MaxValue;
        }
        catch (Exception e) when (e is ArgumentException or IOException or UnauthorizedAccessException)
        {
            // Windows has no drive for a network folder.
            return long.MaxValue;
        }
    }

    void LearnLoss() => (LastLoss, AgeOfLastLoss) = (file.LastLoss(), file.AgeOfLastLoss());
}
