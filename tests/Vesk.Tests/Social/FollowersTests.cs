/*
 * Plays through follow requests, refusals and a practice game against a follower. The other user
 * comes from the chat: the constructor listens once and takes the first who is named there as the
 * talker. Tests change things at the server through Connection, let the clock run ahead so that
 * the talker can respond, and then open the screen and use its buttons. Open returns only when the
 * screen has finished loading, so follow requests belong before it.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Duel;
using Vesk.Social;
using Vesk.Tests.Duel;

namespace Vesk.Tests.Social;

/// <summary>Whom the user follows and who would like to, at a real server.</summary>
public sealed class FollowersTests : UserTest
{
    readonly UserSimpleInfo talker;

    public FollowersTests()
    {
        SignIn("Below", SceneNames.Map);
        VuiUIManager.Instance!.OpenFlickeringPrevention(0, false);
        talker = Listen()!.UserSimpleInfoList![0];
    }

    static FollowersController Screen => Scenes.First<FollowersController>()!;

    [Fact]
    public void A_request_that_was_answered_elsewhere_is_gone()
    {
        // Each round listens to the chat again and moves the clock by ten minutes, until a request
        // has come in.
        FollowApplyingUserInfo? asking;
        // Whoever talks would like to know who listens.
        for (; (asking = Await(Connection.GetUnapprovedFollowRequestList())!.UserList!.FirstOrDefault()) == null; Listen()) Clock.Ahead += TimeSpan.FromMinutes(10);
        Open();
        Screen.TabController.Bar.Chosen = 1;
        Assert.False(Screen.RequestDisp.Nobody.Actor.ActiveSelf);
        // The request is refused past the screen, which still shows it. Saying yes must then fail,
        // and the row has to go, so that the note about nobody appears.
        Await(Connection.RejectUnapprovedFollowRequest(asking.Key));
        Trigger(Screen.RequestDisp.Actor.AllInChildren<FollowerInfomation>().First().RequestYesButton);
        Sees("Label_Common_Failed");
        Assert.True(Screen.RequestDisp.Nobody.Actor.ActiveSelf);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Nobody_follows_himself_or_somebody_twice()
    {
        // The talker must be followed already, or the second refusal in the loop wouldn't come.
        Follow();
        Open();
        Trigger(Screen.FollowerPlusButton);
        StepUntil(Screen.AddFollower.BaseWindow.IsOpen);
        foreach (var (id, refusal) in new[] { (WorldManager.Instance!.UserDetail!.Id, "Label_Follower_Self"), (talker.Id, "Label_Follower_Already") })
        {
            Trigger(Screen.AddFollower.FriendSearch.Button!);
            StepUntil(() => Front() != null);
            var field = Front()!.Actor.GetInChildren<TextField>()!;
            // The field takes the id as the text a user would type, so it is converted first.
            field.Text = FollowersController.ConvertIDToString(id);
            field.Submitted!(field.Text);
            Answer(GameText.GetText("Word_Request"));
            Sees(refusal);
            Answer(SystemText.GetText("Close"));
            // The old dialog must have left the stage, or the next round would find it in front
            // and type into it.
            StepUntil(() => Screen.Stage.Actor.GetInChildren<Dialog>() == null);
            Step();
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_follows_nobody_can_press_the_button_that_finds_friends()
    {
        Open();
        // Zero followers are shown directly, whatever the server has. The press is a real click,
        // which also tells whether something covers the button.
        Screen.FollowerDisp.Show(0);
        StepUntil(() => Locks == 0);
        Click(Screen.NonFollowerButton);
        StepUntil(Screen.AddFollower.BaseWindow.IsOpen);
    }

    [Fact]
    public void A_practice_game_is_played_to_its_end_and_counted()
    {
        Follow();
        Open();
        Trigger(Screen.FollowerDisp.Actor.AllInChildren<FollowerInfomation>().First().PracticeGameButton);
        StepUntil(() => Scenes.First<ChallengerBattleMenu>() is { IsInitialized: true, Errand.IsBusy: false });
        Trigger(Scenes.First<ChallengerBattleMenu>()!.NextButton);
        StepUntil(() => Scenes.First<ChallengerBattleMenu>()!.Items.Window.IsOpen());
        Trigger(Scenes.First<ChallengerBattleMenu>()!.Items.NextButton);
        StepUntil(() => Scenes.IsLoaded(SceneNames.Duel));
        var hand = new Hand(Temper.Hasty);
        // The hand acts on each check until the map is back, and the game gets up to 240 seconds.
        StepUntil(() =>
        {
            hand.Act();
            return Scenes.IsLoaded(SceneNames.Map);
        }, seconds: 240);
        Assert.Equal(3, WorldManager.DuelInformation.MatchResults.Count);
        VuiUIManager.Instance!.OpenFlickeringPrevention(0, false);

        Doors.Open(SceneNames.FollowerDetail, about: talker.Key);
        StepUntil(() => Scenes.First<FollowerDetail>() is { Errand.IsBusy: false } page && page.UserInfo.BaseWindow.IsOpen());
        var games = Scenes.First<FollowerDetail>()!.GameResult;
        // Exactly one game is counted, and it is a win only if the duel was won, so the test holds
        // for either result.
        Assert.Equal((WorldManager.DuelInformation.IsWon ? "1" : "0", "1"), (games.Total.Win.Text, games.Total.Count.Text));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Asking for the chat does more than read it: whoever talks there may then send the listener a
    /// request.
    /// </summary>
    ChatMessage2Response? Listen() => Await(Connection.SearchChatMessages(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.World, 0, 0));

    /// <summary>The talker takes some minutes to say yes.</summary>
    void Follow()
    {
        Await(Connection.SendFollowRequest(talker.Key));
        Clock.Ahead += TimeSpan.FromMinutes(5);
    }

    void Open()
    {
        Doors.Open(SceneNames.Followers);
        // The errand and the menu are both awaited, as buttons pressed earlier could meet a screen
        // that is still filling.
        StepUntil(() => Scenes.First<FollowersController>() is { Errand.IsBusy: false } opened && opened.Menu.Window.IsOpen());
    }

    /// <summary>
    /// The whole text has to match, with the talker's name filled in where it asks for one.
    /// </summary>
    void Sees(string textID) => StepUntil(() => Front()?.Text.Text == GameText.GetText(textID, talker.Name));
}
