/*
 * Checks the geometry of ready-made and built meshes: that triangles and normals point outwards,
 * and that MeshBuilder keeps places, colours and parts when it merges one mesh into another
 * several times.
 */
using System.Numerics;

namespace Kiln.Tests;

public sealed class MeshTests
{
    [Fact]
    public void Every_solid_faces_outwards_all_round()
    {
        var cylinder = new MeshBuilder();
        cylinder.Cylinder(new(0, -0.5f, 0), 0.5f, 0.3f, 1, 12);
        var mirrored = new MeshBuilder();
        // Mirroring along one axis reverses the order of the corners, so Add has to turn them
        // round again or all faces would point inwards.
        mirrored.Add(cylinder.Build("Cylinder"), Matrix4x4.CreateScale(-1, 1, 0.9f));
        foreach (var mesh in new[] { Meshes.Box, Meshes.Ball, cylinder.Build("Cylinder"), mirrored.Build("Mirrored") })
        {
            var area = 0f;
            foreach (var corners in mesh.Parts.SelectMany(part => part.Chunk(3)))
            {
                var (a, b, c) = (mesh.Positions[corners[0]], mesh.Positions[corners[1]], mesh.Positions[corners[2]]);
                // The cross product stands upright on the triangle, and its length is twice the
                // area.
                var front = Vector3.Cross(b - a, c - a);
                area += front.Length() / 2;
                // The sum of the corners points from the origin to the triangle. The solids lie
                // around the origin, so a positive product means that the face looks away from it.
                Assert.True(Vector3.Dot(front, a + b + c) > 0, $"{mesh.Name} {a} {b} {c}");
                Assert.True(corners.All(corner => Vector3.Dot(front, mesh.Normals[corner]) > 0));
            }
            // Catches missing or doubled faces; a cube with edges of 1 has an area of 6.
            Assert.InRange(area, 2.7, 6.01);
        }
    }

    [Fact]
    public void Merged_meshes_keep_their_places_colours_and_parts()
    {
        var builder = new MeshBuilder { Color = new(0.5f, 1, 1) };
        builder.Part = 1;
        builder.Quad(default, Vector3.UnitY, new(1, 1, 0), Vector3.UnitX);
        var two = builder.Build("Two parts");
        var merged = new MeshBuilder();
        merged.Add(two, Matrix4x4.Identity);
        merged.Color = new(1, 0.5f, 1);
        merged.Add(two, Matrix4x4.CreateScale(1, 3, 1) * Matrix4x4.CreateTranslation(10, 0, 0));
        var result = merged.Build("Merged");
        // Nothing was put into part 0, and two quads of six indices each make 12.
        Assert.Equal([0, 12], result.Parts.Select(part => part.Length));
        // Corner 6 is the third of the second quad: (1, 1, 0) is first scaled to (1, 3, 0) and
        // then moved to (11, 3, 0). Its colour is the product of the builder's and the mesh's.
        Assert.Equal(new(11, 3, 0), result.Positions[6]);
        Assert.Equal(new(0.5f, 0.5f, 1), result.Colors![6]);
        Assert.Equal(-Vector3.UnitZ, result.Normals[6]);
    }
}
