namespace Vesk.Effects;

/// <summary>Turns its front to the camera in every frame.</summary>
public sealed class BillBoard : Component
{
    public Camera? MainCamera { get; set; }

    protected override void Update()
    {
        if (!MainCamera.IsAlive()) return;
        Transform.LookAt(MainCamera.Transform.Position);
        Transform.Turn(new(0, -180, 0));
    }
}
