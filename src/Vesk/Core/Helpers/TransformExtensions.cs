/*
 * Saves and restores a placement through StoreTransform, which doesn't record whether it is local
 * or world, so write it back with the method that matches the read.
 */
using System.Numerics;

namespace Vesk;

/// <summary>A placement to return to.</summary>
public readonly record struct StoreTransform(Vector3 Position, Quaternion Rotation, Vector3 LocalScale);

public static class TransformExtensions
{
    public static void Reset(this Transform transform, bool isLocal)
    {
        if (isLocal)
        {
            transform.WriteLocal(new(Vector3.Zero, Quaternion.Identity, Vector3.One));
            return;
        }
        // Local divided by world scale cancels the scale of the parents: 2 under a parent of 4 is
        // 8 in the world, so 2 / 8 = 0.25 is set, and 0.25 * 4 = 1. The world scale must not be
        // zero on any axis.
        transform.WriteWorld(new(Vector3.Zero, Quaternion.Identity, transform.LocalScale / transform.WorldScale));
    }

    /// <summary>Its name, preceded by those of its parents.</summary>
    public static string GetPath(this Transform transform) => transform.Actor.Path;

    public static StoreTransform ReadLocal(this Transform transform) => new(transform.LocalPosition, transform.LocalRotation, transform.LocalScale);

    /// <summary>
    /// The scale stays local even here, so it restores the same size only under parents of the same
    /// scale.
    /// </summary>
    public static StoreTransform ReadWorld(this Transform transform) => new(transform.Position, transform.Rotation, transform.LocalScale);

    public static void WriteLocal(this Transform transform, StoreTransform data) =>
        (transform.LocalPosition, transform.LocalRotation, transform.LocalScale) = (data.Position, data.Rotation, data.LocalScale);

    public static void WriteWorld(this Transform transform, StoreTransform data) =>
        (transform.Position, transform.Rotation, transform.LocalScale) = (data.Position, data.Rotation, data.LocalScale);
}
