using System.Numerics;

namespace Kiln;

/// <summary>Looks along its +z at what is on its layers.</summary>
public sealed class Camera : Component
{
    /// <summary>Where a point of the world appears: pixels from the lower left corner of the target, and metres of distance.</summary>
    public Vector3 WorldToScreen(Vector3 point) => default;

    public Vector3 ScreenToWorld(Vector3 point) => default;

    public Ray ScreenToRay(Vector2 point) => default;
}
