using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Cutscene;

/// <summary>Makes somebody look at something, on top of the body's motion.</summary>
/// <param name="Target">Null to leave the head to the body's motion.</param>
sealed record HeadLook(Func<Vector3?> Target) : Act<HeadLookController>
{
    /// <summary>Quick glances, as camera shots are short.</summary>
    const float Haste = 9;

    protected override void Frame(Take take, HeadLookController bound, double time) => (bound.target, bound.PlayableSpeed, bound.ResponsIveness) = (Target(), take.Speed, Haste);

    protected override void End(Take take, HeadLookController bound) => (bound.target, bound.PlayableSpeed) = (null, 1);
}
