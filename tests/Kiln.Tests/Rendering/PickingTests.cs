/*
 * Shoots a ray north along the z axis and checks what it meets: colliders by layer and reach, the
 * surface of a mesh that is turned and stretched, and renderers by their bounds. Put builds the
 * actors with colliders, and the tests then work out by hand where the ray must arrive.
 */
using System.Numerics;

namespace Kiln.Tests;

public sealed class PickingTests : HostedTest
{
    static readonly Ray north = new(new(0, 0, -10), Vector3.UnitZ);

    Actor Put(string name, Vector3 at, Collider collider, int layer = 0)
    {
        var actor = new Actor(name) { Layer = layer };
        actor.Transform.LocalPosition = at;
        actor.Add(collider);
        return Scene.Add(actor);
    }

    [Fact]
    public void The_nearest_on_the_wanted_layers_within_reach_is_hit()
    {
        Put("near", default, new() { Ball = 1 }, layer: 5);
        Put("far", new(0, 0, 20), new() { Box = new(new(-1), new(1)) });
        Assert.Equal("near", Picking.First(north)?.Actor.Name);
        // The ray starts at z = -10 and the ball of radius 1 begins at z = -1, hence 9. A reach of
        // 8 therefore ends before it.
        Assert.Equal(9, Picking.First(north)!.Value.Distance, 0.001);
        Assert.Equal("far", Picking.First(north, layers: LayerMask.All.Without(5))?.Actor.Name);
        Assert.Null(Picking.First(north, reach: 8));
        Assert.Equal(["near", "far"], Picking.All(north).Select(hit => hit.Actor.Name));
        Assert.Null(Picking.First(north with { Direction = -Vector3.UnitZ }));
    }

    [Fact]
    public void A_turned_and_stretched_mesh_is_hit_on_its_surface()
    {
        var wall = Put("wall", new(0, 0, 4), new() { Mesh = Meshes.Box });
        wall.Transform.LocalScale = new(10, 10, 2);
        // The box is 1 wide before it is scaled, so a depth of 2 around z = 4 puts its front at z
        // = 3.
        var hit = Picking.First(north)!.Value;
        Assert.Equal(new(0, 0, 3), hit.Point);
        Assert.Equal(-Vector3.UnitZ, hit.Normal);

        wall.Transform.LocalAngles = new(0, 45, 0);
        // The front is still 1 away from the middle, but the ray now crosses it at 45 degrees: 1 /
        // cos 45° = √2 before z = 4.
        Assert.Equal(4 - MathF.Sqrt(2), Picking.First(north)!.Value.Point.Z, 0.001);
        Assert.Null(Picking.First(north with { Origin = new(8, 0, -10) }));
    }

    [Fact]
    public void Renderers_are_found_by_their_bounds_without_colliders()
    {
        var ball = Scene.Add(new Actor("ball")).Add(new MeshRenderer(Meshes.Ball, new Material(Shaders.Lit)));
        Assert.Equal([ball], Picking.Renderers(north));
        ball.Actor.ActiveSelf = false;
        Assert.Empty(Picking.Renderers(north));
    }
}
