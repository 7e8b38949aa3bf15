using Kiln;
using Vesk.Contract;

namespace Vesk.Content.People;

/// <summary>A footballer to look at: a user, or a player of the master data.</summary>
public sealed class SoccerPlayer : Component
{
    const float UsualFade = 0.2f;

    List<AnimationClip>? clips;

    /// <summary>Bones and renderers, the same for everybody until they are dressed.</summary>
    public required Actor modelObj { get; init; }

    public Animator animator => modelObj.Get<Animator>()!;
    public AnimatorMove AnimatorMove => modelObj.GetOrAdd<AnimatorMove>();
    public FaceController FaceController => modelObj.GetOrAdd<FaceController>();
    public HandController HandController => modelObj.GetOrAdd<HandController>();

    /// <summary>What single clips are taken from, by <see cref="MotionType"/>.</summary>
    public List<AnimationClip> clipList => clips ??= BodyMotions.Usual;

    public MotionMode motionMode { get; private set; }

    /// <summary>Whether standing about brings other poses by and by.</summary>
    public bool autoPoseChange { get; private set; }

    public Detail Detail { get; init; }

    public bool HasOutline { get; init; } = true;
    public bool HasShadow { get; init; } = true;

    /// <summary>Makes an actor with a footballer who has no clothes and no face yet.</summary>
    /// <param name="hasShadow">Whether he throws one; without, put a soft disc below him.</param>
    public static SoccerPlayer Create(string name = "SoccerPlayer", Detail detail = Detail.Full, bool hasOutline = true, bool hasShadow = true)
    {
        var model = Figures.MakeModel("Model");
        return new Actor(name).With(model).Add(new SoccerPlayer { modelObj = model, Detail = detail, HasOutline = hasOutline, HasShadow = hasShadow });
    }

    /// <summary>Dresses the model and lets it stand there. Done when it can be shown; ends cancelled when the actor goes before.</summary>
    public Task Setup2(AvatarValue? avatarValue, POSITION_ID position, AnimatorMove.RootMotion updateType, MotionMode motionMode, bool autoPoseChange, Action? onComplete = null) =>
        Setup2(FootballerLook.Of(avatarValue, position), updateType, motionMode, autoPoseChange, onComplete);

    public Task Setup2(MD_PlayerMaster card, AnimatorMove.RootMotion updateType, MotionMode motionMode, bool autoPoseChange, Action? onComplete = null) =>
        Setup2(FootballerLook.Of(card), updateType, motionMode, autoPoseChange, onComplete);

    public async Task Setup2(FootballerLook look, AnimatorMove.RootMotion updateType, MotionMode motionMode, bool autoPoseChange, Action? onComplete = null)
    {
        var outfit = await Own(Task.Run(() =>
        {
            // The motions as well, so that the frame doesn't wait for them.
            _ = BodyMotions.States;
            return Outfit.Make(look, Detail, HasOutline, HasShadow);
        }));
        outfit.PutOn(modelObj);
        (this.motionMode, this.autoPoseChange) = (motionMode, autoPoseChange);
        SetUpControllers(updateType);
        StandIdle();
        await NextFrame();
        onComplete?.Invoke();
    }

    /// <summary>Freezes the model: as it is, or at the beginning of a clip when it plays single clips.</summary>
    public void PauseAnimation(int clipIndex, float time)
    {
        if (motionMode == MotionMode.AnimatorController) animator.Speed = 0;
        else animator.Play(clipList[clipIndex], 0).Speed = 0;
    }

    void SetUpControllers(AnimatorMove.RootMotion updateType)
    {
        Actor? Part(string name) => modelObj.Find("Mesh/" + name);
        FaceController.Setup(Part("Face/Face"), Part("Face/Face_Angry"), Part("Face/Face_Glare"), Part("Face/Face_Happy"), Part("Face/Face_Sad"));
        HandController.Setup(Part("Hands/Hands"), Part("Hands/Hands_hold"));
        AnimatorMove.updateType = updateType;
    }

    void StandIdle()
    {
        animator.Speed = 1;
        if (motionMode == MotionMode.AnimationPlayable)
        {
            animator.States = null;
            animator.Play(clipList[(int)MotionType.Idle], 0);
            return;
        }
        animator.States = BodyMotions.States;
        animator.CrossFade(nameof(MotionType.Idle), UsualFade);
    }
}
