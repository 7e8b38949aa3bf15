using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Cutscene;

/// <summary>Lets somebody look at something, on top of what his body does.</summary>
/// <param name="Target">Null is where the body takes the head.</param>
sealed record HeadLook(Func<Vector3?> Target) : Act<HeadLookController>
{
    /// <summary>Quick glances: shots are short.</summary>
    const float Haste = 9;

    protected override void Frame(Take take, HeadLookController bound, double time) => (bound.target, bound.PlayableSpeed, bound.ResponsIveness) = (Target(), take.Speed, Haste);

    protected override void End(Take take, HeadLookController bound) => (bound.target, bound.PlayableSpeed) = (null, 1);
}
