using System.Numerics;

namespace Vesk.Town.Plan;

/// <summary>
/// Finds the edge of the area on a grid where two values are both positive. Values are interpolated between grid points, so
/// even an area narrower than a square has an edge, and grids that share points agree on it.
/// </summary>
sealed class Outline
{
    readonly int width;
    readonly Func<int, int, (double A, double B)> value;

    /// <summary>Maps each point where the edge enters a square to the point where it leaves.</summary>
    readonly Dictionary<int, int> next = [];

    Outline(int width, int height, Func<int, int, (double A, double B)> value)
    {
        (this.width, this.value) = (width, value);
        for (var y = 0; y + 1 < height; y++)
        {
            for (var x = 0; x + 1 < width; x++) Cross(x, y);
        }
    }

    /// <summary>Lines in grid units with the area on their left. Closed ones end on the point they began with.</summary>
    public static List<Vector2[]> Trace(int width, int height, Func<int, int, (double A, double B)> value)
    {
        var outline = new Outline(width, height, value);
        var lines = new List<Vector2[]>();
        foreach (var open in outline.next.Keys.Except(outline.next.Values).ToArray()) lines.Add(outline.Follow(open));
        while (outline.next.Count > 0) lines.Add(outline.Follow(outline.next.Keys.First()));
        return lines;
    }

    /// <summary>Walks around a square anticlockwise. Where the walk leaves the area, the edge runs to where it enters it again.</summary>
    void Cross(int x, int y)
    {
        Span<int> exits = stackalloc int[4], entries = stackalloc int[4];
        int exitCount = 0, entryCount = 0;
        bool southWest = IsInside(x, y), southEast = IsInside(x + 1, y), northEast = IsInside(x + 1, y + 1), northWest = IsInside(x, y + 1);
        Walk(Key(x, y, isUpright: false), near: 0, southWest, southEast, exits, entries);
        Walk(Key(x + 1, y, isUpright: true), near: 0, southEast, northEast, exits, entries);
        Walk(Key(x, y + 1, isUpright: false), near: 1, northEast, northWest, exits, entries);
        Walk(Key(x, y, isUpright: true), near: 1, northWest, southWest, exits, entries);
        for (var i = 0; i < exitCount; i++) next[exits[i]] = entries[(i + (southWest ? 0 : 1)) % entryCount];

        void Walk(int side, int near, bool beginsInside, bool endsInside, Span<int> exits, Span<int> entries)
        {
            var (from, to) = Stretch(side);
            if (from > to) return;
            if (!beginsInside) entries[entryCount++] = side + near;
            if (!endsInside) exits[exitCount++] = side + 1 - near;
        }
    }

    bool IsInside(int x, int y) => value(x, y) is { A: >= 0, B: >= 0 };

    /// <summary>Identifies the point where a side of a square enters the area. The next number is where it leaves.</summary>
    int Key(int x, int y, bool isUpright) => ((y * width + x) * 2 + (isUpright ? 1 : 0)) * 2;

    (double From, double To) Stretch(int edge)
    {
        var (x, y, isUpright) = (edge / 4 % width, edge / 4 / width, edge / 2 % 2 == 1);
        var (a, b) = value(x, y);
        var (nextA, nextB) = isUpright ? value(x, y + 1) : value(x + 1, y);
        if (a < 0 && nextA < 0 || b < 0 && nextB < 0) return (1, 0);
        double from = 0, to = 1;
        if (a < 0) from = a / (a - nextA);
        if (b < 0) from = Math.Max(from, b / (b - nextB));
        if (nextA < 0) to = a / (a - nextA);
        if (nextB < 0) to = Math.Min(to, b / (b - nextB));
        return (from, to);
    }

    Vector2[] Follow(int start)
    {
        var line = new List<Vector2> { At(start) };
        for (var key = start; next.Remove(key, out key);) line.Add(At(key));
        return [.. line];
    }

    Vector2 At(int key)
    {
        var (from, to) = Stretch(key & ~1);
        var along = (float)(key % 2 == 0 ? from : to);
        var corner = new Vector2(key / 4 % width, key / 4 / width);
        return corner + (key / 2 % 2 == 1 ? new Vector2(0, along) : new Vector2(along, 0));
    }
}
