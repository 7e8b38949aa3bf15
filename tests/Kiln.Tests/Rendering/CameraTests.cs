/*
 * Checks how a camera turns places in the world into places on the screen and back, for both
 * perspective and orthographic views. The host has no window here, so the tests compare numbers
 * against a screen of 540 by 960 and never look at pixels, apart from the size of an empty
 * picture.
 */
using System.Numerics;

namespace Kiln.Tests;

public sealed class CameraTests : HostedTest
{
    /// <summary>
    /// The camera is moved and turned about all three axes, so a mixed-up axis or sign can't go
    /// unnoticed.
    /// </summary>
    Camera Add(bool orthographic)
    {
        var actor = new Actor("Camera");
        actor.Transform.LocalPosition = new(3, 40, -20);
        actor.Transform.LocalAngles = new(50, 30, 5);
        return Scene.Add(actor).Add(new Camera { IsOrthographic = orthographic, FieldOfView = 36 });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void From_the_world_to_the_screen_and_back(bool orthographic)
    {
        var camera = Add(orthographic);
        var point = camera.Transform.LocalToWorld(new(1, -2, 30));
        var seen = camera.WorldToScreen(point);
        // Z is the distance along the view in metres, not a depth between 0 and 1; ScreenToWorld
        // needs it to find the way back.
        Assert.Equal(30, seen.Z, 0.001);
        // The point lies right of the view's middle and below it. Y grows upwards on the screen,
        // so below means less than 480.
        Assert.True(seen.X > 270 && seen.Y < 480);
        Assert.True(Vector3.Distance(point, camera.ScreenToWorld(seen)) < 0.001);

        var ray = camera.ScreenToRay(new(seen.X, seen.Y));
        // Finds the spot on the ray nearest to the point; the two coincide only if the ray goes
        // through it.
        var along = Vector3.Dot(point - ray.Origin, ray.Direction);
        Assert.True(Vector3.Distance(point, ray.At(along)) < 0.001);

        var clip = Vector4.Transform(new Vector4(point, 1), camera.ToClip);
        // Dividing by W gives -1 to 1 across the picture; half of that plus 0.5 is the share of
        // the screen's width or height.
        Assert.Equal(seen.X / 540, clip.X / clip.W / 2 + 0.5f, 0.0001);
        Assert.Equal(seen.Y / 960, clip.Y / clip.W / 2 + 0.5f, 0.0001);
    }

    [Theory]
    [InlineData(false, 0.5f, -1)]
    [InlineData(false, 200, 1)]
    [InlineData(true, 0.5f, -1)]
    [InlineData(true, 200, 1)]
    public void Depth_runs_from_the_near_to_the_far_end(bool orthographic, float metres, float depth)
    {
        var camera = Add(orthographic);
        (camera.Near, camera.Far) = (0.5f, 200);
        // Near must become -1 and far 1, as OpenGL expects it; the projections of System.Numerics
        // itself would give 0 to 1.
        var clip = Vector4.Transform(new Vector4(camera.Transform.LocalToWorld(new(0, 0, metres)), 1), camera.ToClip);
        Assert.Equal(depth, clip.Z / clip.W, 0.001);
    }

    [Fact]
    public void A_camera_can_be_moved_asked_and_moved_back_inside_one_call()
    {
        var camera = Add(false);
        var before = camera.WorldToScreen(default);
        var place = camera.Transform.LocalPosition;
        // No frame passes here, so a matrix kept from the first question would give the old
        // answer.
        camera.Transform.LocalPosition += new Vector3(5, 0, 0);
        Assert.NotEqual(before, camera.WorldToScreen(default));
        camera.Transform.LocalPosition = place;
        Assert.Equal(before, camera.WorldToScreen(default));
    }

    [Fact]
    public void Without_a_window_pictures_are_empty_but_there()
    {
        var camera = Add(false);
        camera.Target = new(8, 16);
        // Must do no harm without a graphics device: the target still yields a picture of its
        // size, while a capture of the screen gives null.
        camera.Render();
        Assert.Equal(new(8, 16), camera.Target.ToPicture().Size);
        Assert.Null(Screen.Capture());
    }
}
