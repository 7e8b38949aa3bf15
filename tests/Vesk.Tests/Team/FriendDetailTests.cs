/*
 * Tests the page of one teammate while his data changes on the server behind its back. The
 * constructor wins a card, gives it hearts and opens the page as a visit. Tests then change
 * hearts, cards or the bag through Connection, press something on the page and wait until its
 * errand is done. As the page learns of such changes from an answer of the server, several tests
 * press Favorite just to bring it up to date.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Team;

namespace Vesk.Tests.Team;

/// <summary>The page of a teammate whom somebody changes elsewhere meanwhile.</summary>
public sealed class FriendDetailTests : TeammateTest
{
    /// <summary>
    /// The card as it was won. It isn't updated, so later levels have to be read from the server or
    /// from the page.
    /// </summary>
    readonly FriendPlayerDetail card;
    /// <summary>
    /// Runs until the visit is over. One test awaits it to show that closing the page ends it.
    /// </summary>
    readonly Task visit;

    public FriendDetailTests()
    {
        // Has to come before SetHearts, which reads the key of this card.
        card = Win(MasterDataManager.Instance!.PlayerMasterList.First(player => player.Ability == ABILITY_ID.S));
        SetHearts(200);
        var canvas = Ui.Canvas("Below", CanvasOrder.Menu);
        Scenes.Open[0].Add(canvas.Actor);
        visit = Doors.Visit(SceneNames.FriendDetail, card.FriendKey);
        StepUntil(() => Scenes.First<FriendDetail>() is { Window.State: UIState.Idle } && Locks == 0);
    }

    static FriendDetail Page => Scenes.First<FriendDetail>()!;
    /// <summary>
    /// False as well while the controller isn't loaded, so waiting for it also covers a page that
    /// is still being opened.
    /// </summary>
    static bool IsIdle => Scenes.First<FriendDetailController>() is { Errand.IsBusy: false };

    [Fact]
    public void What_the_server_refuses_is_not_shown_and_then_he_is_as_he_is()
    {
        Press(Page.FriendShipUp);
        StepUntil(() => Front() != null);
        // Taken away only once the dialog is up: the page has offered a gift from 200 hearts, and
        // the server has none when the answer arrives.
        SetHearts(0);
        Answer("Label_Friend_HeartsTitle");
        StepUntil(() => Says("Label_Common_Failed"));
        Answer("Label_Common_Close");
        StepUntil(() => IsIdle);
        // The refused gift has changed no level, and the page shows the server's 0 hearts and not
        // the 200 it had before.
        Assert.Equal((1, 0f), (Page.Card!.BondsLevel, Page.TicketHearts.Value));

        SetHearts(200);
        // Brings the new 200 hearts to the page, so that the next dialog can be opened at all.
        Press(Page.Favorite);
        StepUntil(() => IsIdle && Page.Card!.Locked);
        Press(Page.Relation);
        StepUntil(() => Front() != null);
        SetHearts(3);
        Answer("Yes");
        StepUntil(() => Says("Label_Common_Failed"));
        Answer("Label_Common_Close");
        StepUntil(() => IsIdle);
        Assert.Equal(3, Page.TicketHearts.Value);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Compares what HeartGift foretells with what the server makes of the same hearts, round by
    /// round up to the limit. These gifts go through Connection, so the page knows nothing of them
    /// until Favorite is pressed.
    /// </summary>
    [Fact]
    public void Hearts_bring_what_was_promised_and_at_the_limit_only_an_armband_helps()
    {
        var now = card;
        while (!FriendDetail.IsAtLimit(now))
        {
            var gift = new HeartGift(now);
            // Levels 1 and 2 are climbed with the exact price of the next level. From 3 on the
            // largest gift is given, which tests the forecast over a bigger leap.
            var hearts = now.BondsLevel < 3 ? gift.ForNextLevel : gift.Most;
            // One heart too few must leave the level as it is: if the next one costs 20, then 19
            // bring nothing.
            Assert.Equal(now.BondsLevel, gift.LevelAfter(gift.ForNextLevel - 1));
            SetHearts(hearts);
            Assert.True(Await(Connection.HeartToFriendshipPoint(card.FriendKey, hearts))!.Ok);
            // Read from the gift made for the old card, before now is replaced by the server's.
            var (level, cp) = (gift.LevelAfter(hearts), gift.CpAfter(hearts));
            now = Await(Connection.GetFriendList())!.FriendList!.First(friend => friend.FriendKey == card.FriendKey);
            Assert.Equal((now.BondsLevel, now.Cp), (level, cp));
        }
        Assert.Equal(10, now.BondsLevel);

        SetHearts(5);
        Press(Page.Favorite);
        StepUntil(() => IsIdle && Page.BreakThrough.Actor.ActiveSelf);
        Assert.False(Page.FriendShipUp.Interactable);
        Press(Page.BreakThrough);
        StepUntil(() => Front()?.Title.Text == GameText.GetText("Label_Friend_LimitTitle"));
    }

    [Fact]
    public void A_full_bag_that_keeps_a_ticket_out_can_be_made_larger()
    {
        Await(Connection.TestSetPaidCoin(Connection.GetUserKey(), 10_000));
        var world = WorldManager.Instance!;
        Await(world.FetchPurse());
        var bag = world.UserInfomation.ItemBox;
        // What he has plus all the free room: with 3 held and 40 free he gets 43, and no ticket
        // fits in any more.
        Await(Connection.TestSetUserItem(Connection.GetUserKey(), 10001, bag.GetNumber(10001) + bag.FreeRoom));
        Press(Page.Relation);
        Answer("Yes");
        StepUntil(() => Front()?.Title.Text == GameText.GetText("Label_Items_FullTitle"));
        Answer("Label_Items_MoreRoom");
        // The capacity is read anew at each step, so the wait ends when the dialog shows the one
        // in force by then.
        StepUntil(() => Front()?.Text.Text.StartsWith(world.UserInfomation.ItemBox.Capacity.Show(), StringComparison.Ordinal) == true);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_page_that_is_opened_for_somebody_else_begins_anew()
    {
        var old = Scenes.Find(SceneNames.FriendDetail);
        var other = Win(MasterDataManager.Instance!.PlayerMasterList.First(player => player.BaseId != card.BaseMasterId));
        Doors.Open(SceneNames.FriendDetail, about: other.FriendKey);
        // The old page is idle too and would satisfy the wait at once, so the scene must first be
        // a different one.
        StepUntil(() => Scenes.Find(SceneNames.FriendDetail) != old && Scenes.First<FriendDetail>() is { Window.State: UIState.Idle } && IsIdle);
        Assert.Equal(other.FriendKey, Page.Card!.FriendKey);

        Press(Page.Page.Close);
        // The visit began with the first card and lasts through the change to the second. It ends
        // when that page is closed.
        Await(visit);
        Assert.DoesNotContain(Scenes.Open, scene => scene.Name == SceneNames.FriendDetail);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// The card is gone from the server while its page is open. The next errand fails, and after
    /// the message the page closes by itself.
    /// </summary>
    [Fact]
    public void The_page_of_somebody_who_has_left_closes()
    {
        Await(Connection.DropFriends([card.FriendKey]));
        Press(Page.Favorite);
        StepUntil(() => Says("Label_Common_Failed"));
        Answer("Label_Common_Close");
        StepUntil(() => !Scenes.IsLoaded(SceneNames.FriendDetail));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Arrows_lead_to_his_other_cards_and_no_further()
    {
        Assert.False(Page.OtherCards.Actor.ActiveSelf);
        Win(MasterDataManager.Instance!.PlayerMasterList.First(other => other.BaseId == card.BaseMasterId && other.MasterId != card.MasterId));
        // The second card was won after the page had opened. The answer to this press brings it,
        // and the arrows with it.
        Press(Page.Favorite);
        StepUntil(() => IsIdle && Page.OtherCards.Actor.ActiveSelf);

        Press(Key.Right);
        Assert.NotEqual(card.FriendKey, Page.Card!.FriendKey);
        Assert.Equal("2 / 2", Page.OtherCards.Number.Text);
        Press(Key.Right);
        // At the last card Right does nothing. If it went round, the first card would be back
        // here.
        Assert.NotEqual(card.FriendKey, Page.Card.FriendKey);
        Press(Page.OtherCards.Back);
        StepUntil(() => Page.Card.FriendKey == card.FriendKey);
        Assert.Empty(Errors);
    }

    [Fact]
    public void His_cards_stand_as_the_server_tells_them_and_say_when_an_armband_helps()
    {
        // Somebody else than the page's own footballer, with at least two abilities among his
        // cards, so that the first and the last after sorting differ.
        var cards = MasterDataManager.Instance!.PlayerMasterList.GroupBy(player => player.BaseId).First(cards => cards.Key != card.BaseMasterId && cards.DistinctBy(player => player.Ability).Count() > 1)
            .OrderBy(player => player.Ability).ToList();
        var (weak, strong) = (Win(cards[0]), Win(cards[^1]));
        Assert.True(strong.Cp > weak.Cp);
        // Gives just the hearts for one level in each round and fetches the card again, as the
        // price depends on the level reached.
        for (var now = strong; now.BondsLevel < 10; now = Await(Connection.GetFriendList())!.FriendList!.First(friend => friend.FriendKey == strong.FriendKey))
        {
            var hearts = new HeartGift(now).ForNextLevel;
            Await(Connection.TestSetFriendHeart(Connection.GetUserKey(), strong.FriendKey, hearts));
            Await(Connection.HeartToFriendshipPoint(strong.FriendKey, hearts));
        }

        Press(Page.Page.Close);
        StepUntil(() => !Scenes.IsLoaded(SceneNames.FriendDetail));
        Doors.Open(SceneNames.FriendDetail, about: strong.FriendKey);
        StepUntil(() => Scenes.First<FriendDetail>() is { Window.State: UIState.Idle } && IsIdle);
        // The stronger card stands second, so the order isn't by strength. The caption belongs to
        // the card shown: the hint at level 10, the usual words for the other.
        Assert.Equal(("2 / 2", GameText.GetText("Label_Friend_LimitHint")), (Page.OtherCards.Number.Text, Page.Exp.Caption.Text));
        Press(Key.Left);
        Assert.Equal(("1 / 2", GameText.GetText("Label_Friend_Friendship")), (Page.OtherCards.Number.Text, Page.Exp.Caption.Text));
    }

    /// <summary>
    /// Changes the number on the server alone. The page goes on showing the old one until it hears
    /// from the server.
    /// </summary>
    void SetHearts(int hearts) => Await(Connection.TestSetFriendHeart(Connection.GetUserKey(), card.FriendKey, hearts));
}
