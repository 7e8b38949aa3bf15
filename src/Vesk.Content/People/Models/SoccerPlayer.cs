using Kiln;
using Vesk.Contract;

namespace Vesk.Content.People;

/// <summary>A footballer to look at: a user, or a player of the master data.</summary>
public sealed partial class SoccerPlayer : Component
{
    int changes;

    /// <summary>Bones and renderers, the same for everybody until they are dressed.</summary>
    public required Actor modelObj { get; init; }

    public AnimatorMove AnimatorMove => modelObj.GetOrAdd<AnimatorMove>();
    public FaceController FaceController => modelObj.GetOrAdd<FaceController>();
    public HandController HandController => modelObj.GetOrAdd<HandController>();

    /// <summary>Set its target to make him look at something while he moves.</summary>
    public HeadLookController HeadLookController => modelObj.GetOrAdd<HeadLookController>();

    public Detail Detail { get; init; }

    public bool HasOutline { get; init; } = true;
    public bool HasShadow { get; init; } = true;

    /// <summary>Makes an actor with a footballer who has no clothes and no face yet.</summary>
    /// <param name="hasShadow">Whether he casts a shadow; if not, put a soft disc below him.</param>
    public static SoccerPlayer Create(string name = "SoccerPlayer", Detail detail = Detail.Full, bool hasOutline = true, bool hasShadow = true)
    {
        var model = Figures.MakeModel("Model");
        return new Actor(name).With(model).Add(new SoccerPlayer { modelObj = model, Detail = detail, HasOutline = hasOutline, HasShadow = hasShadow });
    }

    /// <summary>Makes the clothes and the face of somebody who will be needed soon, so that he is dressed at once.</summary>
    public static Task Prepare(FootballerLook look, Detail detail) => Task.Run(() => Outfit.Make(look, detail));

    /// <summary>Dresses the model and makes it stand there. Done when it can be shown; cancelled if the actor is destroyed first.</summary>
    public Task Setup2(AvatarValue? avatarValue, POSITION_ID position, AnimatorMove.RootMotion updateType, MotionMode motionMode, bool autoPoseChange, Action? onComplete = null) =>
        Setup2(FootballerLook.Of(avatarValue, position), updateType, motionMode, autoPoseChange, onComplete);

    public Task Setup2(MD_PlayerMaster card, AnimatorMove.RootMotion updateType, MotionMode motionMode, bool autoPoseChange, Action? onComplete = null) =>
        Setup2(FootballerLook.Of(card), updateType, motionMode, autoPoseChange, onComplete);

    public async Task Setup2(FootballerLook look, AnimatorMove.RootMotion updateType, MotionMode motionMode, bool autoPoseChange, Action? onComplete = null)
    {
        await Wear(look);
        (this.motionMode, this.autoPoseChange) = (motionMode, autoPoseChange);
        SetUpControllers(updateType);
        StandIdle();
        await NextFrame();
        onComplete?.Invoke();
    }

    /// <summary>
    /// Changes how he looks and nothing else, so that an avatar keeps moving while it is being edited. The change happens in one frame,
    /// once the graphics card has everything. The last call wins.
    /// </summary>
    public async Task Wear(FootballerLook look)
    {
        var change = ++changes;
        var outfit = await Own(Task.Run(() =>
        {
            // Loads the motions as well, so that the main thread doesn't wait for them.
            _ = BodyMotions.States;
            return Outfit.Make(look, Detail, HasOutline, HasShadow);
        }));
        // He may have been destroyed in this very frame.
        if (!this.IsAlive()) throw new OperationCanceledException();
        var parts = outfit.LayOut(modelObj);
        // Far figures are a single piece.
        if (Detail != Detail.Far) await Own(Renderer.Prepare(parts));
        // A newer look may have been asked for meanwhile.
        if (change == changes) outfit.PutOn(modelObj, parts);
    }

    /// <summary>Lights his edge from behind until he is dressed again; stars have such a light anyway.</summary>
    public void SetRim(Color? light)
    {
        foreach (var renderer in modelObj.AllInChildren<SkinnedMeshRenderer>(alsoInactive: true))
            foreach (var material in renderer.Materials)
                if (material?.Shader == Shaders.Toon) Outfit.SetRim(material, light);
    }

    /// <summary>Draws a glowing line around his whole figure in the colour of an energy; none removes it.</summary>
    public void ShowOutline(POWER_TYPE type) => modelObj.GetOrAdd<GlowObjectCmd>().Show(type);

    void SetUpControllers(AnimatorMove.RootMotion updateType)
    {
        Actor? Part(string name) => modelObj.Find("Mesh/" + name);
        FaceController.Setup(Part("Face/Face"), Part("Face/Face_Angry"), Part("Face/Face_Glare"), Part("Face/Face_Happy"), Part("Face/Face_Sad"));
        HandController.Setup(Part("Hands/Hands"), Part("Hands/Hands_hold"));
        AnimatorMove.updateType = updateType;
    }
}
