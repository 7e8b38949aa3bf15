/*
 * Buys from the shop's screen and checks coins, items, limits and the order of offers. Start signs
 * in and clears the way, Shop waits until the opened screen has its cards, and the purchases run
 * through price, confirmation and closing dialogs. One test needs no screen: it gives ShopSection
 * a made-up response and looks at the order that comes back.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Economy;

namespace Vesk.Tests.Economy;

/// <summary>The shop's screen with the offers of a real server.</summary>
public sealed class ShopTests : UserTest
{
    /// <summary>
    /// Offers whose ID divided by FirstFlag gives 1 are flags, which means IDs from 2,000,000 to
    /// 3,999,999.
    /// </summary>
    const int Supporters = 1010019, FirstFlag = 2_000_000;

    [Fact]
    public void A_stadium_sells_flags_tabs_lead_to_their_section_and_the_head_follows_a_purchase()
    {
        Start();
        Await(Connection.TestSetFreeCoin(Connection.GetUserKey(), 5000));
        // The visit ends only when the shop is closed, so it is kept and awaited further down.
        var visit = Doors.Visit(SceneNames.Shop, BuyPlace.Stadium(Ulid.NewUlid()));
        var shop = Shop();
        Assert.Contains(Cards(shop), card => card.Offer.ShopItemId / FirstFlag == 1);

        // The page is still on its way up.
        Step(30);
        var headers = shop.List.Actor.AllInChildren<Section>().ToList();
        // Where the first header rests before scrolling; the second must arrive within one unit of
        // it after its tab is clicked.
        var top = headers[0].Rect.ScreenCenter();
        Click(shop.Sections.Tabs.Tabs[1]);
        StepUntil(() => (headers[1].Rect.ScreenCenter() - top).Length() < 1);

        var card = Cards(shop).Single(card => card.Offer.ShopItemId == Supporters);
        var limit = card.Offer.DailyLimit;
        Trigger(card.EntryButton);
        Press(Wait(() => Prices().FirstOrDefault()));
        Answer("Word_Buy");
        Answer("Close");
        StepUntil(() => !shop.Errand.IsBusy);
        Assert.Equal((5000 - card.Offer.FreeCoinPrice).Show(), Scenes.First<CoinCountUI>()!.GameCoin.Label.Text);

        // The card shows the limit that is set; the server tells when it is reached.
        Assert.Equal(GameText.GetText("Label_Shop_DailyLimit", limit), card.Get<Row>()!.Note!.Text);
        Trigger(card.EntryButton);
        StepUntil(() => Locks == 0 && shop.ItemBuyDialogs.Actor.AllInChildren<Stepper>().Any());
        // One has already been bought today, so asking for the full limit is one too many: with a
        // limit of 5 it would make 6.
        shop.ItemBuyDialogs.Actor.AllInChildren<Stepper>().Single().Value = limit;
        Press(Wait(() => Prices().FirstOrDefault()));
        Answer("Word_Buy");
        StepUntil(() => shop.ItemBuyDialogs.Actor.AllInChildren<Label>().Any(label => label.Text == GameText.GetText("Label_Shop_LimitReached")));
        Answer("Close");
        Answer("Word_Return");
        Press(Wait(() => Front()?.CloseButton));
        StepUntil(() => !shop.Errand.IsBusy);
        // Only the first purchase may have cost anything.
        Assert.Equal(5000 - card.Offer.FreeCoinPrice, WorldManager.Instance!.GetUserTotalCoinFree());

        Trigger(shop.Menu.Frame.Close);
        Await(visit);
        Doors.Open(SceneNames.Shop);
        // Opened without a stadium, the shop must not offer flags.
        Assert.DoesNotContain(Cards(Shop()), next => next.Offer.ShopItemId / FirstFlag == 1);
        Assert.Empty(Errors);
    }

    /// <summary>Each by hand, with the coin that buys it.</summary>
    [Fact]
    public void Every_offer_can_be_bought()
    {
        Start();
        var (world, key) = (WorldManager.Instance!, Connection.GetUserKey());
        Await(Connection.TestSetPaidCoin(key, 1_000_000));
        Await(Connection.TestSetFreeCoin(key, 1_000_000));
        Doors.Open(SceneNames.Shop);
        var shop = Shop();
        foreach (var card in Cards(shop))
        {
            var offer = card.Offer;
            // Empties every item held more than nine times, so that the purchases before do not
            // fill the bag. FetchPurse must follow, as the counts below are read from the client.
            foreach (var held in world.UserInfomation.ItemBox.List.Where(held => held.Number > 9).ToArray()) Await(Connection.TestSetUserItem(key, held.ItemId, 0));
            Await(world.FetchPurse());
            var before = (Coins: Coins(), Room: RoomOf(), Items: offer.ItemList!.Select(item => world.GetItemInventryCount(item.ItemId)).ToArray());
            Trigger(card.EntryButton);
            Press(Wait(() => Prices().FirstOrDefault(price => price.Enabled)));
            Answer("Word_Buy");
            Answer("Close");
            StepUntil(() => !shop.Errand.IsBusy);
            // Coins adds both kinds, so it does not matter which one pays. A free price above zero
            // is the one expected, otherwise the paid price.
            Assert.Equal(before.Coins - (offer.FreeCoinPrice > 0 ? offer.FreeCoinPrice : offer.PaidCoinPrice), Coins());
            // An offer that raised one of the limits brings room instead of items, so its items
            // are not compared.
            if (RoomOf() == before.Room)
                Assert.Equal(offer.ItemList!.Select((item, i) => before.Items[i] + item.Number), offer.ItemList!.Select(item => world.GetItemInventryCount(item.ItemId)));
        }
        Assert.Empty(Errors);

        int Coins() => world.GetUserTotalCoinPaid() + world.GetUserTotalCoinFree();

        int RoomOf() => world.UserDetail!.UserState is { } state ? state.ItemBoxMax + state.FriendPlayerMax + state.DeckStockMax : 0;
    }

    [Fact]
    public void A_section_shows_its_categories_in_turn_and_high_numbers_first()
    {
        var offers = new Dictionary<int, short> { [1] = 5, [2] = 9, [3] = 9, [4] = 99, [5] = 7 };
        var shop = new ShopItemListResponse
        {
            CategoryItems = [Part(2, 4), Part(1, 1, 2), Part(3, 5), Part(1, 3, 77)]
        };
        // The section takes category 1 before 2 and leaves out 3, and with it offer 5. Both parts
        // of category 1 are joined to 1, 3 and 2, of which 2 and 3 share order 9 and come before 1
        // with 5. Offer 4 follows despite its 99, and 77 is dropped because the lookup gives null.
        var shown = ShopSection.All[1].OffersOf(shop, id => offers.TryGetValue(id, out var order) ? new() { ShopItemId = id, CategoryOrderNo = order } : null);
        Assert.Equal([2, 3, 1, 4], shown.Select(offer => offer.ShopItemId));

        static ShopCategoryItemListValue Part(int category, params int[] items) => new() { ShopCategoryId = category, ItemList = items };
    }

    /// <summary>
    /// The locks must be gone before a test opens the shop.
    /// </summary>
    void Start()
    {
        SignIn();
        StepUntil(WorldManager.IsReady);
        VuiUIManager.Instance!.ConnectionClose(true);
        StepUntil(() => Locks == 0);
    }

    ShopController Shop()
    {
        // An idle errand alone is not enough: the window must be open and its cards must be there.
        StepUntil(() => Scenes.First<ShopController>() is { Errand.IsBusy: false } shop && shop.Menu.Window.IsOpen() && Cards(shop).Count > 0);
        return Scenes.First<ShopController>()!;
    }

    static List<ItemShop> Cards(ShopController shop) => [.. shop.List.Actor.AllInChildren<ItemShop>()];
}
