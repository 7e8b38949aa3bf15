using System.Numerics;

namespace Kiln;

/// <summary>Makes tweens for any value; <see cref="TweenTargets"/> has the usual ones.</summary>
public static class Tweens
{
    public static Tween Value(object? target, Func<float> get, Action<float> set, float to, double seconds) =>
        new ValueTween<float>(target, get, set, static (a, b, t) => a + (b - a) * t, to, seconds);

    public static Tween Value(object? target, Func<Vector2> get, Action<Vector2> set, Vector2 to, double seconds) =>
        new ValueTween<Vector2>(target, get, set, static (a, b, t) => a + (b - a) * t, to, seconds);

    public static Tween Value(object? target, Func<Vector3> get, Action<Vector3> set, Vector3 to, double seconds) =>
        new ValueTween<Vector3>(target, get, set, static (a, b, t) => a + (b - a) * t, to, seconds);

    public static Tween Value(object? target, Func<Quaternion> get, Action<Quaternion> set, Quaternion to, double seconds) =>
        new ValueTween<Quaternion>(target, get, set, Quaternion.Slerp, to, seconds);

    public static Tween Value(object? target, Func<Color> get, Action<Color> set, Color to, double seconds) =>
        new ValueTween<Color>(target, get, set, Color.Lerp, to, seconds);

    /// <summary>Calls an action at each step with the eased progress.</summary>
    public static Tween Play(object? target, double seconds, Action<float> apply) => new ActionTween(target, seconds, apply);

    public static Sequence Sequence(object? target = null) => new(target);

    /// <summary>Ends all tweens of a target: the component, actor or transform that they were made for.</summary>
    public static void Kill(object target, bool complete = false) => KilnHost.Current.Tweens.Kill(target, complete);
}
