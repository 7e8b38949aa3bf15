namespace Kiln;

/// <summary>Where the program keeps its files. It belongs to one running program at a time, and only its owner can look into it.</summary>
public static class DataFolder
{
    /// <summary>How Linux, macOS and Windows say that somebody else has a file.</summary>
    static readonly int[] heldByOthers = [11, 35, unchecked((int)0x80070020)];

    const long LeastSpace = 4_000_000;

    static string? path;
    static FileStream? hold;

    /// <summary>Until one is chosen, as in tests, a folder that nobody else uses.</summary>
    public static string Path => path ??= MakeTemporary();

    /// <summary>The user's own folder for a program.</summary>
    public static string OfUser(string program) =>
        System.IO.Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), program);

    /// <summary>There is no room to keep anything more.</summary>
    public static bool IsDiskFull => new DriveInfo(Path).AvailableFreeSpace < LeastSpace;

    /// <summary>Takes a folder for this program; false if another one runs in it. One that can't be written to throws.</summary>
    public static bool TryUse(string folder)
    {
        Release();
        folder = System.IO.Path.GetFullPath(folder);
        SafeFile.MakeFolder(folder);
        try
        {
            hold = new(System.IO.Path.Combine(folder, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException e) when (heldByOthers.Contains(e.HResult))
        {
            return false;
        }
        path = folder;
        return true;
    }

    /// <summary>The path of a file in it.</summary>
    public static string File(string name) => System.IO.Path.Combine(Path, name);

    /// <summary>A folder in it, which is made if need be.</summary>
    public static string Folder(string name)
    {
        var folder = File(name);
        SafeFile.MakeFolder(folder);
        return folder;
    }

    public static void Release()
    {
        hold?.Dispose();
        (hold, path) = (null, null);
    }

    static string MakeTemporary()
    {
        var folder = Directory.CreateTempSubdirectory("kiln-");
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            try
            {
                folder.Delete(recursive: true);
            }
            catch (IOException)
            {
                // Somebody still writes there; the system clears it away some day.
            }
        };
        return folder.FullName;
    }
}
