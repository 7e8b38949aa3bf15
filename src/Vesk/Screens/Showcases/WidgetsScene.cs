/*
 * Lays out samples of small widgets in four bands down one page: items and names, choices, gauges,
 * and a dark panel. Build calls one method for each band, and each places its widgets at fixed
 * coordinates, so a band that grows must be kept clear of the next by hand. The bands share
 * nothing but the page. Most samples are set once; the colour strip also follows the user through
 * a callback, and the duel gauge is filled by two tweens.
 */
namespace Vesk;

/// <summary>Small things that many screens are made of.</summary>
public sealed class WidgetsScene : ShowcasePage
{
    public override string Name => "Widgets";

    protected override void Build(Actor page)
    {
        Items(page);
        Choices(page);
        Gauges(page);
        Dark(page);
    }

    static void Items(Actor page)
    {
        Ui.Section("Items, prices, names").On(page).At(30, 30);
        (string Icon, int Count, int Used)[] items = [("Icon_EnergyBall", 0, 0), ("Icon_HighEnergyRed", 7, 0), ("Icon_HighEnergyBlue", 120, 3), ("Icon_MovingCandy", 9999, 0)];
        for (var i = 0; i < items.Length; i++)
        {
            var icon = Ui.ItemIcon().On(page).At(44 + i * 210, 116);
            icon.Tile.Picture.Picture = Assets.Load<Picture>("ItemIcon/" + items[i].Icon);
            icon.ChangeItemCnt(items[i].Count);
            icon.SetUseCount(items[i].Used);
        }
        Ui.IconText(Draw.Coin(paid: true), "1,850").On(page).At(890, 124);
        Ui.IconText(Draw.Coin(paid: false), "24,600").On(page).At(890, 192);
        Ui.StringNumber("", 6740, "SP", TextStyles.Chip with { Size = 50 }).On(page).At(890, 258);

        var names = new[] { "Friederike-Charlotte von Oppenheimer-Schwarzenberg", "緑町三丁目ふれあい運動公園スタジアム", "Mika" };
        for (var i = 0; i < names.Length; i++)
        {
            // Cards 316 wide every 338 start at 44, 382 and 720, which leaves gaps of 22 and ends
            // the last one at 1036.
            var card = Ui.Card(316, 96).On(page).At(44 + i * 338, 336);
            var name = Ui.Marquee(TextStyles.Row, names[i], isCentered: true).On(card).Fill(24, 0, 24);
            name.ScrollStart();
        }
    }

    static void Choices(Actor page)
    {
        Ui.Section("Choices").On(page).At(30, 462);
        var dropdown = Ui.Dropdown("50", "100", "200", "500", "1,000", "Ein sehr langer Eintrag, der nicht passt", "すべて").On(page).At(44, 544, 400);
        dropdown.Value = 1;
        var sizes = Ui.Group("Sizes");
        sizes.SetParent(page);
        sizes.At(476, 544, 480, 104);
        foreach (var size in new[] { ITEM_SIZE_ID.S, ITEM_SIZE_ID.M, ITEM_SIZE_ID.L })
        {
            // The place comes from the number of the enum value, not from the loop: 1 lands at the
            // left edge, 2 at 154, 3 at 308. The first argument of Set follows it too, as 0, 4 and
            // 8.
            var toggle = Ui.BoosterToggle(size).On(sizes).At(((int)size - 1) * 154, 0);
            toggle.Set((int)size * 4 - 4, size == ITEM_SIZE_ID.M, () => { });
        }

        int[] colors = [0x14100E, 0x33241B, 0x8A3B1E, 0xD2401C, 0xD9A441, 0xE6C988, 0x4A5A8A, 0xFFFFFF];
        var chips = Array.ConvertAll(colors, _ => Ui.ColorParts());
        // The chips' own callbacks do nothing; which one is chosen is decided by Choose alone.
        for (var i = 0; i < chips.Length; i++) chips[i].Setup(colors[i], () => { });
        var strip = Ui.ChoiceStrip(116, 14, chips).On(page).At(0, 694, 1080, 150);
        strip.Pages.OnTurn = Choose;
        strip.Pages.ScrollImmediate(3, -1);
        // Marks the starting chip directly, so that this doesn't depend on the immediate scroll
        // reporting a turn. The index has to match the one scrolled to.
        Choose(3);

        void Choose(int color)
        {
            // Goes through all chips, so the one chosen before is cleared in the same pass. An
            // index outside the array would leave none chosen.
            for (var i = 0; i < chips.Length; i++) chips[i].IsChosen = i == color;
        }
    }

    static void Gauges(Actor page)
    {
        var card = Ui.Card(700, 400).On(page).At(44, 856);
        Ui.Section("Check-ins").On(card).At(24, 24);
        Ui.LevelStep(12).On(card).Pin(Corner.TopRight, -30, -26);
        var total = Ui.CheckinCountGauge("Total").On(card).At(36, 110, 628);
        (total.NextCheckinCount, total.NowCheckinCount) = (2000, 1240);
        var week = Ui.CheckinCountGauge("This week").On(card).At(36, 222, 628);
        (week.NextCheckinCount, week.NowCheckinCount, week.KeepCount) = (120, 86, 60);
        Ui.Text(TextStyles.Caption.Centered(), "60 keep level 12", Palette.TextOnLightSecond).On(card).At(36, 324, 628, 44);

        var rings = Ui.Card(268, 400).On(page).At(768, 856);
        // The three shares add up to 100, as do those of the wide rings in the dark panel.
        Ui.CircleParameter().On(rings).Pin(Corner.Middle).Setup(46, 32, 22);
    }

    static void Dark(Actor page)
    {
        var dark = Ui.Picture(Draw.MenuFrame()).On(page).At(0, 1290, 1080, 630);
        Ui.StringNumber("CP", 3126, style: TextStyles.NumberL, color: Palette.TextOnDark).On(dark).At(52, 252);
        Ui.CircleParameter(onDark: true, isWide: true).On(dark).At(700, 72).Setup(30, 26, 44);

        var duel = Ui.DoubleGauge().On(dark).At(70, 422);
        duel.SetBaseCP(6128, 4705, 0);
        duel.SetBoostCP(1200, 0, 0);
        Tweens.Value(duel, () => duel.GaugeFillAmount, value => duel.GaugeFillAmount = value, 1, 0.8f).Ease(Ease.OutCubic);
        // The delay equals the length of the tween above, so the boost starts to fill when the
        // base is full, and both are done after 1.2. Changing one length means changing the other.
        Tweens.Value(duel, () => duel.BoostFillAmount, value => duel.BoostFillAmount = value, 1, 0.4f).Delay(0.8f);
    }
}
