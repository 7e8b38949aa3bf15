using System.Numerics;

namespace Vesk;

/// <summary>How buttons answer a press: they grow and shrink back, or turn, or both.</summary>
static class ButtonMotion
{
    /// <param name="peak">How large it gets, as a factor.</param>
    public static Task Pop(Component button, Vector3 peak, float seconds)
    {
        var (transform, scale) = (button.Transform, button.Transform.LocalScale);
        return Tweens.Sequence(button)
            .Append(transform.ScaleTo(scale * peak, seconds / 2))
            .Append(transform.ScaleTo(scale, seconds / 2)).Over;
    }

    public static Task Turn(Component button, Vector3 degrees, float seconds) => button.Transform.TurnBy(degrees, seconds).Over;
}
