using System.Numerics;
using Kiln;

namespace Vesk.Content.Scenery;

static class MeshRoom
{
    /// <summary>The same mesh with larger bounds, for a shader that moves its corners this far to the sides and up.</summary>
    public static Mesh WithRoom(this Mesh mesh, float aside, float up) =>
        mesh.WithBounds(new(mesh.Bounds.Min - new Vector3(aside, 0, aside), mesh.Bounds.Max + new Vector3(aside, up, aside)));

    public static Mesh WithBounds(this Mesh mesh, Bounds bounds) => new()
    {
        Name = mesh.Name,
        Positions = mesh.Positions,
        Normals = mesh.Normals,
        Uvs = mesh.Uvs,
        Colors = mesh.Colors,
        Extras = mesh.Extras,
        Parts = mesh.Parts,
        Bounds = bounds
    };
}
