/*
 * Fills the ranking page from three answers: the user, the visited stadium and that stadium's
 * provisional ranking. Setup asks for them in turn, fills the heading, has Show fill the places
 * and then opens the window; if one is missing, it tells of the failure and removes the scene. The
 * podium sheets exist beforehand, while the other places are added to the list as rows.
 */
namespace Vesk.Stadium;

/// <summary>Loads the week's ranking once and shows the first ten. At the home stadium, the user is always listed.</summary>
public sealed class ContributionRankingController : MenuController
{
    const int Places = 10;

    /// <summary>Means that there is no end.</summary>
    static readonly DateTime never = new(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public required AutoScrollText StadiumName { get; init; }
    public required Label PointAggregate { get; init; }

    /// <summary>The first place in the middle, the second to the left of it.</summary>
    public required IReadOnlyList<RankingUserSheet> RankingTop3UserInfo { get; init; }

    public required DraggableScrollView List { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        Ui.PullClose(List, () => Errand.Begin(Finish));
        Errand.Begin(Setup);
    }

    async Task Setup()
    {
        // The ranking request needs the key of the stadium found before it, and the first missing
        // answer skips the requests that follow.
        if (await Own(Server.GetUserDetail()) is not { } user || await Own(VisitedStadium.Find()) is not { } stadium
            || await Own(Server.GetProvisionalStadiumContributionRanking(stadium.StadiumKey)) is not { Ok: true } ranking)
        {
            await Own(Dialogs.Instance!.Tell(GameText.GetText("Label_Common_Failed")));
            RemoveScene();
            return;
        }
        StadiumName.Label.SetText(stadium.Name);
        StadiumName.ScrollStart();
        PointAggregate.Text = GameText.GetText("Label_Ranking_Ends", ranking.AggregatingEndTime <= never ? "---" : ranking.AggregatingEndTime.AfterLastSecond().Moment());
        Show(ranking, user, isHome: user.HomeStadium?.StadiumKey == stadium.StadiumKey);
        Menu.Window.Open();
    }

    void Show(StadiumContributionRankingResponse ranking, UserDetail me, bool isHome)
    {
        var users = ranking.RankingList ?? [];
        // Runs over the places, not the users: with 4 users, places 5 to 10 still get sheets, but
        // without data. Indexes 0 to 2 take the podium sheets, and index 3 becomes the row "4".
        for (var i = 0; i < Places; i++)
        {
            var user = users.ElementAtOrDefault(i);
            var isMe = user?.Key == me.Key;
            var sheet = i < RankingTop3UserInfo.Count ? RankingTop3UserInfo[i] : RankingUserSheet.BuildRow($"{i + 1}", isMe).On(List.Content.Actor);
            // The user's own entry gets no action, so a press there opens no page.
            if (user == null) sheet.SetEmptyData();
            else sheet.SetUserData(user, user.StadiumPoint, isMe ? null : () => Errand.Begin(() => Own(Doors.Visit(SceneNames.OtherUserPage, user.Key))));
        }
        if (isHome && users.Length >= Places && users.All(user => user.Key != me.Key)) RankingUserSheet.BuildRow("", isMine: true).On(List.Content.Actor).SetUserData(me, ranking.MyPoint, open: null);
    }
}
