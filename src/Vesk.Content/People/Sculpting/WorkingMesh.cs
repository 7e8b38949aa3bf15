using System.Numerics;
using System.Runtime.InteropServices;

namespace Vesk.Content.People;

/// <summary>Points and triangles while they are worked on. Seen from outside, triangles run clockwise.</summary>
sealed class WorkingMesh
{
    public List<Vector3> Points { get; init; } = [];
    public List<Triangle> Triangles { get; init; } = [];

    public Span<Vector3> Places => CollectionsMarshal.AsSpan(Points);

    /// <summary>Drops points that no triangle uses. Returns the old number of each of the others.</summary>
    public int[] Tidy()
    {
        var now = new int[Points.Count];
        Array.Fill(now, -1);
        var before = new List<int>();
        foreach (ref var t in CollectionsMarshal.AsSpan(Triangles)) t = new(Keep(t.A), Keep(t.B), Keep(t.C));
        var kept = before.ConvertAll(old => Points[old]);
        Points.Clear();
        Points.AddRange(kept);
        return [.. before];

        int Keep(int old)
        {
            if (now[old] >= 0) return now[old];
            now[old] = before.Count;
            before.Add(old);
            return now[old];
        }
    }

    /// <summary>For each point, the points that it shares an edge with.</summary>
    public List<int>[] Neighbours()
    {
        var neighbours = new List<int>[Points.Count];
        for (var i = 0; i < neighbours.Length; i++) neighbours[i] = new(8);
        foreach (var t in Triangles)
        {
            Join(t.A, t.B);
            Join(t.B, t.C);
            Join(t.C, t.A);
        }
        return neighbours;

        void Join(int a, int b)
        {
            if (!neighbours[a].Contains(b)) neighbours[a].Add(b);
            if (!neighbours[b].Contains(a)) neighbours[b].Add(a);
        }
    }
}

readonly record struct Triangle(int A, int B, int C);
