using System.Numerics;

namespace Kiln;

/// <summary>The surface of a model: triangles in one or more parts, a material each. Clockwise triangles face the viewer.</summary>
public sealed class Mesh
{
    public required string Name { get; init; }
    public required Vector3[] Positions { get; init; }
    public required Vector3[] Normals { get; init; }
    public Vector2[]? Uvs { get; init; }
    public Color[]? Colors { get; init; }

    /// <summary>For skinned meshes: up to four bones a corner.</summary>
    public BoneWeights[]? Weights { get; init; }

    /// <summary>Names of the bones that <see cref="Weights"/> count.</summary>
    public string[] Bones { get; init; } = [];

    /// <summary>From mesh space into each bone's space in the rest pose.</summary>
    public Matrix4x4[] BindPoses { get; init; } = [];

    /// <summary>Corner numbers, three a triangle, a list for each material.</summary>
    public required int[][] Parts { get; init; }
}

public readonly record struct BoneWeights(byte Bone0, byte Bone1, byte Bone2, byte Bone3, Vector4 Shares);
