/*
 * Shows the user's paid and free coins on two chips, one above the other. Build creates them
 * empty, and LateUpdate fetches both totals and compares them with those last shown.
 */
namespace Vesk.Economy;

/// <summary>The user's silver and gold coins, always up to date.</summary>
sealed class CoinCountUI : Component
{
    const float Width = 232, Height = 58;

    (int Paid, int Free)? shown;

    public required Chip MoneyCoin { get; init; }
    public required Chip GameCoin { get; init; }

    public static CoinCountUI Build()
    {
        // Two chips of 58 each leave a gap of 10 between them.
        var actor = Actor.WithRect(nameof(CoinCountUI), rect => rect.SizeDelta = new(Width, 126));
        return actor.Add(new CoinCountUI { MoneyCoin = Count(paid: true, Corner.Bottom), GameCoin = Count(paid: false, Corner.Top) });

        Chip Count(bool paid, System.Numerics.Vector2 corner)
        {
            var chip = Ui.Chip(Draw.Coin(paid), "", Height).On(actor).Pin(corner, 0, 0, Width, Height);
            chip.Label.Style = chip.Label.Style.Right();
            return chip;
        }
    }

    protected override void LateUpdate()
    {
        var world = WorldManager.Instance!;
        var now = (Paid: world.GetUserTotalCoinPaid(), Free: world.GetUserTotalCoinFree());
        // shown starts as null, so the first comparison fills the labels even if both totals are
        // 0. Afterwards they are written only when a total has changed.
        if (now == shown) return;
        shown = now;
        MoneyCoin.Label.Text = now.Paid.Show();
        GameCoin.Label.Text = now.Free.Show();
    }
}
