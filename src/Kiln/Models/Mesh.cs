using System.Numerics;

namespace Kiln;

/// <summary>
/// The surface of a model: triangles in one or more parts, with one material each. Clockwise triangles face the viewer. Make it on any
/// thread; it is copied to the graphics card when it is first drawn.
/// </summary>
public sealed partial class Mesh
{
    static int count;

    readonly Bounds? ownBounds;
    Bounds? bounds;
    Bounds[]? boneBounds;
    Vector3? longestEdge;

    public required string Name { get; init; }
    public required Vector3[] Positions { get; init; }
    public required Vector3[] Normals { get; init; }

    /// <summary>0, 0 is the upper left corner of the texture.</summary>
    public Vector2[]? Uvs { get; init; }

    public Color[]? Colors { get; init; }

    /// <summary>Four extra numbers per corner, for shaders that use them.</summary>
    public Vector4[]? Extras { get; init; }

    /// <summary>For skinned meshes: up to four bones per corner.</summary>
    public BoneWeights[]? Weights { get; init; }

    /// <summary>Names of the bones, as indexed by <see cref="Weights"/>.</summary>
    public string[] Bones { get; init; } = [];

    /// <summary>From mesh space into each bone's space in the rest pose.</summary>
    public Matrix4x4[] BindPoses { get; init; } = [];

    /// <summary>Corner numbers, three per triangle, one list per material.</summary>
    public required int[][] Parts { get; init; }

    /// <summary>The box around the mesh. Set it if a shader moves corners outside it.</summary>
    public Bounds Bounds
    {
        get => ownBounds ?? (bounds ??= Bounds.Of(Positions));
        init => ownBounds = value;
    }

    /// <summary>The greatest extent of any triangle along each axis.</summary>
    internal Vector3 LongestEdge => longestEdge ??= FindLongestEdge();

    internal int Id { get; } = Interlocked.Increment(ref count);

    internal GlMesh? Gl { get; set; }

    internal int Version { get; private set; }

    /// <summary>Grows when only positions and normals have changed.</summary>
    internal int MoveVersion { get; private set; }

    internal void MarkMoved()
    {
        MoveVersion++;
        bounds = null;
    }

    /// <summary>Call this after writing into the arrays of a mesh that has been drawn.</summary>
    public void MarkChanged()
    {
        Version++;
        bounds = null;
        boneBounds = null;
        longestEdge = null;
    }

    /// <summary>For each bone, the box around all corners that follow it, in mesh space.</summary>
    internal Bounds[] BoneBounds => boneBounds ??= FindBoneBounds();

    Vector3 FindLongestEdge()
    {
        var longest = Vector3.Zero;
        foreach (var part in Parts)
            for (var i = 0; i + 2 < part.Length; i += 3)
            {
                var (a, b, c) = (Positions[part[i]], Positions[part[i + 1]], Positions[part[i + 2]]);
                longest = Vector3.Max(longest, Vector3.Max(a, Vector3.Max(b, c)) - Vector3.Min(a, Vector3.Min(b, c)));
            }
        return longest;
    }

    Bounds[] FindBoneBounds()
    {
        var boxes = new Bounds[Bones.Length];
        Array.Fill(boxes, Bounds.None);
        for (var i = 0; Weights != null && i < Weights.Length; i++)
        {
            var (a, b, c, d, shares) = Weights[i];
            Add(a, shares.X);
            Add(b, shares.Y);
            Add(c, shares.Z);
            Add(d, shares.W);

            void Add(int bone, float share)
            {
                if (share > 0) boxes[bone] = boxes[bone].With(Positions[i]);
            }
        }
        return boxes;
    }
}

public readonly record struct BoneWeights(byte Bone0, byte Bone1, byte Bone2, byte Bone3, Vector4 Shares);
