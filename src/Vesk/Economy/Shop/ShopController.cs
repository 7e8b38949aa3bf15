/*
 * Fills one scrolling list with a shop's offers, grouped under section headers, and opens the
 * matching purchase dialog when a card is pressed. ShowOffers fetches the offers, fills headers
 * and itemList, and then sets up the tabs, whose target positions PlaceOf works out from the
 * headers.
 */
namespace Vesk.Economy;

/// <summary>Shows the offers of the global shop or of a stadium's, and sells them through the dialogs that all screens share.</summary>
sealed class ShopController : MenuController
{
    readonly BuyPlace place = Doors.About<BuyPlace>(SceneNames.Shop) ?? BuyPlace.Global;
    readonly Dictionary<ShopSection, Section> headers = [];
    readonly List<ItemShop> itemList = [];

    public required SectionTabs Sections { get; init; }
    public required DraggableScrollView List { get; init; }
    public required StadiumMenuItemUseBuyDialogs ItemBuyDialogs { get; init; }

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Run(Finish);
        Ui.PullClose(List, () => Run(Finish));
        if (place != BuyPlace.Global)
            foreach (var ground in (ReadOnlySpan<Image>)[Menu.Frame.Actor.Get<Image>()!, Menu.Window.Actor.AllInChildren<Image>(alsoInactive: true).First()]) ground.Picture = Draw.MenuFrame(isInStadium: true);
        Menu.Window.Open();
        Run(() => WorldManager.Instance!.FetchPurse(isLock: false));
        Errand.Begin(ShowOffers);
    }

    async Task ShowOffers()
    {
        if (await this.Accept(place.GetOffers()) is not { } shop)
        {
            await Finish();
            return;
        }
        foreach (var section in ShopSection.All)
        {
            var offers = section.OffersOf(shop, MasterDataManager.Instance!.GetShopItemMaster).ToList();
            if (offers.Count == 0) continue;
            headers[section] = Ui.Section(GameText.GetText(section.TextID)).On(List.Content.Actor);
            foreach (var offer in offers) Add(offer, section);
        }
        for (var i = 0; i < ShopSection.All.Count; i++) Sections.Tabs.SetEnabled(i, headers.ContainsKey(ShopSection.All[i]));
        // FindIndex returns -1 if no section has offers; Max turns that into 0, the first tab.
        Sections.Tabs.Chosen = Math.Max(0, ShopSection.All.ToList().FindIndex(headers.ContainsKey));
        Sections.PlaceOf = PlaceOf;
    }

    void Add(MD_ShopItemMaster offer, ShopSection section)
    {
        var card = ItemShop.Build(offer).On(List.Content.Actor);
        card.EntryButton.OnReactionComplete = _ => Errand.Begin(async () =>
        {
            await Own(Purchase(offer, section));
            // Goes through all cards, not just the pressed one, since paying for one offer can put
            // others out of reach.
            foreach (var other in itemList) other.ShowPrice();
        });
        itemList.Add(card);
    }

    /// <summary>
    /// Set items are recognised by their section, not their contents. Otherwise the first item's
    /// type picks the dialog; an empty list or an unknown item gives null, which leads to the
    /// ordinary item dialog.
    /// </summary>
    Task Purchase(MD_ShopItemMaster offer, ShopSection section)
    {
        if (section == ShopSection.SetItem) return ItemBuyDialogs.OpenSingleBuyDialog(offer.ShopItemId, place);
        var item = offer.ItemList is [{ } first, ..] ? MasterDataManager.Instance!.GetItemMaster(first.ItemId) : null;
        return item?.ItemType switch
        {
            ITEM_TYPE.BagExtension => ItemBuyDialogs.OpenExtensionItemBuyDialog(offer.ShopItemId, ExtensionType.Bag),
            ITEM_TYPE.MyfriendExtension => ItemBuyDialogs.OpenExtensionItemBuyDialog(offer.ShopItemId, ExtensionType.Friend),
            ITEM_TYPE.MyteamExtension => ItemBuyDialogs.OpenExtensionItemBuyDialog(offer.ShopItemId, ExtensionType.Team),
            _ => ItemBuyDialogs.OpenItemBuyDialog(offer.ShopItemId, place)
        };
    }

    /// <summary>Null for a section without offers, which isn't in the list.</summary>
    float? PlaceOf(int section)
    {
        if (!headers.TryGetValue(ShopSection.All[section], out var header)) return null;
        // The distance from the first header down to this one. Y falls on the way down, so the
        // first header's Y comes first: 0 - (-600) = 600. Sections are added in screen order and
        // none is removed, so the first value is the topmost header.
        var above = headers.Values.First().Rect.AnchoredPosition.Y - header.Rect.AnchoredPosition.Y;
        var hidden = List.Content.Height - List.Rect.Height;
        // 1 is the top of the list and 0 its end. With 1500 hidden, a header 600 below the first
        // gives 1 - 600 / 1500 = 0.6, and one 1800 below is clamped to 0. A list that fits without
        // scrolling stays at 1.
        return hidden > 0 ? 1 - Math.Clamp(above / hidden, 0, 1) : 1;
    }
}
