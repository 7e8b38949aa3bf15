/*
 * Thins a mesh in place by merging the two ends of its cheapest edge, over and over, until few
 * enough triangles are left or no edge remains to try. Thin builds the state, offers the edges to
 * a priority queue and passes them to Join in order of cost. Join checks that the merge keeps the
 * surface whole, rewires the triangles and offers the edges round the merged point again.
 * Triangles keep their numbers until the end, because the lists in around and the marks in gone
 * refer to them.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vesk.Content.People;

/// <summary>Reduces the number of triangles by collapsing the edges that matter least to the shape.</summary>
sealed class MeshSimplifier
{
    const float SmallestCosine = 0.35f;

    readonly WorkingMesh mesh;
    readonly float evenness;
    readonly DenseSpot[] dense;
    readonly Quadric[] quadrics;
    readonly List<int>[] around;
    /// <summary>
    /// Goes up when a point moves and becomes -1 when it is merged away. Queue entries remember the
    /// versions they were priced with, so outdated ones needn't be searched for and removed.
    /// </summary>
    readonly int[] versions;
    readonly bool[] gone;
    readonly PriorityQueue<Edge, double> queue = new();
    /// <summary>
    /// Scratch space shared by CommonNeighbours and Join, each of which clears it first. Offer must
    /// not touch it, as Join calls it while looping over this set.
    /// </summary>
    readonly HashSet<int> common = [];
    int left;

    MeshSimplifier(WorkingMesh mesh, float evenness, DenseSpot[] dense)
    {
        (this.mesh, this.evenness, this.dense) = (mesh, evenness, dense);
        quadrics = new Quadric[mesh.Points.Count];
        around = new List<int>[mesh.Points.Count];
        versions = new int[mesh.Points.Count];
        gone = new bool[mesh.Triangles.Count];
        left = mesh.Triangles.Count;
        for (var i = 0; i < around.Length; i++) around[i] = new(8);
        for (var i = 0; i < mesh.Triangles.Count; i++)
        {
            var t = mesh.Triangles[i];
            foreach (var point in (ReadOnlySpan<int>)[t.A, t.B, t.C]) around[point].Add(i);
            var normal = Normal(t);
            // A triangle without area has no plane to measure from, but stays listed around its
            // corners.
            if (normal == Vector3.Zero) continue;
            var quadric = Quadric.OfPlane(normal, mesh.Points[t.A]);
            quadrics[t.A] += quadric;
            quadrics[t.B] += quadric;
            quadrics[t.C] += quadric;
        }
    }

    readonly record struct Edge(int A, int B, int VersionA, int VersionB, Vector3 Place);

    public static void Thin(WorkingMesh mesh, int triangles, float evenness, DenseSpot[] dense)
    {
        var simplifier = new MeshSimplifier(mesh, evenness, dense);
        foreach (var t in mesh.Triangles)
        {
            // An edge between two triangles of equal winding comes up once in each direction;
            // taking only the rising one offers it once.
            if (t.A < t.B) simplifier.Offer(t.A, t.B);
            if (t.B < t.C) simplifier.Offer(t.B, t.C);
            if (t.C < t.A) simplifier.Offer(t.C, t.A);
        }
        while (simplifier.left > triangles && simplifier.queue.TryDequeue(out var edge, out _)) simplifier.Join(edge);
        var at = 0;
        // RemoveAll asks about the triangles in order, so the counter keeps pace with their
        // numbers.
        mesh.Triangles.RemoveAll(_ => simplifier.gone[at++]);
        mesh.Tidy();
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Offer(int a, int b)
    {
        var (pa, pb) = (mesh.Points[a], mesh.Points[b]);
        var middle = (pa + pb) / 2;
        var square = Vector3.DistanceSquared(pa, pb);
        var quadric = quadrics[a] + quadrics[b];
        var place = middle;
        // Nearly parallel planes can put the best point far away. It is used only within one edge
        // length of the middle; otherwise the cheapest of the middle and both ends wins.
        if (quadric.Best() is { } best && Vector3.DistanceSquared(best, middle) <= square) place = best;
        else
        {
            if (quadric.At(pa) < quadric.At(place)) place = pa;
            if (quadric.At(pb) < quadric.At(place)) place = pb;
        }
        var weight = Weight(middle);
        // On flat ground the quadric is about 0, and evenness makes short edges go first. Rounding
        // can push the quadric just below 0, hence the Max. The weight is squared because the
        // costs are squared distances.
        queue.Enqueue(new(a, b, versions[a], versions[b], place), (Math.Max(quadric.At(place), 0) + evenness * square) * weight * weight);
    }

    /// <summary>
    /// Spots fade towards their rim and, through the absolute X, count on both sides of the body.
    /// With factor 3, the weight is 3 at the centre, 1 + 2 * 0.75 = 2.5 at half the radius and 1
    /// outside.
    /// </summary>
    float Weight(Vector3 p)
    {
        var weight = 1f;
        foreach (var spot in dense)
        {
            var square = Vector3.DistanceSquared(p with { X = MathF.Abs(p.X) }, spot.Centre) / (spot.Radius * spot.Radius);
            if (square < 1) weight = MathF.Max(weight, 1 + (spot.Factor - 1) * (1 - square));
        }
        return weight;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Join(Edge edge)
    {
        var (a, b) = (edge.A, edge.B);
        if (versions[a] != edge.VersionA || versions[b] != edge.VersionB) return;
        // An edge inside the surface has exactly two neighbours in common, one on each side. With
        // more, the merge would pinch the surface together. A refused edge comes back only if a
        // merge next to it offers it again.
        if (CommonNeighbours(a, b) != 2 || Flips(a, b, edge.Place) || Flips(b, a, edge.Place)) return;

        mesh.Points[a] = edge.Place;
        // The merged point keeps the planes of both, so later costs still measure the distance
        // from the original surface.
        quadrics[a] += quadrics[b];
        foreach (var i in around[b])
        {
            var t = mesh.Triangles[i];
            if (Has(t, a))
            {
                gone[i] = true;
                left--;
                continue;
            }
            mesh.Triangles[i] = new(t.A == b ? a : t.A, t.B == b ? a : t.B, t.C == b ? a : t.C);
            around[a].Add(i);
        }
        // Has to wait until the loop above has marked the triangles that held both ends.
        around[a].RemoveAll(i => gone[i]);
        around[b].Clear();
        versions[a]++;
        versions[b] = -1;

        common.Clear();
        foreach (var i in around[a])
        {
            var t = mesh.Triangles[i];
            foreach (var point in (ReadOnlySpan<int>)[t.A, t.B, t.C])
                if (point != a && common.Add(point)) around[point].RemoveAll(j => gone[j]);
        }
        foreach (var point in common) Offer(a, point);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    int CommonNeighbours(int a, int b)
    {
        common.Clear();
        var count = 0;
        foreach (var i in around[a])
        {
            common.Add(mesh.Triangles[i].A);
            common.Add(mesh.Triangles[i].B);
            common.Add(mesh.Triangles[i].C);
        }
        common.Remove(a);
        common.Remove(b);
        foreach (var i in around[b])
        {
            var t = mesh.Triangles[i];
            // Remove succeeds only once per point, so a neighbour found in several triangles
            // counts once.
            if (common.Remove(t.A)) count++;
            if (common.Remove(t.B)) count++;
            if (common.Remove(t.C)) count++;
        }
        return count;
    }

    /// <summary>Whether a triangle at one end of the edge would turn over when that end moves.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool Flips(int moved, int other, Vector3 place)
    {
        foreach (var i in around[moved])
        {
            var t = mesh.Triangles[i];
            if (Has(t, other)) continue;
            var (a, b, c) = (mesh.Points[t.A], mesh.Points[t.B], mesh.Points[t.C]);
            var before = Vector3.Cross(b - a, c - a);
            var (x, y, z) = (t.A == moved ? place : a, t.B == moved ? place : b, t.C == moved ? place : c);
            var after = Vector3.Cross(y - x, z - x);
            // Compares the cosine of the turn without normalizing: 0.35 allows about 69 degrees.
            // Mesh points still hold the old places here, since Join moves them only after both
            // checks.
            if (Vector3.Dot(before, after) < SmallestCosine * MathF.Sqrt(before.LengthSquared() * after.LengthSquared())) return true;
        }
        return false;
    }

    static bool Has(Triangle t, int point) => t.A == point || t.B == point || t.C == point;

    Vector3 Normal(Triangle t)
    {
        var normal = Vector3.Cross(mesh.Points[t.B] - mesh.Points[t.A], mesh.Points[t.C] - mesh.Points[t.A]);
        var length = normal.Length();
        return length > 1e-12f ? normal / length : Vector3.Zero;
    }
}
