/*
 * Sells extensions of the user's room. Extend checks that the room can still grow, then repeats
 * offer and checkout until there is a final result. The friend dialog picks its offer itself,
 * while EnlargeBag lets the user choose from a list and passes the choice to Extend. Current
 * values and limits come from Room, and StepOf gives the growth that one purchase brings.
 */
namespace Vesk;

/// <content>More room for items, teammates and teams. It is always sold in the global shop.</content>
public sealed partial class StadiumMenuItemUseBuyDialogs
{
    /// <returns>Whether the room has grown.</returns>
    public Task<bool> OpenExtensionItemBuyDialog(int shopItemID, ExtensionType type) => Serve(() => Extend(shopItemID, type));

    /// <summary>Offers room for more teammates.</summary>
    /// <inheritdoc cref="OpenExtensionItemBuyDialog"/>
    public Task<bool> OpenFriendExtensionDialog()
    {
        // First throws if the item table has no such entry.
        var locker = Tables.ItemMasterList.First(item => item.ItemType == ITEM_TYPE.MyfriendExtension);
        return OpenExtensionItemBuyDialog(Tables.GetShopItemIDByItemID(locker.ItemId), ExtensionType.Friend);
    }

    /// <summary>Everything that enlarges the bag.</summary>
    /// <inheritdoc cref="OpenExtensionItemBuyDialog"/>
    public Task<bool> OpenBagExtensionItemChoiceDialog() => Serve(() => EnlargeBag());

    async Task<bool> Extend(int shopItemID, ExtensionType type)
    {
        if (Tables.GetShopItemMaster(shopItemID) is not { } offer)
        {
            await Tell(GameText.GetText("Label_Shop_Refused"));
            return false;
        }
        // With 190 of 200 and a step of 20, a bag is refused, since 210 exceeds the limit, but the
        // others may still grow by the 10 left.
        if (!Room.Of(type).CanGrow(type, StepOf(offer)))
        {
            await Tell(GameText.GetText(Room.Of(type).CantGrow));
            return false;
        }
        // CheckOut gives null when the user goes back, which shows the offer again; true or false
        // ends the loop.
        while (await Ask(null, (Action<Order?> answer) => OfferDialog(offer, isSet: true, answer)) is { } order)
            if (await CheckOut(order, BuyPlace.Global, type) is { } hasGrown) return hasGrown;
        return false;
    }

    /// <summary>Shows the list again until the user has bought something from it or goes back.</summary>
    /// <param name="wanted">How many items have to fit in.</param>
    async Task<bool> EnlargeBag(long wanted = 0)
    {
        // The number wanted only affects the title. One extension ends the loop even if it is too
        // small, so Purchase checks the room again afterwards.
        while (await Ask(0, (Action<int> answer) => BagDialog(answer, wanted)) is var offer and not 0)
            if (await Extend(offer, ExtensionType.Bag)) return true;
        return false;
    }

    internal static Dialog BagDialog(Action<int> answer, long wanted = 0)
    {
        var box = World.UserInfomation.ItemBox;
        var extensions = Tables.ItemMasterList.Where(item => item.ItemType == ITEM_TYPE.BagExtension).Select(item => item.ItemId).ToHashSet();
        // Offers that combine an extension with other items are left out.
        var offers = Tables.ShopItemMasterList.Where(offer => offer.ItemList is [{ } item] && extensions.Contains(item.ItemId));
        // A full bag comes first, whatever is wanted. With 5 free, 8 wanted gives the second title
        // and 0 wanted the last.
        var title = GameText.GetText(box.FreeRoom <= 0 ? "Label_Items_FullTitle" : wanted > box.FreeRoom ? "Item_BuyCapacityOver" : "Label_Items_MoreRoom");
        var dialog = Ui.Dialog(Icons.Bag, title, $"{box.GetTotalNumber().Show()} / {box.Capacity.Show()}", OfferList(offers, answer));
        dialog.AddClose();
        return dialog;
    }

    /// <summary>Offers below one another, each with its price as a button.</summary>
    static Actor OfferList(IEnumerable<MD_ShopItemMaster> offers, Action<int> answer)
    {
        var list = DialogParts.Stack(16, [.. offers.Select(Strip)]);
        list.Add(new ArrowKeys());
        return list;

        Actor Strip(MD_ShopItemMaster offer)
        {
            // An offer without a price in free coins shows its price in paid ones.
            var isPaid = offer.FreeCoinPrice < 1;
            var button = PriceButton(() => answer(offer.ShopItemId), UiSound.Press);
            button.Rect.SizeDelta = new(230, 98);
            var price = DialogParts.Price(isPaid, isPaid ? offer.PaidCoinPrice : offer.FreeCoinPrice, 50, Palette.TextOnTurf).Line;
            price.SetParent(button.Face().Content);
            price.Pin(Corner.Middle);
            var strip = DialogParts.Strip(IconOf(offer), NameOf(offer), offer.Descriptions.ToLString(), button: button);
            strip.Get<Row>()!.Wraps = true;
            return strip;
        }
    }

    Task TellGrown(Room before, MD_ShopItemMaster offer)
    {
        var (strip, after) = DialogParts.Compare(IconOf(offer), GameText.GetText(before.Caption), before.Now);
        // Calculated from the state before the purchase and capped as in CheckDialog: 190 of 200
        // plus 20 shows 200.
        after.ShowAfter(Math.Min(before.Limit, before.Now + StepOf(offer)));
        return Ask(true, answer => Ui.Dialog(Icons.Check, "", GameText.GetText(before.HasGrown), strip,
            DialogStage.Button(ButtonKind.Primary, SystemText.GetText("Close"), () => answer(true), sound: UiSound.Back)));
    }

    /// <summary>How much an extension adds.</summary>
    static int StepOf(MD_ShopItemMaster offer) =>
        offer.ItemList is [{ } item, ..] ? Tables.GetItemMaster(item.ItemId)?.ItemValue?.Count ?? 0 : 0;
}
