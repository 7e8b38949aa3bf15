using System.Numerics;
using Kiln;

namespace Vesk.Content.People;

/// <summary>Makes a piece of the figure from its recipe.</summary>
sealed class Sculptor
{
    const float Reach = 0.0005f;

    readonly PieceRecipe recipe;
    readonly Blend shape;
    readonly Blend shading;
    readonly Blend[] neighbours;
    readonly Opening[][] neighbourOpenings;
    readonly Skeleton skeleton;

    Net net = new();
    Vector3[] normals = [];

    /// <param name="head">For beards: the head that they grow on.</param>
    Sculptor(PieceRecipe recipe, SculptBook book, Skeleton skeleton, Blend? head)
    {
        (this.recipe, this.skeleton) = (recipe, skeleton);
        shape = recipe.Shell is { } shell && head != null ? Swell(head, shell) : recipe.Shape;
        shading = shape.Where(step => step.Shades);
        var near = recipe.Neighbours.Select(book.Piece).ToArray();
        neighbours = [.. near.Select(piece => piece.Shape)];
        neighbourOpenings = [.. near.Select(piece => piece.Openings)];
    }

    public static Piece Make(PieceRecipe recipe, SculptBook book, Skeleton skeleton, Blend? head = null) => new Sculptor(recipe, book, skeleton, head).Make();

    static Blend Swell(Blend head, float by) => new([new(new Swollen(head.Where(step => step.Shades && !step.IsEar), by), Joint.Add, 0, false, true, false)]);

    sealed class Swollen(Blend blend, float by) : Solid
    {
        public override float Distance(Vector3 p) => blend.Distance(p) - by;
    }

    Piece Make()
    {
        net = SurfaceFinder.Find(shape, recipe.Cell);
        Thinner.Thin(net, recipe.Triangles, recipe.Evenness, recipe.Dense);
        Settle();
        var rims = Open();
        var chart = Chart.Find(recipe.Chart, recipe.ChartEnd);
        foreach (var seam in chart?.Seams ?? []) Cutter.Cut(net, shape, seam, point => rims.ContainsKey(point));
        normals = [.. net.Points.Select(Normal)];
        var weights = Weights();
        HemSewer.Sew(net, ref normals, recipe.Openings, rims);
        return Finish(chart, SmoothOver(Openness()), WithHems(weights));
    }

    /// <summary>Brings the points onto the true surface.</summary>
    void Settle()
    {
        foreach (ref var p in net.Places)
            for (var i = 0; i < 2; i++)
            {
                var slope = shape.Gradient(p, Reach);
                var square = slope.LengthSquared();
                if (square > 0.01f) p -= slope * (shape.Distance(p) / square);
            }
    }

    /// <summary>Cuts the openings. Answers the points on their edges, and whose edge it is.</summary>
    Dictionary<int, Opening> Open()
    {
        var rims = new Dictionary<int, Opening>();
        foreach (var opening in recipe.Openings)
        {
            var values = Cutter.Cut(net, shape, opening.Distance, point => rims.ContainsKey(point));
            for (var i = 0; i < values.Length; i++)
                if (values[i] == 0) rims[i] = opening;
            net.Triangles.RemoveAll(t =>
            {
                var value = values[t.A] != 0 ? values[t.A] : values[t.B] != 0 ? values[t.B] : values[t.C];
                return (value != 0 ? value : opening.Distance(Middle(t))) > 0;
            });
        }
        var before = net.Tidy();
        var kept = new Dictionary<int, Opening>();
        for (var i = 0; i < before.Length; i++)
            if (rims.TryGetValue(before[i], out var opening)) kept[i] = opening;
        return kept;
    }

    Vector3 Normal(Vector3 p)
    {
        var normal = Vector3.Normalize(shading.Gradient(p, recipe.NormalReach));
        if (recipe.Rounding is not { } round) return normal;
        var share = round.Share * Smooth(1.455f, 1.505f, p.Y) * Smooth(-0.03f, 0.03f, p.Z);
        var ball = Vector3.Normalize((p - round.Centre) * new Vector3(1, round.Height, 1));
        return Vector3.Normalize(Vector3.Lerp(normal, ball, share));
    }

    float[] Openness()
    {
        ReadOnlySpan<float> heights = [0.012f, 0.025f, 0.045f, 0.075f];
        var openness = new float[net.Points.Count];
        for (var i = 0; i < openness.Length; i++)
        {
            var (shade, share) = (0f, 1f);
            foreach (var height in heights)
            {
                shade += share * Math.Clamp((height - Room(net.Points[i] + normals[i] * height)) / height, 0, 1.4f);
                share *= 0.7f;
            }
            openness[i] = 1 - shade / 2.2f;
        }
        return openness;
    }

    /// <summary>How far the nearest piece is.</summary>
    float Room(Vector3 p)
    {
        var room = Outside(shape, recipe.Openings, p);
        for (var i = 0; i < neighbours.Length; i++) room = MathF.Min(room, Outside(neighbours[i], neighbourOpenings[i], p));
        return room;
    }

    static float Outside(Blend blend, Opening[] openings, Vector3 p)
    {
        var distance = blend.Distance(p);
        foreach (var opening in openings) distance = MathF.Max(distance, opening.Distance(p));
        return distance;
    }

    float[] SmoothOver(float[] values)
    {
        var neighbours = net.Neighbours();
        for (var round = 0; round < 2; round++)
        {
            var old = values;
            values = new float[old.Length];
            for (var i = 0; i < values.Length; i++) values[i] = neighbours[i].Count == 0 ? old[i] : (old[i] + neighbours[i].Average(j => old[j])) / 2;
        }
        return values;
    }

    BoneWeights[] Weights()
    {
        var pulls = net.Points.Select(p => skeleton.Pull(p, recipe.Bones)).ToArray();
        var neighbours = net.Neighbours();
        for (var round = 0; round < 2; round++)
        {
            var old = pulls;
            pulls = new float[old.Length][];
            for (var i = 0; i < pulls.Length; i++)
            {
                var pull = pulls[i] = [.. old[i]];
                if (neighbours[i].Count == 0) continue;
                for (var bone = 0; bone < pull.Length; bone++)
                {
                    var sum = 0f;
                    foreach (var j in neighbours[i]) sum += old[j][bone];
                    pull[bone] = (pull[bone] + sum / neighbours[i].Count) / 2;
                }
            }
        }
        return [.. pulls.Select(Strongest)];
    }

    /// <summary>Hems move with the cloth that covers them, or they would show through.</summary>
    BoneWeights[] WithHems(BoneWeights[] weights)
    {
        var all = new BoneWeights[net.Points.Count];
        weights.CopyTo(all, 0);
        for (var i = weights.Length; i < all.Length; i++)
        {
            var nearest = 0;
            for (var j = 1; j < weights.Length; j++)
                if (Vector3.DistanceSquared(net.Points[i], net.Points[j]) < Vector3.DistanceSquared(net.Points[i], net.Points[nearest])) nearest = j;
            all[i] = weights[nearest];
        }
        return all;
    }

    static BoneWeights Strongest(float[] pull)
    {
        Span<int> bones = [0, 0, 0, 0];
        var shares = Vector4.Zero;
        for (var i = 0; i < 4; i++)
        {
            var strongest = 0;
            for (var bone = 1; bone < pull.Length; bone++)
                if (pull[bone] > pull[strongest]) strongest = bone;
            if (pull[strongest] < 0.004f) break;
            (bones[i], shares[i], pull[strongest]) = (strongest, pull[strongest], 0);
        }
        return new((byte)bones[0], (byte)bones[1], (byte)bones[2], (byte)bones[3], shares / (shares.X + shares.Y + shares.Z + shares.W));
    }

    /// <summary>Gives each triangle its place on the texture; points on a seam become two.</summary>
    Piece Finish(Chart? chart, float[] openness, BoneWeights[] weights)
    {
        var corners = new int[net.Triangles.Count * 3];
        var sources = new List<int>();
        var uvs = new List<Vector2>();
        var known = new Dictionary<(int, Vector2), int>();
        var at = 0;
        foreach (var t in net.Triangles)
        {
            var middle = Middle(t);
            foreach (var point in (ReadOnlySpan<int>)[t.A, t.B, t.C])
            {
                var uv = chart?.Place(net.Points[point], middle) ?? Vector2.Zero;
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
            Color = recipe.Color,
            Positions = [.. sources.Select(i => net.Points[i])],
            Normals = [.. sources.Select(i => normals[i])],
            Uvs = [.. uvs],
            Openness = [.. sources.Select(i => openness[i])],
            Weights = [.. sources.Select(i => weights[i])],
            Corners = corners
        };
    }

    Vector3 Middle(Triangle t) => (net.Points[t.A] + net.Points[t.B] + net.Points[t.C]) / 3;

    static float Smooth(float from, float to, float value)
    {
        var t = Math.Clamp((value - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
