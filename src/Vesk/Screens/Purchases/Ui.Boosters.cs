/*
 * Builds two pieces for boosters: a row of equally wide size toggles, and a list strip with name,
 * bonus and buttons. Both are only laid out here. The toggles are returned beside their row so the
 * caller can reach them, and the strip's parts are handed to a component that is added to the
 * strip itself.
 */
namespace Vesk;

public static partial class Ui
{
    /// <summary>The sizes of a booster side by side in a dialog.</summary>
    internal static (Actor Row, BuyCheckInBoosterToggle[] Toggles) BoosterToggles(float width, IReadOnlyList<MD_ShopItemMaster> sizes)
    {
        const float gap = 12;
        var toggles = sizes.Select(size => BoosterToggle(size.ShopItemValue?.SizeId ?? default)).ToArray();
        // The gaps come off before the division, so the row fills the width: three toggles in 872
        // get (872 - 24) / 3, about 282.7 each. The list needs at least one size, or this divides
        // by zero.
        return (Grid((width - gap * (toggles.Length - 1)) / toggles.Length, 124, gap, toggles.Length, toggles), toggles);
    }

    /// <summary>For lists in dialogs: 872 x 160.</summary>
    public static ItemCheckinBoosterWindow CheckinBooster()
    {
        const float left = 180, buttonWidth = 268;
        var strip = Picture(Draw.Strip());
        strip.Rect.SizeDelta = new(872, 160);
        var tile = PassiveTile(null, "", 120, 46).On(strip).Pin(Corner.Left, 20);
        var plus = RoundButton(Icons.Plus, RoundButtonKind.Light, 48).On(strip).Pin(Corner.TopLeft, 112, -4);
        var name = Marquee(TextStyles.Row with { Size = 40 }, "").On(strip).Fill(left, 24, buttonWidth + 36, 82);
        var bonus = IconText(Draw.Coin(paid: false), "", TextStyles.Chip with { Size = 40 }, iconSize: 40).On(strip).Pin(Corner.TopLeft, left, -84, 300, 50);
        var use = Button(ButtonKind.Primary, ButtonSize.Medium, GameText.GetText("Word_Use")).On(strip).Pin(Corner.Right, -20, 0, buttonWidth, 98);
        // Has the same place and size as the use button, so the two cover each other when both are
        // active.
        var buy = Button(ButtonKind.Secondary, ButtonSize.Medium, "").On(strip).Pin(Corner.Right, -20, 0, buttonWidth, 98);
        var (price, amount) = DialogParts.Price(paid: false, 0, 46);
        price.SetParent(buy.Face().Content);
        price.Pin(Corner.Middle);
        // The coin is taken as the first Image under the price, so an image put in front of it
        // there would be picked instead.
        return strip.Actor.Add(new ItemCheckinBoosterWindow
        {
            Tile = tile,
            NameText = name,
            CheckinBonusValue = bonus,
            UseButton = use,
            PriceButton = buy,
            Coin = price.AllInChildren<Image>().First(),
            Price = amount,
            PlusButton = plus
        });
    }
}
