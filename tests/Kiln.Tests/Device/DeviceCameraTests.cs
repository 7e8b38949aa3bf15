/*
 * Opens a camera while SDL uses its dummy driver, and checks that it is reported missing, without
 * a texture or logged error.
 */
namespace Kiln.Tests;

public class DeviceCameraTests : HostedTest
{
    [Fact]
    public void Without_a_camera_it_says_so_and_goes_on()
    {
        SDL.SDL3.SDL_SetHint("SDL_CAMERA_DRIVER", "dummy");
        var camera = Scene.Add(new Actor("Camera")).Add(new DeviceCamera());
        camera.Open(640, 480);
        Step(3);
        Assert.True(camera.IsMissing);
        Assert.Null(camera.Texture);
        Assert.DoesNotContain(Lines, line => line.IsError);
    }
}
