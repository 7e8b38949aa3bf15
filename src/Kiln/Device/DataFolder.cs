namespace Kiln;

/// <summary>Where the program keeps its files. Only one process uses it at a time, and only its owner can read it.</summary>
public static class DataFolder
{
    /// <summary>Error codes for a file held by another process, on Linux, macOS and Windows.</summary>
    static readonly int[] heldByOthers = [11, 35, unchecked((int)0x80070020)];

    const long LeastSpace = 4_000_000;

    static string? path;
    static FileStream? hold;

    /// <summary>Until one is chosen, as in tests, a temporary folder of our own.</summary>
    public static string Path => path ??= MakeTemporary();

    /// <summary>The user's own folder for a program.</summary>
    public static string OfUser(string program) =>
        System.IO.Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), program);

    /// <summary>Whether too little space is left to save.</summary>
    public static bool IsDiskFull => new DriveInfo(Path).AvailableFreeSpace < LeastSpace;

    /// <summary>Claims a folder for this process; false if another one is using it. Throws if the folder can't be written to.</summary>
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

    /// <summary>The path of a folder in it, created if need be.</summary>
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
                // Something is still writing there; the system will clean it up eventually.
            }
        };
        return folder.FullName;
    }
}
