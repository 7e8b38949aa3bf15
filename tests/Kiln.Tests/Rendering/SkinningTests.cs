/*
 * Bends an arm of two bones and compares the corners of its snapshots with places worked out by
 * hand. A corner goes through the bind pose of its bone, then through the bone's present place,
 * and is mixed by weight where two bones share it.
 */
using System.Numerics;

namespace Kiln.Tests;

public sealed class SkinningTests : HostedTest
{
    /// <summary>Three points up an arm: one on each bone, one between them.</summary>
    static Mesh Arm => new()
    {
        Name = "Arm",
        Positions = [new(0, 0.5f, 0), new(0, 1, 0), new(0, 2, 0)],
        Normals = [Vector3.UnitX, Vector3.UnitX, Vector3.UnitX],
        Parts = [[0, 1, 2]],
        Bones = ["Upper", "Lower"],
        BindPoses = [Matrix4x4.Identity, Matrix4x4.CreateTranslation(0, -1, 0)],
        Weights = [new(0, 0, 0, 0, Vector4.UnitX), new(0, 1, 0, 0, new(0.5f, 0.5f, 0, 0)), new(1, 0, 0, 0, Vector4.UnitX)]
    };

    [Fact]
    public void Corners_follow_their_bones_and_a_snapshot_stays()
    {
        var lower = new Actor("Lower");
        lower.Transform.LocalPosition = new(0, 1, 0);
        var figure = new Actor("Figure");
        figure.Transform.LocalPosition = new(10, 0, 0);
        figure.Add(new Skeleton());
        var skinned = new SkinnedMeshRenderer { Mesh = Arm };
        figure.Add(skinned);
        Scene.Add(figure.With(new Actor("Upper").With(lower)));

        // The tip at (0, 2, 0) is (0, 1, 0) as seen from Lower. The turn makes that (1, 0, 0), and
        // the bone's own place lifts it to (1, 1, 0). The middle corner lies on the joint, so both
        // bones agree on it.
        lower.Transform.LocalAngles = new(0, 0, -90);
        var snapshot = skinned.Snapshot();
        Assert.True(Vector3.Distance(snapshot.Positions[0], new(0, 0.5f, 0)) < 1e-5);
        Assert.True(Vector3.Distance(snapshot.Positions[1], new(0, 1, 0)) < 1e-5);
        Assert.True(Vector3.Distance(snapshot.Positions[2], new(1, 1, 0)) < 1e-5);
        Assert.True(Vector3.Distance(snapshot.Normals[2], -Vector3.UnitY) < 1e-5);
        // Bounds are in the scene, where the figure stands at x = 10, while the snapshot's
        // positions are relative to the figure.
        Assert.True(skinned.Bounds.Max.X > 10.99f);

        // The arm is straight again, yet the first snapshot must keep its bent tip.
        lower.Transform.LocalAngles = default;
        Assert.Equal(1, snapshot.Positions[2].X, 0.001);
        Assert.Equal(2, skinned.Snapshot().Positions[2].Y, 0.001);
    }

    [Fact]
    public void A_bone_can_be_made_thicker_without_moving_the_next()
    {
        var figure = new Actor("Figure").With(new Actor("Upper"), new Actor("Lower"));
        var skeleton = figure.Add(new Skeleton());
        var skinned = figure.Add(new SkinnedMeshRenderer { Mesh = Arm, Skeleton = skeleton });
        Scene.Add(figure);
        skeleton.SetShape("Upper", Matrix4x4.CreateScale(1, 3, 1));
        var positions = skinned.Snapshot().Positions;
        // The corner on Upper goes from 0.5 to 0.5 * 3. Lower stands at the origin here, so its
        // bind pose alone takes the tip from 2 to 1.
        Assert.Equal(1.5, positions[0].Y, 0.001);
        Assert.Equal(1, positions[2].Y, 0.001);
    }
}
