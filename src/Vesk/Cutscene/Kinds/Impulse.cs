/*
 * Sets the source's strength and duration before firing, because Fire is passed only the take.
 */
namespace Vesk.Cutscene;

/// <summary>Shakes the camera.</summary>
sealed record Impulse(float Strength, float Length) : Act<ImpulseSource>
{
    protected override void Begin(Take take, ImpulseSource bound)
    {
        (bound.Strength, bound.Duration) = (Strength, Length);
        bound.Fire(take);
    }
}
