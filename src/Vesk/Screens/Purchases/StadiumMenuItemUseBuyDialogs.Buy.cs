namespace Vesk;

/// <content>From an offer to the bag: choose how many and which coins, check, pay.</content>
public sealed partial class StadiumMenuItemUseBuyDialogs
{
    const int MostAtOnce = 999;

    /// <summary>As many as the user wants of one thing.</summary>
    /// <param name="left">How many of a limited offer he may still buy.</param>
    /// <returns>Whether he has bought it.</returns>
    public Task<bool> OpenItemBuyDialog(int shopItemID, BuyPlace place, int left = MostAtOnce) => Serve(() => Sell(shopItemID, place, isSet: false, left));

    /// <summary>One set of things.</summary>
    /// <returns>Whether he has bought it.</returns>
    public Task<bool> OpenSingleBuyDialog(int shopItemID, BuyPlace place) => Serve(() => Sell(shopItemID, place, isSet: true));

    async Task<bool> Sell(int shopItemID, BuyPlace place, bool isSet, int left = MostAtOnce)
    {
        if (Tables.GetShopItemMaster(shopItemID) is not { } offer)
        {
            await Tell("Label_Shop_Refused");
            return false;
        }
        return await Sell(place, answer => OfferDialog(offer, isSet, answer, left));
    }

    /// <summary>A bag that is too small leads to a larger one, and back to the same offer.</summary>
    async Task<bool> Sell(BuyPlace place, Func<Action<Order?>, Dialog> build)
    {
        while (await Ask(null, build) is { } order)
        {
            if (order.Things > World.UserInfomation.ItemBox.FreeRoom) await EnlargeBag(order.Things);
            else if (await CheckOut(order, place) is { } isBought) return isBought;
        }
        return false;
    }

    internal static Dialog OfferDialog(MD_ShopItemMaster offer, bool isSet, Action<Order?> answer, int left = MostAtOnce)
    {
        var most = isSet ? 1 : Math.Clamp(left, 1, MostOf(offer));
        var (prices, showTotals) = PriceButtons(offer, most > 1, answer);
        var things = Order.ThingsOf(offer);
        if (isSet) return Ui.ItemDialog(IconOf(offer), "", NameOf(offer), Description(offer), prices);

        var (strip, count) = DialogParts.Count(1, most);
        count.Changed = showTotals;
        return Ui.ItemDialog(IconOf(offer), things > 1 ? "×" + things.Show() : "", NameOf(offer), Description(offer), DialogParts.Stack(36, strip, prices));
    }

    /// <summary>What the server would always refuse can't be chosen.</summary>
    static int MostOf(MD_ShopItemMaster offer)
    {
        var most = Math.Min(MostAtOnce, World.UserInfomation.ItemBox.FreeRoom);
        foreach (var limit in new[] { offer.DailyLimit, offer.AccountLimit })
            if (limit > 0) most = Math.Min(most, limit);
        return Math.Max(1, most);
    }

    /// <summary>A button for each kind of coin that buys it, with the total and, where there can be several, the price of one.</summary>
    static (Actor Row, Action<int> ShowTotals) PriceButtons(MD_ShopItemMaster offer, bool hasSeveral, Action<Order?> answer)
    {
        var count = 1;
        var coins = CoinsFor(offer);
        var buttons = coins.Select(coin => PriceButton(new Order(offer, 1, coin), hasSeveral, () => answer(new(offer, count, coin)))).ToArray();
        var columns = Math.Max(1, coins.Length);
        var width = (DialogParts.Width - PriceGap * (columns - 1)) / columns;
        var row = Ui.Grid(width, PriceHeight, PriceGap, columns, [.. buttons.Select(button => button.Button)]);
        // Where several can be bought, the arrows count.
        if (!hasSeveral) row.Add(new ArrowKeys());
        return (row, chosen =>
        {
            count = chosen;
            for (var i = 0; i < coins.Length; i++) buttons[i].Total.Text = new Order(offer, count, coins[i]).Price.Show();
        }
        );
    }

    static COIN_TYPE[] CoinsFor(MD_ShopItemMaster offer) => [.. new[] { COIN_TYPE.Free, COIN_TYPE.Paid }.Where(coin => new Order(offer, 1, coin).Price > 0)];

    static string Description(MD_ShopItemMaster offer) => TextTags.Literal(offer.Descriptions.ToLString());

    static Picture? IconOf(MD_ShopItemMaster offer) => LoadAssetUtility.LoadShopItemIcon(offer.ShopItemId);
}
