/*
 * Runs the shop's dialogs from the offer to the answer against the server. An opening method
 * returns a task at once; the test then chooses a count, a price and the answers in the order in
 * which the dialogs appear, and awaits that task at the end. Coins and items are compared with
 * values noted before the purchase, and the detours are covered too: too few coins, a full bag, a
 * refusal by the server and an item that must be bought before it is used.
 */
using Kiln;
using Vesk.Content;
using Vesk.Contract;
using Vesk.Economy;

namespace Vesk.Tests.Screens;

/// <summary>Buys and uses things at a real server.</summary>
public sealed class PurchaseTests : ShopTest
{
    const int Candy = 10024, CandyOffer = 1010024, Balls = 10001, BallOffer = 1010001, Locker = 1040010;

    [Fact]
    public void A_thing_is_paid_once_and_lies_in_the_bag()
    {
        var (coins, held) = (World.GetUserTotalCoinFree(), World.GetItemInventryCount(Balls));
        var buying = Shop.OpenItemBuyDialog(BallOffer, BuyPlace.Global);
        Choose(3);
        // While one purchase is open, another opening completes with false and leaves the first
        // undisturbed, as the following presses show.
        Assert.False(Await(Shop.OpenItemBuyDialog(CandyOffer, BuyPlace.Global)), "A second purchase began beside the first.");
        PressPrice(COIN_TYPE.Free);
        Answer("Word_Buy");
        Answer("Close");
        Assert.True(Await(buying));
        var offer = MasterDataManager.Instance!.GetShopItemMaster(BallOffer)!;
        // Price and contents both count three times: an offer of 5 balls for 10 coins would take
        // 30 coins and add 15 balls.
        Assert.Equal((coins - 3 * offer.FreeCoinPrice, held + 3 * offer.ItemList![0]!.Number), (World.GetUserTotalCoinFree(), World.GetItemInventryCount(Balls)));
        Assert.False(Shop.IsOpen);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_tile_that_sells_one_thing_asks_the_server_for_it()
    {
        var (coins, held) = (World.GetUserTotalCoinFree(), World.GetItemInventryCount(Balls));
        var tile = Ui.Card(300, 300);
        tile.On(Shop);
        var button = tile.Actor.Add(new SimplePressButtonPane());
        var name = Ui.Text(TextStyles.Row, "").On(tile);
        tile.Actor.Add(new ShopSelectUI { ItemImage = tile, ItemName = name, Price = Ui.Text(TextStyles.Row, "").On(tile), PressButton = button, ItemBuyDialogs = Shop })
            .SetUp(new($"{Balls}", 100));
        // The tile is ready only when its button has a handler; a press before that would do
        // nothing.
        StepUntil(() => button.OnReactionComplete != null);
        Assert.NotEmpty(name.Text);
        Press(button);
        PressPrice(COIN_TYPE.Free);
        Answer("Word_Buy");
        Answer("Close");
        StepUntil(() => !Shop.IsOpen);
        Assert.True(World.GetUserTotalCoinFree() < coins);
        Assert.True(World.GetItemInventryCount(Balls) > held);
    }

    [Fact]
    public void Who_is_too_poor_pays_nothing_and_may_go_back()
    {
        // One free coin and no paid one: neither price can be met, but the coin lets the last
        // check show that nothing was taken.
        Give(freeCoins: 1, paidCoins: 0);
        var buying = Shop.OpenItemBuyDialog(BallOffer, BuyPlace.Global);
        foreach (var coin in new[] { COIN_TYPE.Free, COIN_TYPE.Paid })
        {
            PressPrice(coin);
            Answer("Word_Buy");
            Sees("Item_NoBuyZRZCMessage");
            Answer("Close");
            // Return leads back to the prices, which is why the loop can try the next kind of coin
            // in the same purchase.
            Answer("Word_Return");
        }
        Leave();
        Assert.False(Await(buying));
        Assert.Equal(1, World.GetUserTotalCoinFree());
    }

    [Fact]
    public void Enter_pays_only_a_price_that_somebody_has_marked()
    {
        FillBag();
        var (gold, room) = (World.GetUserTotalCoinPaid(), World.UserInfomation.ItemBox.Capacity);
        var buying = Shop.OpenItemBuyDialog(CandyOffer, BuyPlace.Global);
        // Three choices in a row: the price of the candy, the way out of the full bag, and the
        // price of the extension. Nothing is paid until Enter confirms the last one.
        ChoosePrice();
        Sees("Label_Items_FullTitle");
        ChoosePrice();
        ChoosePrice();
        Sees("Word_Buy");
        Assert.Equal(gold, World.GetUserTotalCoinPaid());
        Press(Key.Enter);
        Sees("Shop_BagExtensionFinish");
        Assert.True(World.UserInfomation.ItemBox.Capacity > room && World.GetUserTotalCoinPaid() < gold);
        // Enter closes the notice and Escape leaves the candy offer, so the purchase as a whole
        // ends with false although the extension was paid.
        Press(Key.Enter);
        Press(Key.Escape);
        Assert.False(Await(buying));
        Assert.Empty(Errors);

        // The first Enter must leave the same dialog in front, because nothing is marked yet. Down
        // marks an entry, and only then does Enter choose it.
        void ChoosePrice()
        {
            var offers = Wait(Front);
            Press(Key.Enter);
            Assert.Same(offers, Front());
            Press(Key.Down);
            Press(Key.Enter);
        }
    }

    [Fact]
    public void A_full_bag_leads_to_a_larger_one_and_back_to_the_offer()
    {
        FillBag();
        var box = World.UserInfomation.ItemBox;
        var room = box.Capacity;
        var buying = Shop.OpenItemBuyDialog(CandyOffer, BuyPlace.Global);
        PressPrice(COIN_TYPE.Paid);
        Sees("Label_Items_FullTitle");
        Press(Buttons().First(button => button.Get<ButtonFace>() != null));
        // This price is disabled, so the press has no effect and the list is still there for the
        // paid one.
        PressPrice(COIN_TYPE.Free);
        Assert.Contains(Prices(), button => !button.Enabled && button.Actor.AllInChildren<Label>().Any(label => label.Text == "0"));
        PressPrice(COIN_TYPE.Paid);
        Answer("Word_Buy");
        Sees("Shop_BagExtensionFinish");
        Answer("Close");
        Assert.True(box.Capacity > room);
        // The larger bag brings the user back to the candy offer, where the price has to be
        // pressed anew; the first press bought nothing.
        PressPrice(COIN_TYPE.Paid);
        Answer("Word_Buy");
        Answer("Close");
        Assert.True(Await(buying));
        Assert.Equal(1, World.GetItemInventryCount(Candy));
    }

    [Fact]
    public void A_refusal_is_told_and_is_never_taken_for_an_answer()
    {
        // Asks to drop far more balls than the user has. Accept shows the refusal and gives null
        // after it is closed, whereas dropping one ball gives the response itself.
        var refused = Shop.Accept(Manager.DropItem(Balls, 1_000_000), Shop.Stage);
        Sees("Label_Common_Failed");
        Answer("Close");
        Assert.Null(Await(refused));
        Assert.NotNull(Await(Shop.Accept(Manager.DropItem(Balls, 1), Shop.Stage)));
        Assert.Equal(GameText.GetText("UserNameTooLong", TextLengths.UserName), Refusal.Of(new APIResponse { ErrorCode = ERROR_CODE.UserNameTooLong }));
    }

    [Fact]
    public void Room_that_cannot_grow_says_so()
    {
        World.FetchPurse();
        // Each round buys one extension with newly given coins until Room reports the limit; the
        // room is read anew every time, so a purchase that added nothing would keep the loop
        // going.
        while (Room.Of(ExtensionType.Friend) is var room && room.Now < room.Limit)
        {
            Give(freeCoins: 0, paidCoins: 10_000);
            var extending = Shop.OpenExtensionItemBuyDialog(Locker, ExtensionType.Friend);
            PressPrice(COIN_TYPE.Paid);
            Answer("Word_Buy");
            Sees("Shop_FriendExtensionFinish");
            Answer("Close");
            Assert.True(Await(extending));
        }
        var refused = Shop.OpenExtensionItemBuyDialog(Locker, ExtensionType.Friend);
        Sees("CantExpanded_Friend");
        Answer("Close");
        Assert.False(Await(refused));
    }

    [Fact]
    public void What_is_missing_can_be_bought_before_it_is_used()
    {
        // Without a running location the use ends in a notice and null, before any purchase is
        // offered.
        DeviceLocation.Stop();
        var lost = Shop.OpenItemUseDialog(Candy, null, Manager.UseItemOnMap, BuyPlace.Global);
        Sees("MovingCandy_GpsError");
        Answer("Close");
        Assert.Null(Await(lost));

        DeviceLocation.Start();
        var using_ = Shop.OpenItemUseDialog(Candy, "Word_ThisItemUseMessage", Manager.UseItemOnMap, BuyPlace.Global);
        PressPrice(COIN_TYPE.Paid);
        Answer("Word_Buy");
        Answer("Close");
        Answer("Word_Use");
        Answer("Close");
        Assert.True(Await(using_) is { Ok: true });
        Assert.Equal(0, World.GetItemInventryCount(Candy));

        // The candy used above is still working, so the second is turned down and stays in the
        // bag.
        Await(Manager.TestSetUserItem(Manager.GetUserKey(), Candy, 1));
        var second = Shop.OpenItemUseDialog(Candy, null, Manager.UseItemOnMap);
        Sees("Word_AlreadyActivated");
        Answer("Close");
        Assert.Null(Await(second));
        Assert.Equal(1, World.GetItemInventryCount(Candy));
    }

    [Theory]
    [InlineData(ITEM_TYPE.EliteSupporter, "Word_UsedCountMessage")]
    [InlineData(ITEM_TYPE.CountryFlag, "Word_UsedMessage")]
    public void Only_supporters_are_counted(ITEM_TYPE type, string told)
    {
        var item = MasterDataManager.Instance!.ItemMasterList.First(item => item.ItemType == type);
        Await(Manager.TestSetUserItem(Manager.GetUserKey(), item.ItemId, 1));
        // The use is answered on the spot with a blank response, so only the wording of the dialog
        // is tested, not the server's effect.
        var using_ = Shop.OpenItemUseDialog(item.ItemId, null, _ => Task.FromResult<UseItemResponse?>(new()));
        Assert.Equal(GameText.GetText(told, item.Names.ToLString(), "1"), Wait(Front).Text.Text);
        Answer("Close");
        Assert.NotNull(Await(using_));
    }

    [Fact]
    public void Boosters_that_were_wanted_but_not_bought_do_not_count()
    {
        var asking = Shop.OpenUseCPBooster(3010021, BuyPlace.Global, 0, 5, count => 1000 + count * 100);
        Choose(4);
        Answer("Word_Use");
        Leave();
        // Four were chosen but the purchase was left, so the result is the number really held, not
        // 4.
        Assert.Equal(World.GetItemInventryCount(10021), Await(asking));
    }

    [Fact]
    public void Typed_numbers_mean_what_they_say()
    {
        var buying = Shop.OpenItemBuyDialog(BallOffer, BuyPlace.Global);
        var stepper = Wait(() => Shop.Actor.GetInChildren<Stepper>());
        // Leading zeros are dropped, 0 is raised to 1, and a number that is too large is cut to
        // the stepper's maximum. The value is read after the field has lost focus, as it would
        // when a user has finished typing.
        foreach (var (typed, expected) in new[] { ("0003", 3), ("", 1), ("0", 1), ("99999999", stepper.Max) })
        {
            stepper.Number.Focus();
            stepper.Number.Text = typed;
            stepper.Number.Unfocus();
            Assert.Equal(expected, stepper.Value);
        }
        Leave();
        Assert.False(Await(buying));
    }

    /// <summary>
    /// Fills the bag with balls alone and leaves other items as they are: with 5 balls and 20 free
    /// places the count is set to 25. The purse must be fetched before the free room is read again,
    /// since the count was changed on the server.
    /// </summary>
    void FillBag()
    {
        var box = World.UserInfomation.ItemBox;
        Await(Manager.TestSetUserItem(Manager.GetUserKey(), Balls, box.GetNumber(Balls) + box.FreeRoom));
        Await(World.FetchPurse());
        Assert.Equal(0, box.FreeRoom);
    }
}
