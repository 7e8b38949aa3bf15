namespace Vesk;

/// <content>From an offer to the bag: choose how many and which coins, check, pay.</content>
public sealed partial class StadiumMenuItemUseBuyDialogs
{
    const int MostAtOnce = 999;

    /// <summary>Sells any number of one item.</summary>
    /// <returns>Whether the user has bought it.</returns>
    public Task<bool> OpenItemBuyDialog(int shopItemID, BuyPlace place) => Serve(() => Purchase(shopItemID, place, isSet: false));

    /// <summary>Sells one set of items.</summary>
    /// <returns>Whether the user has bought it.</returns>
    public Task<bool> OpenSingleBuyDialog(int shopItemID, BuyPlace place) => Serve(() => Purchase(shopItemID, place, isSet: true));

    /// <summary>If the bag is too small, leads to a larger one, and back to the same offer.</summary>
    async Task<bool> Purchase(int shopItemID, BuyPlace place, bool isSet)
    {
        if (Tables.GetShopItemMaster(shopItemID) is not { } offer)
        {
            await Tell(GameText.GetText("Label_Shop_Refused"));
            return false;
        }
        while (await Ask(null, (Action<Order?> answer) => OfferDialog(offer, isSet, answer)) is { } order)
        {
            if (order.ItemCount > World.UserInfomation.ItemBox.FreeRoom) await EnlargeBag(order.ItemCount);
            else if (await CheckOut(order, place) is { } isBought) return isBought;
        }
        return false;
    }

    internal static Dialog OfferDialog(MD_ShopItemMaster offer, bool isSet, Action<Order?> answer)
    {
        // The server enforces the limits of an offer.
        var most = isSet ? 1 : Math.Clamp(World.UserInfomation.ItemBox.FreeRoom, 1, MostAtOnce);
        var (prices, showTotals) = PriceButtons(offer, most > 1, answer);
        var things = Order.ItemCountOf(offer);
        if (isSet) return Ui.ItemDialog(IconOf(offer), "", NameOf(offer), Description(offer), prices);

        var (strip, count) = DialogParts.Count(1, most);
        count.Changed = showTotals;
        return Ui.ItemDialog(IconOf(offer), things > 1 ? "×" + things.Show() : "", NameOf(offer), Description(offer), DialogParts.Stack(36, strip, prices));
    }

    /// <summary>A button for each kind of coin, with the total and, where there can be several, the price of one.</summary>
    static (Actor Row, Action<int> ShowTotals) PriceButtons(MD_ShopItemMaster offer, bool hasSeveral, Action<Order?> answer)
    {
        var count = 1;
        var ones = new[] { COIN_TYPE.Free, COIN_TYPE.Paid }.Select(coin => new Order(offer, 1, coin)).ToArray();
        var buttons = ones.Select(one => PriceButton(one, hasSeveral, () => answer(one with { Count = count }))).ToArray();
        var row = Ui.Grid((DialogParts.Width - PriceGap) / 2, PriceHeight, PriceGap, 2, [.. buttons.Select(button => button.Button)]);
        // With several to buy, the arrow keys change the number.
        if (!hasSeveral) row.Add(new ArrowKeys());
        return (row, chosen =>
        {
            count = chosen;
            for (var i = 0; i < ones.Length; i++) buttons[i].Total.Text = (ones[i] with { Count = count }).Price.Show();
        }
        );
    }

    static string Description(MD_ShopItemMaster offer) => TextTags.Literal(offer.Descriptions.ToLString());

    static Picture? IconOf(MD_ShopItemMaster offer) => LoadAssetUtility.LoadShopItemIcon(offer.ShopItemId);
}
