namespace Vesk;

static class CameraShot
{
    /// <summary>What the camera sees now, whatever it draws on otherwise. Empty without a window.</summary>
    public static Picture Take(this Camera camera, int width, int height)
    {
        using var target = new RenderTexture(width, height);
        var before = camera.Target;
        camera.Target = target;
        camera.ResetAspect();
        try
        {
            camera.Render();
            return target.ToPicture();
        }
        finally
        {
            camera.Target = before;
        }
    }
}
