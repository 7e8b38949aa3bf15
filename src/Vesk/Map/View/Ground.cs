using System.Numerics;

namespace Vesk.Map;

static class Ground
{
    /// <summary>Where the ground lies below a point of the screen; null for the sky.</summary>
    public static Vector3? GroundAt(this Camera camera, Vector2 point)
    {
        var ray = camera.ScreenToRay(point);
        return ray.Direction.Y < -0.01f ? ray.At(-ray.Origin.Y / ray.Direction.Y) : null;
    }
}
