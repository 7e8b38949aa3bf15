using System.Numerics;
using Kiln;
using Vesk.Content.People;

namespace Vesk.Content;

/// <summary>The match ball: twelve dark patches among twenty white ones.</summary>
static class BallModel
{
    public const float Radius = 0.125f;

    /// <summary>How much of each patch is seam, from its edge inwards.</summary>
    const float Seam = 0.05f;

    /// <summary>Triangles along the edge of a patch, to keep it round.</summary>
    const int Round = 3, Plain = 1;

    static readonly Color white = Color.Hex("FBFCFA"), dark = Color.Hex("163C34"), thread = Color.Hex("B4C1BB");
    static readonly Lazy<Material> leather = new(MakeMaterial);
    static readonly Material shadow = new(Shaders.GroundShadow, "Ball's shadow");
    static readonly Mold near = MakeMold(Round), far = MakeMold(Plain);

    public static void Register() => Assets.Provide("SoccerBallModel/", name => name switch
    {
        "ZantorBall" => near,
        // In the streets it is only a few pixels wide, and there are many of them.
        "FarBall" => far,
        _ => null
    });

    static Mold MakeMold(int steps)
    {
        var mesh = new Lazy<Mesh>(() => MakeMesh(steps));
        return new(() =>
        {
            var actor = new Actor("Ball");
            actor.Add(new MeshRenderer(mesh.Value, leather.Value));
            actor.Add(new MeshRenderer(mesh.Value, shadow));
            actor.Add(new SoccerBall());
            return actor;
        });
    }

    /// <summary>Like the footballers, it isn't covered by the lines that films draw over the stage.</summary>
    static Material MakeMaterial()
    {
        var (mild, deep) = ToonLight.Tones(ToonKind.Cloth);
        var material = new Material(Shaders.Toon, "Ball") { MorePasses = [Shaders.Outline], Queue = 2501 };
        material.Set("_Shadow", mild);
        material.Set("_Deep", deep);
        return material;
    }

    /// <summary>Cutting the corners off a solid of twenty triangles leaves a dark pentagon at each corner and a hexagon of each triangle.</summary>
    static Mesh MakeMesh(int steps)
    {
        var builder = new MeshBuilder();
        var corners = SolidCorners();
        foreach (var a in corners)
        {
            var near = corners.Where(other => AreNeighbours(a, other)).ToArray();
            Patch(builder, steps, [.. near.Select(b => Third(a, b))], dark, dark);
            foreach (var b in near)
                foreach (var c in near)
                    if (AreNeighbours(b, c) && Order(a) < Order(b) && Order(b) < Order(c))
                        Patch(builder, steps, [Third(a, b), Third(b, a), Third(b, c), Third(c, b), Third(c, a), Third(a, c)], white, thread);
        }
        return builder.Build("Ball");

        int Order(Vector3 corner) => Array.IndexOf(corners, corner);
    }

    static Vector3[] SolidCorners()
    {
        var golden = (1 + MathF.Sqrt(5)) / 2;
        return
        [
            .. from one in (float[])[-1, 1]
               from other in (float[])[-golden, golden]
               from corner in (Vector3[])[new(0, one, other), new(one, other, 0), new(other, 0, one)]
               select corner
        ];
    }

    static bool AreNeighbours(Vector3 a, Vector3 b) => a != b && Vector3.Distance(a, b) < 2.1f;

    /// <summary>A third of the way from one corner to another.</summary>
    static Vector3 Third(Vector3 from, Vector3 to) => Vector3.Normalize(Vector3.Lerp(from, to, 1 / 3f));

    static void Patch(MeshBuilder builder, int steps, Vector3[] corners, Color fill, Color seam)
    {
        var middle = Vector3.Normalize(corners.Aggregate(Vector3.Add));
        var right = Vector3.Normalize(corners[0] - middle * Vector3.Dot(corners[0], middle));
        var up = Vector3.Cross(middle, right);
        corners = [.. corners.OrderBy(corner => MathF.Atan2(Vector3.Dot(corner, up), Vector3.Dot(corner, right)))];
        for (var i = 0; i < corners.Length; i++)
        {
            var (a, b) = (corners[i], corners[(i + 1) % corners.Length]);
            var seamWidth = steps == Plain ? 0 : Seam;
            var (insideA, insideB) = (Vector3.Lerp(a, middle, seamWidth), Vector3.Lerp(b, middle, seamWidth));
            builder.Color = fill;
            Row(builder, steps, insideA, insideB, middle, middle);
            if (seamWidth == 0) continue;
            builder.Color = seam;
            Row(builder, steps, a, b, insideA, insideB);
        }
    }

    /// <summary>Spans an edge and one further inside, which may be a single point, with a curved grid.</summary>
    static void Row(MeshBuilder builder, int steps, Vector3 a, Vector3 b, Vector3 insideA, Vector3 insideB)
    {
        var rows = insideA == insideB ? steps : 1;
        var first = builder.CornerCount;
        for (var row = 0; row <= rows; row++)
            for (var i = 0; i <= steps; i++)
            {
                var inwards = (float)row / rows;
                var out_ = Vector3.Normalize(Vector3.Lerp(Vector3.Lerp(a, insideA, inwards), Vector3.Lerp(b, insideB, inwards), (float)i / steps));
                builder.Corner(out_ * Radius, out_);
            }
        for (var row = 0; row < rows; row++)
            for (var i = 0; i < steps; i++)
            {
                var at = first + row * (steps + 1) + i;
                builder.Triangle(at, at + 1, at + steps + 1);
                if (row + 1 < rows || insideA != insideB) builder.Triangle(at + 1, at + steps + 2, at + steps + 1);
            }
    }
}
