/*
 * Lays out the cards for energy balls, high energies and CP boosters on a menu's sheet, and puts
 * the bag chip in its head. Build makes the cards without counts, notes or handlers and hands them
 * to a DuelItemsUI, whose Setup and Show fill these in later. Arrange sizes the ball and high
 * energy cards; Build calls it once, and Setup calls it again when the duel's mode is known, so it
 * must stay repeatable.
 */
using System.Numerics;

namespace Vesk.Duel;

/// <summary>Fills a dark menu with the items that can be taken into a duel.</summary>
static class DuelItemsBuilder
{
    /// <summary>
    /// Three high energies with gaps of 24 fill the width exactly: 3 × 320 + 2 × 24 = 1008.
    /// </summary>
    const float Width = 1008, BallsHeight = 396, HighWidth = 320, HighHeight = 640;

    /// <summary>
    /// The order is that of the columns from left to right, as Arrange derives each place from the
    /// index.
    /// </summary>
    static readonly (DuelItem Kind, int Item, POWER_TYPE Power, string Dark)[] highs =
    [
        (DuelItem.RedHiEnergy, LocalItemUtility.RED_HIGH_ENERGY, POWER_TYPE.Red, "6B1219"),
        (DuelItem.BlueHiEnergy, LocalItemUtility.BLUE_HIGH_ENERGY, POWER_TYPE.Blue, "12357F"),
        (DuelItem.YellowHiEnergy, LocalItemUtility.YELLOW_HIGH_ENERGY, POWER_TYPE.Yellow, "7A5200")
    ];

    public static DuelItemsUI Build(MenuFrame frame, StadiumMenuItemUseBuyDialogs dialogs)
    {
        var page = Actor.WithRect("Items").On(frame.Sheet).Pin(Corner.Top, 0, 4, Width, 1436);
        var bag = frame.AddToHead(Ui.Stock(Draw.Icon(Icons.Bag, 60, Palette.TextOnDark, Palette.Turf400), "", 70));
        // DuelItemsUI writes the number in use with a colour tag, which would otherwise appear as
        // plain text.
        bag.Label.ReadsTags = true;
        // Only the booster gets its place here, as it never moves: 396 + 30 + 640 + 30 = 1096, and
        // 340 more reach the page's end at 1436.
        var cards = new Dictionary<DuelItem, DuelItemCard> { [DuelItem.EnergyBall] = Balls().On(page), [DuelItem.CPBooster] = Booster().On(page).At(0, 1096, Width, 340) };
        foreach (var (kind, item, power, dark) in highs) cards[kind] = High(item, power, dark).On(page);
        var items = page.Add(new DuelItemsUI { Cards = cards, Bag = bag, ItemBuyDialogs = dialogs });
        Arrange(items, hasBooster: true);
        return items;
    }

    /// <summary>Where boosters have no effect, the other items take up their space.</summary>
    public static void Arrange(DuelItemsUI items, bool hasBooster)
    {
        items.Cards[DuelItem.CPBooster].Actor.ActiveSelf = hasBooster;
        // Without boosters the cards end at 476 + 30 + 840 = 1346 rather than 1066.
        var (balls, high) = hasBooster ? (BallsHeight, HighHeight) : (476, 840);
        items.Cards[DuelItem.EnergyBall].At(0, 0, Width, balls);
        for (var i = 0; i < highs.Length; i++) items.Cards[highs[i].Kind].At(i * (HighWidth + 24), balls + 30, HighWidth, high);
    }

    static DuelItemCard Balls()
    {
        var (card, content) = Ground(Draw.SideCard(opponent: false), new(Width, BallsHeight));
        var picture = Ui.Picture(Draw.Disc(Icons.Ball, Palette.Chalk0, Palette.TextOnLight, 0)).On(content).At(48, 66, 264, 264);
        Ui.Text(TextStyles.Row.InOneLine() with { Size = 48 }, GameText.GetText("Label_Duel_EnergyBalls"), Palette.TextOnDark).On(content).At(360, 46, 540, 70);
        var count = Ui.Text(TextStyles.NumberL.Left() with { Size = 150, Wraps = false }, "").On(content).At(356, 112, 560, 160);
        return Card(card, LocalItemUtility.ENERGY_BALL, picture, count, Note().On(content).At(360, 278, 624, 92), Corner.TopRight);
    }

    static DuelItemCard High(int item, POWER_TYPE power, string dark)
    {
        var (card, content) = Ground(Draw.Flat(Fill.Down(Color.Hex(dark), Palette.Ink950), 30), new(HighWidth, HighHeight));
        var picture = Ui.Picture(Draw.EnergyCard(power, 1)).On(content).Pin(Corner.Top, 0, -50, 232, 232);
        Ui.Text(TextStyles.Tab.Centered() with { Size = 38, MinSize = 28, MaxLines = 2, LineHeight = 1 }, NameOf(item), Palette.TextOnDark).On(content).Pin(Corner.Top, 0, -296, 290, 84);
        var count = Ui.Text(TextStyles.NumberM with { Size = 72, Wraps = false }, "").On(content).Pin(Corner.Bottom, 0, 30, 290, 84);
        return Card(card, item, picture, count, Note(TextAlign.Center).On(content).Pin(Corner.Top, 0, -386, 284, 130), Corner.TopRight);
    }

    static DuelItemCard Booster()
    {
        var (card, content) = Ground(Draw.DarkCard(30), new(Width, 340));
        var picture = Ui.Picture(LoadAssetUtility.LoadItemIcon(LocalItemUtility.CP_BOOSTER)).On(content).Pin(Corner.Left, 42, 0, 220, 220);
        picture.KeepsAspect = true;
        Ui.Text(TextStyles.Row.InOneLine() with { Size = 48 }, NameOf(LocalItemUtility.CP_BOOSTER), Palette.TextOnDark).On(content).At(308, 66, 460, 70);
        // The plus takes up the 22 + 72 = 94 units at the right edge, so the number ends 28 before
        // it.
        var count = Ui.Text(TextStyles.NumberM.Right() with { Size = 72, Wraps = false }, "").On(content).Pin(Corner.Right, -122, 0, 180, 84);
        return Card(card, LocalItemUtility.CP_BOOSTER, picture, count, Note().On(content).At(308, 140, 440, 140), Corner.Right);
    }

    /// <summary>
    /// The content keeps its size in the middle of the card when Arrange enlarges the card. A high
    /// energy card that grows from 640 to 840 gains 100 above and below, and nothing in the content
    /// has to move.
    /// </summary>
    static (Image Card, Actor Content) Ground(Picture picture, Vector2 size)
    {
        var card = Ui.Picture(picture, takesTouches: true);
        return (card, Actor.WithRect("Content").On(card).Pin(Corner.Middle, 0, 0, size.X, size.Y));
    }

    static string NameOf(int item) => MasterDataManager.Instance?.GetItemMaster(item)?.Names.ToLString() ?? "";

    static Label Note(TextAlign align = TextAlign.Left) => Ui.Text(TextStyles.Body with { Size = 32, MinSize = 28, Align = align }, "", Palette.TextOnDarkSecond);

    static DuelItemCard Card(Image card, int item, Image picture, Label count, Label note, Vector2 plus)
    {
        // The plus is only a picture; the whole card is the button. It hangs on the card, not on
        // the content, so it keeps to the corner at any size.
        Ui.Picture(Draw.Disc(Icons.Plus, Palette.Chalk0, Palette.TextOnLight, 0)).On(card).Pin(plus, -22, plus == Corner.Right ? 0 : -22, 72, 72);
        var button = card.Actor.Add(new SimplePressButtonPane { Motion = { IsPunch = true, ClickScale = 1.03f } });
        return card.Actor.Add(new DuelItemCard { ItemId = item, Button = button, Picture = picture, Count = count, Note = note });
    }
}
