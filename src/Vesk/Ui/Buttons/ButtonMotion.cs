using System.Numerics;

namespace Vesk;

/// <summary>How a button answers a press: it grows and shrinks back, or turns, or both.</summary>
public sealed class ButtonMotion
{
    public bool IsPunch { get; set; }

    /// <summary>How large it gets in the middle of the pop, as a factor.</summary>
    public float ClickScale { get; set; } = 1.3f;

    public float ClickDuration { get; set; } = 0.15f;
    public bool IsRotate { get; set; }

    /// <summary>In degrees, about its own axes.</summary>
    public Vector3 Rotate { get; set; } = new(0, 0, 360);

    public float RotateDuration { get; set; } = 0.3f;

    public Task Play(Component button) => Task.WhenAll(
        IsPunch ? Pop(button, ClickScale, ClickDuration) : Task.CompletedTask,
        IsRotate ? button.Transform.TurnBy(Rotate, RotateDuration).Over : Task.CompletedTask);

    public static Task Pop(Component thing, float peak, float seconds)
    {
        var (transform, scale) = (thing.Transform, thing.Transform.LocalScale);
        return Tweens.Sequence(thing)
            .Append(transform.ScaleTo(scale * peak, seconds / 2))
            .Append(transform.ScaleTo(scale, seconds / 2)).Over;
    }
}
