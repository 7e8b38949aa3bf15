namespace Vesk.Economy;

/// <summary>The user's gold and silver coins, always as many as he has.</summary>
sealed class CoinCountUI : Component
{
    const float Width = 216, Height = 52;

    (int Paid, int Free)? shown;

    public required Chip MoneyCoin { get; init; }
    public required Chip GameCoin { get; init; }

    public static CoinCountUI Build()
    {
        var actor = Actor.WithRect(nameof(CoinCountUI), rect => rect.SizeDelta = new(Width, 112));
        return actor.Add(new CoinCountUI { MoneyCoin = Count(paid: true, Corner.Top), GameCoin = Count(paid: false, Corner.Bottom) });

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
        if (now == shown) return;
        shown = now;
        MoneyCoin.Label.Text = now.Paid.Show();
        GameCoin.Label.Text = now.Free.Show();
    }
}
