/*
 * Holds a camera's place and turn as one value, from which the map's flights blend their way.
 */
using System.Numerics;

namespace Vesk.Map;

/// <summary>Where a camera stands and how it is turned.</summary>
readonly record struct Pose(Vector3 Position, Quaternion Rotation)
{
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public static Pose Lerp(Pose from, Pose to, float share)
    {
        share = Math.Clamp(share, 0, 1);
        // Eases in and out: 0.25 becomes about 0.16, while 0, 0.5 and 1 stay.
        share = share * share * (3 - 2 * share);
        return new(Vector3.Lerp(from.Position, to.Position, share), Quaternion.Slerp(from.Rotation, to.Rotation, share));
    }

    public Pose LookingAt(Vector3 target) => this with { Rotation = Angles.Looking(target - Position, Vector3.UnitY) };
}
