using Vesk.Content.People;

namespace Vesk;

/// <summary>A figure on a <see cref="FigureStage"/>, whose clothes can be changed while it stands there.</summary>
public sealed class StandingFigure : Component
{
    readonly TaskCompletionSource dressed = new();
    FootballerLook? wanted;
    Routine? dressing;

    public required SoccerPlayer Model { get; init; }

    /// <summary>The grass below the figure's feet.</summary>
    public required Actor Spot { get; init; }

    /// <summary>The width of that grass, in metres.</summary>
    public float SpotSize { get; set; } = 1.42f;

    /// <summary>Completes when the figure is first visible.</summary>
    public Task Dressed => dressed.Task;

    /// <summary>From the middle of the stage, in metres.</summary>
    public float Place
    {
        get => Transform.LocalPosition.X;
        set => Transform.LocalPosition = Transform.LocalPosition with { X = value };
    }

    /// <summary>How far the figure has come forward, in metres.</summary>
    public float Step
    {
        get => -Transform.LocalPosition.Z;
        set => Transform.LocalPosition = Transform.LocalPosition with { Z = -value };
    }

    /// <summary>How far the figure is tilted to show its face from above.</summary>
    public float Lean { get; init; }

    /// <summary>How far the figure is turned away from us, in degrees.</summary>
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

    /// <summary>Takes a moment. If looks follow each other quickly, those in between are skipped.</summary>
    public void Dress(AvatarValue avatar, POSITION_ID position = POSITION_ID.None)
    {
        wanted = FootballerLook.Of(avatar, position);
        if (dressing is null or { IsOver: true }) dressing = Run(Dress);
    }

    /// <summary>Adds a ball that joins in with what the figure does.</summary>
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
