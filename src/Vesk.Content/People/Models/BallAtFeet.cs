using System.Numerics;
using Kiln;

namespace Vesk.Content.People;

/// <summary>Keeps a ball at a footballer's feet, or makes it fly as his motion requires.</summary>
sealed class BallAtFeet : Component
{
    /// <summary>How fast it comes back to rest: the rate of an exponential decay, per second.</summary>
    const float Haste = 9;

    static readonly Vector3 rest = BodyClip.Installed["LiftingStart"].Ball[0].Place;

    /// <summary>In the figure's own space.</summary>
    Vector3 place = rest;

    public required SoccerPlayer Player { get; init; }
    public required SoccerBall Ball { get; init; }

    protected override void OnEnable() => Put(rest);

    protected override void LateUpdate()
    {
        var now = Player.animator.Layer(0).Now;
        var contacts = now == null ? [] : BodyClip.Installed.GetValueOrDefault(now.Clip.Name)?.Ball ?? [];
        var before = Transform.Position;
        Put(contacts.Length > 0 ? BallContact.At(contacts, now!.Moment) : Vector3.Lerp(place, rest, 1 - MathF.Exp(-Haste * Time.Delta)));
        Ball.Roll((Transform.Position - before) / Transform.WorldScale.X);
    }

    void Put(Vector3 there)
    {
        place = there;
        var model = Player.modelObj.Transform;
        // Tall people lift it higher, but the ball is the same for all.
        var above = (there - new Vector3(0, SoccerBall.Radius, 0)) * model.LocalScale;
        Transform.LocalPosition = model.LocalPosition + Vector3.Transform(above, model.LocalRotation) + new Vector3(0, SoccerBall.Radius, 0);
    }
}
