using Vesk.Content.People;

namespace Vesk;

/// <summary>A user in person on a page of the interface, alive, with a ball at his feet.</summary>
public sealed class UserFigure : Component
{
    /// <summary>Far enough below the world that its cameras never see him.</summary>
    const float Depth = -3000;

    const float Distance = 9;

    /// <summary>Between two of them, who may be open at once on pages that lie over each other.</summary>
    const float Apart = 20;

    static int built;

    RenderTexture? texture;

    public required RawImage View { get; init; }
    public required Camera CharacterCamera { get; init; }

    /// <summary>Where he stands.</summary>
    public required Actor Place { get; init; }

    /// <summary>Null until a user is shown.</summary>
    public SoccerPlayer? SoccerModel { get; private set; }

    /// <summary>Nothing is drawn for a page that isn't seen.</summary>
    public bool IsShown
    {
        get => CharacterCamera.Enabled;
        set => CharacterCamera.Enabled = value;
    }

    /// <param name="foot">The lower edge of the picture in metres over the ground; less than nothing shows the ball as well.</param>
    /// <param name="head">Its upper edge.</param>
    public static UserFigure Build(float foot, float head)
    {
        var actor = Actor.WithRect("UserFigure");
        var side = Apart * (built++ % 8);
        var place = new Actor("UserPosition");
        place.Transform.LocalPosition = new(side, Depth, 0);
        var eye = new Actor("CharacterCamera");
        eye.Transform.LocalPosition = new(side, Depth + (foot + head) / 2, -Distance);
        var camera = eye.Add(new Camera
        {
            Layers = LayerMask.Of(Layers.Person),
            Clear = CameraClear.Color,
            Background = Color.Clear,
            FieldOfView = 2 * MathF.Atan((head - foot) / 2 / Distance) * 180 / MathF.PI,
            Far = 2 * Distance,
            Lighting = new() { TowardsSun = new(-0.5f, 0.78f, -0.38f) },
            Enabled = false
        });
        return actor.With(place, eye).Add(new UserFigure { View = actor.Add(new RawImage()), CharacterCamera = camera, Place = place });
    }

    /// <summary>He appears when he is dressed, in the place of who stood there.</summary>
    /// <param name="pose">Null for who is at ease, like the first of <see cref="OwnMotions.Poses"/>.</param>
    public void Show(AvatarValue? avatar, POSITION_ID position, OwnMotion? pose = null) =>
        Dress(FootballerLook.Of(avatar, LocalPositionUtility.ConvertPositionID(position)), pose: pose == OwnMotions.Poses.All[0] ? null : pose).Forget();

    /// <summary>The same for somebody whom the caller lets appear or move himself: ends in the moment in which he can be seen.</summary>
    /// <param name="hasBall">With one he also does what one does while standing about, unless he has a pose.</param>
    public async Task<SoccerPlayer> Dress(FootballerLook look, bool hasBall = true, OwnMotion? pose = null)
    {
        SoccerModel.Live()?.Actor.Destroy();
        var model = SoccerPlayer.Create(hasShadow: false);
        model.Transform.LocalRotation = Angles.ToRotation(new(0, 180, 0));
        model.Actor.SetParent(Place);
        SoccerModel = model;
        await model.Own(model.Setup2(look, AnimatorMove.RootMotion.Ignore, MotionMode.AnimatorController, autoPoseChange: hasBall && pose == null));
        if (hasBall) model.AddBall();
        if (pose != null) model.PlayAnimation(pose.Motion, 0);
        model.Actor.SetLayerOfTree(Layers.Person);
        return model;
    }

    protected override void Start() => View.Texture = CharacterCamera.Target = texture = FigureTexture.Build(Rect.Size);

    protected override void OnDestroy() => texture?.Dispose();
}
