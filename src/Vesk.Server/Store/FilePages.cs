using System.Buffers.Binary;

namespace Vesk.Server;

/// <summary>
/// The pages of a SQLite database, including those that a killed process left in the log beside it. Lost ones are empty. The terms follow
/// the description of the format: https://www.sqlite.org/fileformat2.html
/// </summary>
sealed class FilePages
{
    /// <summary>Used if the first page doesn't say.</summary>
    public const int UsualPageSize = 4096;

    /// <summary>Size of a page number, in bytes.</summary>
    public const int NumberSize = 4;

    /// <summary>Offsets in the database header, at the start of the first page.</summary>
    const int PageSizeAt = 16;
    const int FirstTrunkAt = 32;
    const int FreePagesAt = 36;

    readonly SortedDictionary<int, byte[]> pages = [];
    readonly Dictionary<int, int> orders = [];
    readonly int pageSize;
    readonly byte[] lost;

    /// <param name="path">Of the database.</param>
    /// <param name="log">Its log, or null for the pages as they were before it.</param>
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

    /// <summary>Counted from 1. A negative number is the version of a page from a damaged frame, kept beside the last intact one.</summary>
    public IEnumerable<int> Numbers => pages.Keys;

    public byte[] this[int number] => pages.GetValueOrDefault(number, lost);

    /// <summary>Whatever the disk can't read is left empty.</summary>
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
                // What follows may be intact.
            }
        }

        return bytes;
    }

    public static int ReadNumber(ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadInt32BigEndian(bytes);

    /// <summary>Reads a number of one to nine bytes: the first bit of each says whether another follows.</summary>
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

    /// <summary>Pages written later have higher numbers. Those not in the log have 0.</summary>
    public int OrderOf(int number) => orders.GetValueOrDefault(number);

    /// <summary>The numbers of all free pages: a linked list of trunk pages, which begins in the header, names the others.</summary>
    public HashSet<int> ReadFreelist()
    {
        var free = new HashSet<int>();
        for (var trunk = ReadNumber(this[1].AsSpan(FirstTrunkAt)); trunk != 0 && free.Add(trunk); trunk = ReadNumber(this[trunk]))
        {
            // A trunk page begins with the number of the next one and how many pages it names.
            var leaves = this[trunk].AsSpan(2 * NumberSize);
            var count = Math.Clamp(ReadNumber(this[trunk].AsSpan(NumberSize)), 0, leaves.Length / NumberSize);
            for (var i = 0; i < count; i++)
                free.Add(ReadNumber(leaves[(i * NumberSize)..]));
        }

        return free;
    }

    /// <summary>Whether these are all of the free pages, according to the header.</summary>
    public bool IsWholeFreelist(HashSet<int> free) =>
        this[1].AsSpan().StartsWith("SQLite"u8) && ReadNumber(this[1].AsSpan(FreePagesAt)) == free.Count;

    /// <summary>The payload of an index cell, including any overflow pages. Empty if it can't be valid.</summary>
    /// <param name="number">The page of the cell.</param>
    /// <param name="at">Offset of the payload size on the page.</param>
    public byte[] ReadPayload(int number, int at)
    {
        var page = this[number];
        var size = ReadVarint(page, ref at);

        // If it doesn't all fit on this page, the part here is chosen so that the last overflow page is full.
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
