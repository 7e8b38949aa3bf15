using System.Collections.Concurrent;
using System.Numerics;
using Kiln;

namespace Vesk.Content.People;

/// <summary>The parts as meshes for the engine. All figures share them.</summary>
static class FigureMeshes
{
    static readonly ConcurrentDictionary<string, Lazy<Mesh>> meshes = new();

    /// <param name="name">Any text that identifies this choice of pieces.</param>
    /// <param name="cell">The part of the texture that it shows: x, y, width and height from 0 to 1.</param>
    public static Mesh Get(string name, IReadOnlyList<Piece> pieces, Vector4? cell = null)
    {
        var (from, size) = cell is { } c ? (new Vector2(c.X, c.Y), new Vector2(c.Z, c.W)) : (Vector2.Zero, Vector2.One);
        return meshes.GetOrAdd(name, _ => new(() => Make(name, pieces, (_, uv) => from + uv * size))).Value;
    }

    /// <param name="place">Turns the number of a piece and a place on its own texture into the place on the final one.</param>
    /// <param name="isOne">Whether all pieces share a material.</param>
    public static Mesh Make(string name, IReadOnlyList<Piece> pieces, Func<int, Vector2, Vector2> place, bool isOne = false)
    {
        var bones = Anatomy.Installed.Bones;
        var used = new List<byte>();
        var first = 0;
        var parts = new int[pieces.Count][];
        for (var i = 0; i < parts.Length; i++)
        {
            parts[i] = Array.ConvertAll(pieces[i].Corners, corner => corner + first);
            first += pieces[i].Positions.Length;
        }
        return new()
        {
            Name = name,
            Positions = [.. pieces.SelectMany(piece => piece.Positions)],
            Normals = [.. pieces.SelectMany(piece => piece.Normals)],
            Uvs = [.. pieces.SelectMany((piece, i) => piece.Uvs.Select(uv => place(i, uv)))],
            Extras = [.. pieces.SelectMany(piece => piece.Openness.Select(openness => new Vector4(1 - openness, piece.Material is "_Skin" or "Face" ? 1 : 0, 0, 0)))],
            Weights = [.. pieces.SelectMany(piece => piece.Weights).Select(Renumber)],
            Parts = isOne ? [[.. parts.SelectMany(part => part)]] : parts,
            Bones = [.. used.Select(bone => bones[bone].Name)],
            BindPoses = [.. used.Select(bone => Matrix4x4.CreateTranslation(-bones[bone].Place))]
        };

        BoneWeights Renumber(BoneWeights weights) =>
            new(Number(weights.Bone0, weights.Shares.X), Number(weights.Bone1, weights.Shares.Y), Number(weights.Bone2, weights.Shares.Z), Number(weights.Bone3, weights.Shares.W), weights.Shares);

        byte Number(byte bone, float share)
        {
            if (share <= 0) return 0;
            if (used.IndexOf(bone) is >= 0 and var known) return (byte)known;
            used.Add(bone);
            return (byte)(used.Count - 1);
        }
    }
}
