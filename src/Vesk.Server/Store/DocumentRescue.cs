namespace Vesk.Server;

/// <summary>
/// Puts a copy with all that can still be read in the place of a damaged file. A full disk or a killed process may end it at any
/// moment: the next start goes on with it.
/// </summary>
static class DocumentRescue
{
    /// <summary>The file itself comes last: as long as it stands there, the others are its own.</summary>
    static readonly string[] Parts = ["-wal", "-shm", "-journal", ""];

    /// <summary>Opens the file, or the copy. The damaged one then stays beside it; its path is answered.</summary>
    public static (DocumentFile File, string? Damaged) Open(string path)
    {
        var whole = path + ".rescued";
        if (!File.Exists(whole))
        {
            // Earlier versions moved the damaged file away first. When they got no further, nothing or an empty one took its place.
            if (!File.Exists(path) && LastDamaged(path) is { } left)
                Move(left, path);
            try
            {
                if (WriteAheadLog.IsBroken(path))
                    throw new InvalidDataException($"The log of {path} is damaged.");
                var file = new DocumentFile(path);
                if (file.IsUsed || LastDamaged(path) is null)
                    return (file, null);
                file.Dispose();
                Delete(path);
                return Open(path);
            }
            catch (InvalidDataException)
            {
                Copy(path, whole);
            }
        }

        if (File.Exists(path))
            Move(path, DamagedFiles(path).First(damaged => !File.Exists(damaged)));
        File.Move(whole, path);
        return (new(path), LastDamaged(path));
    }

    static void Copy(string path, string whole)
    {
        var copy = path + ".copy";
        Delete(copy);
        try
        {
            using (var file = new DocumentFile(copy))
                file.TakeOver(path);
            File.Move(copy, whole);
        }
        catch
        {
            Delete(copy);
            throw;
        }
    }

    static IEnumerable<string> DamagedFiles(string path) => Enumerable.Range(1, int.MaxValue).Select(number => $"{path}.damaged-{number}");

    static string? LastDamaged(string path) => DamagedFiles(path).TakeWhile(File.Exists).LastOrDefault();

    static void Move(string path, string target)
    {
        foreach (var part in Parts.Where(part => File.Exists(path + part)))
            File.Move(path + part, target + part, overwrite: true);
    }

    static void Delete(string path)
    {
        foreach (var part in Parts)
            File.Delete(path + part);
    }
}
