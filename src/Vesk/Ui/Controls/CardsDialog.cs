namespace Vesk;

/// <summary>Several cards below one another over one dimmed screen: what there is now, and what can be done.</summary>
public sealed class CardsDialog : DimmedPanel
{
    /// <summary>From above. Give their images another picture for a dark one.</summary>
    public required IReadOnlyList<Image> Cards { get; init; }

    private protected override Actor FirstCard => Cards[0].Actor;
}
