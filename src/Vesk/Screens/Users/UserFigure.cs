using Vesk.Content.People;

namespace Vesk;

/// <summary>A live figure of a user on a page, with a ball at its feet.</summary>
public sealed class UserFigure : Component
{
    /// <summary>Far enough below the world that its cameras never see the figure.</summary>
    const float Depth = -3000;

    const float Distance = 9;

    /// <summary>The distance between two figures, since pages that lie over each other may be open at once.</summary>
    const float Apart = 20;

    static int built;

    RenderTexture? texture;

    public required RawImage View { get; init; }
    public required Camera CharacterCamera { get; init; }

    /// <summary>Where the figure stands.</summary>
    public required Actor Place { get; init; }

    /// <summary>Null until a user is shown.</summary>
    public SoccerPlayer? SoccerModel { get; private set; }

    /// <summary>False while the page is hidden, to save the drawing.</summary>
    public bool IsShown
    {
        get => CharacterCamera.Enabled;
        set => CharacterCamera.Enabled = value;
    }

    /// <param name="foot">The lower edge of the picture, in metres above the ground; a negative value shows the ball as well.</param>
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

    /// <summary>Replaces the figure. The new one appears when it is dressed.</summary>
    /// <param name="pose">Null for standing at ease, like the first of <see cref="OwnMotions.Poses"/>.</param>
    public void Show(AvatarValue? avatar, POSITION_ID position, OwnMotion? pose = null) =>
        Dress(FootballerLook.Of(avatar, LocalPositionUtility.ConvertPositionID(position)), pose: pose == OwnMotions.Poses.All[0] ? null : pose).Forget();

    /// <summary>The same for a figure that the caller brings in or moves: completes as soon as it can be seen.</summary>
    /// <param name="hasBall">With a ball, the figure also makes idle movements, unless it has a pose.</param>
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
