using System.Buffers.Binary;
using System.Text;

namespace Vesk.Server;

/// <summary>
/// Reads the documents of a damaged file from its pages. SQLite itself reaches a document only by way of others, so one lost page
/// can hide hundreds of whole ones from it.
/// </summary>
sealed class DocumentPages
{
    /// <summary>The table of documents was the first to be made. As it has no row ids, it is stored as an index: a b-tree whose cells hold whole rows.</summary>
    const int Root = 2;

    /// <summary>The first byte of a b-tree page tells its kind.</summary>
    const byte Interior = 2;
    const byte Leaf = 10;

    /// <summary>Where these stand in the header of a b-tree page. It ends with the right-most child, which only interior pages have.</summary>
    const int CellCountAt = 3;
    const int LastChildAt = 8;

    readonly FilePages pages;
    readonly HashSet<int> free;
    readonly HashSet<int> followed = [];

    /// <summary>In use, and named among those that are no longer: one of both is wrong.</summary>
    readonly List<int> doubtful = [];

    readonly List<(DocumentRow Row, int Order)> rows = [];
    bool isTorn;

    DocumentPages(string path, WriteAheadLog? log)
    {
        pages = new(path, log);
        free = pages.ReadFreelist();
        isTorn = log is { HasGap: true };
    }

    /// <summary>All that looks like a document. Of two with the same key, the first one is in use.</summary>
    public static IReadOnlyList<DocumentRow> Read(string path)
    {
        var log = new WriteAheadLog(path);
        var rows = new DocumentPages(path, log).Read();
        if (!log.HasGap) return rows;

        // What has moved to a page that is lost now was in the database before, but may also have been over since then.
        return [.. rows, .. new DocumentPages(path, log: null).Read().Where(row => !DocumentRescue.Passing.Contains(row.Type))];
    }

    List<DocumentRow> Read()
    {
        Follow(Root);

        // What hung on a damaged page may lie anywhere. Pages that are no longer in use look the same, but hold what is long over.
        if (isTorn || pages.IsWholeFreelist(free))
        {
            foreach (var page in pages.Numbers.Except(followed).Except(free))
                ReadCells(page);
            for (var i = 0; i < doubtful.Count; i++)
                ReadCells(doubtful[i]).ForEach(Follow);
        }

        // A page that a broken log has lost is there as it was before. What has moved elsewhere since then is newer there.
        return [.. rows.OrderByDescending(row => row.Order).Select(row => row.Row)];
    }

    void Follow(int page)
    {
        if (!followed.Add(page))
        {
            isTorn = true;
        }
        else if (free.Contains(page))
        {
            isTorn = true;
            doubtful.Add(page);
        }
        else
        {
            ReadCells(page).ForEach(Follow);
        }
    }

    /// <summary>Answers the children of this page.</summary>
    List<int> ReadCells(int number)
    {
        var page = pages[number];
        if (page[0] is not (Interior or Leaf))
        {
            isTorn = true;
            return [];
        }

        var children = new List<int>();
        var isInterior = page[0] == Interior;
        var pointers = page.AsSpan(isInterior ? LastChildAt + FilePages.NumberSize : LastChildAt);
        var count = Math.Min(ReadShort(page.AsSpan(CellCountAt)), pointers.Length / 2);
        for (var i = 0; i < count; i++)
        {
            var cell = Math.Min(ReadShort(pointers[(2 * i)..]), page.Length - FilePages.NumberSize);
            if (isInterior) children.Add(FilePages.ReadNumber(page.AsSpan(cell)));
            if (Row(pages.ReadPayload(number, isInterior ? cell + FilePages.NumberSize : cell)) is { } row) rows.Add((row, pages.OrderOf(number)));
            else isTorn = true;
        }

        if (isInterior) children.Add(FilePages.ReadNumber(page.AsSpan(LastChildAt)));
        return children;
    }

    static int ReadShort(ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadUInt16BigEndian(bytes);

    /// <summary>A record begins with the size of its header, which tells the type and length of each column. Null if it is no document.</summary>
    static DocumentRow? Row(byte[] record)
    {
        var at = 0;
        var headerSize = FilePages.ReadVarint(record, ref at);
        long[] lengths = [ReadLength(), ReadLength(), ReadLength()];
        if (at != headerSize || lengths.Any(length => length < 0 || length > record.Length) || headerSize + lengths.Sum() != record.Length)
            return null;
        var (owner, body) = (at + (int)lengths[0], record.Length - (int)lengths[2]);
        return new(Encoding.UTF8.GetString(record[at..owner]), Encoding.UTF8.GetString(record[owner..body]), record[body..]);

        // From 12 on, even numbers mean bytes and odd ones text.
        long ReadLength() => (FilePages.ReadVarint(record, ref at) - 12) >> 1;
    }
}
