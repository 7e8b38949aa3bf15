namespace Vesk;

/// <summary>For developers: a canvas to try things out on. A real screen hides it.</summary>
public sealed class TestUICanvas : SystemOutSideBehaver
{
    public enum UseCamera
    {
        None = 0,
        Cameara = 1,
        Overlay = 2
    }

    public Camera? UiCamera { get; init; }
    public UseCamera CameraMode { get; init; }

    /// <summary>The first canvas below this actor; known after the boot.</summary>
    public Canvas? Canvas { get; private set; }

    protected override void Initialize()
    {
        Canvas = Actor.GetInChildren<Canvas>();
        if (Canvas != null && CameraMode != UseCamera.None) Canvas.Camera = CameraMode == UseCamera.Cameara ? UiCamera : null;
    }
}
