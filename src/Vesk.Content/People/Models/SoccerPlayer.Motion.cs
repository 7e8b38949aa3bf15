using Kiln;

namespace Vesk.Content.People;

/// <summary>What a footballer does.</summary>
partial class SoccerPlayer
{
    const float UsualFade = 0.2f;

    List<AnimationClip>? clips;

    public Animator animator => modelObj.Get<Animator>()!;

    /// <summary>What single clips are taken from, by <see cref="MotionType"/>.</summary>
    public List<AnimationClip> clipList => clips ??= BodyMotions.Usual;

    public MotionMode motionMode { get; private set; }

    /// <summary>Whether standing about brings other poses by and by.</summary>
    public bool autoPoseChange { get; private set; }

    /// <summary>The one at his feet.</summary>
    public SoccerBall? soccerBall { get; private set; }

    /// <param name="loop">Counts for single clips; states know it themselves.</param>
    public void PlayAnimation(MotionType motion, float fadeDuration = UsualFade, bool loop = true)
    {
        animator.Speed = 1;
        if (motionMode == MotionMode.AnimationPlayable) animator.Play(clipList[motion is > MotionType.Idle and < MotionType.Max ? (int)motion : 0], fadeDuration).Loops = loop;
        else animator.CrossFade(motion == MotionType.Lifting ? "LiftingStart" : motion.ToString(), fadeDuration);
    }

    /// <summary>Any motion of <see cref="BodyMotions"/>. Its time and speed can be changed on what is returned; what doesn't loop holds its end.</summary>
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

    /// <summary>Puts a ball at his feet, which joins in when he juggles or dribbles. Who stands about with one does tricks at times.</summary>
    /// <param name="mold">The usual ball if there is none.</param>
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
