using Kiln;

namespace Vesk.Content.People;

/// <summary>What a footballer does.</summary>
partial class SoccerPlayer
{
    const float UsualFade = 0.2f;

    List<AnimationClip>? clips;

    public Animator animator => modelObj.Get<Animator>()!;

    /// <summary>The single clips, by <see cref="MotionType"/>.</summary>
    public List<AnimationClip> clipList => clips ??= BodyMotions.Usual;

    public MotionMode motionMode { get; private set; }

    /// <summary>Whether he changes his pose from time to time while standing about.</summary>
    public bool autoPoseChange { get; private set; }

    /// <summary>The ball at his feet.</summary>
    public SoccerBall? soccerBall { get; private set; }

    /// <param name="loop">Only applies to single clips; states decide for themselves.</param>
    public void PlayAnimation(MotionType motion, float fadeDuration = UsualFade, bool loop = true)
    {
        animator.Speed = 1;
        if (motionMode == MotionMode.AnimationPlayable) animator.Play(clipList[motion is > MotionType.Idle and < MotionType.Max ? (int)motion : 0], fadeDuration).Loops = loop;
        else animator.CrossFade(motion == MotionType.Lifting ? "LiftingStart" : motion.ToString(), fadeDuration);
    }

    /// <summary>Plays any of <see cref="BodyMotions"/>. The result can change its time and speed; if it doesn't loop, it holds its end.</summary>
    public PlayingClip PlayAnimation(string motion, float fadeDuration = UsualFade)
    {
        animator.Speed = 1;
        return animator.Play(BodyMotions.Find(motion) ?? throw new ArgumentException($"The footballer has no motion called \"{motion}\"."), fadeDuration);
    }

    /// <summary>Freezes the model: as it is, or at the beginning of a clip when it plays single clips.</summary>
    public void PauseAnimation(int clipIndex, float time)
    {
        if (motionMode == MotionMode.AnimatorController) animator.Speed = 0;
        else animator.Play(clipList[clipIndex], 0).Speed = 0;
    }

    /// <summary>Freezes the model as it is, until the next motion.</summary>
    public void StopAnimation() => animator.Speed = 0;

    /// <summary>Puts a ball at his feet, which joins in when he juggles or dribbles. With it he does tricks now and then while idling.</summary>
    /// <param name="mold">Null for the usual ball.</param>
    public void AddBall(Mold? mold = null)
    {
        soccerBall.Live()?.Actor.Destroy();
        var ball = (mold ?? Assets.Load<Mold>("SoccerBallModel/ZantorBall")!).Instantiate(Actor);
        soccerBall = ball.GetOrAdd<SoccerBall>();
        ball.Add(new BallAtFeet { Player = this, Ball = soccerBall });
    }

    void StandIdle()
    {
        animator.States = motionMode == MotionMode.AnimatorController ? BodyMotions.States : null;
        PlayAnimation(MotionType.Idle, motionMode == MotionMode.AnimatorController ? UsualFade : 0);
        if (modelObj.Get<IdlePoses>() is { } poses) poses.Enabled = autoPoseChange;
        else if (autoPoseChange) modelObj.Add(new IdlePoses { Player = this });
    }
}
