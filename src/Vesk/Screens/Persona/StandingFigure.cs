using Vesk.Content.People;

namespace Vesk;

/// <summary>Somebody on a <see cref="FigureStage"/>, who can be dressed anew while he stands there.</summary>
public sealed class StandingFigure : Component
{
    readonly TaskCompletionSource dressed = new();
    FootballerLook? wanted;
    Running? dressing;

    public required SoccerPlayer Model { get; init; }

    /// <summary>The grass below his feet.</summary>
    public required Actor Spot { get; init; }

    /// <summary>How wide it is, in metres.</summary>
    public float SpotSize { get; set; } = 1.42f;

    /// <summary>Ends when he is seen for the first time.</summary>
    public Task Dressed => dressed.Task;

    /// <summary>From the middle of the stage, in metres.</summary>
    public float Place
    {
        get => Transform.LocalPosition.X;
        set => Transform.LocalPosition = Transform.LocalPosition with { X = value };
    }

    /// <summary>How far he has come forward, in metres.</summary>
    public float Step
    {
        get => -Transform.LocalPosition.Z;
        set => Transform.LocalPosition = Transform.LocalPosition with { Z = -value };
    }

    /// <summary>How far he leans back, so that his face is seen from above.</summary>
    public float Lean { get; init; }

    /// <summary>How far he has been turned away from us, in degrees.</summary>
    public float Turn
    {
        get;
        set
        {
            field = value;
            Model.Transform.LocalRotation = Angles.ToRotation(new(Lean, 180 + value, 0));
        }
    }

    public bool IsShown
    {
        get => Actor.ActiveSelf;
        set => Actor.ActiveSelf = Spot.ActiveSelf = value;
    }

    /// <summary>Takes a moment. Of looks that follow each other quickly, he skips those between.</summary>
    public void Dress(AvatarValue avatar, POSITION_ID position = POSITION_ID.None)
    {
        wanted = FootballerLook.Of(avatar, position);
        if (dressing is null or { IsOver: true }) dressing = Run(Dress);
    }

    /// <summary>Gives him a ball, which joins in with what he does.</summary>
    public void AddBall()
    {
        Model.AddBall();
        Model.Actor.SetLayerOfTree(Layers.Person);
    }

    public void Play(MotionType motion) => Model.PlayAnimation(motion);

    void Appear()
    {
        Model.Transform.LocalScale = new(0.7f);
        Model.Transform.ScaleTo(1, 0.3).Ease(Ease.OutBack);
    }

    async Task Dress()
    {
        while (wanted is { } look)
        {
            wanted = null;
            if (dressed.Task.IsCompleted) await Own(Model.Wear(look));
            else await Own(Model.Setup2(look, AnimatorMove.RootMotion.Ignore, MotionMode.AnimatorController, autoPoseChange: false));
            Model.Actor.SetLayerOfTree(Layers.Person);
            if (dressed.TrySetResult()) Appear();
        }
    }
}
