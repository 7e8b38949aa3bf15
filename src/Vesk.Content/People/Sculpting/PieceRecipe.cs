using System.Numerics;
using System.Text.Json;
using Kiln;

namespace Vesk.Content.People;

/// <summary>How one piece of a part is made: a mesh of its own in one material.</summary>
sealed record PieceRecipe
{
    /// <summary>Shirts and shorts hang loosely: their shading must not reveal what is below them.</summary>
    const float SmoothCloth = 0.035f;

    public required string Material { get; init; }

    /// <summary>Which texture chart it unrolls on.</summary>
    public string? Chart { get; init; }

    public float ChartEnd { get; init; }

    /// <summary>Size of the cells that the surface is looked for in.</summary>
    public required float Cell { get; init; }

    public required int Triangles { get; init; }

    /// <summary>How much even edges count against a faithful shape when triangles are reduced.</summary>
    public float Evenness { get; init; }

    /// <summary>The radius around a point that shapes its normal.</summary>
    public float NormalReach { get; init; }

    public required string[] Bones { get; init; }

    /// <summary>Pieces that cast shade on it.</summary>
    public string[] Neighbours { get; init; } = [];

    /// <summary>Beards: how far they stand off the head that they grow on.</summary>
    public float? Shell { get; init; }

    /// <summary>How much skin shines through shaved hair.</summary>
    public float SkinShare { get; init; }

    /// <summary>A fixed colour, whatever the look.</summary>
    public Color? Color { get; init; }

    public Rounding? Rounding { get; init; }
    public DenseSpot[] Dense { get; init; } = [];
    public Opening[] Openings { get; init; } = [];

    /// <summary>Whether the edges of openings are turned in.</summary>
    public bool HasHems { get; init; } = true;

    /// <summary>Metres by which the whole piece is thicker than its shape.</summary>
    public float Growth { get; init; }

    public required Blend Shape { get; init; }

    /// <summary>Not for shorts: on white ones, the shade between the legs would look like a stain.</summary>
    public bool ShadesItself => Chart != "shorts";

    public bool IsHair => Material == "Hair";

    /// <summary>Hair that lies on the head all round, down to the hair line.</summary>
    public bool IsScalp => IsHair && Openings.Length > 0;

    public bool IsHand => Bones.Contains("Hand") && Bones.Contains("ForeArm") && !Bones.Contains("Arm");

    public bool IsBareLimb => Material == "_Skin" && !IsHand;

    public static PieceRecipe Read(JsonElement piece)
    {
        var read = new SolidReader(piece);
        return new()
        {
            Material = read.Text("mat")!,
            Chart = read.Text("uv"),
            ChartEnd = read.Number("end"),
            Cell = read.Number("cell"),
            Triangles = (int)read.Number("tris"),
            Evenness = read.Number("mu"),
            NormalReach = read.Text("uv") is "shirt" or "shorts" ? SmoothCloth : read.Number("soft", 0.0015f),
            Bones = read.Text("bones")!.Split(' '),
            Neighbours = read.Text("near")?.Split(' ') ?? [],
            Shell = read.Has("shell") ? read.Number("shell") : null,
            SkinShare = read.Number("blend"),
            Color = read.Text("color") is { } color ? Kiln.Color.Hex(color) : null,
            Rounding = read.Numbers("round") is [var x, var y, var z, var share, var height] ? new(new(x, y, z), share, height) : null,
            Dense = [.. read.Lists("dense").Select(d => new DenseSpot(new(d[0], d[1], d[2]), d[3], d[4]))],
            Openings = piece.TryGetProperty("open", out var openings) ? [.. openings.EnumerateArray().Select(opening => new Opening(new(opening)))] : [],
            Shape = SolidReader.Blend(piece.GetProperty("shape"))
        };
    }
}

/// <summary>Turns a face's normals towards those of a smooth ball, so that no shadow falls across it.</summary>
sealed record Rounding(Vector3 Centre, float Share, float Height);

/// <summary>A place where triangles stay <paramref name="Factor"/> times smaller.</summary>
readonly record struct DenseSpot(Vector3 Centre, float Radius, float Factor);
