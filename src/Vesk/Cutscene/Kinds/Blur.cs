using Vesk.Effects;

namespace Vesk.Cutscene;

/// <summary>Blurs the picture for a while.</summary>
sealed record Blur(float Strength) : Act<RadialBlur>
{
    protected override void Begin(Take take, RadialBlur bound) => (bound.Strength, bound.Enabled) = (Strength, true);

    protected override void End(Take take, RadialBlur bound) => bound.Enabled = false;
}
