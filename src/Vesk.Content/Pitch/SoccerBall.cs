using System.Numerics;
using Kiln;

namespace Vesk.Content;

/// <summary>The ball of a match.</summary>
public sealed class SoccerBall : Component
{
    public const float Radius = BallModel.Radius;

    /// <summary>Turning faster would look like rolling backwards.</summary>
    const float MostTurn = 0.9f;

    /// <summary>Rolls the ball along a path. While its owner has no size yet, the path can't be measured and is ignored.</summary>
    public void Roll(Vector3 way)
    {
        var length = way.Length();
        var axis = Vector3.Cross(Vector3.UnitY, way);
        if (!float.IsFinite(length) || length < 1e-5f || axis.LengthSquared() < 1e-12f) return;
        Transform.Rotation = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.Min(length / Radius, MostTurn)) * Transform.Rotation);
    }

    /// <summary>Turns it about an axis of its own.</summary>
    /// <param name="tilt">Half turns of the axis about the rolling direction.</param>
    /// <param name="deg">Which way it would roll without a tilt: 0 is +z.</param>
    /// <param name="speed">How far, in degrees.</param>
    public void ManualRotation(float tilt, float deg, float speed)
    {
        var way = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new(0, deg, 0)));
        var axis = Vector3.Transform(Vector3.Cross(Vector3.UnitY, way), Quaternion.CreateFromAxisAngle(way, tilt * MathF.PI));
        Transform.Rotation = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(speed)) * Transform.Rotation);
    }
}
