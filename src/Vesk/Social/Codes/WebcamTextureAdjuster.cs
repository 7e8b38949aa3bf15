namespace Vesk.Social;

/// <summary>Shows what the camera sees, in its own proportions.</summary>
public sealed class WebcamTextureAdjuster : Component
{
    const int Smallest = 16;

    DeviceCamera? camera;

    public required RawImage CameraImage { get; init; }
    public required AspectFitter AspectRatioFitter { get; init; }

    /// <summary>Whether there is a picture, or will never be one.</summary>
    public bool Initialized => WebcamTexture != null || !IsAuthorization;

    /// <summary>Whether there is a camera that we may use, as far as is known.</summary>
    public bool IsAuthorization => camera is not { IsMissing: true };

    /// <summary>Null at first, because some cameras begin with pictures of a few pixels.</summary>
    public Texture? WebcamTexture => camera.Live()?.Texture is { Width: > Smallest, Height: > Smallest } texture ? texture : null;

    /// <summary>Red, green, blue and alpha of the picture's pixels, in a new array for each picture.</summary>
    public byte[] Pixels => camera?.Pixels ?? [];

    public void StartCamera()
    {
        if (camera.IsAlive()) return;
        camera = Actor.Add(new DeviceCamera());
        camera.Open((int)Screen.Width, (int)Screen.Height);
    }

    /// <summary>Keeps the last picture.</summary>
    public void Stop()
    {
        if (camera.IsAlive()) camera.Enabled = false;
    }

    public void Resume()
    {
        if (camera.IsAlive()) camera.Enabled = true;
    }

    /// <summary>Releases the camera, so that other programs can use it.</summary>
    public void Close()
    {
        CameraImage.Texture = null;
        camera.Live()?.Destroy();
    }

    protected override void OnEnable() => Resume();

    protected override void OnDisable() => Stop();

    protected override void Update()
    {
        if (WebcamTexture is not { } texture) return;
        CameraImage.Texture = texture;
        AspectRatioFitter.Ratio = (float)texture.Width / texture.Height;
    }
}
