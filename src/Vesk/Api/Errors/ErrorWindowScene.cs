namespace Vesk.Api;

/// <summary>The error window by itself, for developers.</summary>
public sealed class ErrorWindowScene : Showcase
{
    public override string Name => nameof(ErrorWindow);

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas("Canvas", CanvasOrder.ErrorWindow).Actor;
        scene.Add(canvas);
        ErrorWindow.Open(canvas);
    }
}
