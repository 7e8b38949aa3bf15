namespace Vesk.Economy;

/// <summary>An offer: what it brings, what it costs, and how many more the user may buy. Pressed as a whole.</summary>
sealed class ItemShop : Component
{
    const float PriceWidth = 232, OrHeight = 44;

    LimitationItemShoppingValue? bought;

    public required MD_ShopItemMaster Offer { get; init; }
    public required SimplePressButtonPane EntryButton { get; init; }
    public required Row Row { get; init; }

    /// <summary>The button with the price, which looks as the user's purse allows.</summary>
    public required Image Plate { get; init; }

    /// <summary>The other way to pay, if there is one.</summary>
    public required Actor? GoldLine { get; init; }

    /// <summary>How many more the user may buy.</summary>
    public int Left
    {
        get
        {
            var left = int.MaxValue;
            if (Offer.DailyLimit > 0) left = Offer.DailyLimit - (bought?.DailyCount ?? 0);
            if (Offer.AccountLimit > 0) left = Math.Min(left, Offer.AccountLimit - (bought?.AccountCount ?? 0));
            return Math.Max(0, left);
        }
    }

    /// <summary>Silver coins are what everybody earns, so their price comes first.</summary>
    bool IsPaid => Offer.FreeCoinPrice < 1;

    public static ItemShop Build(MD_ShopItemMaster offer)
    {
        var count = offer.ItemList is [{ } only] ? "×" + CountOf(only).Show() : "";
        var row = Ui.ItemRow(LoadAssetUtility.LoadShopItemIcon(offer.ShopItemId), count, offer.Names.ToLString(), offer.Descriptions.ToLString());
        var button = row.Actor.Add(new SimplePressButtonPane());
        row.Actor.Add(new CardFace { Card = row.Get<Image>()! });
        row.EndWidth = PriceWidth + 24;
        row.Wraps = true;

        var hasChoice = offer is { FreeCoinPrice: > 0, PaidCoinPrice: > 0 };
        var plate = Ui.Picture(null).On(row.End).Pin(Corner.Right, 6, hasChoice ? OrHeight / 2 : 0, PriceWidth, Draw.HeightOf(ButtonSize.Small));
        var gold = hasChoice ? Gold(offer.PaidCoinPrice) : null;
        gold?.On(row.End).Pin(Corner.Right, 6, -Draw.HeightOf(ButtonSize.Small) / 2, PriceWidth, OrHeight);
        var card = row.Actor.Add(new ItemShop { Offer = offer, EntryButton = button, Row = row, Plate = plate, GoldLine = gold });
        card.ShowPrice();
        return card;
    }

    /// <summary>A limit for each day counts before one for ever.</summary>
    /// <param name="sofar">What the server says of limited offers.</param>
    public void ShowLimit(LimitationItemShoppingValue? sofar)
    {
        bought = sofar;
        ShowPrice();
        if (Left == int.MaxValue) return;
        Row.Note!.Text = Left > 0 ? GameText.GetText(Offer.DailyLimit > 0 ? "Label_Shop_LeftToday" : "Label_Shop_Left", Left.Show()) : "";
        Row.Arrange();
    }

    /// <summary>Also after the purse has changed. What costs too much may still be looked at; what is sold out may not.</summary>
    public void ShowPrice()
    {
        var purse = WorldManager.Instance!;
        var price = IsPaid ? Offer.PaidCoinPrice : Offer.FreeCoinPrice;
        var canPay = purse.GetUserTotalCoinFree() >= Offer.FreeCoinPrice && Offer.FreeCoinPrice > 0 || purse.GetUserTotalCoinPaid() >= Offer.PaidCoinPrice && Offer.PaidCoinPrice > 0;
        EntryButton.Interactable = Left > 0;
        GoldLine?.ActiveSelf = Left > 0;
        Plate.Picture = Draw.Button(Left < 1 ? ButtonKind.Disabled : canPay ? ButtonKind.Primary : ButtonKind.Row, ButtonSize.Small);
        foreach (var old in Plate.Actor.Children.ToArray()) old.Destroy();
        var content = Left < 1
            ? Ui.Text(TextStyles.Tab.InOneLine() with { Size = 34 }, GameText.GetText("Label_Shop_SoldOut"), Palette.TextDisabled).Actor
            : DialogParts.Price(IsPaid, price, 46, canPay ? Palette.TextOnTurf : Palette.Flare500).Line;
        content.SetParent(Plate.Actor);
        content.Pin(Corner.Middle, 0, Draw.LipOf(ButtonSize.Small) / 2, PriceWidth - 24, 52);
    }

    static Actor Gold(int price)
    {
        var (line, _) = DialogParts.Price(paid: true, price, 34, Palette.TextOnLightSecond);
        var or = Ui.Text(TextStyles.Caption with { Wraps = false }, GameText.GetText("Label_Shop_Or"), Palette.TextOnLightSecond).On(line);
        or.Actor.Add(new ContentFitter { FitsWidth = true });
        or.Actor.SiblingIndex = 0;
        return line;
    }

    /// <summary>Of more room: how much more.</summary>
    static int CountOf(ItemNumberValue item) =>
        MasterDataManager.Instance!.GetItemMaster(item.ItemId) is { ItemType: ITEM_TYPE.BagExtension or ITEM_TYPE.MyfriendExtension or ITEM_TYPE.MyteamExtension, ItemValue.Count: > 0 and var room }
            ? room * item.Number
            : item.Number;
}
