using System.Numerics;

namespace Vesk.Duel;

/// <content>Deals a new card to every empty place, as long as there are any left.</content>
public sealed partial class EnergyController
{
    /// <summary>Seconds between two dealt cards and their sounds.</summary>
    const double DealGap = 0.045;

    static readonly Vector2[] places = [new(-400, -690), new(-133, -690), new(133, -690), new(400, -690)];

    double nextDeal;

    public ThrowEnergy? Deal(int slot, POWER_TYPE color, int level = 1)
    {
        if (Pool.FirstOrDefault(static card => card.State == CardState.Pooled) is not { } card) return null;
        var delay = Math.Max(0, nextDeal - Time.Now);
        nextDeal = Time.Now + delay + DealGap;
        card.SetHome(slot, places[slot]);
        card.Deal(color, level, LevelMax, delay);
        Run(async () =>
        {
            if (delay > 0) await Seconds(delay);
            SoundManager.Instance?.PlaySe(UiSound.CardDealt);
        });
        ShowTints();
        Dealt?.Invoke(card);
        return card;
    }

    /// <summary>Shows the cards left over from the last round as if newly dealt.</summary>
    public void AppearAgain()
    {
        foreach (var card in Cards) card.Appear(card.Slot * DealGap);
    }

    void DealAll()
    {
        for (var slot = 0; slot < Slots; slot++)
            if (At(slot) == null && Next() is { } color) Deal(slot, color);
    }
}
