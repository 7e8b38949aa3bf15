/*
 * Turns a fraction of time into a fraction of the way. At splits the enum value into a curve
 * family and a direction, and derives the out and in-out forms from the family's in form. Flashes
 * have arithmetic of their own.
 */
namespace Kiln;

/// <summary>
/// The order counts: At computes with these values, so each family stays a group of in, out and
/// in-out, in the order of the cases of In, with the flashes last.
/// </summary>
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InElastic, OutElastic, InOutElastic,
    InBack, OutBack, InOutBack,
    InBounce, OutBounce, InOutBounce,
    Flash, InFlash, OutFlash, InOutFlash
}

public static class Easing
{
    const float Overshoot = 1.70158f;

    /// <summary>The fraction of the way covered after a fraction of the time.</summary>
    /// <param name="amplitude">Overshoot for Back, number of flashes for Flash; 0 uses the default.</param>
    public static float At(this Ease ease, float t, float amplitude = 0)
    {
        if (ease == Ease.Linear) return t;
        if (ease >= Ease.Flash) return Flashes(ease, t, amplitude <= 0 ? 1 : (int)amplitude);
        // OutCubic is 8: 7 / 3 gives family 2, t * t * t, and 7 % 3 gives 1, the in curve turned
        // round.
        var family = (int)(ease - 1) / 3;
        return ((int)(ease - 1) % 3) switch
        {
            0 => In(family, t, amplitude),
            1 => 1 - In(family, 1 - t, amplitude),
            _ => t < 0.5f ? In(family, t * 2, Middle(amplitude)) / 2 : 1 - In(family, 2 - t * 2, Middle(amplitude)) / 2
        };
    }

    /// <summary>
    /// Puts in the default before scaling; a 0 passed on would make In use the unscaled overshoot.
    /// </summary>
    static float Middle(float amplitude) => (amplitude == 0 ? Overshoot : amplitude) * 1.525f;

    static float In(int family, float t, float amplitude) => family switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        6 => 1 - MathF.Sqrt(MathF.Max(0, 1 - t * t)),
        7 => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / 0.3f),
        8 => t * t * (((amplitude == 0 ? Overshoot : amplitude) + 1) * t - (amplitude == 0 ? Overshoot : amplitude)),
        _ => 1 - Bounce(1 - t)
    };

    /// <summary>
    /// The assignment in an arm shifts t before the last factor reads it, so the product is a
    /// square.
    /// </summary>
    static float Bounce(float t) => t switch
    {
        < 1 / 2.75f => 7.5625f * t * t,
        < 2 / 2.75f => 7.5625f * (t -= 1.5f / 2.75f) * t + 0.75f,
        < 2.5f / 2.75f => 7.5625f * (t -= 2.25f / 2.75f) * t + 0.9375f,
        _ => 7.5625f * (t -= 2.625f / 2.75f) * t + 0.984375f
    };

    /// <summary>Moves to the end and back alternately; it stops at the end if the number of times is odd.</summary>
    static float Flashes(Ease ease, float t, int times)
    {
        // The cap keeps t = 1 in the last flash: of 3, step 2 with within at 1, not a fourth step.
        var step = Math.Min((int)(t * times), times - 1);
        var within = t * times - step;
        var value = step % 2 == 0 ? within : 1 - within;
        return ease switch
        {
            Ease.InFlash => value * t,
            Ease.OutFlash => value * (1 - t) + (times % 2 == 0 ? 0 : t),
            Ease.InOutFlash => value * (t < 0.5f ? t * 2 : 2 - t * 2) + (times % 2 == 0 ? 0 : MathF.Max(0, t * 2 - 1)),
            _ => value
        };
    }
}
