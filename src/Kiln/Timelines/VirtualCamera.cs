using System.Numerics;

namespace Kiln;

/// <summary>
/// A viewpoint for a <see cref="ShotTrack"/>. The place of its actor is the eye. What it follows or looks at may move, but the axes
/// stay its parent's: the view never turns with a figure.
/// </summary>
public sealed class VirtualCamera : Component
{
    /// <summary>If set, the eye is relative to this instead of the parent.</summary>
    public Transform? Follow { get; set; }

    /// <summary>If set, <see cref="Target"/> is relative to this instead of the parent.</summary>
    public Transform? LookAt { get; set; }

    public Vector3 Target { get; set; }

    public float FieldOfView { get; set; } = 40;

    /// <summary>In degrees; the camera leans to its right.</summary>
    public float Roll { get; set; }

    public CameraView View => new(PlaceOf(Follow, Transform.LocalPosition), PlaceOf(LookAt, Target), FieldOfView, Roll);

    Vector3 PlaceOf(Transform? from, Vector3 way)
    {
        var parent = Transform.Parent;
        var start = from != null && from.Actor.IsAlive() ? from.Position : parent?.Position ?? default;
        return start + Vector3.Transform(way, parent?.Rotation ?? Quaternion.Identity);
    }
}
