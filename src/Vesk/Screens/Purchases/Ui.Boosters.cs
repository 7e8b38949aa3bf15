namespace Vesk;

public static partial class Ui
{
    /// <summary>The sizes of a booster side by side in a dialog.</summary>
    internal static (Actor Row, BuyCheckInBoosterToggle[] Toggles) BoosterToggles(IReadOnlyList<MD_ShopItemMaster> sizes)
    {
        const float gap = 12;
        var toggles = sizes.Select(size => BoosterToggle(size.ShopItemValue?.SizeId ?? default)).ToArray();
        // The numbers stand below the toggles.
        var row = Actor.WithRect("Sizes", rect => rect.SizeDelta = new(DialogParts.Width, 152));
        Grid((DialogParts.Width - gap * (toggles.Length - 1)) / toggles.Length, 104, gap, toggles.Length, toggles).On(row).Get<GridLayout>()!.Across(0, 104, 0);
        return (row, toggles);
    }

    /// <summary>For lists in dialogs: 916 x 212.</summary>
    public static ItemCheckinBoosterWindow CheckinBooster()
    {
        const float left = 196, buttonWidth = 220;
        var strip = Picture(Draw.Strip());
        strip.Rect.SizeDelta = new(916, 212);
        var tile = PassiveTile(null, "", 152, 52).On(strip).Pin(Corner.Left, 20);
        var name = Marquee(TextStyles.Row, "").On(strip).Fill(left, 16, buttonWidth + 36, 140);
        var bonus = IconText(Draw.Coin(paid: false), "", TextStyles.Chip with { Size = 38 }, iconSize: 40).On(strip).Pin(Corner.TopLeft, left, -78, 300, 48);
        var line = InLine(10).On(strip);
        var sizes = new BoosterSize[5];
        for (var i = 0; i < sizes.Length; i++)
        {
            var plate = Picture(null).On(line);
            plate.Rect.SizeDelta = new(70, 50);
            sizes[i] = plate.Actor.Add(new BoosterSize { Plate = plate, Label = Text(TextStyles.Chip with { Size = 32 }, "").On(plate).Fill() });
        }
        line.Pin(Corner.BottomLeft, left, 18, 390, 50);
        var select = Button(ButtonKind.Primary, ButtonSize.Small, GameText.GetText("Word_Select")).On(strip).Pin(Corner.TopRight, -18, -18, buttonWidth, 78);
        var buy = Button(ButtonKind.Secondary, ButtonSize.Small, GameText.GetText("Word_Buy")).On(strip).Pin(Corner.BottomRight, -18, 18, buttonWidth, 78);
        return strip.Actor.Add(new ItemCheckinBoosterWindow
        {
            Tile = tile,
            NameText = name,
            CheckinBonusValue = bonus,
            Sizes = sizes,
            SelectButton = select,
            BuyButton = buy
        });
    }
}
