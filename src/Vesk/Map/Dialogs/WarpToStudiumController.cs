/*
 * Loads the followed users, keeps them sorted in memory and shows one page of them at a time.
 * Loading, sorting, turning a page and changing the page size all end in ShowPage, which sets the
 * pager and the number of rows; ShowEntry then fills each row. Warps, dialogs and visits to other
 * screens start as errands.
 */
namespace Vesk.Map;

/// <summary>The list, page by page. What leads away from it is an errand, so only one thing opens at a time.</summary>
sealed partial class WarpToStudiumController : MenuController
{
    UserFollowInfo[] followers = [];
    /// <summary>
    /// Created by the first ShowPage, so it is null until then.
    /// </summary>
    InfiniteScroll? list;
    WarpToSortFilter order = new();

    public static IReadOnlyList<int> PageSizes { get; } = [25, 50, 75, 100];

    public required DialogStage Dialogs { get; init; }
    public required SimplePressButtonPane HomeButton { get; init; }
    public required Actor ListPlace { get; init; }
    public required Empty Nobody { get; init; }
    public required SortRow Sorting { get; init; }
    public required OriginalDropdownController PageSize { get; init; }
    public required Pager Pager { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    /// <summary>How many followers a page holds.</summary>
    int NowViewNumber { get; set; } = PageSizes[0];

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        HomeButton.SEName = UiSound.Confirm;
        HomeButton.OnReactionComplete = _ => Errand.Begin(CheckTeleportMyStadium);
        Sorting.Sort.OnReactionComplete = _ => Errand.Begin(AskOrder);
        Sorting.Order.OnReactionComplete = _ => ApplySort(order.Flipped());
        PageSize.OnSelected = DropDownValueChanged;
        Pager.Turned = ShowPage;
        Menu.Window.Open();
        Run(Load);
    }

    void DropDownValueChanged(int index)
    {
        // Picking the present size keeps the page. Another size starts again at page 0, as the old
        // page number would point at other users.
        if (PageSizes[index] == NowViewNumber) return;
        NowViewNumber = PageSizes[index];
        ShowPage(0);
    }

    async Task Load()
    {
        // A missing answer is shown as an empty list.
        var answer = await Own(Server.GetFollowList());
        followers = order.Apply(answer?.UserList ?? []);
        ShowPage(Pager.Page);
    }

    async Task AskOrder()
    {
        var next = await Own(order.Ask(Dialogs));
        Run(Dialogs.Close);
        // Records compare by value, so leaving the dialog or applying the same type again skips
        // the sorting.
        if (next != order) ApplySort(next);
    }

    void ApplySort(WarpToSortFilter next)
    {
        order = next;
        Sorting.IsRising = next.Order == SortFiltering.SortOrder.Ascend;
        followers = next.Apply(followers);
        ShowPage(Pager.Page);
    }

    void ShowPage(int page)
    {
        // Rounds up: 51 followers at 25 a page give (51 + 24) / 25 = 3 pages, and none give 0.
        Pager.Set(page, (followers.Length + NowViewNumber - 1) / NowViewNumber);
        Nobody.Actor.ActiveSelf = followers.Length == 0;
        list ??= Ui.InfiniteList(WarpTargetPlayerInfo.Build, ShowEntry, spacing: 18, padding: 16).On(ListPlace);
        Menu.Frame.Rows = list.View;
        // A last page may be shorter: page 2 of those 51 has 51 - 50 = 1 row.
        list.Init(Math.Min(NowViewNumber, followers.Length - Pager.Page * NowViewNumber));
    }

    void ShowEntry(int index, WarpTargetPlayerInfo cell)
    {
        // Pages count from 0, so row 3 of page 2 at 25 a page is follower 53.
        var user = followers[Pager.Page * NowViewNumber + index];
        cell.Setup(user,
            openDetail: () => Errand.Begin(() => OpenFollowerDetail(user)),
            warp: () => Errand.Begin(() => CheckTeleportOtherStadium(user)),
            openStadium: () => Errand.Begin(() => Own(Dialogs.OpenStadiumDetailDialog(user.HomeStadium!.StadiumKey))));
    }

    async Task OpenFollowerDetail(UserFollowInfo user)
    {
        // The list is fetched again after the visit, so that changes made meanwhile show up.
        await Own(Doors.Visit(SceneNames.FollowerDetail, user.Key));
        await Load();
    }
}
