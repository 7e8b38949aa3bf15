namespace Vesk;

/// <content>More room for items, teammates and teams. It is always sold in the global shop.</content>
public sealed partial class StadiumMenuItemUseBuyDialogs
{
    /// <summary>In place of an offer.</summary>
    const int ToBag = -1;

    /// <returns>Whether the room has grown.</returns>
    public Task<bool> OpenExtensionItemBuyDialog(int shopItemID, ExtensionType type) => Serve(() => Extend(shopItemID, type));

    /// <summary>Room for more teammates.</summary>
    /// <inheritdoc cref="OpenExtensionItemBuyDialog"/>
    public Task<bool> OpenFriendExtensionDialog()
    {
        var locker = Tables.ItemMasterList.First(item => item.ItemType == ITEM_TYPE.MyfriendExtension);
        return OpenExtensionItemBuyDialog(Tables.GetShopItemIDByItemID(locker.ItemId), ExtensionType.Friend);
    }

    /// <summary>All that makes the bag larger.</summary>
    /// <inheritdoc cref="OpenExtensionItemBuyDialog"/>
    public Task<bool> OpenBagExtensionItemChoiceDialog() => Serve(() => EnlargeBag());

    /// <summary>Nothing more fits: a larger bag, or fewer things in it.</summary>
    /// <returns>False if the user leaves.</returns>
    public Task<bool> OpenMakeRoomDialog() => Serve(MakeRoom);

    async Task<bool> Extend(int shopItemID, ExtensionType type)
    {
        if (Tables.GetShopItemMaster(shopItemID) is not { } offer)
        {
            await Tell("Label_Shop_Refused");
            return false;
        }
        if (!Room.Of(type).CanGrow(type, StepOf(offer)))
        {
            await Tell(Room.Of(type).CantGrow);
            return false;
        }
        while (await Ask(null, (Action<Order?> answer) => OfferDialog(offer, isSet: true, answer)) is { } order)
            if (await CheckOut(order, BuyPlace.Global, type) is { } hasGrown) return hasGrown;
        return false;
    }

    /// <summary>The list comes again until something of it was bought or the user goes back.</summary>
    async Task<bool> EnlargeBag(bool leadsToBag = false)
    {
        while (await Ask(0, answer => BagDialog(answer, leadsToBag)) is var offer and not 0)
            if (offer == ToBag ? await TidyBag() : await Extend(offer, ExtensionType.Bag)) return true;
        return false;
    }

    /// <summary>During a duel, and in the bag itself, there is no way to the bag.</summary>
    Task<bool> MakeRoom() => EnlargeBag(leadsToBag: !Scenes.IsLoaded(SceneNames.Duel) && !Scenes.IsLoaded(SceneNames.ItemBox));

    async Task<bool> TidyBag()
    {
        await Own(Stage.Close());
        Cover.ActiveSelf = false;
        await Own(Doors.Visit(SceneNames.ItemBox));
        Cover.ActiveSelf = true;
        await Own(World.FetchPurse());
        return true;
    }

    internal static Dialog BagDialog(Action<int> answer, bool leadsToBag = false)
    {
        var box = World.UserInfomation.ItemBox;
        var extensions = Tables.ItemMasterList.Where(item => item.ItemType == ITEM_TYPE.BagExtension).Select(item => item.ItemId).ToHashSet();
        var offers = Tables.ShopItemMasterList.Where(offer => offer.ItemList is [{ } item] && extensions.Contains(item.ItemId));
        var dialog = Ui.Dialog("bag", GameText.GetText(box.FreeRoom > 0 ? "Label_Items_MoreRoom" : "Label_Items_FullTitle"), $"{box.GetTotalNumber().Show()} / {box.Capacity.Show()}", OfferList(offers, answer),
            leadsToBag ? [DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Label_Menu_Bag"), () => answer(ToBag), Icons.Bag)] : []);
        dialog.AddClose();
        return dialog;
    }

    /// <summary>Offers below one another, each with its price as a button.</summary>
    static Actor OfferList(IEnumerable<MD_ShopItemMaster> offers, Action<int> answer) => DialogParts.Stack(16, [.. offers.Select(offer =>
    {
        var isPaid = offer.FreeCoinPrice < 1;
        var button = DialogStage.Button(ButtonKind.Primary, "", () => answer(offer.ShopItemId));
        button.Rect.SizeDelta = new(230, 98);
        var price = DialogParts.Price(isPaid, isPaid ? offer.PaidCoinPrice : offer.FreeCoinPrice, 50, Palette.TextOnTurf).Line;
        price.SetParent(button.Face().Content);
        price.Pin(Corner.Middle);
        var strip = DialogParts.Strip(IconOf(offer), NameOf(offer), offer.Descriptions.ToLString(), button: button);
        strip.Get<Row>()!.Wraps = true;
        return strip;
    })]);

    Task TellGrown(Room before, int step)
    {
        var (strip, after) = DialogParts.Compare(null, GameText.GetText(before.Caption), before.Now);
        after.ShowAfter(Math.Min(before.Limit, before.Now + step));
        return Ask(true, answer => Ui.Dialog("check", "", GameText.GetText(before.HasGrown), strip,
            DialogStage.Button(ButtonKind.Primary, SystemText.GetText("Close"), () => answer(true))));
    }

    /// <summary>How much an extension adds.</summary>
    static int StepOf(MD_ShopItemMaster offer) =>
        offer.ItemList is [{ } item, ..] ? Tables.GetItemMaster(item.ItemId)?.ItemValue?.Count ?? 0 : 0;
}
