namespace Vesk;

/// <summary>Several cards, one below the other, over one dimmed screen: what there is now, and what can be done.</summary>
public sealed class CardsDialog : DimmedPanel
{
    /// <summary>From top to bottom. For a dark card, give its image another picture.</summary>
    public required IReadOnlyList<Image> Cards { get; init; }

    private protected override Actor FirstCard => Cards[0].Actor;
}
