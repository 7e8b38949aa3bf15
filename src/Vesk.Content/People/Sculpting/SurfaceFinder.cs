/*
 * Builds a triangle net over the zero surface of a blend. The constructor halves a large cube
 * again and again, keeps the small blocks that the surface may pass through, and lays one grid
 * over them all. Measure, PlacePoints and PlaceSquares must then run in that order: distances at
 * the grid corners decide the points in each cell, and the squares join points of neighbouring
 * cells. All three walk the same blocks and share flat arrays indexed by At.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vesk.Content.People;

/// <summary>
/// Covers the surface of a blend with a net of even triangles: a point in each cell for each sheet of surface in it,
/// and a square over each edge that the surface crosses.
/// </summary>
sealed class SurfaceFinder
{
    const int BlockCells = 2;
    /// <summary>
    /// Marks a corner not measured yet. As it is positive, a corner that no block reaches also
    /// counts as outside.
    /// </summary>
    const float Unknown = float.MaxValue;

    // The box that every part of the figure fits in.
    static readonly Vector3 lower = new(-0.75f, -0.05f, -0.4f);
    static readonly Vector3 upper = new(0.75f, 2.1f, 0.4f);

    readonly float cell;
    /// <summary>
    /// Numbered in whole blocks from the world's zero, so numbers can be negative; each keeps the
    /// blend narrowed to its own surroundings.
    /// </summary>
    readonly List<(int X, int Y, int Z, Blend Blend)> blocks = [];
    readonly (int X, int Y, int Z) origin;
    readonly (int X, int Y, int Z) size;
    readonly float[] values;
    /// <summary>
    /// The number of a cell's first point, stored at its lowest corner, or -1 where no cell was
    /// visited. A visited cell without any surface also has a number here, but no point of its own.
    /// </summary>
    readonly int[] points;
    readonly byte[] insides;
    readonly WorkingMesh mesh = new();

    SurfaceFinder(Blend blend, float cell)
    {
        this.cell = cell;
        var blockSize = cell * BlockCells;
        // A power of two, so that halving ends at exactly one block. With cells of 0.01 a block is
        // 0.02 wide and across becomes 256, or 5.12, the first to reach 4.3; x then runs from
        // -2.56 to 2.56.
        var across = 1;
        while (across * blockSize < 2 * MathF.Max(upper.X, upper.Y - lower.Y)) across *= 2;
        // A block starts at x 0, so that both halves of the figure are cut alike.
        FindBlocks(blend, -across / 2, (int)MathF.Floor(lower.Y / blockSize), -across / 2, across);

        origin = (int.MaxValue, int.MaxValue, int.MaxValue);
        var end = (X: int.MinValue, Y: int.MinValue, Z: int.MinValue);
        foreach (var (x, y, z, _) in blocks)
        {
            origin = (Math.Min(origin.X, x), Math.Min(origin.Y, y), Math.Min(origin.Z, z));
            end = (Math.Max(end.X, x), Math.Max(end.Y, y), Math.Max(end.Z, z));
        }
        // Corners outnumber cells by one: blocks -3 to 2 are 6 blocks, 12 cells and 13 corners.
        // Without blocks the size stays zero and the mesh comes out empty.
        if (blocks.Count > 0) size = ((end.X - origin.X + 1) * BlockCells + 1, (end.Y - origin.Y + 1) * BlockCells + 1, (end.Z - origin.Z + 1) * BlockCells + 1);
        values = new float[size.X * size.Y * size.Z];
        points = new int[values.Length];
        insides = new byte[values.Length];
        Array.Fill(values, Unknown);
        Array.Fill(points, -1);
    }

    public static WorkingMesh Find(Blend blend, float cell)
    {
        var finder = new SurfaceFinder(blend, cell);
        finder.Measure();
        finder.PlacePoints();
        finder.PlaceSquares();
        return finder.mesh;
    }

    void FindBlocks(Blend blend, int x, int y, int z, int across)
    {
        var blockSize = cell * BlockCells;
        var least = new Vector3(x, y, z) * blockSize;
        var most = least + new Vector3(across * blockSize);
        if (most.X < lower.X || most.Y < lower.Y || most.Z < lower.Z || least.X > upper.X || least.Y > upper.Y || least.Z > upper.Z) return;

        // Half the cube's diagonal, so the ball around its middle holds the whole cube.
        var radius = across * blockSize * MathF.Sqrt(3) / 2;
        var within = blend.Within((least + most) / 2, radius, out var distance);
        // If the distance at the middle is more than it can change on the way to a corner, plus a
        // margin, the surface can't be in this cube.
        if (MathF.Abs(distance) > Blend.Steepness * radius + 0.02f) return;
        if (across == 1)
        {
            blocks.Add((x, y, z, within));
            return;
        }
        var half = across / 2;
        // The three bits of i choose the half along x, y and z: 5 is the far half in x and z, the
        // near one in y. Children get the narrowed blend, so they have less to measure.
        for (var i = 0; i < 8; i++) FindBlocks(within, x + (i & 1) * half, y + (i >> 1 & 1) * half, z + (i >> 2) * half, half);
    }

    int First((int X, int Y, int Z, Blend Blend) block) =>
        At((block.X - origin.X) * BlockCells, (block.Y - origin.Y) * BlockCells, (block.Z - origin.Z) * BlockCells);

    /// <summary>
    /// Linear in its arguments, so the offset of a step can be added to any index.
    /// </summary>
    int At(int x, int y, int z) => (z * size.Y + y) * size.X + x;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Measure()
    {
        foreach (var block in blocks)
        {
            var first = First(block);
            for (var z = 0; z <= BlockCells; z++)
                for (var y = 0; y <= BlockCells; y++)
                    for (var x = 0; x <= BlockCells; x++)
                    {
                        ref var value = ref values[first + At(x, y, z)];
                        // Blocks share the corners on their common faces. The first block to come
                        // by sets the value, so both see the same one even though their narrowed
                        // blends may differ.
                        if (value != Unknown) continue;
                        var p = new Vector3(block.X * BlockCells + x, block.Y * BlockCells + y, block.Z * BlockCells + z) * cell;
                        value = block.Blend.Distance(p);
                    }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void PlacePoints()
    {
        Span<float> corners = stackalloc float[8];
        foreach (var block in blocks)
        {
            var first = First(block);
            for (var z = 0; z < BlockCells; z++)
                for (var y = 0; y < BlockCells; y++)
                    for (var x = 0; x < BlockCells; x++)
                    {
                        var at = first + At(x, y, z);
                        var inside = 0;
                        for (var i = 0; i < 8; i++)
                        {
                            corners[i] = values[at + At(i & 1, i >> 1 & 1, i >> 2)];
                            // Bit i is set for a corner inside: corners 0 and 1 alone give 3.
                            if (corners[i] < 0) inside |= 1 << i;
                        }
                        points[at] = mesh.Points.Count;
                        insides[at] = (byte)inside;
                        for (var sheet = 0; sheet < CellSheets.Count(inside); sheet++)
                            mesh.Points.Add((new Vector3(block.X * BlockCells + x, block.Y * BlockCells + y, block.Z * BlockCells + z) + Middle(corners, inside, sheet)) * cell);
                    }
        }
    }

    /// <summary>The mean of the places where a sheet of the surface crosses a cell's edges.</summary>
    static Vector3 Middle(Span<float> corners, int inside, int sheet)
    {
        var (sum, count) = (Vector3.Zero, 0);
        for (var axis = 0; axis < 3; axis++)
            for (var i = 0; i < 8; i++)
            {
                if (CellSheets.Of(inside, axis, i) != sheet) continue;
                var other = i | 1 << axis;
                // Where the distance passes zero along the edge: -0.002 and 0.006 give 0.25. This
                // relies on Of matching a sheet only for crossed edges that start at corner i, or
                // the division would fail.
                var share = corners[i] / (corners[i] - corners[other]);
                sum += new Vector3(i & 1, i >> 1 & 1, i >> 2) + share * new Vector3(axis == 0 ? 1 : 0, axis == 1 ? 1 : 0, axis == 2 ? 1 : 0);
                count++;
            }
        return sum / count;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void PlaceSquares()
    {
        int[] steps = [At(1, 0, 0), At(0, 1, 0), At(0, 0, 1)];
        foreach (var block in blocks)
        {
            var first = First(block);
            // Stops short of the block's far corners, so each edge is handled once, by the block
            // that holds its start.
            for (var z = 0; z < BlockCells; z++)
                for (var y = 0; y < BlockCells; y++)
                    for (var x = 0; x < BlockCells; x++)
                    {
                        var at = first + At(x, y, z);
                        for (var axis = 0; axis < 3; axis++)
                        {
                            var inside = values[at] < 0;
                            if (inside == values[at + steps[axis]] < 0) continue;
                            // Taking the other two axes in cyclic order gives the squares the same
                            // turn for every axis.
                            var (u, v) = ((axis + 1) % 3, (axis + 2) % 3);
                            // Keeps the indices below from going negative. Other steps back over
                            // the grid's border land on the last corner of a row or layer, where
                            // no cell starts, so points has -1 there and the square is dropped.
                            if (at < steps[u] + steps[v]) continue;
                            // The four cells around the edge. Seen from the cell one step back
                            // along u, the edge starts at the corner with bit u set, hence the
                            // masks.
                            PlaceSquare(
                                PointOf(at - steps[u] - steps[v], axis, 1 << u | 1 << v), PointOf(at - steps[v], axis, 1 << v),
                                PointOf(at, axis, 0), PointOf(at - steps[u], axis, 1 << u), inside);
                        }
                    }
        }
    }

    /// <summary>The point of a cell for the sheet that crosses one of its edges.</summary>
    int PointOf(int at, int axis, int corner) => points[at] < 0 ? -1 : points[at] + CellSheets.Of(insides[at], axis, corner);

    void PlaceSquare(int a, int b, int c, int d, bool outwards)
    {
        if (a < 0 || b < 0 || c < 0 || d < 0) return;
        // Swapping two opposite corners turns the square over, so that it faces out when the edge
        // runs from outside to inside.
        if (!outwards) (b, d) = (d, b);
        var p = mesh.Points;
        // Split along the shorter diagonal, which avoids long thin triangles.
        if (Vector3.DistanceSquared(p[a], p[c]) <= Vector3.DistanceSquared(p[b], p[d])) Add(new(a, b, c), new(a, c, d));
        else Add(new(a, b, d), new(b, c, d));

        void Add(Triangle one, Triangle other)
        {
            mesh.Triangles.Add(one);
            mesh.Triangles.Add(other);
        }
    }
}
