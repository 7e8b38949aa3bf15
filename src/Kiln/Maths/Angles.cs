using System.Numerics;

namespace Kiln;

/// <summary>Degrees and rotations in our left-handed space: yaw runs clockwise from north, seen from above.</summary>
public static class Angles
{
    const float ToDegrees = 180 / MathF.PI;
    const float ToRadians = MathF.PI / 180;

    public static Quaternion ToRotation(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    /// <summary>The rotation about each axis, from 0 to 360.</summary>
    public static Vector3 FromRotation(Quaternion q)
    {
        var sinPitch = 2 * (q.W * q.X - q.Y * q.Z);
        if (MathF.Abs(sinPitch) > 0.99999f)
            return Wrap(new Vector3(MathF.CopySign(90, sinPitch), 2 * MathF.Atan2(q.Y, q.W) * ToDegrees, 0));
        return Wrap(new Vector3(
            MathF.Asin(sinPitch),
            MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)),
            MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z))) * ToDegrees);
    }

    /// <summary>The rotation that turns +z into a direction.</summary>
    public static Quaternion Looking(Vector3 direction, Vector3 up)
    {
        var z = Vector3.Normalize(direction);
        var x = Vector3.Cross(up, z);
        x = x.LengthSquared() < 1e-10f ? Vector3.UnitX : Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>The shortest way from one angle to another, from -180 to 180.</summary>
    public static float Between(float from, float to)
    {
        var turn = (to - from) % 360;
        return turn > 180 ? turn - 360 : turn < -180 ? turn + 360 : turn;
    }

    static Vector3 Wrap(Vector3 degrees) => new(Wrap(degrees.X), Wrap(degrees.Y), Wrap(degrees.Z));

    static float Wrap(float degrees) => degrees < -0.00001f ? degrees + 360 : MathF.Abs(degrees);
}
