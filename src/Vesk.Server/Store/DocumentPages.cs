using System.Buffers.Binary;
using System.Text;

namespace Vesk.Server;

/// <summary>
/// Reads the documents of a damaged file directly from its pages. SQLite itself reaches documents only through other pages, so one lost
/// page can hide hundreds of intact ones.
/// </summary>
sealed class DocumentPages
{
    /// <summary>The documents table was created first. Without row ids, it is stored as an index: a b-tree whose cells hold whole rows.</summary>
    const int Root = 2;

    /// <summary>The first byte of a b-tree page is its type.</summary>
    const byte Interior = 2;
    const byte Leaf = 10;

    /// <summary>Offsets in the header of a b-tree page. It ends with the rightmost child, which only interior pages have.</summary>
    const int CellCountAt = 3;
    const int LastChildAt = 8;

    readonly FilePages pages;
    readonly HashSet<int> free;
    readonly HashSet<int> followed = [];

    /// <summary>Pages that are both in use and on the list of free ones: one of the two is wrong.</summary>
    readonly List<int> doubtful = [];

    readonly List<(DocumentRow Row, int Order)> rows = [];
    bool isTorn;

    DocumentPages(string path, WriteAheadLog? log)
    {
        pages = new(path, log);
        free = pages.ReadFreelist();
        isTorn = log is { HasGap: true };
    }

    /// <summary>Everything that looks like a document. Of several with the same key, the first one is current.</summary>
    public static IReadOnlyList<DocumentRow> Read(string path)
    {
        var log = new WriteAheadLog(path);
        var rows = new DocumentPages(path, log).Read();
        if (!log.HasGap) return rows;

        // Documents that moved to a page now lost were in the database before, but may have been deleted since.
        return [.. rows, .. new DocumentPages(path, log: null).Read().Where(row => !DocumentRescue.ShortLived.Contains(row.Type))];
    }

    List<DocumentRow> Read()
    {
        Follow(Root);

        // What was reached through a damaged page may be anywhere. Free pages look the same, but hold data deleted long ago.
        if (isTorn || pages.IsWholeFreelist(free))
        {
            foreach (var page in pages.Numbers.Except(followed).Except(free))
                ReadCells(page);
            for (var i = 0; i < doubtful.Count; i++)
                ReadCells(doubtful[i]).ForEach(Follow);
        }

        // A page lost from a broken log is present in its older state. Documents that have moved since are newer elsewhere.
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

    /// <summary>Reads a page's documents. Returns its children.</summary>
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

    /// <summary>Parses a record, whose header gives its own size, then each column's type and length. Null if it isn't a document.</summary>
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
