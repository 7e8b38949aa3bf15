using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Kiln;

namespace Vesk.Content;

/// <summary>
/// Keeps things on disk that take long to make. Damaged files and other versions are made again; when the folder is full, the least
/// recently read files go first. After disposal things are still made, but no longer kept.
/// </summary>
public sealed class AssetCache : IAsyncDisposable
{
    const int HashLength = 32;
    const string Extension = ".made";

    readonly string? folder;
    readonly long capacity;
    readonly Lock writing = new();
    long size;
    bool isOver;

    /// <param name="folder">Null keeps nothing.</param>
    public AssetCache(string? folder, long capacity = 400L << 20)
    {
        this.capacity = capacity;
        if (folder == null) return;
        try
        {
            this.folder = Directory.CreateDirectory(folder).FullName;
            // Recent ones may belong to another game that is still writing.
            foreach (var left in new DirectoryInfo(this.folder).EnumerateFiles("*.part").Where(left => left.LastWriteTimeUtc < Now.AddHours(-1))) left.Delete();
            Clean();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Nothing is kept between runs: {e.Message}");
            this.folder = null;
        }
    }

#pragma warning disable RS0030 // File times always come from the system clock.
    static DateTime Now => DateTime.UtcNow;
#pragma warning restore RS0030

    /// <summary>Writes a name for <see cref="GetOrMake"/> that is the same in every language, even if records in it hold numbers.</summary>
    public static string Name(Func<string> write)
    {
        var name = "";
        // Records write their numbers in the current culture. Set in a context of its own, the change ends with it, and the thread still follows the game's language.
        ExecutionContext.Run(ExecutionContext.Capture()!, _ =>
        {
            CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
            name = write();
        }, null);
        return name;
    }

    /// <summary>Reads the thing, or makes and keeps it. Accesses the disk, so call it only where things are made.</summary>
    /// <param name="name">Any text that identifies it, such as its path.</param>
    /// <param name="version">Raise it when the recipe or its data change.</param>
    public byte[] GetOrMake(string name, int version, Func<byte[]> make)
    {
        if (folder == null) return make();
        var file = Path.Combine(folder, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{version}/{name}")).AsSpan(0, 16)) + Extension);
        if (Read(file) is { } kept) return kept;
        var made = make();
        Write(file, made);
        return made;
    }

    /// <summary>Stops writing to the folder, so that it can be moved or deleted.</summary>
    public ValueTask DisposeAsync()
    {
        lock (writing) isOver = true;
        return ValueTask.CompletedTask;
    }

    static byte[]? Read(string file)
    {
        try
        {
            if (!File.Exists(file)) return null;
            var all = File.ReadAllBytes(file);
            if (all.Length < HashLength || !SHA256.HashData(all.AsSpan(HashLength)).AsSpan().SequenceEqual(all.AsSpan(0, HashLength))) return null;
            File.SetLastWriteTimeUtc(file, Now);
            return all[HashLength..];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    void Write(string file, byte[] thing)
    {
        var part = $"{file}.{Guid.NewGuid():N}.part";
        lock (writing)
        {
            if (isOver) return;
            try
            {
                using (var stream = File.Create(part))
                {
                    stream.Write(SHA256.HashData(thing));
                    stream.Write(thing);
                }
                File.Move(part, file, overwrite: true);
                size += thing.Length + HashLength;
                if (size > capacity) Clean();
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Warn($"Could not keep what was made: {e.Message}");
                TryDelete(part);
            }
        }
    }

    /// <summary>Frees a quarter of the capacity at once, so that it rarely has to run.</summary>
    void Clean()
    {
        var files = new DirectoryInfo(folder!).EnumerateFiles("*" + Extension).OrderBy(file => file.LastWriteTimeUtc).ToArray();
        size = files.Sum(file => file.Length);
        if (size <= capacity) return;
        foreach (var file in files.TakeWhile(_ => size > capacity * 3 / 4))
            if (TryDelete(file.FullName)) size -= file.Length;
    }

    static bool TryDelete(string file)
    {
        try
        {
            File.Delete(file);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
