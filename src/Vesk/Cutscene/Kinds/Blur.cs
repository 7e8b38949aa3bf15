/*
 * Switches the radial blur on for the act and sets its strength from the time to the nearer end.
 */
using Vesk.Effects;

namespace Vesk.Cutscene;

/// <summary>Blurs the picture for a while, fading in and out.</summary>
sealed record Blur(float Strength, double Length) : Act<RadialBlur>
{
    const double Fade = 0.1;

    protected override void Begin(Take take, RadialBlur bound) => bound.Enabled = true;

    /// <summary>
    /// With a Length of 0.15 the ramp lasts 0.05 s instead of 0.1, so even a short blur reaches
    /// full strength.
    /// </summary>
    protected override void Frame(Take take, RadialBlur bound, double time) =>
        bound.Strength = Strength * (float)Math.Clamp(Math.Min(time, Length - time) / Math.Min(Fade, Length / 3), 0, 1);

    protected override void End(Take take, RadialBlur bound) => bound.Enabled = false;
}
