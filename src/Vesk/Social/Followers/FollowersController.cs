/*
 * Runs a two-tab screen from two arrays, followerList for tab 0 and requestList for tab 1.
 * OnMenuStart wires the buttons and fill callbacks, then Open loads both arrays before the window
 * opens. Visits to other screens and answers to requests end in Refresh, which replaces the
 * arrays, updates dots and pages, and calls ShowTab. ShowTab also runs on a tab change; it puts
 * the current tab's list and count in the frame and reports the tab as seen.
 */
namespace Vesk.Social;

/// <summary>Shows both lists as last received from the server, which is asked again after every change.</summary>
sealed partial class FollowersController : MenuController
{
    const int FollowerMax = 999;

    /// <summary>The tabs that the server knows the user has seen.</summary>
    readonly HashSet<int> viewTimeUpdated = [];

    UserFollowInfo[] followerList = [];
    FollowApplyingUserInfo[] requestList = [];

    public required Label FollowerCount { get; init; }
    public required SimplePressButtonPane FollowerPlusButton { get; init; }

    /// <summary>The same while the list is empty.</summary>
    public required SimplePressButtonPane NonFollowerButton { get; init; }

    public required TabController TabController { get; init; }
    public required PeoplePage FollowerDisp { get; init; }
    public required PeoplePage RequestDisp { get; init; }
    public required AddFollower AddFollower { get; init; }
    public required DialogStage Stage { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    /// <summary>
    /// The numbers follow the order in which the scene builds tabs and pages. The dots in Refresh
    /// and the choice in ReportViewTime rely on the same order.
    /// </summary>
    bool ShowsRequests => TabController.NowNum == 1;

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        Ui.PullClose(FollowerDisp.View, () => Errand.Begin(Finish));
        Ui.PullClose(RequestDisp.View, () => Errand.Begin(Finish));
        FollowerPlusButton.OnReactionComplete = NonFollowerButton.OnReactionComplete = _ => Errand.Begin(() => AndRefresh(AddFollower.Visit()));
        FollowerDisp.Fill = ShowFollower;
        RequestDisp.Fill = ShowRequest;
        TabController.TabChangeAction = _ => ShowTab();
        Errand.Begin(Open);
    }

    async Task Open()
    {
        await Refresh();
        Menu.Window.Open();
    }

    async Task Refresh()
    {
        // A failed or missing answer keeps the previous array, while a good answer without a
        // UserList counts as empty. The two requests are judged apart, so one list can be new and
        // the other old.
        if (await Own(Server.GetFollowList()) is { Ok: true } followers) followerList = followers.UserList ?? [];
        if (await Own(Server.GetUnapprovedFollowRequestList()) is { Ok: true } requests) requestList = requests.UserList ?? [];
        TabController.Bar.Tabs[0].SetDot(followerList.Any(user => user.NewFlag));
        TabController.Bar.Tabs[1].SetDot(requestList.Any(user => user.NewFlag));
        // Both arrays must be assigned by now: rows are filled through ShowFollower and
        // ShowRequest, which index into them without a bounds check, so count and array have to
        // agree.
        FollowerDisp.Show(followerList.Length);
        RequestDisp.Show(requestList.Length);
        ShowTab();
    }

    async Task AndRefresh(Task visit)
    {
        // The visit is already under way when it is passed in. Waiting for its end lets the
        // refresh pick up what the user changed there.
        await Own(visit);
        await Refresh();
    }

    void ShowTab()
    {
        Menu.Frame.Rows = (ShowsRequests ? RequestDisp : FollowerDisp).View;
        Menu.Frame.Title.Text = GameText.GetText(ShowsRequests ? "Title_FollowerRequest" : "Title_FollowerList");
        // The tag colours just the number before the slash: 12 followers give a coloured 12, then
        // /999. The request tab swaps the count but keeps the same maximum.
        FollowerCount.Text = $"<color=#{Palette.TextOnDarkAccent.ToHex()}>{(ShowsRequests ? requestList.Length : followerList.Length)}</color>/{FollowerMax}";
        var tab = TabController.NowNum;
        // Add returns true just the first time, so switching back and forth does not report a tab
        // twice.
        if (viewTimeUpdated.Add(tab)) Run(() => ReportViewTime(tab));
    }

    async Task ReportViewTime(int tab)
    {
        var answer = await Own(tab == 1 ? Server.UpdateUnapprovedFollowRequestViewTime() : Server.UpdateFollowListViewTime());
        // Forgetting the tab after a failure lets the next ShowTab, from a tab change or a
        // refresh, try again.
        if (answer is not { Ok: true }) viewTimeUpdated.Remove(tab);
    }

    void ShowFollower(int index, FollowerInfomation cell)
    {
        // The callbacks capture the user, not the index, so a tap still means the person shown
        // after a refresh has replaced the array. The detail page is followed by a refresh, a
        // practice game is not.
        var user = followerList[index];
        cell.InfomationSetUp(user,
            open: () => Errand.Begin(() => AndRefresh(Doors.Visit(SceneNames.FollowerDetail, user.Key))),
            practice: () => Errand.Begin(() => Own(Stage.OpenPracticeGameMenu(user.Key))));
    }

    void ShowRequest(int index, FollowerInfomation cell)
    {
        var user = requestList[index];
        cell.RequestSetup(user,
            open: () => Errand.Begin(() => AndRefresh(Doors.Visit(SceneNames.OtherUserPage, user.Key))),
            yes: () => Errand.Begin(() => RequestAllow(user)),
            no: () => Errand.Begin(() => RequestReject(user)));
    }

    async Task RequestAllow(FollowApplyingUserInfo user)
    {
        var answer = await Own(Server.AllowUnapprovedFollowRequest(user.Key));
        // Refreshes whatever the answer was, and before the message, so the list behind the dialog
        // is up to date while the user reads.
        await Refresh();
        await Say(answer is { Ok: true } ? GameText.GetText("Follower_Add", answer.FollowInfo?.Name ?? user.Name) : Refusal.Of(answer, about: user.Name));
    }

    async Task RequestReject(FollowApplyingUserInfo user)
    {
        var answer = await Own(Server.RejectUnapprovedFollowRequest(user.Key));
        await Refresh();
        await Say(answer is { Ok: true } ? GameText.GetText("Follower_Refuse", user.Name) : Refusal.Of(answer));
    }

    async Task Say(string message)
    {
        await Own(Stage.Tell(message, icon: Icons.People));
        await Own(Stage.Close());
    }
}
