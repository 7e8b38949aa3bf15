using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Vesk.Server;

/// <summary>
/// The log beside a SQLite file, with the changes that a killed process has not brought into it. Each of its frames holds a page,
/// and a checksum that goes on from the frame before: for SQLite the log ends at the first one that is wrong.
/// </summary>
sealed class WriteAheadLog
{
    const int HeaderSize = 32;
    const int FrameHeaderSize = 24;
    const int PageSize = 4096;
    const int Magic = 0x377F0682;

    readonly List<Frame> frames = [];

    WriteAheadLog(byte[] log)
    {
        if (log.Length < HeaderSize)
            return;

        var (salt, checksum) = (Pair(log, 16), Pair(log, 24));
        var isHeaderWhole = Number(log, 0) == Magic && Add(default, log.AsSpan(0, 24)) == checksum;

        // Without its header SQLite sees nothing of a log.
        if (!isHeaderWhole)
            frames.Add(default);
        for (var at = HeaderSize; at + FrameHeaderSize + PageSize <= log.Length; at += FrameHeaderSize + PageSize)
        {
            var page = log.AsMemory(at + FrameHeaderSize, PageSize);
            var isWhole = Add(Add(checksum, log.AsSpan(at, 8)), page.Span) == Pair(log, at + 16);
            checksum = Pair(log, at + 16);

            // A log that begins anew leaves old frames behind, under another salt.
            if (isWhole && !isHeaderWhole)
                (salt, isHeaderWhole) = (Pair(log, at + 8), true);
            frames.Add(new(Number(log, at), isWhole && Pair(log, at + 8) == salt, Number(log, at + 4) != 0, page));
        }
    }

    /// <summary>
    /// Whether the log of this database goes on behind a damaged place, where SQLite would end it without a word. To be asked before
    /// SQLite opens the file. What ends in an unfinished change is whole: a killed process leaves it so.
    /// </summary>
    public static bool IsBroken(string path)
    {
        // Twice, since a log that another server is just beginning anew can look so for a moment.
        return File.Exists(path + "-wal") && IsBroken() && IsBroken();

        bool IsBroken() => new WriteAheadLog(Read(path + "-wal")).frames.SkipWhile(frame => frame.IsWhole).Any(frame => frame.IsWhole && frame.EndsChange);
    }

    /// <summary>What the disk doesn't give back is empty.</summary>
    static byte[] Read(string path)
    {
        using var file = File.OpenHandle(path, share: FileShare.ReadWrite | FileShare.Delete);
        var bytes = new byte[RandomAccess.GetLength(file)];
        for (var at = 0; at < bytes.Length; at += PageSize)
        {
            try
            {
                RandomAccess.Read(file, bytes.AsSpan(at, Math.Min(PageSize, bytes.Length - at)), at);
            }
            catch (IOException)
            {
                // The others may be whole.
            }
        }

        return bytes;
    }

    static int Number(byte[] log, int at) => BinaryPrimitives.ReadInt32BigEndian(log.AsSpan(at));

    static (int, int) Pair(byte[] log, int at) => (Number(log, at), Number(log, at + 4));

    static (int, int) Add((int First, int Second) checksum, ReadOnlySpan<byte> bytes)
    {
        var words = MemoryMarshal.Cast<byte, int>(bytes);
        for (var i = 0; i < words.Length; i += 2)
        {
            checksum.First += words[i] + checksum.Second;
            checksum.Second += words[i + 1] + checksum.First;
        }

        return checksum;
    }

    readonly record struct Frame(int Number, bool IsWhole, bool EndsChange, ReadOnlyMemory<byte> Page);
}
