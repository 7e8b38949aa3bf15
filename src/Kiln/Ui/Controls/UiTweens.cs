/*
 * Wraps Tweens.Value for common interface properties, passing the animated object, a getter, a
 * setter, the end value and the duration in seconds. Values go through the property's ordinary
 * setter, so whatever that setter does also happens for the ones a tween writes.
 */
using System.Numerics;

namespace Kiln;

/// <summary>The most common interface tweens.</summary>
public static class UiTweens
{
    public static Tween FadeTo(this CanvasGroup group, float alpha, double seconds) =>
        Tweens.Value(group, () => group.Alpha, value => group.Alpha = value, alpha, seconds);

    public static Tween FadeTo(this Graphic graphic, float alpha, double seconds) =>
        Tweens.Value(graphic, () => graphic.Alpha, value => graphic.Alpha = value, alpha, seconds);

    public static Tween ColorTo(this Graphic graphic, Color color, double seconds) =>
        Tweens.Value(graphic, () => graphic.Color, value => graphic.Color = value, color, seconds);

    /// <param name="position">See <see cref="ScrollView.Position"/>.</param>
    public static Tween ScrollTo(this ScrollView view, Vector2 position, double seconds) =>
        Tweens.Value(view, () => view.Position, value => view.Position = value, position, seconds);
}
