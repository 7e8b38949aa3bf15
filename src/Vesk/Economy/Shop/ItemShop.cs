namespace Vesk.Economy;

/// <summary>An offer: what it brings, what it costs, and how many of it each user can buy. It can be pressed anywhere.</summary>
sealed class ItemShop : Component
{
    const float PriceWidth = 232, OrHeight = 44;

    public required MD_ShopItemMaster Offer { get; init; }
    public required SimplePressButtonPane EntryButton { get; init; }

    /// <summary>The button with the price, which shows whether the user can afford it.</summary>
    public required Image Plate { get; init; }

    /// <summary>Whether the main price is in gold coins: only if there is none in silver, which everybody earns.</summary>
    bool IsPaid => Offer.FreeCoinPrice < 1;

    public static ItemShop Build(MD_ShopItemMaster offer)
    {
        var count = offer.ItemList is [{ } only] ? "×" + CountOf(only).Show() : "";
        var row = Ui.ItemRow(LoadAssetUtility.LoadShopItemIcon(offer.ShopItemId), count, offer.Names.ToLString(), offer.Descriptions.ToLString(), LimitOf(offer));
        var button = row.Actor.Add(new SimplePressButtonPane());
        row.Actor.Add(new CardFace { Card = row.Get<Image>()! });
        row.EndWidth = PriceWidth + 24;
        row.Wraps = true;

        var hasChoice = offer is { FreeCoinPrice: > 0, PaidCoinPrice: > 0 };
        var plate = Ui.Picture(null).On(row.End).Pin(Corner.Right, 6, hasChoice ? OrHeight / 2 : 0, PriceWidth, Draw.HeightOf(ButtonSize.Small));
        if (hasChoice) Gold(offer.PaidCoinPrice).On(row.End).Pin(Corner.Right, 6, -Draw.HeightOf(ButtonSize.Small) / 2, PriceWidth, OrHeight);
        var card = row.Actor.Add(new ItemShop { Offer = offer, EntryButton = button, Plate = plate });
        card.ShowPrice();
        return card;
    }

    /// <summary>To be repeated when the purse changes. Offers that cost too much can still be opened.</summary>
    public void ShowPrice()
    {
        var purse = WorldManager.Instance!;
        var price = IsPaid ? Offer.PaidCoinPrice : Offer.FreeCoinPrice;
        var canPay = purse.GetUserTotalCoinFree() >= Offer.FreeCoinPrice && Offer.FreeCoinPrice > 0 || purse.GetUserTotalCoinPaid() >= Offer.PaidCoinPrice && Offer.PaidCoinPrice > 0;
        Plate.Picture = Draw.Button(canPay ? ButtonKind.Primary : ButtonKind.Row, ButtonSize.Small);
        foreach (var old in Plate.Actor.Children.ToArray()) old.Destroy();
        var line = DialogParts.Price(IsPaid, price, 46, canPay ? Palette.TextOnTurf : Palette.Flare500).Line;
        line.SetParent(Plate.Actor);
        line.Pin(Corner.Middle, 0, Draw.LipOf(ButtonSize.Small) / 2, PriceWidth - 24, 52);
    }

    /// <summary>The limit as it is set, whatever the user has bought. A daily limit comes before a permanent one.</summary>
    static string LimitOf(MD_ShopItemMaster offer) =>
        offer.DailyLimit > 0 ? GameText.GetText("Label_Shop_DailyLimit", offer.DailyLimit)
        : offer.AccountLimit > 0 ? GameText.GetText("Label_Shop_Limit", offer.AccountLimit)
        : "";

    static Actor Gold(int price)
    {
        var (line, _) = DialogParts.Price(paid: true, price, 34, Palette.TextOnLightSecond);
        var or = Ui.Text(TextStyles.Caption with { Wraps = false }, GameText.GetText("Label_Shop_Or"), Palette.TextOnLightSecond).On(line);
        or.Actor.Add(new ContentFitter { FitsWidth = true });
        or.Actor.SiblingIndex = 0;
        return line;
    }

    /// <summary>How many items, or how much more room.</summary>
    static int CountOf(ItemNumberValue item) =>
        MasterDataManager.Instance!.GetItemMaster(item.ItemId) is { ItemType: ITEM_TYPE.BagExtension or ITEM_TYPE.MyfriendExtension or ITEM_TYPE.MyteamExtension, ItemValue.Count: > 0 and var room }
            ? room * item.Number
            : item.Number;
}
