/*
 * Loads the user's contribution log and ranking for one stadium and shows them in a scrolling list
 * with totals above it. OnMenuStart wires the buttons and starts Setup, which opens the window
 * only after everything is filled in. The list works by index: histories must be set before
 * List.Init gets its length, since Show reads from that array.
 */
namespace Vesk.Stadium;

/// <summary>Shows the points of the week one by one, the latest first.</summary>
public sealed class StadiumInfoPointHistoryController : MenuController
{
    StadiumContributionInfo[] histories = [];

    public required StringNumberUI WeeklyPoint { get; init; }
    public required StringNumberUI ProvisionalRank { get; init; }
    public required StringNumberUI TotalPoint { get; init; }
    public required InfiniteScroll List { get; init; }
    public required Empty NoHistory { get; init; }
    public required SimplePressButtonPane StadiumPointRankingButton { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    /// <summary>
    /// Rows keep the order of the log, as the index is used unchanged.
    /// </summary>
    public void Show(int index, CheckInHistoryObject row) => row.SetData(histories[index]);

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        Ui.PullClose(List.View, () => Errand.Begin(Finish));
        StadiumPointRankingButton.OnReactionComplete = _ => Errand.Begin(() => Own(Doors.Visit(SceneNames.ContributionRanking)));
        Errand.Begin(Setup);
    }

    async Task Setup()
    {
        var stadium = (await Own(VisitedStadium.Find()))?.StadiumKey ?? default;
        // The ranking is requested only if the log came back Ok. If either request fails, the user
        // gets one message and the scene is removed without its window having opened.
        if (await Own(Server.GetStadiumContributionLog(stadium)) is not { Ok: true } log || await Own(Server.GetStadiumContributionRanking2(stadium)) is not { Ok: true } ranking)
        {
            await Own(Dialogs.Instance!.Tell(GameText.GetText("Label_Common_Failed")));
            RemoveScene();
            return;
        }
        histories = log.ContributionList ?? [];
        WeeklyPoint.Text = log.WeeklyPoint.ToString();
        // Without a rank above 0 the text stays as it was built.
        if (ranking.ProvisionalRanking is { MyRanking: > 0 and var place }) ProvisionalRank.Text = place.ToString();
        // The server only adds up points at the home stadium.
        if (WorldManager.Instance!.UserDetail?.HomeStadium?.StadiumKey == stadium) TotalPoint.Text = ranking.HomeStadiumContributionTotalPoint.Show();
        List.Init(histories.Length);
        NoHistory.Actor.ActiveSelf = histories.Length == 0;
        Menu.Window.Open();
    }
}
