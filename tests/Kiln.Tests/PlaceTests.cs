/*
 * Checks the arithmetic of transforms and rectangles. Values are read straight after they are set,
 * without a step in between, so each must be worked out from the current parents, anchors and
 * angles.
 */
using System.Numerics;

namespace Kiln.Tests;

public sealed class PlaceTests : HostedTest
{
    [Fact]
    public void Yaw_runs_clockwise_from_north_and_pitch_looks_down()
    {
        var transform = new Actor("a").Transform;
        transform.LocalAngles = new(0, 90, 0);
        Assert.True(Vector3.Distance(transform.Forward, Vector3.UnitX) < 1e-5);
        transform.LocalAngles = new(45, 0, 0);
        // Looking down by 45 degrees gives a Y of about -0.707.
        Assert.True(transform.Forward.Y < -0.7);
        transform.LocalAngles = new(20, 130, 30);
        // Reading the angles back takes them out of the rotation again, and must return the same
        // three.
        Assert.True(Vector3.Distance(transform.LocalAngles, new(20, 130, 30)) < 0.01);
        transform.LookAt(new(0, 0, -5));
        Assert.True(Vector3.Distance(transform.Forward, -Vector3.UnitZ) < 1e-5);
    }

    [Fact]
    public void A_new_parent_can_leave_the_place_in_the_world()
    {
        var parent = new Actor("parent");
        parent.Transform.LocalPosition = new(10, 0, 0);
        parent.Transform.LocalAngles = new(0, 90, 0);
        parent.Transform.LocalScale = new(2);
        var child = new Actor("child");
        child.Transform.LocalPosition = new(3, 4, 5);
        // The local values have to be worked out anew against a parent that is moved, turned and
        // scaled; its scale of 2 must be undone for a world scale of 1.
        child.SetParent(parent, keepWorldPlace: true);
        Assert.True(Vector3.Distance(child.Transform.Position, new(3, 4, 5)) < 1e-4);
        Assert.True(Vector3.Distance(child.Transform.WorldScale, Vector3.One) < 1e-4);
    }

    [Fact]
    public void Rectangles_follow_their_anchors_at_once()
    {
        var parent = Actor.WithRect("parent", rect => rect.Size = new(400, 200));
        var child = Actor.WithRect("child");
        parent.With(child);
        child.Rect.Fill(left: 10, top: 20, right: 30, bottom: 40);
        // The margins come off the parent's size: 400 - 10 - 30 = 360 and 200 - 20 - 40 = 140.
        Assert.Equal(new(360, 140), child.Rect.Size);
        parent.Rect.Width = 500;
        Assert.Equal(new(460, 140), child.Rect.Size);
        // Unequal margins push the centre aside: (10 - 30) / 2 = -10 across, and (40 - 20) / 2 =
        // 10 upwards.
        Assert.Equal(new Vector3(-10, 10, 0), child.Rect.LocalPosition);

        child.Rect.Place(Vector2.One, new(-5, -5), new(50, 50));
        // The upper right corner of the parent lies at (250, 100) from its centre; 5 less each way
        // gives (245, 95).
        Assert.Equal(new Vector3(245, 95, 0), child.Rect.Position);
    }
}
