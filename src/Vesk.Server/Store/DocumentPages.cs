using System.Text;

namespace Vesk.Server;

/// <summary>
/// Reads the documents of a damaged file from its pages. SQLite itself reaches a document only by way of others, so one lost page
/// can hide hundreds of whole ones from it.
/// </summary>
sealed class DocumentPages
{
    /// <summary>The table of documents was the first to be made.</summary>
    const int Root = 2;

    const byte Branch = 2;
    const byte Leaf = 10;

    readonly FilePages pages;
    readonly HashSet<int> free;
    readonly HashSet<int> followed = [];

    /// <summary>In use, and named among those that are no longer: one of both is wrong.</summary>
    readonly List<int> doubtful = [];

    readonly List<DocumentRow> rows = [];
    bool isTorn;

    DocumentPages(string path)
    {
        pages = new(path);
        free = pages.Free();
    }

    /// <summary>All that looks like a document. Of two with the same key, the first one is in use.</summary>
    public static IReadOnlyList<DocumentRow> Read(string path)
    {
        var file = new DocumentPages(path);
        file.Follow(Root);

        // What hung on a damaged page may lie anywhere. Pages that are no longer in use look the same, but hold what is long over.
        if (file.isTorn || file.pages.KnowsFree(file.free))
        {
            foreach (var page in file.pages.Numbers.Except(file.followed).Except(file.free))
                file.ReadRows(page);
            for (var i = 0; i < file.doubtful.Count; i++)
                file.ReadRows(file.doubtful[i]).ForEach(file.Follow);
        }

        return file.rows;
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
            ReadRows(page).ForEach(Follow);
        }
    }

    /// <summary>Answers the pages below this one.</summary>
    List<int> ReadRows(int number)
    {
        var page = pages[number];
        if (page[0] is not (Branch or Leaf))
        {
            isTorn = true;
            return [];
        }

        var below = new List<int>();
        var isBranch = page[0] == Branch;
        var places = page.AsSpan(isBranch ? 12 : 8);
        var count = Math.Min(Short(page.AsSpan(3)), places.Length / 2);
        for (var i = 0; i < count; i++)
        {
            var at = Math.Min(Short(places[(2 * i)..]), page.Length - FilePages.NumberSize);
            if (isBranch)
                below.Add(FilePages.Number(page.AsSpan(at)));
            if (Row(pages.Row(number, isBranch ? at + FilePages.NumberSize : at)) is { } row)
                rows.Add(row);
            else
                isTorn = true;
        }

        if (isBranch)
            below.Add(FilePages.Number(page.AsSpan(8)));
        return below;
    }

    static int Short(ReadOnlySpan<byte> bytes) => (bytes[0] << 8) + bytes[1];

    /// <summary>A row tells first how long its type, its owner and its body are.</summary>
    static DocumentRow? Row(byte[] row)
    {
        var at = 0;
        var start = FilePages.Length(row, ref at);
        long[] lengths = [Length(), Length(), Length()];
        if (at != start || lengths.Any(length => length < 0 || length > row.Length) || start + lengths.Sum() != row.Length)
            return null;
        var (owner, body) = (at + (int)lengths[0], row.Length - (int)lengths[2]);
        return new(Encoding.UTF8.GetString(row[at..owner]), Encoding.UTF8.GetString(row[owner..body]), row[body..]);

        // The lowest bit tells texts from bytes.
        long Length() => (FilePages.Length(row, ref at) - 12) >> 1;
    }
}
