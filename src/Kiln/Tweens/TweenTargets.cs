using System.Numerics;

namespace Kiln;

/// <summary>The most common tweens.</summary>
public static class TweenTargets
{
    public static Tween LocalMoveXTo(this Transform transform, float x, double seconds) =>
        Tweens.Value(transform, () => transform.LocalPosition.X, value => transform.LocalPosition = transform.LocalPosition with { X = value }, x, seconds);

    public static Tween ScaleTo(this Transform transform, float scale, double seconds) => transform.ScaleTo(new Vector3(scale), seconds);

    public static Tween ScaleTo(this Transform transform, Vector3 scale, double seconds) =>
        Tweens.Value(transform, () => transform.LocalScale, value => transform.LocalScale = value, scale, seconds);

    /// <summary>Rotates about its own axes, even by more than a full circle.</summary>
    public static Tween TurnBy(this Transform transform, Vector3 degrees, double seconds)
    {
        var from = transform.LocalRotation;
        return Tweens.Play(transform, seconds, share => transform.LocalRotation = from * Angles.ToRotation(degrees * share));
    }

    public static Tween AnchoredMoveTo(this RectTransform rect, Vector2 position, double seconds) =>
        Tweens.Value(rect, () => rect.AnchoredPosition, value => rect.AnchoredPosition = value, position, seconds);

    /// <summary>A jolt that dies down and ends exactly where it began.</summary>
    /// <param name="elasticity">How far it swings back past the start: 0 not at all, 1 as far as it swung out.</param>
    public static Tween PunchScale(this Transform transform, Vector3 by, double seconds, int vibrations = 10, float elasticity = 1)
    {
        var start = transform.LocalScale;
        return Tweens.Play(transform, seconds, share => transform.LocalScale = start + by * Swing(share, vibrations, elasticity)).Ease(Ease.Linear);
    }

    public static Tween PunchPosition(this Transform transform, Vector3 by, double seconds, int vibrations = 10, float elasticity = 1)
    {
        var start = transform.LocalPosition;
        return Tweens.Play(transform, seconds, share => transform.LocalPosition = start + by * Swing(share, vibrations, elasticity)).Ease(Ease.Linear);
    }

    static float Swing(float share, int vibrations, float elasticity)
    {
        if (share is <= 0 or >= 1) return 0;
        var wave = MathF.Sin(share * MathF.PI * Math.Max(1, vibrations * 0.5f) * 2);
        return (wave < 0 ? wave * elasticity : wave) * (1 - share);
    }
}
