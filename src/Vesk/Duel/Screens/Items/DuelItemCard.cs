namespace Vesk.Duel;

/// <summary>One kind of item, with how many the user has. Pressed as a whole it brings more.</summary>
sealed class DuelItemCard : Component
{
    public required SimplePressButtonPane Button { get; init; }
    public required Label Count { get; init; }

    /// <summary>Warns that these hardly last for a round; null where they needn't.</summary>
    public Label? FewLeft { get; init; }
}
