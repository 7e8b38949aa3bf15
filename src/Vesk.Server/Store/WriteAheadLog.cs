using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Vesk.Server;

/// <summary>
/// The log beside a SQLite database, with changes that a killed process hasn't moved into it. It consists of frames, each with a page and a
/// checksum that continues from the previous frame. SQLite stops reading at the first wrong one; this class goes on.
/// </summary>
sealed class WriteAheadLog
{
    const int HeaderSize = 32;
    const int FrameHeaderSize = 24;
    const uint Magic = 0x377F0682;

    readonly bool isHeaderWhole;

    /// <param name="path">Of the database.</param>
    public WriteAheadLog(string path)
    {
        var log = File.Exists(path + "-wal") ? FilePages.ReadFile(path + "-wal") : [];
        if (log.Length < HeaderSize) return;

        var header = log.AsSpan(0, HeaderSize);
        var (salt, checksum) = (ReadPair(header[16..]), ReadPair(header[24..]));
        isHeaderWhole = BinaryPrimitives.ReadUInt32BigEndian(header) == Magic && Add(default, header[..24]) == checksum;
        var pageSize = isHeaderWhole ? FilePages.ReadNumber(header[8..]) : FilePages.UsualPageSize;
        var (knowsSalt, canFollow) = (isHeaderWhole, true);

        var frames = new List<Frame>();
        for (var at = HeaderSize; at + FrameHeaderSize + pageSize <= log.Length; at += FrameHeaderSize + pageSize)
        {
            var frame = log.AsSpan(at, FrameHeaderSize);
            var page = log.AsSpan(at + FrameHeaderSize, pageSize);
            var follows = Add(Add(checksum, frame[..8]), page) == ReadPair(frame[16..]);
            if (follows && !knowsSalt) (salt, knowsSalt) = (ReadPair(frame[8..]), true);

            // A restarted log leaves frames with another salt behind. Their content is already in the database.
            var isOurs = knowsSalt && ReadPair(frame[8..]) == salt;
            frames.Add(new(FilePages.ReadNumber(frame), page.ToArray(), isOurs && (follows || !canFollow), IsCommit: FilePages.ReadNumber(frame[4..]) != 0));

            // With a frame's header, the checksum that the next one continues from is lost too.
            (checksum, canFollow) = (ReadPair(frame[16..]), isOurs);
        }

        // A killed process may leave an unfinished change at the end.
        Frames = frames[..(frames.FindLastIndex(frame => frame.IsWhole && frame.IsCommit) + 1)];
    }

    /// <summary>All frames up to the end of the last complete change, in the order written.</summary>
    public IReadOnlyList<Frame> Frames { get; } = [];

    /// <summary>Whether SQLite would miss some of them because of a damaged one before.</summary>
    public bool HasGap => Frames.Count > 0 && !(isHeaderWhole && Frames.All(frame => frame.IsWhole));

    /// <summary>Whether the log continues after a damaged part, where SQLite would silently stop. Call this before SQLite opens the file.</summary>
    public static bool IsBroken(string path) =>
        // Checked twice, since a log that another server is just restarting can look like this for a moment.
        new WriteAheadLog(path).HasGap && new WriteAheadLog(path).HasGap;

    static (int, int) ReadPair(ReadOnlySpan<byte> bytes) => (FilePages.ReadNumber(bytes), FilePages.ReadNumber(bytes[4..]));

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

    /// <param name="IsCommit">Whether it completes a change.</param>
    public readonly record struct Frame(int PageNumber, byte[] Page, bool IsWhole, bool IsCommit);
}
