/*
 * Of captures a transform's world place before its parent changes; ApplyTo, called afterwards,
 * turns it into local values under the new parent.
 */
using System.Numerics;

namespace Kiln;

/// <summary>A place in the world that survives a change of parents.</summary>
readonly record struct WorldPlace(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    public static WorldPlace Of(Transform transform) => new(transform.Position, transform.Rotation, transform.WorldScale);

    public void ApplyTo(Transform transform)
    {
        var above = transform.Parent?.WorldScale ?? Vector3.One;
        transform.LocalScale = new(Share(Scale.X, above.X), Share(Scale.Y, above.Y), Share(Scale.Z, above.Z));
        transform.Rotation = Rotation;
        transform.Position = Position;
    }

    /// <summary>
    /// World scale 6 under a parent's 2 gives 3; under 0 it stays 6, avoiding a division by zero.
    /// </summary>
    static float Share(float whole, float above) => above == 0 ? whole : whole / above;
}
