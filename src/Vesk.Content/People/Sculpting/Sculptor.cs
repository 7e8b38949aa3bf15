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
    readonly Anatomy anatomy;
    readonly bool isHair;

    Net net = new();
    Vector3[] normals = [];

    Sculptor(PieceRecipe recipe, SculptBook book, Anatomy anatomy, Blend? head)
    {
        (this.recipe, this.anatomy) = (recipe, anatomy);
        shape = recipe.Shell is { } shell && head != null ? Swell(head.Where(step => step.Shades && !step.IsEar), shell) : recipe.Shape;
        if (recipe.Growth != 0) shape = Swell(shape, recipe.Growth);
        shading = shape.Where(step => step.Shades);
        isHair = recipe.Material == "Hair";
        var near = recipe.Neighbours.Select(book.Piece).ToArray();
        neighbours = [.. near.Select(piece => piece.Shape)];
        neighbourOpenings = [.. near.Select(piece => piece.Openings)];
    }

    /// <param name="head">For beards: the head that they grow on.</param>
    public static Piece Make(PieceRecipe recipe, SculptBook book, Anatomy anatomy, Blend? head = null) => new Sculptor(recipe, book, anatomy, head).Make();

    static Blend Swell(Blend blend, float by) => new([new(new Swollen(blend, by), Joint.Add, 0, false, true, false)]);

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
        if (isHair) TurnStrays();
        var weights = Weights();
        if (recipe.HasHems) HemSewer.Sew(net, ref normals, recipe.Openings, rims);
        return Finish(chart, SmoothOver(Openness()), WithHems(weights));
    }

    /// <summary>Brings the points onto the true surface.</summary>
    void Settle()
    {
        foreach (ref var p in net.Places)
        {
            var near = shape.Within(p, recipe.Cell / 2, out _);
            for (var i = 0; i < 2; i++)
            {
                var slope = near.Gradient(p, Reach);
                var square = slope.LengthSquared();
                if (square > 0.01f) p -= slope * (near.Distance(p) / square);
            }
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
        var normal = Vector3.Normalize(shading.Within(p, recipe.NormalReach, out _).Gradient(p, recipe.NormalReach));
        if (recipe.Rounding is not { } round) return normal;
        var share = round.Share * Smooth(1.455f, 1.505f, p.Y) * Smooth(-0.03f, 0.03f, p.Z);
        var ball = Vector3.Normalize((p - round.Centre) * new Vector3(1, round.Height, 1));
        return Vector3.Normalize(Vector3.Lerp(normal, ball, share));
    }

    /// <summary>A single corner at the bottom of a narrow gap between locks would look like a speck of dirt.</summary>
    void TurnStrays()
    {
        var old = normals;
        normals = [.. old];
        var neighbours = net.Neighbours();
        for (var i = 0; i < normals.Length; i++)
        {
            var around = Vector3.Zero;
            foreach (var j in neighbours[i]) around += old[j];
            if (around.LengthSquared() < 1e-6f) continue;
            around = Vector3.Normalize(around);
            if (Vector3.Dot(old[i], around) < 0.7f) normals[i] = around;
        }
    }

    float[] Openness()
    {
        ReadOnlySpan<float> heights = [0.012f, 0.025f, 0.045f, 0.075f];
        var openness = new float[net.Points.Count];
        for (var i = 0; i < openness.Length; i++)
        {
            Span<float> rooms = [1, 1, 1, 1];
            Measure(shading, recipe.Openings, net.Points[i], normals[i], heights, rooms);
            for (var j = 0; j < neighbours.Length; j++) Measure(neighbours[j], neighbourOpenings[j], net.Points[i], normals[i], heights, rooms);
            var (shade, share) = (0f, 1f);
            for (var j = 0; j < heights.Length; j++)
            {
                shade += share * Math.Clamp((heights[j] - rooms[j]) / heights[j], 0, 1.4f);
                share *= 0.7f;
            }
            openness[i] = 1 - shade / 2.2f;
        }
        return openness;
    }

    /// <summary>How far a piece is from some heights above a point, if it is nearer than what was there before.</summary>
    static void Measure(Blend blend, Opening[] openings, Vector3 point, Vector3 up, ReadOnlySpan<float> heights, Span<float> rooms)
    {
        var near = blend.Within(point + up * ((heights[0] + heights[^1]) / 2), (heights[^1] - heights[0]) / 2, out var distance);
        if (distance > 2 * heights[^1]) return;
        for (var i = 0; i < heights.Length; i++)
        {
            var p = point + up * heights[i];
            var room = near.Distance(p);
            foreach (var opening in openings) room = MathF.Max(room, opening.Distance(p));
            rooms[i] = MathF.Min(rooms[i], room);
        }
    }

    float[] SmoothOver(float[] values)
    {
        var neighbours = net.Neighbours();
        for (var round = 0; round < 2; round++)
        {
            var old = values;
            values = [.. old];
            for (var i = 0; i < values.Length; i++)
            {
                if (neighbours[i].Count == 0) continue;
                var around = neighbours[i].Average(j => old[j]);
                values[i] = isHair ? MathF.Max(old[i], around) : (old[i] + around) / 2;
            }
        }
        return values;
    }

    BoneWeights[] Weights()
    {
        var pulls = net.Points.Select(p => anatomy.Pull(p, recipe.Bones)).ToArray();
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
