namespace Vesk.Content.People;

public enum MotionType
{
    Idle,
    Walk,
    Run,
    FoldArm,
    FoldWaist,
    GutsPause,
    Lifting,
    Max
}

public enum MotionMode
{
    /// <summary>Named states and the transitions between them.</summary>
    AnimatorController,

    /// <summary>Single clips out of a list.</summary>
    AnimationPlayable
}
