/*
 * Shows three numbers, battles, won and lost, beside a ring with the share won. Build lays the
 * card out with zeros, and Show sets everything from two totals; it can be called again, as
 * BattleLog does for each tab.
 */
namespace Vesk.Economy;

/// <summary>How many battles there were, and the share that was won.</summary>
sealed class BattleCounts : Component
{
    const float Width = 976, Height = 216, RingSize = 176;

    public required Stat GameCountNum { get; init; }
    public required Stat WinCountNum { get; init; }
    public required Stat LoseCountNum { get; init; }
    public required Meter Ring { get; init; }
    public required Label RatioTextNum { get; init; }

    public static BattleCounts Build()
    {
        var card = Ui.Picture(Draw.Flat(Color.White.WithAlpha(0.1f), 36));
        card.Rect.SizeDelta = new(Width, Height);
        var games = Number("Battles", null);
        var won = Number("Won", Palette.TextOnDarkAccent);
        var lost = Number("Lost", Palette.TextOnDarkSecond);
        // The right inset of 176 + 60 = 236 keeps the numbers clear of the ring, which reaches 176
        // + 32 = 208 in from the edge.
        Ui.Stats(games, won, lost).On(card).Fill(40, 40, RingSize + 60, 40);
        var ring = Ui.Ring(0, onDark: true).On(card).Pin(Corner.Right, -32, 0, RingSize, RingSize);
        var ratio = Ui.Text(TextStyles.NumberM with { Size = 46, MinSize = 30, Wraps = false }, "", Palette.TextOnDark).On(ring).Fill(22, 0, 26);
        return card.Actor.Add(new BattleCounts { GameCountNum = games, WinCountNum = won, LoseCountNum = lost, Ring = ring, RatioTextNum = ratio });

        static Stat Number(string name, Color? color) => Ui.Stat(GameText.GetText("Label_Log_" + name), "0", onDark: true, size: 84, color);
    }

    public void Show(long won, long lost)
    {
        // Testing for no wins also covers no battles at all, where 0 / 0 would give NaN. The cast
        // avoids whole-number division: 95 won and 40 lost give 95 / 135, about 0.704, shown as
        // 70.4.
        var share = won == 0 ? 0 : won / (float)(won + lost);
        (GameCountNum.Text, WinCountNum.Text, LoseCountNum.Text) = ((won + lost).Show(), won.Show(), lost.Show());
        RatioTextNum.Text = GameText.GetText("Percent", $"{share * 100:f1}");
        Ring.Share = share;
    }
}
