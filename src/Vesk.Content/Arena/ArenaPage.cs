using System.Numerics;
using Kiln;

namespace Vesk.Content.Arena;

/// <summary>Where the camera stands while one of the three pages is shown.</summary>
public sealed record ArenaPage(Vector3 Eye, Quaternion Turn, float FieldOfView)
{
    public static readonly ArenaPage Training = Read("trainingPage"), Stadium = Read("visit"), Clubhouse = Read("clubhousePage");

    /// <summary>The point on the ground this many metres in front of the camera and to its right.</summary>
    public Vector3 Ground(float right, float forward)
    {
        var ahead = Vector3.Normalize(Vector3.Transform(Vector3.UnitZ, Turn) with { Y = 0 });
        return Eye with { Y = 0 } + ahead * forward + new Vector3(ahead.Z, 0, -ahead.X) * right;
    }

    /// <summary>The direction on the ground in which the camera looks, in degrees from +z.</summary>
    public float Yaw
    {
        get
        {
            var ahead = Vector3.Transform(Vector3.UnitZ, Turn);
            return float.RadiansToDegrees(MathF.Atan2(ahead.X, ahead.Z));
        }
    }

    /// <summary>The places of the four users of a page.</summary>
    public Vector3[] Users => [.. ArenaLook.Measures("users").GetProperty("places").EnumerateArray().Select(place => Ground(place[0].GetSingle(), place[1].GetSingle()))];

    static ArenaPage Read(string name)
    {
        var camera = ArenaLook.Measures("cameras").GetProperty(name);
        var (eye, at) = (ArenaLook.ToPoint(camera.GetProperty("eye")), ArenaLook.ToPoint(camera.GetProperty("at")));
        return new(eye, Angles.Looking(at - eye, Vector3.UnitY), camera.GetProperty("fov").GetSingle());
    }
}
