/*
 * Turns a recipe into a finished piece with positions, normals, texture places, openness and bone
 * weights. The constructor builds the solid shape, and the private Make then takes one shared mesh
 * through a fixed chain: find the surface, thin it, settle the points, cut openings and seams,
 * then work out the data for each point. Point numbers tie these steps together, since rims,
 * normals and weights are all looked up by them. Only Open renumbers points here, and it
 * translates its rims before handing them on.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Content.People;

/// <summary>Makes a piece of the figure from its recipe.</summary>
sealed partial class Sculptor
{
    /// <summary>
    /// How far Gradient reaches around a point to measure the slope.
    /// </summary>
    const float Reach = 0.0005f;

    readonly PieceRecipe recipe;
    readonly Blend shape;
    readonly Blend shading;
    readonly Blend[] neighbours;
    readonly Opening[][] neighbourOpenings;
    readonly Anatomy anatomy;
    readonly bool isHair;

    WorkingMesh mesh = new();
    /// <summary>
    /// One for each mesh point, in the same order; Sew takes it by reference because it has to keep
    /// up with points added for hems.
    /// </summary>
    Vector3[] normals = [];

    Sculptor(PieceRecipe recipe, SculptBook book, Anatomy anatomy, Blend? head)
    {
        (this.recipe, this.anatomy) = (recipe, anatomy);
        // A beard follows the jaw and ends in tufts of its own.
        shape = recipe.Shell is { } shell && head != null
            ? new([.. Swell(head.Where(step => step.Shades && !step.IsEar), shell).Steps, .. recipe.Shape.Steps]) : recipe.Shape;
        // Growth comes after the beard is joined on, so it swells both. It also leaves a single
        // step that shades, so the filter below then keeps the whole shape, even steps marked as
        // not shading.
        if (recipe.Growth != 0) shape = Swell(shape, recipe.Growth);
        shading = shape.Where(step => step.Shades);
        isHair = recipe.IsHair;
        // Looked up once, so that the two arrays below run in parallel: the same index means the
        // same neighbouring piece.
        var near = recipe.Neighbours.Select(book.Piece).ToArray();
        neighbours = [.. near.Select(piece => piece.Shape)];
        neighbourOpenings = [.. near.Select(piece => piece.Openings)];
    }

    /// <param name="head">For beards: the head that they grow on.</param>
    public static Piece Make(PieceRecipe recipe, SculptBook book, Anatomy anatomy, Blend? head = null) => new Sculptor(recipe, book, anatomy, head).Make();

    /// <summary>
    /// Wraps a whole blend as one hard-joined step whose surface lies further out by the given
    /// amount.
    /// </summary>
    static Blend Swell(Blend blend, float by) => new([new(new Swollen(blend, by), JoinMode.Add, 0, false, true, false)]);

    sealed class Swollen(Blend blend, float by) : Solid
    {
        /// <summary>
        /// With a swelling of 0.015, a point 0.01 outside the old surface reads -0.005 and so lies
        /// inside the new one.
        /// </summary>
        public override float Distance(Vector3 p) => blend.Distance(p) - by;
    }

    /// <summary>
    /// The order matters: normals need the final cuts, weights are taken before the hems add
    /// points, and openness and WithHems run on the sewn mesh.
    /// </summary>
    Piece Make()
    {
        mesh = SurfaceFinder.Find(shape, recipe.Cell);
        MeshSimplifier.Thin(mesh, recipe.Triangles, recipe.Evenness, recipe.Dense);
        Settle();
        var rims = Open();
        var chart = Chart.Find(recipe.Chart, recipe.ChartEnd);
        foreach (var seam in chart?.Seams ?? []) Cutter.Cut(mesh, shape, seam, point => rims.ContainsKey(point));
        normals = [.. mesh.Points.Select(Normal)];
        if (isHair) TurnStrays();
        var weights = Weights();
        if (recipe.HasHems) HemStitcher.Sew(mesh, ref normals, recipe.Openings, rims);
        return Finish(chart, SmoothOver(Openness()), WithHems(weights));
    }

    /// <summary>Brings the points onto the true surface.</summary>
    void Settle()
    {
        // The loop writes straight into the list's storage, so no point may be added or removed
        // while it runs.
        foreach (ref var p in mesh.Places)
        {
            // The blend is narrowed once, around the starting place, and both steps below use it.
            var near = shape.Within(p, recipe.Cell / 2, out _);
            for (var i = 0; i < 2; i++)
            {
                var slope = near.Gradient(p, Reach);
                var square = slope.LengthSquared();
                // A Newton step: distance over slope, along the slope. At distance 0.002 with a
                // slope of length 0.8 the point moves 0.0025. Where the slope is 0.1 or less the
                // step could fling the point away, so it stays.
                if (square > 0.01f) p -= slope * (near.Distance(p) / square);
            }
        }
    }

    /// <summary>Cuts the openings. Returns the points on their edges, each with its opening.</summary>
    Dictionary<int, Opening> Open()
    {
        var rims = new Dictionary<int, Opening>();
        foreach (var opening in recipe.Openings)
        {
            var values = Cutter.Cut(mesh, shape, opening.Distance, point => rims.ContainsKey(point));
            for (var i = 0; i < values.Length; i++)
                if (values[i] == 0) rims[i] = opening;
            mesh.Triangles.RemoveAll(t =>
            {
                // A cut leaves each triangle on one side, so the first corner off the edge speaks
                // for all: values 0, 0, 0.003 mean remove. If all three lie on the edge, the
                // middle decides.
                var value = values[t.A] != 0 ? values[t.A] : values[t.B] != 0 ? values[t.B] : values[t.C];
                return (value != 0 ? value : opening.Distance(Middle(t))) > 0;
            });
        }
        // Tidy renumbers the points, while rims still has the old numbers. If before[7] is 12, the
        // opening of old point 12 goes to new point 7.
        var before = mesh.Tidy();
        var kept = new Dictionary<int, Opening>();
        for (var i = 0; i < before.Length; i++)
            if (rims.TryGetValue(before[i], out var opening)) kept[i] = opening;
        return kept;
    }

    /// <summary>Gives each triangle its place on the texture; points on a seam become two.</summary>
    Piece Finish(Chart? chart, float[] openness, BoneWeights[] weights)
    {
        var corners = new int[mesh.Triangles.Count * 3];
        var sources = new List<int>();
        var uvs = new List<Vector2>();
        var known = new Dictionary<(int, Vector2), int>();
        var at = 0;
        foreach (var t in mesh.Triangles)
        {
            // The middle tells the chart which side of a seam the triangle is on, which a corner
            // lying on the seam can't.
            var middle = Middle(t);
            foreach (var point in (ReadOnlySpan<int>)[t.A, t.B, t.C])
            {
                var uv = chart?.Place(mesh.Points[point], middle) ?? Vector2.Zero;
                // Rounding lets tiny differences share one corner: 0.12341 and 0.12344 both become
                // 0.1234. Without a chart every place is zero, so each point gives just one
                // corner.
                var key = (point, new Vector2(MathF.Round(uv.X, 4), MathF.Round(uv.Y, 4)));
                if (!known.TryGetValue(key, out var corner))
                {
                    known[key] = corner = sources.Count;
                    sources.Add(point);
                    uvs.Add(uv);
                }
                corners[at++] = corner;
            }
        }
        return new()
        {
            Material = recipe.Material,
            SkinShare = recipe.SkinShare,
            IsBeard = recipe.Shell != null,
            Color = recipe.Color,
            Positions = [.. sources.Select(i => mesh.Points[i])],
            Normals = [.. sources.Select(i => normals[i])],
            Uvs = [.. uvs],
            Openness = [.. sources.Select(i => openness[i])],
            Weights = [.. sources.Select(i => weights[i])],
            Corners = corners
        };
    }

    Vector3 Middle(Triangle t) => (mesh.Points[t.A] + mesh.Points[t.B] + mesh.Points[t.C]) / 3;
}
