using System.Numerics;
using System.Text.Json;
using Kiln;
using Vesk.Town;

namespace Vesk.Content.People;

/// <summary>The recipes of all parts of the figure, by their names.</summary>
sealed class SculptBook
{
    readonly Dictionary<string, PieceRecipe[]> parts = [];
    readonly Dictionary<string, string> aliases;

    public SculptBook(JsonElement file)
    {
        aliases = file.GetProperty("aliases").EnumerateObject().ToDictionary(alias => alias.Name, alias => alias.Value.GetString()!);
        foreach (var part in file.GetProperty("parts").EnumerateObject())
            parts[part.Name] = [.. part.Value.GetProperty("pieces").EnumerateArray().Select(piece => new PieceRecipe(piece))];
    }

    public static SculptBook Installed { get; } = new(GameData.Installed.Read<JsonElement>("footballer/sculpt.json"));

    public IEnumerable<string> Names => parts.Keys;

    /// <summary>The name under which a part is kept; null if there is none.</summary>
    public string? Find(string? name)
    {
        if (name == null) return null;
        if (aliases.TryGetValue(name, out var real)) name = real;
        return parts.ContainsKey(name) ? name : null;
    }

    public PieceRecipe[] this[string name] => parts[name];

    /// <summary>A piece by "part/number".</summary>
    public PieceRecipe Piece(string address)
    {
        var slash = address.IndexOf('/');
        return parts[address[..slash]][int.Parse(address.AsSpan(slash + 1))];
    }
}

/// <summary>How one piece of a part is made: a mesh of its own in one material.</summary>
sealed class PieceRecipe
{
    public PieceRecipe(JsonElement piece)
    {
        var (read, open) = (new SolidReader(piece), piece.TryGetProperty("open", out var openings) ? openings.EnumerateArray().ToArray() : []);
        Material = read.Text("mat")!;
        Chart = read.Text("uv");
        ChartEnd = read.Number("end");
        Cell = read.Number("cell");
        Triangles = (int)read.Number("tris");
        Evenness = read.Number("mu");
        NormalReach = read.Number("soft", 0.0015f);
        Bones = read.Text("bones")!.Split(' ');
        Neighbours = read.Text("near")?.Split(' ') ?? [];
        Shell = read.Has("shell") ? read.Number("shell") : null;
        SkinShare = read.Number("blend");
        Color = read.Text("color") is { } color ? Kiln.Color.Hex(color) : null;
        Rounding = read.Numbers("round") is [var x, var y, var z, var share, var height] ? new(new(x, y, z), share, height) : null;
        Dense = [.. read.Lists("dense").Select(d => new DenseSpot(new(d[0], d[1], d[2]), d[3], d[4]))];
        Openings = [.. open.Select(o => new Opening(new(o)))];
        Shape = SolidReader.Blend(piece.GetProperty("shape"));
    }

    public string Material { get; }

    /// <summary>Which texture chart it unrolls on.</summary>
    public string? Chart { get; }

    public float ChartEnd { get; }

    /// <summary>Size of the cells that the surface is looked for in.</summary>
    public float Cell { get; }

    public int Triangles { get; }

    /// <summary>How much equal edges count against a true shape when triangles are saved.</summary>
    public float Evenness { get; }

    /// <summary>How far round a point its normal looks.</summary>
    public float NormalReach { get; }

    public string[] Bones { get; }

    /// <summary>Pieces that throw shade on it.</summary>
    public string[] Neighbours { get; }

    /// <summary>Beards: how far they stand off the head that they grow on.</summary>
    public float? Shell { get; }

    /// <summary>How much skin shines through shaved hair.</summary>
    public float SkinShare { get; }

    /// <summary>A colour that no look changes.</summary>
    public Color? Color { get; }

    public Rounding? Rounding { get; }
    public DenseSpot[] Dense { get; }
    public Opening[] Openings { get; }
    public Blend Shape { get; }
}

/// <summary>Turns a face's normals towards those of a smooth ball, so that no shadow falls across it.</summary>
sealed record Rounding(Vector3 Centre, float Share, float Height);

/// <summary>A place where triangles stay <paramref name="Factor"/> times smaller.</summary>
readonly record struct DenseSpot(Vector3 Centre, float Radius, float Factor);
