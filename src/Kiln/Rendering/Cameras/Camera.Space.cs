using System.Numerics;

namespace Kiln;

public sealed partial class Camera
{
    float? aspect;

    /// <summary>Width divided by height: the target's, unless set.</summary>
    public float Aspect
    {
        get => aspect ?? TargetSize.X / TargetSize.Y;
        set => aspect = value;
    }

    public void ResetAspect() => aspect = null;

    /// <summary>In pixels.</summary>
    public Vector2 TargetSize => Target is { } target ? new(target.Width, target.Height) : Screen.Size;

    /// <summary>Where a point of the world appears: pixels from the lower left corner, and metres in front of the camera (negative behind it).</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var share = WorldToViewport(point);
        return new(new Vector2(share.X, share.Y) * TargetSize, share.Z);
    }

    /// <summary>The same, in fractions of width and height.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var seen = Vector3.Transform(point, View);
        var half = Lens * (IsOrthographic ? 1 : MathF.Abs(seen.Z) < 1e-6f ? 1e-6f : seen.Z);
        return new(seen.X / half.X / 2 + 0.5f, seen.Y / half.Y / 2 + 0.5f, seen.Z);
    }

    /// <summary>The world point at this screen position, in pixels, and this many metres in front of the camera.</summary>
    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(new(new Vector2(point.X, point.Y) / TargetSize, point.Z));

    public Vector3 ViewportToWorld(Vector3 share)
    {
        var half = Lens * (IsOrthographic ? 1 : share.Z);
        return Transform.Position + Vector3.Transform(new((share.X * 2 - 1) * half.X, (share.Y * 2 - 1) * half.Y, share.Z), Transform.Rotation);
    }

    /// <summary>From the camera through a place on the screen, in pixels from the lower left corner.</summary>
    public Ray ScreenToRay(Vector2 point)
    {
        var near = ScreenToWorld(new(point, Near));
        var far = ScreenToWorld(new(point, Near + 1));
        return new(near, Vector3.Normalize(far - near));
    }

    /// <summary>Half the width and height it sees, in metres: at a distance of 1 metre, or at any distance if it is orthographic.</summary>
    Vector2 Lens => new(HalfHeight * Aspect, HalfHeight);

    internal float HalfHeight => IsOrthographic ? OrthographicSize : MathF.Tan(FieldOfView * MathF.PI / 360);

    /// <summary>From world space into camera space, ignoring the camera's scale.</summary>
    internal Matrix4x4 View => Matrix4x4.CreateTranslation(-Transform.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Transform.Rotation));

    /// <summary>From world space to OpenGL's clip space: -1 to 1 along each axis, y up.</summary>
    internal Matrix4x4 ToClip
    {
        get
        {
            var (half, depth) = (Lens, Far - Near);
            return View * (IsOrthographic
                ? new Matrix4x4(1 / half.X, 0, 0, 0, 0, 1 / half.Y, 0, 0, 0, 0, 2 / depth, 0, 0, 0, -(Far + Near) / depth, 1)
                : new Matrix4x4(1 / half.X, 0, 0, 0, 0, 1 / half.Y, 0, 0, 0, 0, (Far + Near) / depth, 1, 0, 0, -2 * Far * Near / depth, 0));
        }
    }
}
