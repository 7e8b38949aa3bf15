using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;

namespace Vesk.Server;

/// <summary>
/// What the server keeps: documents, each of one class and one owner, in a SQLite file.
/// <para>
/// A piece of work reads and changes them as if it were alone. What it changes is written at its end, all of it or
/// nothing. If somebody else changed what it has read meanwhile, it runs again from the start, so it must leave no
/// traces outside its documents.
/// </para>
/// </summary>
sealed class DocumentStore : IDisposable
{
    /// <summary>So often a piece of work may be overtaken before the others have to wait for it.</summary>
    const int Attempts = 4;

    /// <summary>With more documents than this in memory, all are read anew.</summary>
    const int CacheLimit = 100_000;

    /// <summary>In bytes. A longer log is emptied before the next change.</summary>
    const int LongLog = 2_000_000;

    /// <summary>Nobody gets an answer while the log is emptied. So many times as long as that took, it is then left alone.</summary>
    const int Patience = 100;

    /// <summary>So much of a game may lie in the log alone, on a slow disk more.</summary>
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

    /// <param name="freeRoom">How many bytes the disk has left, if not the disk itself is to tell it.</param>
    public DocumentStore(string path, TimeProvider clock, Func<long>? freeRoom = null)
    {
        (this.path, this.clock, this.freeRoom) = (path, clock, freeRoom ?? FreeRoom);
        (file, Damaged) = DocumentRescue.Open(path);
        LearnLoss();
        EmptyLog();
    }

    /// <summary>Where a damaged file was put aside, if this one had to take its place.</summary>
    public string? Damaged { get; }

    /// <inheritdoc cref="DocumentFile.LastLoss"/>
    public int LastLoss { get; private set; }

    /// <inheritdoc cref="DocumentFile.AgeOfLastLoss"/>
    public DateTime? AgeOfLastLoss { get; private set; }

    /// <summary>Tells the class of a document that was just put aside.</summary>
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

    /// <summary>Keeps a copy of everything, from which later starts take what the disk has lost. The others go on meanwhile.</summary>
    public void KeepCopy()
    {
        // Two at once would write into one file.
        lock (copying)
            DocumentRescue.Keep(file, path, gate, freeRoom);
    }

    public void Dispose()
    {
        lock (gate)
            file.Dispose();
    }

    /// <summary>Owners of all documents of this class, by key.</summary>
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

    /// <summary>Whoever owned what can't be read goes on as if it had never been written: nobody is locked out by it.</summary>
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

            // The disk has lost it since the start.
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
        if (IsLogLong()) EmptyLog();
        file.Write(changes);
        foreach (var (key, body) in changes)
        {
            if (body is null) cache.TryRemove(key, out _);
            else cache[key] = new StoredDocument(body);
        }

        if (clock.GetElapsedTime(lastEmptying) >= pause) EmptyLog();
    }

    /// <summary>To be emptied, it may need as much room again.</summary>
    bool IsLogLong() => new FileInfo(path + "-wal") is { Exists: true } log && log.Length > Math.Min(LongLog, freeRoom());

    void EmptyLog()
    {
        var start = clock.GetTimestamp();
        file.EmptyLog();
        lastEmptying = clock.GetTimestamp();
        var wait = Patience * clock.GetElapsedTime(start, lastEmptying);
        pause = wait > betweenEmptyings ? wait : betweenEmptyings;
    }

    long FreeRoom()
    {
        try
        {
            // Some disks don't tell their size: that isn't a full one.
            return new DriveInfo(path) is { TotalSize: > 0 } disk ? disk.AvailableFreeSpace : long.MaxValue;
        }
        catch (Exception e) when (e is ArgumentException or IOException or UnauthorizedAccessException)
        {
            // Windows knows no drive for a folder on another computer.
            return long.MaxValue;
        }
    }

    void LearnLoss() => (LastLoss, AgeOfLastLoss) = (file.LastLoss(), file.AgeOfLastLoss());
}
