using System.Buffers.Binary;
using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Vesk.Server;

/// <summary>The pages of a SQLite file, with those that a killed process has left in the log beside it. Lost ones are empty.</summary>
sealed class FilePages
{
    /// <summary>Of the number of a page.</summary>
    public const int NumberSize = 4;

    const int Size = 4096;

    /// <summary>A row that is longer than this goes on elsewhere, and leaves at least so much on its page.</summary>
    const int MostOfRow = ((Size - 12) * 64 / 255) - 23;
    const int LeastOfRow = ((Size - 12) * 32 / 255) - 23;

    static readonly byte[] lost = new byte[Size];

    readonly SortedDictionary<int, byte[]> pages = [];

    public FilePages(string path)
    {
        using (var file = File.OpenHandle(path))
        {
            for (var at = 0L; at < RandomAccess.GetLength(file); at += Size)
                pages[(int)(at / Size) + 1] = Read(file, at, Size);
        }

        if (!File.Exists(path + "-wal"))
            return;
        using var log = File.OpenHandle(path + "-wal");
        AddLog(Read(log, 0, (int)RandomAccess.GetLength(log)));
    }

    public IEnumerable<int> Numbers => pages.Keys;

    /// <summary>Counted from 1.</summary>
    public byte[] this[int number] => pages.GetValueOrDefault(number, lost);

    public static int Number(ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadInt32BigEndian(bytes);

    /// <summary>Reads a length of one to nine bytes: the first bit of each tells whether another one follows.</summary>
    public static long Length(ReadOnlySpan<byte> bytes, ref int at)
    {
        var length = 0L;
        for (var end = Math.Min(at + 9, bytes.Length); at < end;)
        {
            var next = bytes[at++];
            length = (length << 7) | (next & 0x7Fu);
            if (next < 0x80)
                break;
        }

        return length;
    }

    /// <summary>The numbers of the pages that are no longer in use. Some of them name the others.</summary>
    public HashSet<int> Free()
    {
        const int first = 32;
        var free = new HashSet<int>();
        for (var number = Number(this[1].AsSpan(first)); number != 0 && free.Add(number); number = Number(this[number]))
        {
            var page = this[number];
            var count = Math.Clamp(Number(page.AsSpan(NumberSize)), 0, (Size / NumberSize) - 2);
            for (var i = 0; i < count; i++)
                free.Add(Number(page.AsSpan((i + 2) * NumberSize)));
        }

        return free;
    }

    /// <summary>Whether these are all pages that are no longer in use, as far as the file itself can tell.</summary>
    public bool KnowsFree(HashSet<int> free)
    {
        const int count = 36;
        return this[1].AsSpan().StartsWith("SQLite"u8) && Number(this[1].AsSpan(count)) == free.Count;
    }

    /// <summary>A row that begins here, wherever it goes on. Empty if that can't be one.</summary>
    public byte[] Row(int number, int at)
    {
        var page = this[number];
        var length = Length(page, ref at);
        var here = length <= MostOfRow ? length : LeastOfRow + ((length - LeastOfRow) % (Size - NumberSize));
        if (here > MostOfRow)
            here = LeastOfRow;
        if (length < 0 || length > (long)pages.Count * Size || at + here + (here < length ? NumberSize : 0) > Size)
            return [];

        var row = new byte[length];
        page.AsSpan(at, (int)here).CopyTo(row);
        for (var (done, next) = ((int)here, at + (int)here); done < length; done += Size - NumberSize, next = 0)
        {
            page = this[Number(page.AsSpan(next))];
            page.AsSpan(NumberSize, Math.Min(Size - NumberSize, row.Length - done)).CopyTo(row.AsSpan(done));
        }

        return row;
    }

    static byte[] Read(SafeFileHandle file, long at, int length)
    {
        var bytes = new byte[length];
        try
        {
            RandomAccess.Read(file, bytes, at);
        }
        catch (IOException)
        {
            // The disk may have lost a part of it.
        }

        return bytes;
    }

    /// <summary>Takes over all that was finished: a sum over everything before it ends each entry, a mark the last one of a change.</summary>
    void AddLog(byte[] log)
    {
        const int begin = 32;
        const int head = 24;
        if (log.Length < begin)
            return;
        var sum = (Number(log.AsSpan(24)), Number(log.AsSpan(28)));
        var change = new Dictionary<int, byte[]>();
        for (var at = begin; at + head + Size <= log.Length; at += head + Size)
        {
            sum = Add(Add(sum, log.AsSpan(at, 8)), log.AsSpan(at + head, Size));
            if (sum != (Number(log.AsSpan(at + 16)), Number(log.AsSpan(at + 20))))
                return;
            change[Number(log.AsSpan(at))] = log[(at + head)..(at + head + Size)];
            if (Number(log.AsSpan(at + 4)) == 0)
                continue;
            foreach (var (number, page) in change)
                pages[number] = page;
            change.Clear();
        }
    }

    static (int, int) Add((int First, int Second) sum, ReadOnlySpan<byte> bytes)
    {
        var words = MemoryMarshal.Cast<byte, int>(bytes);
        for (var i = 0; i < words.Length; i += 2)
        {
            sum.First += words[i] + sum.Second;
            sum.Second += words[i + 1] + sum.First;
        }

        return sum;
    }
}
