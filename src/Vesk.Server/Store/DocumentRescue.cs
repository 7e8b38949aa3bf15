using Microsoft.Data.Sqlite;

namespace Vesk.Server;

/// <summary>
/// Puts a new file with all that can still be read in the place of a damaged one, and takes the rest from the copy that the last good
/// start has made. A full disk or a killed process may end either at any moment: the next start goes on with it.
/// </summary>
static class DocumentRescue
{
    /// <summary>A copy is made only where so many would have room, since the game needs some as well.</summary>
    const int RoomForCopies = 5;

    /// <summary>The file itself comes last: as long as it stands there, the others are its own.</summary>
    static readonly string[] parts = ["-wal", "-shm", "-journal", ""];

    /// <summary>What goes in the course of play: if it is missing, it may have been over. Whose a name is follows from the profiles.</summary>
    public static readonly IReadOnlySet<string> Passing = new HashSet<string>
    {
        nameof(DuelGame), nameof(GameCall.NamingRight), nameof(TakenName),
        nameof(Session), nameof(SignInTicket), nameof(AnsweredRequests), nameof(AnsweredRequests.RequestAnswer),
    };

    /// <summary>Opens the file, or the one that a rescue has made of it. The damaged one then stays beside it; its path is answered.</summary>
    /// <exception cref="UnauthorizedAccessException">The file is not ours to change. It may be whole, so it is left alone.</exception>
    public static (DocumentFile File, string? Damaged) Open(string path)
    {
        var isHeld = false;
        try
        {
            CheckRights(path);
        }
        catch (IOException)
        {
            // By a virus scanner or a backup, maybe only for a moment. SQLite waits for them.
            isHeld = true;
        }

        var rescued = path + ".rescued";
        if (!File.Exists(rescued))
        {
            if (OpenWhole(path) is { } file) return (file, null);

            // As long as they hold it, it may be whole.
            if (isHeld) CheckRights(path);
            Rescue(path, rescued);
        }

        if (File.Exists(path)) Move(path, DamagedFiles(path).First(damaged => !File.Exists(damaged)));
        File.Move(rescued, path);
        return (new(path), LastDamaged(path));
    }

    /// <summary>Copies what is whole, for later rescues. Without room for it the last copy stays.</summary>
    /// <param name="gate">Whoever holds it may use the file and the last copy.</param>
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
            // The game goes on as well without.
        }
    }

    /// <summary>A document as the last start has found it.</summary>
    public static byte[]? FindInCopy(string path, DocumentKey key) =>
        ReadCopy(path).Where(row => KeyOf(row) == (key.Type.Name, key.Owner)).Select(DocumentSeal.Remove).FirstOrDefault();

    /// <summary>Asks the system: SQLite also says of a damaged file that it may only be read.</summary>
    static void CheckRights(string path)
    {
        foreach (var part in parts.Where(part => File.Exists(path + part)))
            File.OpenHandle(path + part, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite).Dispose();

        // The log needs a place beside it.
        File.OpenHandle(path + ".trial", FileMode.Create, FileAccess.Write, options: FileOptions.DeleteOnClose).Dispose();
    }

    /// <summary>Null if it needs a rescue.</summary>
    static DocumentFile? OpenWhole(string path)
    {
        var isGone = new FileInfo(path) is not { Exists: true, Length: > 0 };
        if (isGone && (File.Exists(CopyOf(path)) || File.Exists(path + "-wal"))) return null;

        // Earlier versions moved the damaged file away first. When they got no further, nothing or an empty one took its place.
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
        // Of a file that is gone, the log may be left.
        File.Open(path, FileMode.OpenOrCreate).Dispose();
        var found = Read(path);

        // The copy alone is as good as it was. Among newer documents some of it would be wrong.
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
        File.Exists(CopyOf(path)) ? Read(CopyOf(path)).Where(row => isAlone || !Passing.Contains(row.Type)) : [];

    static (string Type, string Owner) KeyOf(DocumentRow row) => (row.Type, row.Owner);

    /// <summary>The game as the last start has found it, if it was whole.</summary>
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
