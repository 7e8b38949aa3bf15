namespace Vesk.Economy;

/// <summary>An offer: what it brings, what it costs, and how many more the user may buy. Pressed as a whole.</summary>
sealed class ItemShop : Component
{
    const float PriceWidth = 216;

    public required MD_ShopItemMaster Offer { get; init; }
    public required SimplePressButtonPane EntryButton { get; init; }
    public required Row Row { get; init; }

    public static ItemShop Build(MD_ShopItemMaster offer)
    {
        var count = offer.ItemList is [{ } only] ? "×" + CountOf(only).Show() : "";
        var row = Ui.ItemRow(LoadAssetUtility.LoadShopItemIcon(offer.ShopItemId), count, offer.Names.ToLString(), offer.Descriptions.ToLString());
        var button = row.Actor.Add(new SimplePressButtonPane { SEName = "01" });
        row.Actor.Add(new CardFace { Card = row.Get<Image>()! });

        var plate = Ui.Picture(Draw.Button(ButtonKind.Primary, ButtonSize.Small)).On(row.End).Pin(Corner.Right, 6, 0, PriceWidth, Draw.HeightOf(ButtonSize.Small));
        var isPaid = offer.PaidCoinPrice > 0;
        var price = DialogParts.Price(isPaid, isPaid ? offer.PaidCoinPrice : offer.FreeCoinPrice, 46, Palette.TextOnTurf).Line;
        price.SetParent(plate.Actor);
        price.Pin(Corner.Middle, 0, Draw.LipOf(ButtonSize.Small) / 2);
        row.EndWidth = PriceWidth + 24;
        row.Wraps = true;
        return row.Actor.Add(new ItemShop { Offer = offer, EntryButton = button, Row = row });
    }

    /// <summary>A limit for each day counts before one for ever.</summary>
    /// <param name="bought">What the server says of limited offers.</param>
    public void ShowLimit(LimitationItemShoppingValue? bought)
    {
        var (limit, used, text) = Offer.DailyLimit > 0
            ? (Offer.DailyLimit, bought?.DailyCount ?? 0, "Label_Shop_LeftToday")
            : (Offer.AccountLimit, bought?.AccountCount ?? 0, "Label_Shop_Left");
        if (limit < 1) return;
        Row.Note!.Text = limit > used ? GameText.GetText(text, (limit - used).Show()) : GameText.GetText("Label_Shop_SoldOut");
        Row.Arrange();
    }

    /// <summary>Of more room: how much more.</summary>
    static int CountOf(ItemNumberValue item) =>
        MasterDataManager.Instance!.GetItemMaster(item.ItemId) is { ItemType: ITEM_TYPE.BagExtension or ITEM_TYPE.MyfriendExtension or ITEM_TYPE.MyteamExtension, ItemValue.Count: > 0 and var room }
            ? room * item.Number
            : item.Number;
}
