namespace Vesk.Duel;

/// <content>High energy raises the best card of its colour that can still grow, or else becomes a card of its own.</content>
public sealed partial class EnergyController
{
    public ThrowEnergy? HighEnergyEffect(POWER_TYPE color) =>
        Cards.Where(card => card.Type == color && card.IsAtHome && !card.IsLevelMax).MaxBy(static card => card.Level);

    public bool CanUseItem(POWER_TYPE color) => IsPlaying && Held == null && (HighEnergyEffect(color) != null || FreeSlot >= 0);

    /// <returns>Whether the item was used.</returns>
    public bool UseItem(POWER_TYPE color, int levels)
    {
        if (!CanUseItem(color)) return false;
        idle = 0;
        if (HighEnergyEffect(color) is { } card) Grow(card, levels);
        else if (Deal(FreeSlot, color, levels) is { } dealt) Grow(dealt, 0);
        else return false;
        return true;
    }

    int FreeSlot => Enumerable.Range(0, Slots).FirstOrDefault(slot => At(slot) == null, -1);
}
