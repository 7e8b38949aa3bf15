using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Cutscene;

/// <summary>Says where somebody looks, for a <see cref="HeadLookTrack"/>; null is where his body takes his head.</summary>
sealed record HeadLook(Func<Vector3?> Target) : Act;

/// <summary>Turns neck and head to what there is to see, as far as a neck allows, on top of what the body does.</summary>
sealed record HeadLookTrack(string Name, params Clip[] Clips) : Track(Name, Clips)
{
    const float MostAside = 70, MostUp = 45;
    const float NeckShare = 0.4f;

    /// <summary>How fast heads follow: the share of the way in a second, as a power.</summary>
    const double Haste = 9;

    Vector2 turn;
    double? before;

    protected override void Frame(Take take, object? bound, double time)
    {
        if (bound is not SoccerPlayer player || !player.IsAlive() || player.modelObj.Get<Skeleton>() is not { } bones) return;
        if (bones["Neck"] is not { } neck || bones["Head"] is not { } head) return;
        var clip = Array.FindLast(Clips, clip => clip.Start <= time);
        var body = player.modelObj.Transform.Rotation;
        var wanted = clip?.Act is HeadLook { Target: var target } && target() is { } place ? TurnTo(place - head.Position, head.Rotation, body) : Vector2.Zero;
        turn = before is { } last ? Vector2.Lerp(turn, wanted, (float)(1 - Math.Exp(-Haste * Math.Abs(time - last)))) : wanted;
        before = time;
        if (turn.LengthSquared() < 0.01f) return;
        neck.Rotation = Turned(turn * NeckShare, body) * neck.Rotation;
        head.Rotation = Turned(turn * (1 - NeckShare), body) * head.Rotation;
    }

    /// <summary>Degrees to the right and down that are missing.</summary>
    static Vector2 TurnTo(Vector3 way, Quaternion head, Quaternion body)
    {
        var back = Quaternion.Conjugate(body);
        var (wanted, now) = (AnglesOf(Vector3.Transform(way, back)), AnglesOf(Vector3.Transform(Vector3.UnitZ, back * head)));
        // Nobody looks behind himself.
        if (MathF.Abs(wanted.X) > 140) return Vector2.Zero;
        return new(Math.Clamp(wanted.X, -MostAside, MostAside) - now.X, Math.Clamp(wanted.Y, -MostUp, MostUp) - now.Y);
    }

    static Vector2 AnglesOf(Vector3 way) =>
        new(float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), float.RadiansToDegrees(MathF.Atan2(-way.Y, new Vector2(way.X, way.Z).Length())));

    static Quaternion Turned(Vector2 degrees, Quaternion body) => body * Angles.ToRotation(new(degrees.Y, degrees.X, 0)) * Quaternion.Conjugate(body);
}
