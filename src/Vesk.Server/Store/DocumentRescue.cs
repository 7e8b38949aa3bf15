using Microsoft.Data.Sqlite;

namespace Vesk.Server;

/// <summary>
/// Replaces a damaged file by a new one with everything that can still be read, and takes the rest from the copy made at the last good
/// start. A full disk or a killed process may interrupt this at any moment: the next start continues.
/// </summary>
static class DocumentRescue
{
    /// <summary>A copy is made only if the disk has room for this many, since the game needs some space too.</summary>
    const int RoomForCopies = 5;

    /// <summary>The file itself comes last: as long as it is there, the others belong to it.</summary>
    static readonly string[] parts = ["-wal", "-shm", "-journal", ""];

    /// <summary>Documents removed in the course of play: a missing one may have been deleted. Names are restored from the profiles.</summary>
    public static readonly IReadOnlySet<string> ShortLived = new HashSet<string>
    {
        nameof(DuelGame), nameof(GameCall.NamingRight), nameof(TakenName),
        nameof(Session), nameof(SignInTicket), nameof(AnsweredRequests), nameof(AnsweredRequests.RequestAnswer),
    };

    /// <summary>Opens the file, or the one that a rescue has made from it. The damaged file is then kept beside it, and its path returned.</summary>
    /// <exception cref="UnauthorizedAccessException">We may not change the file. It may be intact, so it is left alone.</exception>
    public static (DocumentFile File, string? Damaged) Open(string path)
    {
        var isHeld = false;
        try
        {
            CheckRights(path);
        }
        catch (IOException)
        {
            // A virus scanner or backup may hold the file for a moment. SQLite waits for them.
            isHeld = true;
        }

        var rescued = path + ".rescued";
        if (!File.Exists(rescued))
        {
            if (OpenWhole(path) is { } file) return (file, null);

            // While it is held, it may still be intact.
            if (isHeld) CheckRights(path);
            Rescue(path, rescued);
        }

        if (File.Exists(path)) Move(path, DamagedFiles(path).First(damaged => !File.Exists(damaged)));
        File.Move(rescued, path);
        return (new(path), LastDamaged(path));
    }

    /// <summary>Copies the intact file for later rescues. Without enough room, the last copy stays.</summary>
    /// <param name="gate">Guards the file and the last copy.</param>
    public static void Keep(DocumentFile file, string path, Lock gate, Func<long> freeRoom)
    {
        var unfinished = CopyOf(path) + ".new";
        try
        {
            Delete(unfinished);
            if (freeRoom() < RoomForCopies * new FileInfo(path).Length) return;
            file.CopyTo(unfinished, gate);
            lock (gate)
                File.Move(unfinished, CopyOf(path), overwrite: true);
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            // The game works just as well without one.
        }
    }

    /// <summary>A document as it was at the last good start.</summary>
    public static byte[]? FindInCopy(string path, DocumentKey key) =>
        ReadCopy(path).Where(row => KeyOf(row) == (key.Type.Name, key.Owner)).Select(DocumentSeal.Remove).FirstOrDefault();

    /// <summary>Asks the system, since SQLite also reports damaged files as read-only.</summary>
    static void CheckRights(string path)
    {
        foreach (var part in parts.Where(part => File.Exists(path + part)))
            File.OpenHandle(path + part, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite).Dispose();

        // SQLite creates its log beside the file.
        File.OpenHandle(path + ".trial", FileMode.Create, FileAccess.Write, options: FileOptions.DeleteOnClose).Dispose();
    }

    /// <summary>Null if it needs a rescue.</summary>
    static DocumentFile? OpenWhole(string path)
    {
        var isGone = new FileInfo(path) is not { Exists: true, Length: > 0 };
        if (isGone && (File.Exists(CopyOf(path)) || File.Exists(path + "-wal"))) return null;

        // Earlier versions moved the damaged file away first. If interrupted, they left no file or an empty one in its place.
        if (isGone && LastDamaged(path) is { } left) Move(left, path);
        if (WriteAheadLog.IsBroken(path)) return null;
        try
        {
            var file = new DocumentFile(path);
            if (file.IsUsed || (!File.Exists(CopyOf(path)) && LastDamaged(path) is null)) return file;
            file.Dispose();
            Delete(path);
            return OpenWhole(path);
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    static void Rescue(string path, string rescued)
    {
        // If the file is gone, its log may still be there.
        File.Open(path, FileMode.OpenOrCreate).Dispose();
        var found = Read(path);

        // By itself, the copy is consistent. Among newer documents, some of it would be wrong.
        var missing = ReadCopy(path, isAlone: found.Count == 0).ExceptBy(found.Select(KeyOf), KeyOf).ToList();

        var unfinished = path + ".copy";
        Delete(unfinished);
        try
        {
            using (var file = new DocumentFile(unfinished))
                file.TakeOver([.. found, .. missing], path, missing.Count > 0 ? File.GetLastWriteTimeUtc(CopyOf(path)) : null);
            File.Move(unfinished, rescued);
        }
        catch
        {
            Delete(unfinished);
            throw;
        }
    }

    /// <summary>Every document that is still as it was written.</summary>
    static List<DocumentRow> Read(string path) =>
        [.. DocumentPages.Read(path).Where(row => DocumentSeal.Remove(row) is not null).DistinctBy(KeyOf)];

    static IEnumerable<DocumentRow> ReadCopy(string path, bool isAlone = false) =>
        File.Exists(CopyOf(path)) ? Read(CopyOf(path)).Where(row => isAlone || !ShortLived.Contains(row.Type)) : [];

    static (string Type, string Owner) KeyOf(DocumentRow row) => (row.Type, row.Owner);

    /// <summary>The file as it was at the last start that found it intact.</summary>
    static string CopyOf(string path) => path + ".backup";

    static IEnumerable<string> DamagedFiles(string path) => Enumerable.Range(1, int.MaxValue).Select(number => $"{path}.damaged-{number}");

    static string? LastDamaged(string path) => DamagedFiles(path).TakeWhile(File.Exists).LastOrDefault();

    static void Move(string path, string target)
    {
        foreach (var part in parts.Where(part => File.Exists(path + part)))
            File.Move(path + part, target + part, overwrite: true);
    }

    static void Delete(string path)
    {
        foreach (var part in parts)
            File.Delete(path + part);
    }
}
