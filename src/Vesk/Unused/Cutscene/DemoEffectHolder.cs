using Vesk.Effects;

namespace Vesk.Cutscene;

/// <summary>Marks a place in a tree at which an effect plays while its <see cref="DemoEffectHolder"/> is set up. What hangs below it already takes the effect's place.</summary>
public sealed class DemoEffect : Component
{
    public required string keyName { get; init; }

    public EffectListItem? Item { get; internal set; }
}

/// <summary>Puts effects at all marks below it, and gives them back. Nothing uses it yet: scenes name their effects in their rows.</summary>
public sealed class DemoEffectHolder : Component
{
    DemoEffect[] demoEffects = [];

    public void Setup()
    {
        Clear();
        demoEffects = [.. Actor.AllInChildren<DemoEffect>(alsoInactive: true)];
        foreach (var mark in demoEffects.Where(mark => mark.Actor.Children.Count == 0)) mark.Item = EffectManager.Instance?.EffectPlay(mark.keyName, mark.Actor);
    }

    public void Clear()
    {
        foreach (var mark in demoEffects)
        {
            // One that ended by itself may play elsewhere by now.
            if (mark.Item.IsAlive() && mark.Item!.Actor.Parent == mark.Actor) EffectManager.Instance?.EffectStop(mark.Item);
            mark.Item = null;
        }
        demoEffects = [];
    }
}
