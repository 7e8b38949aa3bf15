/*
 * Hands the animator a callback in Awake, through which the root's position and rotation are
 * copied to this actor as far as updateType allows at that moment.
 */
using Kiln;

namespace Vesk.Content.People;

/// <summary>Decides whether motions that carry a figure along really move and turn it.</summary>
public sealed class AnimatorMove : Component
{
    Animator? animator;

    public enum RootMotion
    {
        Apply,
        TransformOnly,
        RotationOnly,
        Ignore
    }

    public RootMotion updateType { get; set; }

    protected override void Awake()
    {
        animator = Get<Animator>();
        if (animator != null) animator.RootMoved = Move;
    }

    /// <summary>
    /// Runs only as the animator's callback, so animator is set by then.
    /// </summary>
    void Move()
    {
        if (updateType is RootMotion.Apply or RootMotion.TransformOnly) Transform.Position = animator!.RootPosition;
        if (updateType is RootMotion.Apply or RootMotion.RotationOnly) Transform.Rotation = animator!.RootRotation;
    }
}
