/*
 * Tests single dialogs and list cells without the screens that normally hold them. The dialogs
 * come from a DialogStage built once connected, and each opening returns a task that completes
 * with the user's answer, so a test opens one, presses its buttons and then awaits the result.
 * Items and coins are set on the server first and fetched into the client, since the dialogs judge
 * by what the client holds.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Tests.Api;

namespace Vesk.Tests.Screens;

/// <summary>The dialogs of one's own page and the cells of the lists, with the tables and items of a real server.</summary>
public sealed class MyPageDialogTests : ConnectedTest
{
    const int NameTicket = 30003;

    readonly DialogStage stage;

    public MyPageDialogTests() => stage = ConnectWith(() => DialogStage.Build("Dialogs"));

    [Fact]
    public void What_the_user_lacks_cannot_be_used_or_bought()
    {
        Own(NameTicket, 0);
        var using_ = stage.OpenUseItemDialog(NameTicket, "");
        Assert.False(Yes().Enabled);
        // With Yes disabled, closing is the way out, and it completes the task with false.
        Press(Front()!.CloseButton!);
        Assert.False(Await(using_));
        Own(NameTicket, 1);
        using_ = stage.OpenUseItemDialog(NameTicket, "");
        Press(Yes());
        Assert.True(Await(using_));

        // The ticket costs 300 coins, so these two amounts lie on either side of the limit: 299
        // would leave -1 and disables Yes, 300 leaves 0 and is just enough. The remainder is shown
        // in both cases.
        foreach (var (coins, isEnough) in new[] { (299, false), (300, true) })
        {
            Await(Manager.TestSetPaidCoin(Manager.GetUserKey(), coins));
            Await(WorldManager.Instance!.FetchPurse());
            var buying = stage.OpenBuyItemDialog(NameTicket, "");
            Assert.Equal(isEnough, Yes().Enabled);
            Assert.Contains(Front()!.Actor.AllInChildren<Label>(), label => label.Text == (coins - 300).Show());
            Press(isEnough ? Yes() : Front()!.CloseButton!);
            Assert.Equal(isEnough, Await(buying));
        }
        Await(stage.Close());
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_name_is_only_handed_on_when_the_server_likes_it()
    {
        var naming = stage.OpenNameChangeDialog();
        // Takes the last button that has a ButtonFace, which passes over buttons without one.
        var ok = Wait(() => Front()?.Actor.AllInChildren<SimplePressButton>().LastOrDefault(button => button.Get<ButtonFace>() != null));
        var field = Front()!.Actor.GetInChildren<TextField>()!;
        // Nobody has to press into it first.
        StepUntil(() => field.IsFocused);
        Assert.True(ok.Enabled);
        field.Text = "";
        Assert.False(ok.Enabled);
        field.Text = "fuck";
        Press(ok);
        // A refused name keeps the dialog open with the reason in it. OK stays disabled until the
        // text changes, and the task is still pending, so the caller hasn't received the name.
        StepUntil(() => Front()!.Actor.AllInChildren<Label>().Any(label => label.Text == GameText.GetText("NgUserName")));
        Assert.False(ok.Enabled);
        Assert.False(naming.IsCompleted);
        field.Text = "Mika";
        Press(ok);
        Assert.Equal("Mika", Await(naming));
    }

    [Fact]
    public void A_name_whose_answer_got_lost_can_be_sent_again()
    {
        var naming = stage.OpenNameChangeDialog();
        var ok = Wait(() => Front()?.Actor.AllInChildren<SimplePressButton>().LastOrDefault(button => button.Get<ButtonFace>() != null));
        Front()!.Actor.GetInChildren<TextField>()!.Text = "Mika";
        var clock = new MovedClock { Haste = 30 };
        // The hastened clock is in place before the server stops, so that the wait for an answer
        // runs out quickly. Haste returns to 1 before the second press, or the restarted server
        // would have too little time to reply.
        Time.Clock = clock;
        Server.Stop();
        Press(ok);
        StepUntil(() => Front()!.Actor.AllInChildren<Label>().Any(label => label.Text == GameText.GetText("Label_Tutorial_NoAnswer")), 30);
        clock.Haste = 1;
        Server.Restart();
        Press(ok);
        Assert.Equal("Mika", Await(naming));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Only_free_cards_can_be_chosen_to_go()
    {
        var player = MasterDataManager.Instance!.PlayerMasterList[0];
        // Builds one list entry whose cards share a player; each argument adds a card and says
        // whether it is locked.
        FriendDetailData Cards(params bool[] locked) =>
            new(new() { BaseId = player.BaseId }, [.. locked.Select(isLocked => new FriendPlayerDetail { MasterId = player.MasterId, Locked = isLocked })]);
        var (cell, told, taps) = (Ui.FriendParent(), new List<(bool, long)>(), 0);
        var canvas = Ui.Canvas("Cells", CanvasOrder.Menu);
        cell.On(canvas).Pin(Corner.Middle);
        Scenes.Open[0].Add(canvas.Actor);
        cell.SelectDeleteAction = (isSelected, player) => told.Add((isSelected, player.BasePlayer.BaseId));

        cell.SetUp(Cards(false, true), () => taps++);
        Press(cell);
        cell.ChangeStatus();
        Press(cell);
        // The first press is a plain tap. After ChangeStatus a press would select, but one of the
        // two cards is locked, so nothing is selected or told and the tap count stays at 1.
        Assert.Equal((1, false, 0), (taps, cell.IsSelect, told.Count));

        cell.SetUp(Cards(false), () => taps++);
        cell.ChangeSelect(false);
        Press(cell);
        // The second press takes the choice back, so SelectDeleteAction is told true and then
        // false.
        Press(cell);
        StepUntil(() => told.Count > 1);
        Assert.Equal([(true, player.BaseId), (false, player.BaseId)], told);
        Press(cell);
        // Going back to the plain state clears the choice made just before, and the next press is
        // a tap again: the second in all, as both SetUp calls count into the same variable.
        cell.ChangeStatus();
        Assert.False(cell.IsSelect);
        Press(cell);
        StepUntil(() => taps == 2);
    }

    [Fact]
    public void A_booster_can_be_used_by_who_has_it_bought_by_others_and_only_instead_of_a_lower_one()
    {
        var tables = MasterDataManager.Instance!;
        // Finds a silver booster sold in at least two sizes. Only the second size is put in the
        // bag, so one card has to be bought and the other can be used.
        var sizes = tables.ShopItemMasterList.First(offer => offer.ChildShopItems is { Length: >= 2 } && offer.ShopItemValue?.RankColor == ITEM_RANK_COLOR.Silver).ChildShopItems!.Select(id => tables.GetShopItemMaster(id)!).ToArray();
        Own(sizes[1].ItemList![0]!.ItemId, 2);
        var bronze = tables.ItemMasterList.First(item => item is { ItemType: ITEM_TYPE.CheckinBooster, ItemValue.RankColor: ITEM_RANK_COLOR.Bronze });
        var card = Ui.CheckinBooster();
        card.Show(sizes[0], bronze);
        Assert.Equal((card.PriceButton, true, "×0"), (card.SelectButton, card.SelectButton.Interactable, card.Tile.Count));
        card.Show(sizes[1], bronze);
        Assert.Equal((card.UseButton, true, "×2"), (card.SelectButton, card.SelectButton.Interactable, card.Tile.Count));
        // With a silver booster as the current one, another silver isn't an improvement: the card
        // still offers use because the item is held, but the button can't be pressed.
        card.Show(sizes[1], tables.GetItemMaster(sizes[0].ItemList![0]!.ItemId));
        Assert.Equal((false, GameText.GetText("Word_Use")), (card.SelectButton.Interactable, card.SelectButton.Face().Text));
    }

    /// <summary>
    /// Sets the count on the server, then fetches the purse, without which the client would go on
    /// showing the old count.
    /// </summary>
    void Own(int itemID, int count)
    {
        Await(Manager.TestSetUserItem(Manager.GetUserKey(), itemID, count));
        Await(WorldManager.Instance!.FetchPurse());
    }

    SimplePressButton Yes() => Wait(() => ButtonThatSays("Yes"));
}
