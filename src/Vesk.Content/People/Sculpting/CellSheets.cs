namespace Vesk.Content.People;

/// <summary>
/// Tells apart the sheets of a surface that run through one cell: thin hair has two. Corners are numbered by bits, x 1, y 2 and z 4; a
/// cell is identified by the set of its corners that lie inside. Neighbouring cells agree, so the mesh stays closed.
/// </summary>
static class CellSheets
{
    const int Edges = 24;

    static readonly byte[] counts = new byte[256];
    static readonly byte[] sheets = new byte[256 * Edges];

    static CellSheets()
    {
        for (var inside = 0; inside < 256; inside++) Sort(inside);
    }

    public static int Count(int inside) => counts[inside];

    /// <summary>The sheet that crosses the edge from a corner along an axis (0 to 2); 255 if none does.</summary>
    public static int Of(int inside, int axis, int corner) => sheets[inside * Edges + axis * 8 + corner];

    static void Sort(int inside)
    {
        var groups = new int[Edges];
        for (var edge = 0; edge < Edges; edge++) groups[edge] = IsCrossed(inside, edge) ? edge : -1;
        for (var round = 0; round < Edges; round++)
            for (var normal = 0; normal < 3; normal++)
                for (var corner = 0; corner < 8; corner++)
                    JoinAtCorner(inside, normal, corner, groups);

        var known = groups.Where(group => group >= 0).Distinct().ToList();
        counts[inside] = (byte)known.Count;
        for (var edge = 0; edge < Edges; edge++) sheets[inside * Edges + edge] = (byte)known.IndexOf(groups[edge]);
    }

    static bool IsCrossed(int inside, int edge)
    {
        var (axis, corner) = (edge / 8, edge % 8);
        return (corner >> axis & 1) == 0 && (inside >> corner & 1) != (inside >> (corner | 1 << axis) & 1);
    }

    /// <summary>On each face of the cell the surface cuts off corners: those inside one by one, or a pair of neighbours.</summary>
    static void JoinAtCorner(int inside, int normal, int corner, int[] groups)
    {
        if ((inside >> corner & 1) == 0) return;
        var (u, v) = ((normal + 1) % 3, (normal + 2) % 3);
        var (one, other) = (corner ^ 1 << u, corner ^ 1 << v);
        var (oneInside, otherInside) = ((inside >> one & 1) != 0, (inside >> other & 1) != 0);
        var across = corner ^ 1 << u ^ 1 << v;
        if (!oneInside && !otherInside) Join(Edge(u, corner), Edge(v, corner));
        else if (oneInside && !otherInside) Join(Edge(v, corner), (inside >> across & 1) == 0 ? Edge(v, one) : Edge(u, other));
        else if (!oneInside) Join(Edge(u, corner), (inside >> across & 1) == 0 ? Edge(u, other) : Edge(v, one));

        void Join(int a, int b) => groups[a] = groups[b] = Math.Min(groups[a], groups[b]);
    }

    static int Edge(int axis, int corner) => axis * 8 + (corner & ~(1 << axis));
}
