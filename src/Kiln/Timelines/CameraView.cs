using System.Numerics;

namespace Kiln;

/// <summary>A camera's view.</summary>
/// <param name="FieldOfView">Vertical, in degrees.</param>
/// <param name="Roll">In degrees; the camera leans to its right.</param>
public readonly record struct CameraView(Vector3 Eye, Vector3 Target, float FieldOfView, float Roll = 0)
{
    public static CameraView Mix(CameraView a, CameraView b, float share) => new(
        Vector3.Lerp(a.Eye, b.Eye, share), Vector3.Lerp(a.Target, b.Target, share),
        a.FieldOfView + (b.FieldOfView - a.FieldOfView) * share, a.Roll + Angles.Between(a.Roll, b.Roll) * share);

    public void ApplyTo(Camera camera)
    {
        camera.FieldOfView = FieldOfView;
        camera.Transform.Position = Eye;
        if (Target == Eye) return;
        camera.Transform.LookAt(Target);
        camera.Transform.Turn(new(0, 0, -Roll));
    }
}
