using Vesk.Effects;

namespace Vesk.Cutscene;

/// <summary>Keeps only one footballer, or the ball, in focus.</summary>
sealed record DepthOfField(Transform? Target, float Range) : Act<DepthOfFieldEffect>
{
    protected override void Begin(Take take, DepthOfFieldEffect bound) => (bound.FocusTarget, bound.FocusRange, bound.Enabled) = (Target, Range, true);

    protected override void End(Take take, DepthOfFieldEffect bound) => bound.Enabled = false;
}
