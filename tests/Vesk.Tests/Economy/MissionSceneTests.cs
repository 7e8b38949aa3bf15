/*
 * Checks the mission scene: rewards taken singly or together, rewards that overflow the bag, and
 * the daily change. The constructor adds friends of different positions and sends a nice before it
 * opens the scene, so that rewards are waiting in its first list. Waiting holds the screen's
 * accomplished missions against the server's and returns their IDs, while PressDialog answers the
 * dialogs that receiving brings up.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Economy;
using Vesk.Tests.Screens;

namespace Vesk.Tests.Economy;

/// <summary>The missions of a user with friends for some positions, at the real server.</summary>
public sealed class MissionSceneTests : ScreenTest
{
    /// <summary>
    /// Index of the tab that leads to the position missions.
    /// </summary>
    const int Board = 3;

    public MissionSceneTests()
    {
        Begin();
        foreach (var player in MasterDataManager.Instance!.PlayerMasterList.DistinctBy(player => player.Position).Take(4))
            Await(Connection.TestAddFriendPlayer(Connection.GetUserKey(), player.MasterId));
        Await(Connection.SendNice(Await(Connection.GetFollowList())!.UserList![0].Key));
        Open<MissionSceneController>(SceneNames.Mission);
    }

    static MissionSceneController Screen => Scenes.First<MissionSceneController>()!;

    static TabBar? Tabs => Screen.MissionUI.Actor.AllInChildren<TabBar>().LastOrDefault();

    static bool IsIdle => !Screen.Errand.IsBusy;

    [Fact]
    public void Rewards_of_the_board_are_received_one_by_one_or_together()
    {
        Tabs!.Chosen = Board;
        var waiting = Waiting();
        // One reward is taken by hand and one behind the screen's back, so a third is needed for
        // the button that takes the rest.
        Assert.True(waiting.Length > 2);
        var spot = ((MissionBoard)Screen.MissionUI.Pages[MISSION_TYPE.Position]).Spots.Single(spot => spot.MissionId == waiting[0]);
        Press(spot.Button);
        PressDialog("Label_Present_Receive");
        // Only one at a time.
        Trigger(Screen.MissionUI.AllReceiveButton);
        PressDialog();
        // Just the first ID may be missing, which also proves that the button triggered in between
        // did nothing.
        Assert.Equal(waiting[1..], Waiting());

        // One is gone since the list came.
        Await(Connection.GetMissionReward(waiting[1]));
        Press(Screen.MissionUI.AllReceiveButton);
        StepUntil(() => Front() != null);
        // With four waiting at first, two rows are expected. A dialog without rows counts as one
        // reward, which is what three waiting would leave.
        Assert.Equal(waiting.Length - 2, Math.Max(1, Front()!.Actor.AllInChildren<Row>().Count()));
        PressDialog();
        Assert.Equal((Board, MISSION_TYPE.Position), (Tabs.Chosen, Screen.MissionUI.SelectedType));
        Assert.Empty(Waiting());
        Assert.False(Screen.MissionUI.AllReceiveButton.Interactable);
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_does_not_fit_into_the_bag_is_told_to_wait_with_the_presents()
    {
        Tabs!.Chosen = Board;
        var world = WorldManager.Instance!;
        Await(world.FetchPurse());
        var bag = world.UserInfomation.ItemBox;
        // Fills the bag to its limit: with 5 balls and 95 places free the number becomes 100.
        // FetchPurse has to come first, since both figures are read from the client's copy.
        Await(Connection.TestSetUserItem(Connection.GetUserKey(), 10001, bag.GetNumber(10001) + bag.FreeRoom));
        var before = Presents();

        Press(Screen.MissionUI.AllReceiveButton);
        StepUntil(() => Front() != null);
        var kept = Presents() - before;
        // Something must have been kept, and the dialog must name exactly the number by which the
        // presents grew.
        Assert.Equal((true, GameText.GetText("Label_Present_Kept", kept)), (kept > 0, Front()!.Text.Text));
        PressDialog();
        Assert.Empty(Waiting());
        Assert.Empty(Errors);
    }

    /// <summary>At four in the afternoon, yesterday's rewards go to the presents.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void At_four_the_daily_missions_are_replaced_whatever_the_user_is_looking_at(bool isMissionOpen)
    {
        // Makes sure there is a reward to lose, or the empty list at the end would prove nothing.
        Assert.Single(Screen.MissionUI.Accomplished(MISSION_TYPE.Daily));
        Press(Tabs!.Tabs[Board]);
        if (isMissionOpen) Press(((MissionBoard)Screen.MissionUI.Pages[MISSION_TYPE.Position]).Spots[0]);
        // Forty hours after midnight is four in the afternoon tomorrow. At 10:00 the clock goes 30
        // hours ahead, at 18:00 it goes 22.
        Clock.Ahead = TimeSpan.FromHours(40) - Clock.GetLocalNow().TimeOfDay;
        Step(60);
        // An open mission must survive the change, and no dialog may appear where none was.
        Assert.Equal(isMissionOpen, Front() != null);
        if (isMissionOpen)
        {
            KilnHost.Current.Input.KeyDown(Key.Escape);
            KilnHost.Current.Input.KeyUp(Key.Escape);
            StepUntil(() => Front() == null);
        }

        Step(60);
        StepUntil(() => IsIdle);
        Press(Tabs.Tabs[1]);
        StepUntil(() => IsIdle);
        Assert.Equal(MISSION_TYPE.Daily, Screen.MissionUI.SelectedType);
        Assert.Empty(Screen.MissionUI.Accomplished(MISSION_TYPE.Daily));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Adds up the numbers inside the presents, so one present with three balls counts as three.
    /// </summary>
    int Presents() => Await(Connection.GetPresentBoxList())!.ItemList!.Sum(present => present.Number);

    /// <summary>What the screen offers, which the server must know as well.</summary>
    long[] Waiting()
    {
        StepUntil(() => IsIdle);
        long[] shown = [.. Screen.MissionUI.Accomplished(MISSION_TYPE.Position).Select(mission => mission.MissionId)];
        var asking = Connection.GetMissionProgressList(MISSION_TYPE.Position);
        Await(asking);
        Assert.Equal(asking.Result!.MissionList!.Where(mission => mission.Status == MISSION_STATUS.Accomplish).Select(mission => mission.MissionId), shown);
        return shown;
    }

    /// <summary>Its first button, unless the text says which dialog is awaited.</summary>
    void PressDialog(string? textID = null)
    {
        // Without a textID the receiving button is passed over, so a dialog that is about to be
        // replaced is not pressed twice. With one, the method returns while receiving is still
        // under way, as its result needs another call.
        SimplePressButton? button = null;
        StepUntil(() => (button = Front()?.Buttons.GetInChildren<SimplePressButton>()) != null
            && (button.Face().Text == GameText.GetText("Label_Present_Receive")) == (textID != null));
        Trigger(button!);
        if (textID == null) StepUntil(() => IsIdle);
    }
}
