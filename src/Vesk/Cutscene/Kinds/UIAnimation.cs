namespace Vesk.Cutscene;

/// <summary>Shows a word or a name over the scene, and removes it however the scene ends.</summary>
/// <param name="Hold">Pauses or continues the scene; null for words that don't pause it.</param>
sealed record UIAnimation(string Canvas, object? Parameter, Action<bool>? Hold) : Act<DemoUI>
{
    protected override void Begin(Take take, DemoUI bound) => bound.Open(Canvas, Parameter);

    protected override void Frame(Take take, DemoUI bound, double time) => Hold?.Invoke(bound.IsComing(Canvas));

    protected override void End(Take take, DemoUI bound)
    {
        if (bound.IsAlive()) bound.Close(Canvas);
    }
}
