namespace Kiln;

/// <summary>Moves things in the frame's animation step: after all updates and tweens, before the late updates.</summary>
public abstract class AnimationDriver : Component
{
    /// <summary>Drivers with lower numbers run first, so higher ones have the last word. Set it before the component wakes.</summary>
    public int Order { get; init; }

    /// <param name="seconds">Game time since the last frame.</param>
    protected abstract void Animate(float seconds);

    internal void Step() => Animate(Time.Delta);
}
