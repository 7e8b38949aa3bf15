using Kiln;
using Vesk.Content;
using Vesk.Contract;
using Vesk.Tests.Api;

namespace Vesk.Tests.Screens;

/// <summary>Buys and uses things at a real server, with a hand that reads what stands on the buttons.</summary>
public sealed class PurchaseTests : ConnectedTest
{
    const int Candy = 10024, CandyOffer = 1010024, Balls = 10001, BallOffer = 1010001, Locker = 1040010;

    readonly StadiumMenuItemUseBuyDialogs dialogs;

    public PurchaseTests()
    {
        GameContent.Open();
        TestLanguage.Reset();
        var recipe = typeof(ManagerRecipe).Assembly.GetTypes().Single(type => type.BaseType == typeof(ManagerRecipe<WorldManager>));
        Scenes.Open[0].Add(((ManagerRecipe)Activator.CreateInstance(recipe)!).BuildRegistrar());
        dialogs = StadiumMenuItemUseBuyDialogs.Build();
        Scenes.Open[0].Add(dialogs.Actor);
        StepUntil(WorldManager.IsReady);
        Connect();
        Give(freeCoins: 10_000, paidCoins: 1000);
    }

    static WorldManager World => WorldManager.Instance!;

    [Fact]
    public void A_thing_is_paid_once_and_lies_in_the_bag()
    {
        var (coins, held) = (World.GetUserTotalCoinFree(), World.GetItemInventryCount(Balls));
        var buying = dialogs.OpenItemBuyDialog(BallOffer, BuyPlace.Global);
        Choose(3);
        Assert.False(Await(dialogs.OpenItemBuyDialog(CandyOffer, BuyPlace.Global)), "A second purchase began beside the first.");
        PressPrice(COIN_TYPE.Free);
        Press("Word_Buy");
        PressClose();
        Assert.True(Await(buying));
        var price = MasterDataManager.Instance!.GetShopItemMaster(BallOffer)!.FreeCoinPrice;
        Assert.Equal((coins - 3 * price, held + 150), (World.GetUserTotalCoinFree(), World.GetItemInventryCount(Balls)));
        Assert.False(dialogs.IsOpen);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_is_too_poor_pays_nothing_and_may_go_back()
    {
        Give(freeCoins: 1, paidCoins: 0);
        var buying = dialogs.OpenItemBuyDialog(BallOffer, BuyPlace.Global);
        PressPrice(COIN_TYPE.Free);
        Press("Word_Buy");
        Sees("Item_NoBuyZRZCMessage");
        PressClose();
        Press("Word_Return");
        Leave();
        Assert.False(Await(buying));
        Assert.Equal(1, World.GetUserTotalCoinFree());
    }

    [Fact]
    public void A_full_bag_leads_to_a_larger_one_and_back_to_the_offer()
    {
        var box = World.UserInfomation.ItemBox;
        Await(Manager.TestSetUserItem(Manager.GetUserKey(), Balls, box.GetNumber(Balls) + box.FreeRoom));
        Await(World.FetchPurse());
        Assert.Equal(0, box.FreeRoom);
        var room = box.Capacity;
        var buying = dialogs.OpenItemBuyDialog(CandyOffer, BuyPlace.Global);
        PressPrice(COIN_TYPE.Paid);
        Sees("Label_Items_FullTitle");
        Press(Buttons().First(button => button.Get<ButtonFace>() != null));
        PressPrice(COIN_TYPE.Paid);
        Press("Word_Buy");
        Sees("Shop_BagExtensionFinish");
        PressClose();
        Assert.True(box.Capacity > room);
        PressPrice(COIN_TYPE.Paid);
        Press("Word_Buy");
        PressClose();
        Assert.True(Await(buying));
        Assert.Equal(1, World.GetItemInventryCount(Candy));
    }

    [Fact]
    public void Room_that_cannot_grow_says_so()
    {
        World.FetchPurse();
        while (Room.Of(ExtensionType.Friend) is var room && room.Now < room.Limit)
        {
            Give(freeCoins: 0, paidCoins: 10_000);
            var extending = dialogs.OpenExtensionItemBuyDialog(Locker, ExtensionType.Friend);
            PressPrice(COIN_TYPE.Paid);
            Press("Word_Buy");
            Sees("Shop_FriendExtensionFinish");
            PressClose();
            Assert.True(Await(extending));
        }
        var refused = dialogs.OpenExtensionItemBuyDialog(Locker, ExtensionType.Friend);
        Sees("CantExpanded_Friend");
        PressClose();
        Assert.False(Await(refused));
    }

    [Fact]
    public void What_is_missing_can_be_bought_before_it_is_used()
    {
        var using_ = dialogs.OpenItemUseDialog(Candy, "Word_ThisItemUseMessage", Manager.UseItemOnMap, BuyPlace.Global);
        PressPrice(COIN_TYPE.Paid);
        Press("Word_Buy");
        PressClose();
        Press("Word_Use");
        PressClose();
        Assert.True(Await(using_) is { Ok: true });
        Assert.Equal(0, World.GetItemInventryCount(Candy));

        Await(Manager.TestSetUserItem(Manager.GetUserKey(), Candy, 1));
        var second = dialogs.OpenItemUseDialog(Candy, null, Manager.UseItemOnMap);
        Sees("MovingCandy_AlreadyUse");
        PressClose();
        Assert.Null(Await(second));
        Assert.Equal(1, World.GetItemInventryCount(Candy));
    }

    [Fact]
    public void Boosters_that_were_wanted_but_not_bought_do_not_count()
    {
        var asking = dialogs.OpenUseCPBooster(3010021, BuyPlace.Global, 0, 5, count => 1000 + count * 100);
        Choose(4);
        Press("Word_Use");
        Leave();
        Assert.Equal(World.GetItemInventryCount(10021), Await(asking));
    }

    [Fact]
    public void Typed_numbers_mean_what_they_say()
    {
        var buying = dialogs.OpenItemBuyDialog(BallOffer, BuyPlace.Global);
        var stepper = Wait(() => dialogs.Actor.GetInChildren<Stepper>())!;
        foreach (var (typed, expected) in new[] { ("0003", 3), ("", 3), ("0", 1), ("99999999", stepper.Max) })
        {
            stepper.Number.Focus();
            stepper.Number.Text = typed;
            stepper.Number.Unfocus();
            Assert.Equal(expected, stepper.Value);
        }
        Leave();
        Assert.False(Await(buying));
    }

    void Give(int freeCoins, int paidCoins)
    {
        Await(Manager.TestSetFreeCoin(Manager.GetUserKey(), freeCoins));
        Await(Manager.TestSetPaidCoin(Manager.GetUserKey(), paidCoins));
        Await(World.FetchPurse());
    }

    void Choose(int number) => Wait(() => dialogs.Actor.GetInChildren<Stepper>())!.Value = number;

    void Sees(string textID) => StepUntil(() => Front() is { } dialog && dialog.Actor.AllInChildren<Label>().Any(label => label.Text.Contains(GameText.GetText(textID))), 5);

    void PressPrice(COIN_TYPE coin) => Press(Wait(() =>
        Front()?.Actor.AllInChildren<SimplePressButton>().Where(button => button.Rect.Height == 190).ElementAtOrDefault(coin == COIN_TYPE.Paid ? 0 : 1))!);

    void Press(string textID) => Press(Wait(() => Buttons().LastOrDefault(button => button.Get<ButtonFace>()?.Text == GameText.GetText(textID)))!);

    void PressClose() => Press(Wait(() => Buttons().LastOrDefault(button => button.Get<ButtonFace>()?.Text == SystemText.GetText("Close")))!);

    void Leave() => Press(Wait(() => Front()?.CloseButton)!);

    /// <summary>The dialog that has opened and isn't closing.</summary>
    Dialog? Front() => dialogs.Actor.AllInChildren<Dialog>().LastOrDefault(dialog => dialog.Panel.IsOpen());

    IEnumerable<SimplePressButton> Buttons() => Front()?.Actor.AllInChildren<SimplePressButton>() ?? [];

    new void Press(Component button)
    {
        StepUntil(() => Locks == 0);
        base.Press(button);
    }

    T? Wait<T>(Func<T?> find) where T : class
    {
        // One dialog makes room for the next.
        var frames = 0;
        StepUntil(() => frames++ >= 30 && find() != null && Locks == 0, 8);
        return find();
    }
}
