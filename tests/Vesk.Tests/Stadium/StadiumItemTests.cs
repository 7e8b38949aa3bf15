/*
 * Plays through the dialogs for flags, revenge tickets, boosters and elite supporters against a
 * real server, and checks what they show as well as what the stadium and the bag hold afterwards.
 * The constructor signs in, makes the user's home stadium the current one and puts the dialogs
 * into the scene. A test then opens a dialog as a task that stays pending and works it with clicks
 * or keys. Panel picks the open dialog in front, Find steps until something appears on it, and
 * Leave closes it and awaits the task.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Kiln;
using Vesk.Contract;
using Vesk.Stadium;

namespace Vesk.Tests.Stadium;

/// <summary>Places things in a stadium of a real server, by hand.</summary>
public sealed class StadiumItemTests : UserTest
{
    /// <summary>How often players come.</summary>
    static readonly TimeSpan between = TimeSpan.FromMinutes(3);

    readonly StadiumItemDialogs items;

    /// <summary>
    /// The clock is set before signing in, to 1.1 periods after the start of the present one, which
    /// is 18 seconds into the next. If 2:00 of the 3:00 have gone by, Ahead is 3:18 - 2:00 = 1:18.
    /// </summary>
    public StadiumItemTests()
    {
        // Somebody has just come, so there is time to invite supporters for the next one.
        Clock.Ahead = between * 1.1 - TimeSpan.FromTicks(DateTime.UtcNow.Ticks % between.Ticks);
        SignIn();
        var purchases = StadiumMenuItemUseBuyDialogs.Build();
        Scenes.Open[0].Add(purchases.Actor);
        var home = Await(Connection.GetStadiumDetailData(WorldManager.Instance!.UserDetail!.HomeStadium!.StadiumKey))!;
        WorldManager.SetCurrentStadiumInfo(new() { StadiumKey = home.StadiumKey, StadiumItemInfo = home.ItemInfo, StadiumValues = home.StadiumValues });
        // The dialogs share the actor of the purchase dialogs, and Panel searches below that
        // actor, so a purchase opened from here is found too.
        items = purchases.Actor.Add(new StadiumItemDialogs { Purchases = purchases });
        // Runs after something was placed; the cache is bypassed because it could still hold the
        // stadium as it was before.
        items.Placed = async _ => Here.StadiumItemInfo = await Connection.GetStadiumItemInfo(home.StadiumKey, disableCache: true);
        VuiUIManager.Instance!.OpenFlickeringPrevention(0, false);
    }

    static StadiumInfomation Here => WorldManager.GetCurrentStadiumInfo();

    [Fact]
    public void A_flag_flies_once_however_often_its_button_is_pressed_and_leaves_the_other_pole_to_choose()
    {
        // Two are given so that the count tells the cases apart: 1 left means one use, 0 would
        // mean that both clicks counted.
        var flag = Give(item => item.ItemType == ITEM_TYPE.CountryFlag, 2);
        var asking = items.OpenFlags();
        ClickPole("Label_Common_Country");
        ChooseFlag(flag);
        var use = Find<SimplePressButton>(button => Says(button, "Word_Use"));
        Click(use);
        Click(use);
        Press(SystemText.GetText("Close"));
        Assert.Equal((false, true), (Pole("Label_Common_Country").Interactable, Pole("Label_Common_Position").Interactable));
        Assert.Empty(Panel!.Actor.AllInChildren<InfiniteScroll>());
        Assert.Equal((flag, 1), (Here.GetActiveFlagItemID(FlagType.Country), WorldManager.Instance!.GetItemInventryCount(flag)));
        Leave(asking);
    }

    [Fact]
    public void A_flag_stays_in_the_bag_if_somebody_was_faster()
    {
        var flag = Give(item => item.ItemType == ITEM_TYPE.CountryFlag, 2);
        var asking = items.OpenFlags();
        ClickPole("Label_Common_Country");
        ChooseFlag(flag);
        // Uses one of the two flags past the open dialog, which goes on offering its button
        // because Here has not been refreshed.
        Await(Connection.UseItemOnStadium(Here.StadiumKey, new() { ItemId = flag, Number = 1 }));
        Press("Word_Use");
        Find<Label>(label => label.Text == GameText.GetText("Word_AlreadyActivated"));
        Press(SystemText.GetText("Close"));
        Assert.Equal(1, WorldManager.Instance!.GetItemInventryCount(flag));
        Leave(asking);
        // The test does not refresh Here after its own call, so the refused attempt has to have
        // brought the flag in.
        Assert.Equal(flag, Here.GetActiveFlagItemID(FlagType.Country));
    }

    [Fact]
    public void A_pole_can_be_chosen_as_soon_as_its_flag_has_come_down()
    {
        var flag = Give(item => item.ItemType == ITEM_TYPE.CountryFlag, 2);
        Await(Connection.UseItemOnStadium(Here.StadiumKey, new() { ItemId = flag, Number = 1 }));
        Await(items.Placed!(null));
        var asking = items.OpenFlags();
        // Waits until the dialog shows the flag with just under a day left; then the expiry is
        // moved to now, and the open dialog has to notice it.
        Find<Label>(label => label.Text.StartsWith("23:59", StringComparison.Ordinal));
        Here.StadiumItemInfo!.CountryFlagExpire = Time.UtcNow;
        Find<Label>(label => label.Text == GameText.GetText("Label_Flag_Choose") && label.Actor.GetInParents<SimplePressButtonPane>() is { Interactable: true });
        Leave(asking);
    }

    [Theory]
    [InlineData("key"), InlineData("cross"), InlineData("beside")]
    public void Who_closes_a_list_of_flags_still_sees_the_poles(string way)
    {
        var asking = items.OpenFlags();
        Assert.True(Pole("Label_Common_Country").Interactable);
        Assert.Empty(Panel!.Actor.AllInChildren<InfiniteScroll>());
        ClickPole("Label_Common_Position");
        Find<InfiniteScroll>(_ => true);
        // The first closing leads from the list back to the poles with the task still pending; the
        // second one ends the task.
        Close();
        Assert.True(Pole("Label_Common_Position").Interactable);
        Assert.Empty(Panel!.Actor.AllInChildren<InfiniteScroll>());
        Assert.False(asking.IsCompleted);
        Close();
        Await(asking);

        void Close()
        {
            if (way == "key") Press(Key.Escape);
            else if (way == "cross") Click(Panel!.CloseButton!);
            else
            {
                var finger = new TestPointer(() => Step());
                finger.Press(new Vector2(20));
                finger.Release();
            }
        }
    }

    [Fact]
    public void Poles_are_chosen_by_keys_until_a_flag_flies_on_each()
    {
        (Here.StadiumItemInfo!.CountryFlagType, Here.StadiumItemInfo.CountryFlagExpire) = ((NATIONALITY_ID)1, Time.UtcNow.AddHours(1));
        var asking = items.OpenFlags();
        Assert.False(Pole("Label_Common_Country").Interactable);
        Press(Key.Tab);
        Press(Key.Enter);
        Find<InfiniteScroll>(_ => true);
        // Somebody else is faster.
        (Here.StadiumItemInfo!.PositionFlagType, Here.StadiumItemInfo.PositionFlagExpire) = (POSITION_ID.ST, Time.UtcNow.AddHours(1));
        // Compared with false because Panel may be null between two dialogs; null does not end the
        // waiting.
        StepUntil(() => Panel?.Actor.AllInChildren<InfiniteScroll>().Any() == false);
        Assert.False(Pole("Label_Common_Position").Interactable);
        Press(Key.Enter);
        Assert.False(asking.IsCompleted);
        Press(Key.Escape);
        Await(asking);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// The new key belongs to nobody on the server. Whether the player's time still runs (1) or is
    /// over (-1) decides which answer is shown, and neither may cost the ticket.
    /// </summary>
    [Theory]
    [InlineData(1, "Word_NotUseMessage")]
    [InlineData(-1, "Revenge_Cancel")]
    public void A_ticket_stays_in_the_bag_if_there_is_nobody_to_play_again(int minutes, string answer)
    {
        var ticket = Give(item => item.ItemType == ITEM_TYPE.RevengeTicket, 1);
        var asking = items.OpenUseRevengeTicketDialog(new(new() { PlayerKey = Ulid.NewUlid(), AppearEndDateTime = Time.UtcNow.AddMinutes(minutes) }), permits: 0);
        Press("Word_Use");
        Find<Label>(label => label.Text == GameText.GetText(answer, MasterDataManager.Instance!.GetItemMaster(ticket)!.Names.ToLString()));
        Press(SystemText.GetText("Close"));
        Assert.Null(Await(asking));
        // The purse is fetched anew so that the count is the server's and not one kept from
        // before.
        Await(WorldManager.Instance!.FetchPurse());
        Assert.Equal(1, WorldManager.Instance.GetItemInventryCount(ticket));
    }

    [Fact]
    public void Only_a_higher_rank_takes_over_from_a_running_booster()
    {
        Give(item => item is { ItemType: ITEM_TYPE.CheckinBooster, ItemValue: { RankColor: ITEM_RANK_COLOR.Bronze, SizeId: ITEM_SIZE_ID.M } }, 1);
        var asking = items.OpenBoosters();
        // The size that the user has is preselected, and there is one question.
        Click(Find<ItemCheckinBoosterWindow>(_ => true).UseButton);
        Press("Word_Use");
        Press(SystemText.GetText("Close"));
        Find<Label>(label => label.Text == GameText.GetText("Label_Booster_Replace"));
        Assert.Equal((ITEM_RANK_COLOR.Bronze, ITEM_SIZE_ID.M), (Here.GetCheckinBoostRank(), Here.GetCheckinBoostSize()));
        // Bronze is running, so the first card, which is bronze, is closed and the next one is
        // open.
        Assert.Equal([false, true], Panel!.Actor.AllInChildren<ItemCheckinBoosterWindow>().Take(2).Select(card => card.SelectButton.Interactable));
        Leave(asking);
    }

    [Fact]
    public void Who_chooses_a_booster_that_he_does_not_have_can_buy_it()
    {
        var asking = items.OpenBoosters();
        Click(Find<ItemCheckinBoosterWindow>(_ => true).PriceButton);
        Find<Stepper>(_ => true);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Supporters_are_invited_as_many_as_chosen_while_there_is_time()
    {
        Give(item => item.ItemType == ITEM_TYPE.EliteSupporter, 3);
        var left = 20;
        // The dialog asks this function for its state, so changing left moves its time: 20 seconds
        // are too few to invite, 100 are enough.
        var asking = items.OpenElites(() => EliteStatus.At(left, false, 0));
        Find<Stepper>(_ => true).Value = 2;
        var use = Find<SimplePressButton>(button => button.Get<ButtonFace>()?.Text == GameText.GetText("Label_Elite_Use", 2));
        Assert.False(use.Enabled);
        left = 100;
        StepUntil(() => use.Enabled);
        Click(use);
        Press(SystemText.GetText("Close"));
        Assert.Equal(1, Find<Stepper>(_ => true).Max);
        Assert.Equal(2, Here.StadiumItemInfo!.EliteFlagCount);
        Leave(asking);
    }

    /// <summary>
    /// Sets the count directly on the server for the first item in the master list that fits, and
    /// returns its id. Tests call it before they open a dialog.
    /// </summary>
    int Give(Func<MD_ItemMaster, bool> which, int count)
    {
        var item = MasterDataManager.Instance!.ItemMasterList.First(which).ItemId;
        Await(Connection.TestSetUserItem(Connection.GetUserKey(), item, count));
        return item;
    }

    /// <summary>
    /// The last open panel counts as the one in front; null while none is open.
    /// </summary>
    DimmedPanel? Panel => items.Actor.AllInChildren<DimmedPanel>().LastOrDefault(panel => panel.Panel.IsOpen());

    /// <summary>On the dialog in front, as soon as it is there and rests.</summary>
    T Find<T>(Func<T, bool> which, [CallerArgumentExpression(nameof(which))] string what = "") where T : Component =>
        Wait(() => Panel?.Actor.AllInChildren<T>().FirstOrDefault(which), $"{typeof(T).Name}, {what}");

    SimplePressButtonPane Pole(string caption) => Find<SimplePressButtonPane>(card => card.Get<Image>() != null && card.Actor.AllInChildren<Label>().Any(label => label.Text == GameText.GetText(caption)));

    void ClickPole(string caption) => Click(Pole(caption));

    void ChooseFlag(int flag) => Click(Find<Row>(row => row.Name.Text == MasterDataManager.Instance!.GetItemMaster(flag)!.Names.ToLString()));

    void Press(string text) => Click(Find<SimplePressButton>(button => Says(button, text)));

    void Leave(Task asking)
    {
        // Waits for a dialog to be in front, without which Panel would be null below. One without
        // a visible cross is left by its return button.
        Find<Component>(_ => true);
        if (Panel!.CloseButton is { Actor.Active: true } close) Click(close);
        else Press("Word_Return");
        Await(asking);
        Assert.Empty(Errors);
    }
}
