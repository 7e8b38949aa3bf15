namespace Vesk;

/// <summary>For developers: a canvas to try something on. A real screen in the same place puts it away.</summary>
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

    /// <summary>The first one below; known when the boot has finished.</summary>
    public Canvas? Canvas { get; private set; }

    protected override void Initialize()
    {
        Canvas = Actor.GetInChildren<Canvas>();
        if (Canvas != null && CameraMode != UseCamera.None) Canvas.Camera = CameraMode == UseCamera.Cameara ? UiCamera : null;
    }
}
