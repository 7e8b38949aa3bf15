using System.Numerics;
using Kiln;

namespace Vesk.Content;

/// <summary>The ball of a match.</summary>
public sealed class SoccerBall : Component
{
    public const float Radius = BallModel.Radius;

    /// <summary>Faster turns would look as if it ran backwards.</summary>
    const float MostTurn = 0.9f;

    /// <summary>Lets it roll along a way.</summary>
    public void Roll(Vector3 way)
    {
        var length = way.Length();
        var axis = Vector3.Cross(Vector3.UnitY, way);
        if (length < 1e-5f || axis.LengthSquared() < 1e-12f) return;
        Transform.Rotation = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.Min(length / Radius, MostTurn)) * Transform.Rotation);
    }
}
