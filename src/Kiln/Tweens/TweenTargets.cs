using System.Numerics;

namespace Kiln;

/// <summary>The changes that are needed most.</summary>
public static class TweenTargets
{
    public static Tween MoveTo(this Transform transform, Vector3 position, double seconds) =>
        Tweens.Value(transform, () => transform.Position, value => transform.Position = value, position, seconds);

    public static Tween LocalMoveTo(this Transform transform, Vector3 position, double seconds) =>
        Tweens.Value(transform, () => transform.LocalPosition, value => transform.LocalPosition = value, position, seconds);

    public static Tween LocalMoveXTo(this Transform transform, float x, double seconds) =>
        Tweens.Value(transform, () => transform.LocalPosition.X, value => transform.LocalPosition = transform.LocalPosition with { X = value }, x, seconds);

    public static Tween ScaleTo(this Transform transform, float scale, double seconds) => transform.ScaleTo(new Vector3(scale), seconds);

    public static Tween ScaleTo(this Transform transform, Vector3 scale, double seconds) =>
        Tweens.Value(transform, () => transform.LocalScale, value => transform.LocalScale = value, scale, seconds);

    public static Tween TurnTo(this Transform transform, Quaternion rotation, double seconds) =>
        Tweens.Value(transform, () => transform.LocalRotation, value => transform.LocalRotation = value, rotation, seconds);

    /// <summary>Turns by an amount about its own axes, also by more than a full circle.</summary>
    public static Tween TurnBy(this Transform transform, Vector3 degrees, double seconds)
    {
        var from = transform.LocalRotation;
        return Tweens.Play(transform, seconds, share => transform.LocalRotation = from * Angles.ToRotation(degrees * share));
    }

    public static Tween AnchoredMoveTo(this RectTransform rect, Vector2 position, double seconds) =>
        Tweens.Value(rect, () => rect.AnchoredPosition, value => rect.AnchoredPosition = value, position, seconds);

    public static Tween SizeTo(this RectTransform rect, Vector2 size, double seconds) =>
        Tweens.Value(rect, () => rect.SizeDelta, value => rect.SizeDelta = value, size, seconds);

    /// <summary>A knock that swings out and ends exactly where it began.</summary>
    /// <param name="elasticity">How far it swings back beyond the start: 0 not at all, 1 as far as forth.</param>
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

    /// <summary>Moves in jumps: along a straight line, and up and down on the way.</summary>
    public static Tween JumpTo(this Transform transform, Vector3 position, float height, int jumps, double seconds)
    {
        var start = transform.LocalPosition;
        return Tweens.Play(transform, seconds, share =>
        {
            var within = share * Math.Max(1, jumps) % 1;
            transform.LocalPosition = Vector3.Lerp(start, position, share) + new Vector3(0, height * 4 * within * (1 - within), 0);
        }).Ease(Ease.Linear);
    }

    /// <summary>Moves smoothly through points, in local space, at an even speed of the curve's own measure.</summary>
    public static Tween PathTo(this Transform transform, IReadOnlyList<Vector3> points, double seconds)
    {
        Vector3[] way = [transform.LocalPosition, .. points];
        return Tweens.Play(transform, seconds, share => transform.LocalPosition = Curves.CatmullRom(way, share));
    }

    static float Swing(float share, int vibrations, float elasticity)
    {
        if (share is <= 0 or >= 1) return 0;
        var wave = MathF.Sin(share * MathF.PI * Math.Max(1, vibrations * 0.5f) * 2);
        return (wave < 0 ? wave * elasticity : wave) * (1 - share);
    }
}
