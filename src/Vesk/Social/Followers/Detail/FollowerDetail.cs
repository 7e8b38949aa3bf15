/*
 * Runs the screen about one followed user. OnMenuStart connects the tabs and buttons and then
 * begins Open, which fetches both users and hands the results to the parts of the screen. The user
 * field is an empty placeholder until Open has succeeded, and the handlers read it when they are
 * pressed. Opening, removing and the practice game menu share one Errand, which Relation gets too.
 */
namespace Vesk.Social;

/// <summary>
/// Fetches everything about the user whose key the screen was opened with. It closes after a removal, and whoever opened it
/// refreshes the list.
/// </summary>
sealed class FollowerDetail : UserScreenController
{
    /// <summary>
    /// FollowerTopic has five lines, so a larger number here alone would show no more than five.
    /// </summary>
    const int TopicCount = 5;

    UserDetail user = new();

    public required UserRelation Relation { get; init; }
    public required FollowerTeam Team { get; init; }
    public required TabBar Tabs { get; init; }
    public required FollowerTopic Topic { get; init; }
    public required PracticeGameResult GameResult { get; init; }
    public required SimplePressButtonPane RemoveButton { get; init; }
    public required SimplePressButtonPane GameButton { get; init; }
    public required DialogStage Dialog { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    protected override void OnMenuStart()
    {
        base.OnMenuStart();
        Tabs.Changed = ShowTab;
        ShowTab(0);
        RemoveButton.SEName = UiSound.Confirm;
        RemoveButton.OnReactionComplete = _ => Errand.Begin(CheckRemove);
        // The key is read at the press; at this point user is still the placeholder.
        GameButton.OnReactionComplete = _ => Errand.Begin(() => Own(Dialog.OpenPracticeGameMenu(user.Key)));
        Errand.Begin(Open);
    }

    async Task Open()
    {
        // Both users are needed: the other one to show, and our own for NiceRemain. If the first
        // is missing, the second isn't requested.
        if (await FetchUser() is not { } other || await Own(Server.GetUserDetail()) is not { UserState: { } state } me)
        {
            await GiveUp();
            return;
        }
        user = other;
        WorldManager.Instance!.UserDetail = me;
        // Missing topics or games don't close the screen; their sections are set up empty.
        Topic.SetUp((await Own(Server.GetFollowUserTopic(user.Key, TopicCount)))?.TopicList ?? []);
        GameResult.SetUp(user, await Own(Server.GetFollowUserGameResults(user.Key, 0, PracticeGameResult.Shown)) ?? new());
        Team.SetUp(user);
        Relation.Setup(user, state.NiceRemain, Errand);
        UserInfo.FollowerDetailSetUp(user);
    }

    void ShowTab(int tab)
    {
        Topic.Actor.ActiveSelf = tab == 0;
        GameResult.Actor.ActiveSelf = tab == 1;
    }

    async Task CheckRemove()
    {
        var isSure = await Own(Dialog.Confirm(Icons.People, GameText.GetText("Follower_RemoveMessage", user.Name),
            GameText.GetText("Word_Remove"), GameText.GetText("Word_Return"), kind: ButtonKind.Danger));
        // Without a yes no request is made. The dialogs are closed in either case, but the screen
        // ends only if the removal was accepted.
        var isGone = isSure && await this.Accept(Server.RemoveFollow(user.Key), Dialog) != null;
        if (isGone) await Own(Dialog.Tell(GameText.GetText("Follower_RemoveFinish")));
        await Own(Dialog.Close());
        if (isGone) await Finish();
    }
}
