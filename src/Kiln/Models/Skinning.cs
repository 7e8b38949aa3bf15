using System.Numerics;

namespace Kiln;

/// <summary>
/// Moves the corners of a mesh with its bones. Done on the processor, as each figure is drawn several times a frame (surface, outline,
/// shadow); with software rendering, skinning in shaders would take ten times as long.
/// </summary>
static class Skinning
{
    public static void Pose(Mesh mesh, ReadOnlySpan<Matrix4x4> bones, Mesh result)
    {
        var weights = mesh.Weights!;
        var (fromPositions, fromNormals) = (mesh.Positions, mesh.Normals);
        var (toPositions, toNormals) = (result.Positions, result.Normals);
        for (var i = 0; i < weights.Length; i++)
        {
            ref readonly var weight = ref weights[i];
            var shares = weight.Shares;
            var matrix = shares.X > 0.999f ? bones[weight.Bone0] : bones[weight.Bone0] * shares.X + bones[weight.Bone1] * shares.Y;
            if (shares.Z > 0) matrix += bones[weight.Bone2] * shares.Z;
            if (shares.W > 0) matrix += bones[weight.Bone3] * shares.W;
            toPositions[i] = Vector3.Transform(fromPositions[i], matrix);
            toNormals[i] = Vector3.TransformNormal(fromNormals[i], matrix);
        }
    }
}
