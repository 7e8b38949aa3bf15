namespace Vesk;

public static partial class Ui
{
    /// <summary>Shows that the game is waiting: a green quarter circle runs around a turning ball.</summary>
    public static MovingPicture Connecting() => Moving("Connecting", 200, Draw.Connecting);

    /// <summary>The ball alone, for waits that don't stop the game.</summary>
    public static MovingPicture WaitingBall() => Moving("WaitingBall", 96, Draw.WaitingBall);

    /// <summary>A layer over the whole screen that fades in when a wait gets long.</summary>
    public static LateCover LateCover(string name)
    {
        var actor = Group(name);
        actor.Add(new CanvasGroup { Alpha = 0, BlocksTouches = false });
        actor.ActiveSelf = false;
        return actor.Add(new LateCover());
    }

    public static MovingPicture Moving(string name, float size, Func<float, Picture> draw)
    {
        var actor = Actor.WithRect(name, rect => rect.SizeDelta = new(size));
        return actor.Add(new MovingPicture { Picture = actor.Add(new Image { TakesTouches = false }), Draw = draw });
    }
}
