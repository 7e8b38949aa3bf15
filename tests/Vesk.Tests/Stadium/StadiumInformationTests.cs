/*
 * Drives the stadium page against a running server: renaming, moving home, levels, bonuses, weekly
 * rewards and the developers' tools. The constructor signs in with the connection led through a
 * Cable, which a test can cut, and notes the home stadium. A test usually prepares points or
 * counts with the Test calls of the connection, turns the clock by Clock.Ahead, opens the page and
 * answers one dialog after another. Find and Press look only into the dialog in front and step
 * frames until they have what they want, so dialogs must be closed in the order in which they
 * come.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;
using Kiln;
using Vesk.Contract;
using Vesk.Stadium;
using Vesk.Tests.Api;
using Vesk.Town;

namespace Vesk.Tests.Stadium;

/// <summary>The page about a stadium of a real server, with a hand that presses and a clock that can be turned forward.</summary>
public sealed class StadiumInformationTests : UserTest
{
    readonly Cable cable;
    readonly Ulid home;

    public StadiumInformationTests()
    {
        cable = new(Server.Host.Address);
        AwaitSignIn("Below");
        // The handler has to be there before FinishSignIn, so that the connection goes through the
        // cable from the start.
        Connection.GlobalUserLoginEvent += _ => Config.WssrServer = cable.Address;
        FinishSignIn();
        VuiUIManager.Instance!.ConnectionClose(true);
        home = WorldManager.Instance!.UserDetail!.HomeStadium!.StadiumKey;
    }

    /// <summary>
    /// Looked up anew each time, because a test may remove the scene and load it again.
    /// </summary>
    static StadiumDetailsController Screen => Scenes.First<StadiumDetailsController>()!;

    [Fact]
    public void The_best_fan_of_a_week_names_the_stadium_once()
    {
        Await(Connection.TestAddStadiumPoint(Connection.GetUserKey(), home, 900));
        // The points now belong to a week that is over, which gives its best fan the right to the
        // name.
        Clock.Ahead += TimeSpan.FromDays(7);
        Open();
        Trigger(Screen.StadiumInfoUI.RenameButton);
        // Another button, pressed while the renaming is under way; the text field must still come
        // to the front.
        Trigger(Screen.StadiumInfoUI.ModelCheckButton);
        var field = Find<TextField>(_ => true);
        // One more than the 30 allowed; the dialog stays and takes a second try.
        field.Text = new('x', 31);
        Press("OK");
        Find<Label>(label => label.Text == GameText.GetText("StadiumNameTooLong", 30));
        field.Text = "The <b>Corner";
        Press("OK");

        // The answer gets lost, and the hand is impatient.
        var yes = Find<SimplePressButton>(button => button.Get<ButtonFace>()?.Text == SystemText.GetText("Yes"));
        cable.LoseNextAnswer();
        for (var i = 0; i < 2; i++) Trigger(yes);
        Find<Label>(label => label.Text == GameText.GetText("Home_Renamed", "The <b>Corner"));
        Press(SystemText.GetText("Close"));
        StepUntil(() => !Screen.Errand.IsBusy);
        Assert.Equal("The <b>Corner", Await(Connection.GetStadiumSimpleInfo(home))!.Name);
        // The button is gone because the right is used up, and the name appears with its tag as
        // typed.
        Assert.Equal(("The <b>Corner", false), (Screen.Header.StadiumName.Text, Screen.StadiumInfoUI.RenameButton.Actor.ActiveSelf));
        Assert.Equal(1, cable.Cuts);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_moves_is_told_what_last_week_has_brought_at_his_old_home()
    {
        Await(Connection.TestAddStadiumPoint(Connection.GetUserKey(), home, 2000));
        Clock.Ahead += TimeSpan.FromDays(7);
        var (old, gold) = (WorldManager.Instance!.UserDetail!.HomeStadium!.Name!, Gold());
        var place = Await(Connection.GetStadiumDetailData(home))!.Locations![0];
        var next = Await(Connection.GetTileStadiumsListWaiting(place.Latitude, place.Longitude))!.Tiles!.SelectMany(tile => tile.StadiumList!).First(stadium => stadium.StadiumKey != home);
        // Open shows the current stadium, so the new one has to be chosen first.
        WorldManager.SetCurrentStadiumInfo(StadiumInfomation.Of(next));
        Open();
        Trigger(Screen.StadiumInfoUI.HomeRegisterButton);
        Press(GameText.GetText("Label_Info_HomeButton"));
        // Three dialogs come in turn: the move, last week at the old home, and the prize in coins.
        Find<Label>(label => label.Text == GameText.GetText("ChangeHomeStadium", next.Name!));
        Press(SystemText.GetText("Close"));

        Find<Label>(label => label.Text.StartsWith(old));
        Press(SystemText.GetText("Close"));
        // Read from the rules, so the test follows when the first prize in the list changes.
        var prize = GameData.Installed.Read<JsonElement>("rules/growth.json").GetProperty("Income").GetProperty("RankingPaidCoins")[0].GetInt32();
        Find<Label>(label => label.Text == GameText.GetText("Word_MultiplyValue", prize));
        Press(SystemText.GetText("Close"));
        StepUntil(() => !Screen.Errand.IsBusy);
        Assert.Equal((gold + prize, next.StadiumKey), (Gold(), WorldManager.Instance.UserDetail!.HomeStadium!.StadiumKey));
        Assert.Empty(Errors);

        // Asks the server and not the WorldManager, so the difference is what was really paid.
        int Gold() => Await(Connection.GetUserDetail())!.UserState!.PaidCoin;
    }

    [Fact]
    public void Who_gets_no_answer_keeps_his_right()
    {
        Await(Connection.TestAddRightToChangeStadiumName(Connection.GetUserKey(), home));
        Open();
        Trigger(Screen.StadiumInfoUI.RenameButton);
        Find<TextField>(_ => true).Text = "Lamp Post Lane";
        Press("OK");
        Find<SimplePressButton>(button => button.Get<ButtonFace>()?.Text == SystemText.GetText("Yes"));
        // The hurry lasts only while no answer comes: Haste is 1 again and the cable plugged in
        // before the new start.
        Clock.Haste = 30;
        cable.Pull();
        Press(SystemText.GetText("Yes"));
        StepUntil(() => Errors.Count > 0);

        Clock.Haste = 1;
        cable.PlugIn();
        Boot();
        Connection.StartSignalRConnection();
        StepUntil(() => Connection.IsInitialized);
        // The server still holds the right, as the lost renaming has not used it up.
        Assert.Equal(STADIUM_CONTRIBUTION_REWARD_TYPE.NamingRights, Await(Connection.GetStadiumContributionReward(home))!.Reward);
    }

    [Fact]
    public void A_level_rises_and_falls_while_somebody_looks()
    {
        Open();
        var level = WorldManager.GetCurrentStadiumInfo().Level;
        // One check-in short of the next level, so that the one below makes it rise.
        Await(Connection.TestSetStadiumCheckinTotalCount(home, Await(Connection.GetStadiumCheckinInfo(home))!.NextLevelCount - 1));
        var place = Await(Connection.GetStadiumDetailData(home))!.Locations![0];
        Await(Connection.TestCheckInStadium(home, place.Latitude, place.Longitude));
        // Nothing touches the page; with the clock 11 seconds on it finds the new level by itself.
        Clock.Ahead += TimeSpan.FromSeconds(11);
        StepUntil(() => Screen.Header.Level.Text == $"{level + 1}" && Screen.StadiumInfoUI.CheckInCountUI.NowLevel == level + 1);
        Assert.Contains(Screen.Menu.Canvas.Actor.AllInChildren<Label>(), label => label.Text == GameText.GetText("Label_Info_LevelUp"));

        Await(Connection.TestSetStadiumCheckinWeeklyCount(home, 0));
        // After one more check-in the next level takes as many as before the fall.
        Await(Connection.TestSetStadiumCheckinTotalCount(home, Await(Connection.GetStadiumCheckinInfo(home))!.TotalCount + 1));
        // The locks of the rise must be over before those of the fall are counted.
        StepUntil(() => Locks == 0);
        Clock.Ahead += TimeSpan.FromDays(7);
        var mostLocks = 0;
        StepUntil(() =>
        {
            // Looked at each time the condition is tried, since a short lock would be gone again
            // at the end.
            mostLocks = Math.Max(mostLocks, Locks);
            return Screen.Header.Level.Text == $"{level}" && Screen.StadiumInfoUI.CheckInCountUI.NowLevel == level;
        });
        // The user may press something meanwhile, even while the server is away.
        Assert.Equal(0, mostLocks);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Bonuses_are_shown_as_soon_as_the_gate_has_let_the_user_in()
    {
        Open();
        var page = Screen.StadiumInfoUI;
        Assert.Equal((false, true), (page.Bonuses.ActiveSelf, page.NoBonuses.Actor.ActiveSelf));
        // Put straight into the current stadium's object, without the server. 5 less 2 leaves 3
        // check-ins, and 21:05 local time taken to UTC reads 09:05 PM in whatever zone the test
        // runs.
        WorldManager.GetCurrentStadiumInfo().CheckinValues = new() { CheckinBonusCount = 2, CheckinBonusMax = 5, NextBonusTime = new DateTime(2026, 1, 2, 21, 5, 0, DateTimeKind.Local).ToUniversalTime() };
        Clock.Ahead += TimeSpan.FromSeconds(11);
        StepUntil(() => page.Bonuses.ActiveSelf);
        Assert.Equal(("3", "09:05<size=36> PM</size>", false), (page.RemainingCheckinCount.Label.Text, page.NextCheckInTime.Label.Text, page.NoBonuses.Actor.ActiveSelf));
    }

    [Fact]
    public void Only_a_flick_that_begins_at_the_top_closes_the_page()
    {
        Open();
        Step(60);
        // 1 is the top, so this flick begins a little below it.
        Screen.Page.VerticalPosition = 0.9f;
        Flick();
        Step(60);
        Assert.True(Screen.Menu.Window.IsOpen());
        Screen.Page.VerticalPosition = 1;
        Step();
        Flick();
        StepUntil(() => !Scenes.IsLoaded(SceneNames.StadiumInformation));
        Assert.Empty(Errors);

        void Flick()
        {
            var finger = new TestPointer(() => Step());
            finger.Press(Screen.StadiumInfoUI.CheckInCountUI);
            finger.MoveBy(new(0, -300), steps: 4);
            finger.Release();
        }
    }

    [Fact]
    public void Each_reward_of_the_week_is_celebrated_once()
    {
        var tiers = Rewards().GroupBy(reward => reward.StadiumPoint).Take(2).ToArray();
        // Ten points past the second tier: both tiers are reached at one stroke, and each gets its
        // own dialog.
        Await(Connection.TestAddStadiumPoint(Connection.GetUserKey(), home, tiers[1].Key + 10));
        // Not by Open, which waits for the errand to end: the dialogs have to be closed first.
        KilnSceneManager.Instance.LoadScene(SceneNames.StadiumInformation);
        foreach (var tier in tiers)
        {
            Find<Label>(label => label.Text.StartsWith($"{tier.Key} "));
            Assert.Equal(tier.Count(), Front()!.Card.AllInChildren<Row>().Count());
            Press(SystemText.GetText("Close"));
        }
        StepUntil(() => !Screen.Errand.IsBusy);
        Assert.Equal(tiers.Select(tier => $"{tier.Key}"), Screen.StadiumRankingUI.RewardContent.Children.Take(2).Select(row => row.GetInChildren<Gauge>()!.Caption.Text.Split(' ')[0]));
        Screen.RemoveScene();
        StepUntil(() => !Scenes.IsLoaded(SceneNames.StadiumInformation));
        // What has been celebrated is remembered beyond the scene, so nothing comes a second time.
        Open();
        Assert.Null(Front());
        Assert.Empty(Errors);
    }

    [Fact]
    public void Rewards_that_found_no_room_are_said_to_be_among_the_presents()
    {
        var user = Connection.GetUserKey();
        var room = Await(Connection.GetUserDetail())!.UserState!.ItemBoxMax;
        var used = Await(Connection.GetItemList())!.ItemCategoryList!.SelectMany(category => category.ItemList!).Sum(item => item.Number);
        // Leaves five free places, so of a reward of 20, say, 15 would go to the presents. The
        // reward has to be larger than 5.
        Await(Connection.TestSetUserItem(user, 21001, room - used - 5));
        var reward = Rewards()[0];
        Await(Connection.TestAddStadiumPoint(user, home, reward.StadiumPoint));
        KilnSceneManager.Instance.LoadScene(SceneNames.StadiumInformation);
        Find<Label>(label => label.Text.Contains(GameText.GetText("Label_Present_Kept", reward.Number - 5)));
    }

    [Fact]
    public void Who_has_brought_a_booster_is_thanked_letter_by_letter_and_by_his_place()
    {
        Open();
        var stadium = WorldManager.GetCurrentStadiumInfo();
        stadium.StadiumItemInfo = new()
        {
            CheckInBoostRank = ITEM_RANK_COLOR.Gold,
            CheckinBoostSize = ITEM_SIZE_ID.M,
            CheckInBoostRemain = 1,
            CheckinBoostPresenter = new() { Name = "<b>Bo</b>", Key = home }
        };
        // Not awaited, since the test goes on while the dialog stands. Without a ranking the
        // presenter is out of range; the second call finds him by his key, at place 7.
        CheckinBonusDialog.Tell(Screen.Items.Purchases.Stage, stadium, new(), null).Forget();
        Assert.False(Find<Label>(label => label.Text.EndsWith(" <b>Bo</b>")).ReadsTags);
        Find<Label>(label => label.Text == GameText.GetText("Word_RankingOutOfRange"));
        CheckinBonusDialog.Tell(Screen.Items.Purchases.Stage, stadium, new(), new() { RankingList = [new() { Key = home, Ranking = 7 }] }).Forget();
        Find<Label>(label => label.Text == GameText.GetText("Word_RankingNumber", 7));
    }

    [Fact]
    public void Developers_set_at_once_what_takes_days()
    {
        SystemSetting.IsDeveloper = true;
        Open();
        // The setting is needed only while the page opens; the button stays.
        SystemSetting.IsDeveloper = false;
        Trigger(Screen.StadiumInfoUI.Actor.AllInChildren<SimplePressButtonPane>().Single(button => button.Actor.Name == "Button " + Icons.Mower));
        Find<TextField>(_ => true).Text = "20";
        Change("Set");
        Assert.Equal("20", Screen.Header.Level.Text);
        Change("Get naming right");
        Assert.True(Screen.StadiumInfoUI.RenameButton.Actor.ActiveSelf);
        Change("Use it up");
        Assert.False(Screen.StadiumInfoUI.RenameButton.Actor.ActiveSelf);
        Change("Largest bag");
        var state = Await(Connection.GetUserDetail())!.UserState!;
        Assert.Equal(state.ItemBoxMaxLimit, state.ItemBoxMax);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Rewards_are_reached_in_their_order_and_anew_each_week()
    {
        // What is taken is remembered by user and week, hence the fresh key. With 150 points the
        // 100 is taken, with 199 nothing new comes, with 200 only the 200; week 2 begins anew. In
        // week 3 the unreached 200 stands before the 100 and holds it back, so the list must begin
        // with the fewest points.
        var user = Ulid.NewUlid();
        Assert.Equal([100], Reach(1, 150, 100, 200, 300));
        Assert.Equal([], Reach(1, 199, 100, 200, 300));
        Assert.Equal([200], Reach(1, 200, 100, 200, 300));
        Assert.Equal([100, 200], Reach(2, 200, 100, 200, 300));
        Assert.Equal([], Reach(3, 150, 200, 100));

        int[] Reach(int week, int points, params int[] tiers) => [.. WeeklyRewards.TakeReached(user, home, new()
        {
            AggregatingStartTime = DateTime.UnixEpoch.AddDays(7 * week),
            WeeklyPoint = points,
            BonusItemList = [.. tiers.Select(tier => new StadiumContributionBonusItemValue { StadiumPoint = tier })]
        }).Select(tier => tier[0].StadiumPoint)];
    }

    public override void Dispose()
    {
        // The cable goes last, for the connection may still run through it while the base is
        // cleared away.
        base.Dispose();
        cable.Dispose();
    }

    /// <summary>What the points of a week bring, the fewest first.</summary>
    StadiumContributionBonusItemValue[] Rewards() => Await(Connection.GetStadiumContributionLog(home))!.BonusItemList!;

    /// <summary>
    /// Does not return while a dialog keeps the errand busy.
    /// </summary>
    void Open()
    {
        KilnSceneManager.Instance.LoadScene(SceneNames.StadiumInformation);
        StepUntil(() => Scenes.First<StadiumDetailsController>() is { Errand.IsBusy: false } screen && screen.Menu.Window.IsOpen());
    }

    /// <summary>The dialog comes anew when it is done.</summary>
    void Change(string text)
    {
        // Noted before the press, or the old dialog would pass for the new one.
        var last = Front();
        Press(text);
        StepUntil(() => Front() != null && Front() != last);
    }

    /// <summary>What stands on a button of the dialog in front.</summary>
    void Press(string text) => Trigger(Find<SimplePressButton>(button => button.Enabled && button.Get<ButtonFace>()?.Text == text));

    /// <summary>
    /// Steps frames until the dialog in front has a fitting component and gives the first; without
    /// a dialog it goes on waiting. Callers leave out what, which then holds the text of their
    /// condition, to tell which search was waited for.
    /// </summary>
    T Find<T>(Func<T, bool> which, [CallerArgumentExpression(nameof(which))] string what = "") where T : Component
    {
        T? found = null;
        StepUntil(() => (found = Front()?.Actor.AllInChildren<T>().FirstOrDefault(which)) != null, what: $"{typeof(T).Name}, {what}");
        return found!;
    }
}
