using System.Numerics;
using Kiln;

namespace Vesk.Content.People;

/// <summary>Turns neck and head towards a point, as far as a neck allows, on top of the body's motion.</summary>
public sealed class HeadLookController : Component
{
    /// <summary>The head turns by this share of the angle, or by all but the lag if that is more, up to a maximum; the eyes do the rest.</summary>
    const float Share = 0.6f, Lag = 30, Most = 80;

    /// <summary>Targets further behind than this, in degrees, are ignored.</summary>
    const float Behind = 140;

    const float NeckShare = 0.4f;

    readonly Joint neck = new(), head = new();
    Vector2 turn;

    /// <summary>A place in the world; null gives the head back to the body's motion.</summary>
    public Vector3? target { get; set; }

    /// <summary>How fast the head follows: the rate at which it covers the remaining way, per second.</summary>
    public float ResponsIveness { get; set; } = 5;

    /// <summary>The speed of the film that it appears in.</summary>
    public double PlayableSpeed { get; set; } = 1;

    protected override void LateUpdate()
    {
        var bones = Actor.Get<Skeleton>()!;
        if (!neck.Find(bones["Neck"]) || !head.Find(bones["Head"])) return;
        var body = Transform.Rotation;
        var wanted = target is { } place ? Missing(place - head.Bone!.Position, body) : Vector2.Zero;
        turn = Vector2.Lerp(turn, wanted, (float)Math.Clamp(ResponsIveness * Time.Delta * PlayableSpeed, 0, 1));
        if (turn.LengthSquared() < 0.01f) return;
        neck.Turn(Turned(turn * NeckShare, body));
        head.Turn(Turned(turn * (1 - NeckShare), body));
    }

    /// <summary>Degrees to the right and down from where the head looks by itself.</summary>
    Vector2 Missing(Vector3 way, Quaternion body)
    {
        var back = Quaternion.Conjugate(body);
        var (there, now) = (AnglesOf(Vector3.Transform(way, back)), AnglesOf(Vector3.Transform(Vector3.UnitZ, back * head.Bone!.Rotation)));
        return MathF.Abs(there.X) > Behind ? Vector2.Zero : new(Bend(there.X) - now.X, Bend(there.Y) - now.Y);
    }

    static float Bend(float angle) => MathF.CopySign(MathF.Min(MathF.Max(Share * MathF.Abs(angle), MathF.Abs(angle) - Lag), Most), angle);

    static Vector2 AnglesOf(Vector3 way) =>
        new(float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), float.RadiansToDegrees(MathF.Atan2(-way.Y, new Vector2(way.X, way.Z).Length())));

    static Quaternion Turned(Vector2 degrees, Quaternion body) => body * Angles.ToRotation(new(degrees.Y, degrees.X, 0)) * Quaternion.Conjugate(body);

    /// <summary>A bone that is turned again in each frame, even if no motion has reset it.</summary>
    sealed class Joint
    {
        Quaternion own;
        Quaternion turned;

        public Transform? Bone { get; private set; }

        public bool Find(Transform? bone)
        {
            Bone = bone;
            if (bone == null) return false;
            if (bone.LocalRotation == turned) bone.LocalRotation = own;
            return true;
        }

        public void Turn(Quaternion by)
        {
            own = Bone!.LocalRotation;
            Bone.Rotation = by * Bone.Rotation;
            turned = Bone.LocalRotation;
        }
    }
}
