namespace Vesk.Cutscene;

/// <summary>Shows a word or a name over the scene. It fades out when its time is over, and disappears at once if the scene is replaced first.</summary>
/// <param name="Hold">Pauses or continues the scene; null for words that don't pause it.</param>
sealed record UIAnimation(string Canvas, object? Parameter, Action<bool>? Hold) : Act<DemoUI>
{
    DemoUI? ui;

    protected override void Begin(Take take, DemoUI bound) => (ui = bound).Open(Canvas, Parameter);

    protected override void Frame(Take take, DemoUI bound, double time) => Hold?.Invoke(bound.IsComing(Canvas));

    protected override void End(Take take, DemoUI bound)
    {
        if (bound.IsAlive()) bound.Close(Canvas);
    }

    protected override void Close(Take take) => ui.Live()?.Hide(Canvas);
}
