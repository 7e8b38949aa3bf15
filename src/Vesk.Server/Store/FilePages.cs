using System.Buffers.Binary;

namespace Vesk.Server;

/// <summary>
/// The pages of a SQLite database, with those that a killed process has left in the log beside it. Lost ones are empty. Things are
/// called here as in the description of the format: https://www.sqlite.org/fileformat2.html
/// </summary>
sealed class FilePages
{
    /// <summary>Where the first page does not tell it.</summary>
    public const int UsualPageSize = 4096;

    /// <summary>Bytes that the number of a page takes.</summary>
    public const int NumberSize = 4;

    /// <summary>Where these stand in the database header, at the begin of the first page.</summary>
    const int PageSizeAt = 16;
    const int FirstTrunkAt = 32;
    const int FreePagesAt = 36;

    readonly SortedDictionary<int, byte[]> pages = [];
    readonly Dictionary<int, int> orders = [];
    readonly int pageSize;
    readonly byte[] lost;

    /// <param name="path">Of the database.</param>
    /// <param name="log">Its log, or null for the pages as they were before that.</param>
    public FilePages(string path, WriteAheadLog? log)
    {
        var file = ReadFile(path);
        var frames = log?.Frames ?? [];
        pageSize = frames.Count > 0 ? frames[0].Page.Length : PageSizeOf(file);
        lost = new byte[pageSize];
        for (var at = 0; at < file.Length; at += pageSize)
        {
            var page = new byte[pageSize];
            file.AsSpan(at, Math.Min(pageSize, file.Length - at)).CopyTo(page);
            pages[(at / pageSize) + 1] = page;
        }

        for (var i = 0; i < frames.Count; i++)
            Add(frames[i], order: i + 1);
    }

    /// <summary>Counted from 1. Negative is what a damaged frame holds of a page: it stands beside the last one that is whole.</summary>
    public IEnumerable<int> Numbers => pages.Keys;

    public byte[] this[int number] => pages.GetValueOrDefault(number, lost);

    /// <summary>What the disk does not give back is empty.</summary>
    public static byte[] ReadFile(string path)
    {
        using var file = File.OpenHandle(path, share: FileShare.ReadWrite | FileShare.Delete);
        var bytes = new byte[RandomAccess.GetLength(file)];
        for (var at = 0; at < bytes.Length; at += UsualPageSize)
        {
            try
            {
                RandomAccess.Read(file, bytes.AsSpan(at, Math.Min(UsualPageSize, bytes.Length - at)), at);
            }
            catch (IOException)
            {
                // What follows may be whole.
            }
        }

        return bytes;
    }

    public static int ReadNumber(ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadInt32BigEndian(bytes);

    /// <summary>Reads a number of one to nine bytes: the first bit of each tells whether another one follows.</summary>
    public static long ReadVarint(ReadOnlySpan<byte> bytes, ref int at)
    {
        var number = 0L;
        for (var end = Math.Min(at + 9, bytes.Length); at < end;)
        {
            var next = bytes[at++];
            number = (number << 7) | (next & 0x7Fu);
            if (next < 0x80) break;
        }

        return number;
    }

    /// <summary>Of two pages the one that was written later has the higher number. Those that the log doesn't hold have 0.</summary>
    public int OrderOf(int number) => orders.GetValueOrDefault(number);

    /// <summary>The numbers of the pages that are no longer in use: trunk pages, a list of which begins in the header, name the others.</summary>
    public HashSet<int> ReadFreelist()
    {
        var free = new HashSet<int>();
        for (var trunk = ReadNumber(this[1].AsSpan(FirstTrunkAt)); trunk != 0 && free.Add(trunk); trunk = ReadNumber(this[trunk]))
        {
            // The number of the next trunk page and how many pages this one names come first.
            var leaves = this[trunk].AsSpan(2 * NumberSize);
            var count = Math.Clamp(ReadNumber(this[trunk].AsSpan(NumberSize)), 0, leaves.Length / NumberSize);
            for (var i = 0; i < count; i++)
                free.Add(ReadNumber(leaves[(i * NumberSize)..]));
        }

        return free;
    }

    /// <summary>Whether these are all pages that are no longer in use, as far as the header can tell.</summary>
    public bool IsWholeFreelist(HashSet<int> free) =>
        this[1].AsSpan().StartsWith("SQLite"u8) && ReadNumber(this[1].AsSpan(FreePagesAt)) == free.Count;

    /// <summary>The payload of an index cell, with what had to go on on overflow pages. Empty if there can't be any.</summary>
    /// <param name="number">The page of the cell.</param>
    /// <param name="at">Where the cell tells the size of its payload.</param>
    public byte[] ReadPayload(int number, int at)
    {
        var page = this[number];
        var size = ReadVarint(page, ref at);

        // If not all of it has room on this page, so much is here that the last overflow page gets full.
        var most = ((pageSize - 12) * 64 / 255) - 23;
        var least = ((pageSize - 12) * 32 / 255) - 23;
        var overflowSize = pageSize - NumberSize;
        var here = size <= most ? size : least + ((size - least) % overflowSize);
        if (here > most) here = least;
        if (size < 0 || size > (long)pages.Count * pageSize || at + here + (here < size ? NumberSize : 0) > pageSize) return [];

        var payload = new byte[size];
        page.AsSpan(at, (int)here).CopyTo(payload);
        var next = page.AsSpan(at + (int)here);
        for (var done = (int)here; done < size; done += overflowSize)
        {
            next = this[ReadNumber(next)];
            next.Slice(NumberSize, Math.Min(overflowSize, payload.Length - done)).CopyTo(payload.AsSpan(done));
        }

        return payload;
    }

    static int PageSizeOf(byte[] file)
    {
        var size = file.Length > PageSizeAt + 1 ? BinaryPrimitives.ReadUInt16BigEndian(file.AsSpan(PageSizeAt)) : 0;
        return size >= 512 && int.IsPow2(size) ? size : UsualPageSize;
    }

    void Add(WriteAheadLog.Frame frame, int order)
    {
        var number = frame.PageNumber & int.MaxValue;
        pages.Remove(-number);
        if (!frame.IsWhole) number = -number;
        pages[number] = frame.Page;
        orders[number] = order;
    }
}
