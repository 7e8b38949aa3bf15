/*
 * Gives the open edges of a mesh a visible thickness by adding triangles that fold inwards. Sew
 * leads the way: LooseEdges finds the open edges, Outwards gives their points a direction out of
 * the cloth, and Sew adds two points behind each of them and joins them in strips. For closed
 * hems, Close adds the end points that the cloth narrows to. The mesh changes in place, while the
 * normals come back as a longer array; both lists must grow in step, as they share their
 * numbering.
 */
using System.Numerics;

namespace Vesk.Content.People;

/// <summary>Turns in the edges of openings, so that cloth and hair look thick.</summary>
static class HemStitcher
{
    public static void Sew(WorkingMesh mesh, ref Vector3[] normals, Opening[] openings, Dictionary<int, Opening> rims)
    {
        // HemOf falls back on the first opening for points that rims doesn't list, so there has to
        // be one.
        if (openings.Length == 0) return;
        var edges = LooseEdges(mesh);
        var outwards = Outwards(mesh, normals, edges);
        var all = new List<Vector3>(normals);
        var inner = new Dictionary<int, int>();
        Opening HemOf(int point) => rims.GetValueOrDefault(point, openings[0]);
        foreach (var (point, outward) in outwards)
        {
            var hem = HemOf(point);
            var (place, normal) = (mesh.Points[point], normals[point]);
            inner[point] = mesh.Points.Count;
            // With thickness 0.01, depth 0.03, normal +z and outward -y, a point at (0, 1, 0.1)
            // gets (0, 1, 0.09) and, in an open hem, (0, 1.03, 0.09) behind it.
            mesh.Points.Add(place - normal * hem.Thickness);
            all.Add(outward);
            // The visible inside of a closed hem lies in the shade.
            mesh.Points.Add(place - normal * hem.Thickness - (hem.IsClosed ? Vector3.Zero : outward * hem.Depth));
            all.Add(hem.IsClosed ? -Vector3.Normalize(normal + outward) : -normal);
        }
        var ends = Close(mesh, all, outwards.Keys.Where(point => HemOf(point).IsClosed), point => -HemOf(point).Depth * outwards[point]);
        foreach (var (a, b, _) in edges)
        {
            var (ra, rb) = (inner[a], inner[b]);
            // The loose edge runs from a to b in its own triangle, so the strip takes it from b to
            // a: that way both face the same side.
            mesh.Triangles.Add(new(b, a, ra));
            mesh.Triangles.Add(new(b, ra, rb));
            if (ends.TryGetValue(a, out var end))
            {
                mesh.Triangles.Add(new(rb + 1, ra + 1, end));
                continue;
            }
            mesh.Triangles.Add(new(rb, ra, ra + 1));
            mesh.Triangles.Add(new(rb, ra + 1, rb + 1));
        }
        normals = [.. all];
    }

    /// <summary>Narrows the cloth behind the edge of each leg to a point. Returns that point for every point of the edge.</summary>
    static Dictionary<int, int> Close(WorkingMesh mesh, List<Vector3> normals, IEnumerable<int> edge, Func<int, Vector3> inwards)
    {
        var ends = new Dictionary<int, int>();
        // The sign of X tells the legs apart; without this, both would narrow to one point between
        // them.
        foreach (var leg in edge.GroupBy(point => mesh.Points[point].X > 0).ToArray())
        {
            var depth = Mean(leg.Select(inwards));
            foreach (var point in leg) ends[point] = mesh.Points.Count;
            mesh.Points.Add(Mean(leg.Select(point => mesh.Points[point])) + depth);
            normals.Add(Vector3.Normalize(depth));
        }
        return ends;

        static Vector3 Mean(IEnumerable<Vector3> all) => all.Aggregate(Vector3.Zero, (sum, one) => sum + one) / all.Count();
    }

    /// <summary>Edges with a triangle on one side only, and that triangle's third corner.</summary>
    static List<(int A, int B, int Third)> LooseEdges(WorkingMesh mesh)
    {
        // Holds edges with their direction. Neighbours of equal winding run along a shared edge in
        // opposite ways: of (0, 1, 2) and (2, 1, 3), 1-2 also occurs as 2-1 and isn't loose, but
        // 0-1 is.
        var known = new HashSet<(int, int)>();
        foreach (var t in mesh.Triangles)
        {
            known.Add((t.A, t.B));
            known.Add((t.B, t.C));
            known.Add((t.C, t.A));
        }
        var loose = new List<(int, int, int)>();
        foreach (var t in mesh.Triangles)
        {
            if (!known.Contains((t.B, t.A))) loose.Add((t.A, t.B, t.C));
            if (!known.Contains((t.C, t.B))) loose.Add((t.B, t.C, t.A));
            if (!known.Contains((t.A, t.C))) loose.Add((t.C, t.A, t.B));
        }
        return loose;
    }

    /// <summary>For each point of the edge, the direction out of the cloth along its surface.</summary>
    static Dictionary<int, Vector3> Outwards(WorkingMesh mesh, Vector3[] normals, List<(int A, int B, int Third)> edges)
    {
        var outwards = new Dictionary<int, Vector3>();
        foreach (var (a, b, third) in edges)
        {
            var along = mesh.Points[b] - mesh.Points[a];
            var outward = Vector3.Cross(along, normals[a] + normals[b]);
            if (Vector3.Dot(outward, mesh.Points[third] - mesh.Points[a]) > 0) outward = -outward;
            // Not normalized yet, so longer edges count for more at a shared point.
            outwards[a] = outwards.GetValueOrDefault(a) + outward;
            outwards[b] = outwards.GetValueOrDefault(b) + outward;
        }
        foreach (var point in outwards.Keys.ToArray())
        {
            // Keeps only the part along the surface. If the edges at a point cancel out, its
            // normal serves instead, as a zero vector can't be normalized.
            var outward = outwards[point] - normals[point] * Vector3.Dot(outwards[point], normals[point]);
            outwards[point] = outward.LengthSquared() > 1e-12f ? Vector3.Normalize(outward) : normals[point];
        }
        return outwards;
    }
}
