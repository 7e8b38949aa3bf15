namespace Vesk.Cutscene;

/// <summary>Shows a word or a name over the scene. However that ends, it goes.</summary>
sealed record UIAnimation(string Canvas, object? Parameter) : Act<DemoUI>
{
    protected override void Begin(Take take, DemoUI bound) => bound.Open(Canvas, Parameter);

    protected override void End(Take take, DemoUI bound)
    {
        if (bound.IsAlive()) bound.Close(Canvas);
    }
}
