namespace Vesk.Effects;

/// <summary>Stays in front of its siblings, or behind them, whoever joins them.</summary>
public sealed class HierachyPositionKeeper : Component
{
    public enum Place
    {
        None,
        ForceFirst,
        ForceLast
    }

    public Place Mode { get; set; }

    protected override void Update()
    {
        if (Actor.Parent is not { } parent || Mode == Place.None) return;
        var wanted = Mode == Place.ForceFirst ? 0 : parent.Children.Count - 1;
        if (Actor.SiblingIndex != wanted) Actor.SiblingIndex = wanted;
    }
}
