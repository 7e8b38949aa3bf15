using System.Buffers;
using System.Numerics;

namespace Vesk.Content.Scenery;

/// <summary>A square of the ground as a grid of signed distances, negative inside, in pooled memory.</summary>
sealed class DistanceSheet : IDisposable
{
    public const int Size = 512, Margin = 8;
    const float Far = 1000;

    readonly ArrayPool<float> pool = Scratch<float>.Pool;
    readonly float[] own;
    readonly float[] crossings = new float[64];
    readonly float metres;

    /// <summary>Creates an empty sheet for a tile of this length in metres.</summary>
    public DistanceSheet(float tileSize)
    {
        metres = tileSize / (Size - 2 * Margin);
        own = pool.Rent(Size * Size);
        (Roads, Water, Green) = (Grid(Far), Grid(Far), Grid(Far));
        (Shade, Trees, Taken) = (Grid(0), Grid(0), Grid(0));
    }

    /// <summary>Distances to roads, water and green.</summary>
    public float[] Roads { get; }

    public float[] Water { get; }
    public float[] Green { get; }

    /// <summary>0 to 1: how early the shadow of a rising house reaches a place.</summary>
    public float[] Shade { get; }

    public float[] Trees { get; }

    /// <summary>1 on gardens and built sites.</summary>
    public float[] Taken { get; }

    public void Dispose()
    {
        foreach (var grid in new[] { own, Roads, Water, Green, Shade, Trees, Taken }) pool.Return(grid);
    }

    float[] Grid(float value)
    {
        var grid = pool.Rent(Size * Size);
        Array.Fill(grid, value);
        return grid;
    }

    /// <summary>The value at a point of the tile.</summary>
    public float At(float[] grid, Vector2 point)
    {
        var at = point / metres + new Vector2(Margin);
        return grid[Math.Clamp((int)at.Y, 0, Size - 1) * Size + Math.Clamp((int)at.X, 0, Size - 1)];
    }

    public void AddLine(float[] grid, Vector2[] line, float halfWidth, float reach)
    {
        for (var i = 0; i + 1 < line.Length; i++) AddSegment(grid, line[i], line[i + 1], halfWidth, reach + halfWidth);
    }

    /// <summary>Merges an area into a grid.</summary>
    /// <param name="least">The smallest distance to write, even far inside.</param>
    public void AddArea(float[] grid, Vector2[][] rings, float reach, float least = -Far)
    {
        var (left, low, right, high) = Around(rings, reach);
        if (left > right || low > high) return;
        for (var y = low; y <= high; y++) Array.Fill(own, Far, y * Size + left, right - left + 1);
        foreach (var ring in rings)
            for (var i = 0; i < ring.Length; i++) AddSegment(own, ring[i], ring[(i + 1) % ring.Length], 0, reach);
        for (var y = low; y <= high; y++)
        {
            var count = Cross(rings, y);
            for (int x = left, next = 0; x <= right; x++)
            {
                while (next < count && crossings[next] <= x) next++;
                var distance = own[y * Size + x];
                if (next % 2 == 1) distance = -distance;
                ref var there = ref grid[y * Size + x];
                there = MathF.Min(there, MathF.Max(distance, least));
            }
        }
    }

    /// <summary>Raises the grid to a value everywhere inside an area.</summary>
    public void Raise(float[] grid, Vector2[] ring, Vector2 move, float value)
    {
        Span<Vector2> moved = stackalloc Vector2[ring.Length];
        for (var i = 0; i < ring.Length; i++) moved[i] = ring[i] + move;
        var (low, high) = (float.MaxValue, float.MinValue);
        foreach (var point in moved) (low, high) = (MathF.Min(low, point.Y), MathF.Max(high, point.Y));
        for (var y = Math.Max(0, ToGrid(low)); y <= Math.Min(Size - 1, ToGrid(high)); y++)
        {
            var count = Sort(Cross(moved, y, 0));
            for (var i = 0; i + 1 < count; i += 2)
                for (var x = Math.Max(0, (int)MathF.Ceiling(crossings[i])); x <= crossings[i + 1] && x < Size; x++)
                {
                    ref var there = ref grid[y * Size + x];
                    there = MathF.Max(there, value);
                }
        }
    }

    public void RaiseDisc(float[] grid, Vector2 middle, float radius)
    {
        var at = middle / metres + new Vector2(Margin - 0.5f);
        var reach = radius / metres + 1;
        for (var y = Math.Max(0, (int)(at.Y - reach)); y <= Math.Min(Size - 1, at.Y + reach); y++)
            for (var x = Math.Max(0, (int)(at.X - reach)); x <= Math.Min(Size - 1, at.X + reach); x++)
            {
                ref var there = ref grid[y * Size + x];
                there = MathF.Max(there, Math.Clamp(reach - Vector2.Distance(at, new(x, y)), 0, 1));
            }
    }

    void AddSegment(float[] grid, Vector2 from, Vector2 to, float halfWidth, float reach)
    {
        // In grid steps from here on.
        var (a, b) = (from / metres + new Vector2(Margin - 0.5f), to / metres + new Vector2(Margin - 0.5f));
        var r = reach / metres;
        int left = Math.Max(0, (int)MathF.Ceiling(MathF.Min(a.X, b.X) - r)), right = Math.Min(Size - 1, (int)(MathF.Max(a.X, b.X) + r));
        int low = Math.Max(0, (int)MathF.Ceiling(MathF.Min(a.Y, b.Y) - r)), high = Math.Min(Size - 1, (int)(MathF.Max(a.Y, b.Y) + r));
        if (left > right || low > high) return;
        var way = b - a;
        var scale = 1 / MathF.Max(way.LengthSquared(), 1e-6f);
        // Long slanting lines are split, so that they don't touch everything beside them.
        var length = way.Length();
        if (length > 32 && MathF.Min(MathF.Abs(way.X), MathF.Abs(way.Y)) > 8)
        {
            var middle = (from + to) / 2;
            AddSegment(grid, from, middle, halfWidth, reach);
            AddSegment(grid, middle, to, halfWidth, reach);
            return;
        }
        for (var y = low; y <= high; y++)
        {
            var row = grid.AsSpan(y * Size);
            for (var x = left; x <= right; x++)
            {
                var p = new Vector2(x, y) - a;
                var share = Math.Clamp(Vector2.Dot(p, way) * scale, 0, 1);
                var distance = (p - way * share).Length() * metres - halfWidth;
                if (distance < row[x]) row[x] = distance;
            }
        }
    }

    (int Left, int Low, int Right, int High) Around(Vector2[][] rings, float reach)
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var ring in rings)
            foreach (var point in ring) (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
        return (Math.Max(0, ToGrid(low.X - reach)), Math.Max(0, ToGrid(low.Y - reach)), Math.Min(Size - 1, ToGrid(high.X + reach)), Math.Min(Size - 1, ToGrid(high.Y + reach)));
    }

    int ToGrid(float point) => (int)Math.Clamp(point / metres + Margin, -Size, 2 * Size);

    /// <summary>Where a row of the grid crosses the rings, from left to right.</summary>
    int Cross(Vector2[][] rings, int row)
    {
        var count = 0;
        foreach (var ring in rings) count = Cross(ring, row, count);
        return Sort(count);
    }

    int Cross(ReadOnlySpan<Vector2> ring, int row, int count)
    {
        var y = (row + 0.5f - Margin) * metres;
        var from = ring[^1];
        foreach (var to in ring)
        {
            if (from.Y > y != to.Y > y && count < crossings.Length)
                crossings[count++] = (from.X + (to.X - from.X) * (y - from.Y) / (to.Y - from.Y)) / metres + Margin - 0.5f;
            from = to;
        }
        return count;
    }

    int Sort(int count)
    {
        crossings.AsSpan(0, count).Sort();
        return count;
    }
}
