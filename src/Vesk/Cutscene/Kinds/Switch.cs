namespace Vesk.Cutscene;

/// <summary>Turns a component on for a while. However the scene ends, it is off again.</summary>
sealed record Switch : Act<Component>
{
    protected override void Begin(Take take, Component bound) => bound.Enabled = true;

    protected override void End(Take take, Component bound) => bound.Enabled = false;
}
