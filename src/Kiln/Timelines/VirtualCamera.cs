using System.Numerics;

namespace Kiln;

/// <summary>
/// A place to look from, for a <see cref="ShotTrack"/>. Its actor's own place is the eye. What it follows or looks at may move, but
/// the axes stay its parent's: the view never turns with a man.
/// </summary>
public sealed class VirtualCamera : Component
{
    /// <summary>The eye is counted from it instead of from the parent.</summary>
    public Transform? Follow { get; set; }

    /// <summary><see cref="Target"/> is counted from it instead of from the parent.</summary>
    public Transform? LookAt { get; set; }

    public Vector3 Target { get; set; }

    public float FieldOfView { get; set; } = 40;

    /// <summary>In degrees; the picture leans to its right.</summary>
    public float Roll { get; set; }

    public CameraView View => new(PlaceOf(Follow, Transform.LocalPosition), PlaceOf(LookAt, Target), FieldOfView, Roll);

    Vector3 PlaceOf(Transform? from, Vector3 way)
    {
        var parent = Transform.Parent;
        var start = from != null && from.Actor.IsAlive() ? from.Position : parent?.Position ?? default;
        return start + Vector3.Transform(way, parent?.Rotation ?? Quaternion.Identity);
    }
}
