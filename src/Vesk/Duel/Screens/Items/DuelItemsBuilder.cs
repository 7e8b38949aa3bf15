namespace Vesk.Duel;

/// <summary>Builds the page of items for dark screens, 1008 wide and 1390 high.</summary>
static class DuelItemsBuilder
{
    public const float Width = 1008, Height = 1390;

    static readonly (DuelItem Kind, POWER_TYPE Power, string Dark)[] highs =
        [(DuelItem.RedHiEnergy, POWER_TYPE.Red, "6B1219"), (DuelItem.BlueHiEnergy, POWER_TYPE.Blue, "12357F"), (DuelItem.YellowHiEnergy, POWER_TYPE.Yellow, "7A5200")];

    public static DuelItemsUI Build(StadiumMenuItemUseBuyDialogs dialogs)
    {
        var page = Actor.WithRect("Items", rect => rect.SizeDelta = new(Width, Height));
        var bag = Ui.Picture(Draw.DarkCard(30)).On(page).At(0, 0, Width, 116);
        Ui.Icon(Icons.Bag, 60, Palette.TextOnDark, Palette.Turf400).On(bag).Pin(Corner.Left, 36);
        var gauge = Ui.Gauge(0, 1, GameText.GetText("Label_Duel_Bag"), onDark: true).On(bag).Fill(120, 12, 130, 22);
        var plus = Ui.RoundButton(Icons.Plus, size: 72).On(bag).Pin(Corner.Right, -20);
        var cards = new Dictionary<DuelItem, DuelItemCard> { [DuelItem.EnergyBall] = Balls().On(page).At(0, 146, Width, 396) };
        for (var i = 0; i < highs.Length; i++) cards[highs[i].Kind] = High(highs[i].Power, highs[i].Dark).On(page).At(i * 344, 572, 320, 516);
        cards[DuelItem.CPBooster] = Booster().On(page).At(0, 1118, Width, 260);
        return page.Add(new DuelItemsUI { Cards = cards, Bag = gauge, BagPlusButton = plus, ItemBuyDialogs = dialogs });
    }

    static DuelItemCard Balls()
    {
        var card = Ui.Picture(Draw.SideCard(opponent: false), takesTouches: true);
        Ui.Picture(Draw.Disc(Icons.Ball, Palette.Chalk0, Palette.TextOnLight, 0)).On(card).Pin(Corner.Left, 50, 0, 256, 256);
        Ui.Text(TextStyles.Row.Left().InOneLine() with { Size = 48 }, GameText.GetText("Label_Duel_EnergyBalls"), Palette.TextOnDark).On(card).At(358, 68, 520, 70);
        var few = Ui.Text(TextStyles.Caption.Left().InOneLine(), GameText.GetText("Label_Duel_FewBalls", DuelItemsUI.MostOfRound), Palette.TextOnDarkDanger).On(card).At(358, 314, 610, 50);
        return Card(card, Ui.Text(TextStyles.NumberL.Left() with { Size = 150, Wraps = false }, "", Palette.TextOnDark).On(card).At(354, 150, 560, 170), few: few);
    }

    static DuelItemCard High(POWER_TYPE power, string dark)
    {
        var card = Ui.Picture(Draw.Flat(Fill.Down(Color.Hex(dark), Palette.Ink950), 30), takesTouches: true);
        Ui.Picture(Draw.EnergyCard(power, 1)).On(card).Pin(Corner.Top, 0, -72, 232, 232);
        Ui.Text(TextStyles.Caption.Centered().InOneLine(), GameText.GetText("Label_Duel_HighEnergy"), Palette.TextOnDark).On(card).Pin(Corner.Bottom, 0, 136, 290, 50);
        return Card(card, Ui.Text(TextStyles.NumberM with { Size = 72, Wraps = false }, "", Palette.TextOnDark).On(card).Pin(Corner.Bottom, 0, 46, 290, 84));
    }

    static DuelItemCard Booster()
    {
        var card = Ui.Picture(Draw.DarkCard(30), takesTouches: true);
        var icon = Ui.Picture(LoadAssetUtility.LoadItemIcon("Icon_CpBooster")).On(card).Pin(Corner.Left, 36, 0, 176, 176);
        icon.KeepsAspect = true;
        Ui.Text(TextStyles.Row.Left().InOneLine() with { Size = 48 }, GameText.GetText("Label_Duel_CpBooster"), Palette.TextOnDark).On(card).At(246, 80, 460, 100);
        return Card(card, Ui.Text(TextStyles.NumberM.Right() with { Size = 62, Wraps = false }, "", Palette.TextOnDark).On(card).Pin(Corner.Right, -120, 0, 220, 84), Corner.Right);
    }

    static DuelItemCard Card(Image card, Label count, System.Numerics.Vector2? plus = null, Label? few = null)
    {
        var mark = Ui.Picture(Draw.Disc(Icons.Plus, Palette.Chalk0, Palette.TextOnLight, 0)).On(card);
        if (plus is { } place) mark.Pin(place, -24, 0, 72, 72);
        else mark.Pin(Corner.TopRight, -22, -22, 72, 72);
        var button = card.Actor.Add(new SimplePressButtonPane { SEName = "01", IsPunch = true, ClickScale = new(1.03f) });
        return card.Actor.Add(new DuelItemCard { Button = button, Count = count, FewLeft = few });
    }
}
