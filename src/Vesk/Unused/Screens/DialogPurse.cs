namespace Vesk;

/// <summary>The user's coins before and after buying something for silver ones.</summary>
sealed class DialogPurse
{
    readonly int free = WorldManager.Instance?.GetUserTotalCoinFree() ?? 0;
    readonly Label freeAfter;

    public DialogPurse()
    {
        var paid = WorldManager.Instance?.GetUserTotalCoinPaid() ?? 0;
        var (gold, paidAfter) = DialogParts.Compare(Draw.Coin(paid: true), GameText.GetText("Word_ZantorPoint"), paid);
        (var silver, freeAfter) = DialogParts.Compare(Draw.Coin(paid: false), GameText.GetText("Word_ZantorGold"), free);
        paidAfter.ShowAfter(paid);
        Actor = DialogParts.Stack(12, gold, silver);
    }

    public Actor Actor { get; }

    /// <summary>May be more than the user has: the server will refuse it.</summary>
    public void ShowCost(int coins) => freeAfter.ShowAfter(free - coins);
}
