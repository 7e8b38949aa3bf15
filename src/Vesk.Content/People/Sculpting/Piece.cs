using System.Numerics;
using Kiln;

namespace Vesk.Content.People;

/// <summary>A finished piece of the figure at rest: a surface in one material that follows the bones.</summary>
sealed class Piece
{
    /// <summary>Which of the look's colours or textures it takes: "Face", "Hair", "_Skin", "_Tops" and so on.</summary>
    public required string Material { get; init; }

    /// <summary>Whether its colour comes from a texture.</summary>
    public bool IsTextured => Material is not ("_Skin" or "Hair");

    /// <summary>How much skin shines through shaved hair.</summary>
    public float SkinShare { get; init; }

    /// <summary>Whether it is hair of a beard.</summary>
    public bool IsBeard { get; init; }

    /// <summary>A fixed colour, whatever the look.</summary>
    public Color? Color { get; init; }

    public required Vector3[] Positions { get; init; }
    public required Vector3[] Normals { get; init; }
    public required Vector2[] Uvs { get; init; }

    /// <summary>How open to the sky each corner is: 1, or less in creases and under hems.</summary>
    public required float[] Openness { get; init; }

    /// <summary>Bones are numbered as in the skeleton.</summary>
    public required BoneWeights[] Weights { get; init; }

    public required int[] Corners { get; init; }
}
