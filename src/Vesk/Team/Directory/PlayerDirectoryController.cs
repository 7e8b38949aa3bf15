/*
 * Fetches the album's list when the menu starts, keeps it whole in all, and puts the entries that
 * pass the filter in shown. The scrolling list knows only a count and an index, so Show replaces
 * shown and the count together. Pressing a cell fetches that page's details and hands them to the
 * page's window.
 */
namespace Vesk.Team;

/// <summary>Lists the pages of the album as the server sends them, and opens each.</summary>
sealed class PlayerDirectoryController : MenuController
{
    IReadOnlyList<PlayerDirectoryProgressInfoValue> all = [], shown = [];
    PLAYER_DIRECTORY_STATUS filter;

    public required SimplePressButtonPane FilterButton { get; init; }
    public required InfiniteScroll List { get; init; }
    public required Empty NoneFound { get; init; }
    public required PlayerDirectoryPage Page { get; init; }
    public required DialogStage Stage { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    /// <summary>
    /// The index counts within shown, not all. The press keeps the entry itself, because the same
    /// index can mean another page after filtering.
    /// </summary>
    internal void Fill(int index, PlayerDirectoryListMold cell)
    {
        var info = shown[index];
        cell.Setup(info, () => Errand.Begin(() => Open(info)));
    }

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        Ui.PullClose(List.View, () => Errand.Begin(Finish));
        Page.Frame.Close.OnReactionComplete = _ => Page.Window.Close();
        FilterButton.OnReactionComplete = _ => Errand.Begin(Choose);
        Errand.Begin(Open);
    }

    async Task Open()
    {
        // Without an album there is nothing to list, so the scene goes before its window has
        // opened.
        if (await this.Accept(Server.GetPlayerDirectoryProgressList(), Stage) is not { } album)
        {
            RemoveScene();
            return;
        }
        WorldManager.Instance!.UserInfomation.PlayerDirectoryList = album;
        all = album.ProgressList ?? [];
        Show(PLAYER_DIRECTORY_STATUS.None);
        Menu.Window.Open();
    }

    /// <param name="status">None for all pages.</param>
    void Show(PLAYER_DIRECTORY_STATUS status)
    {
        filter = status;
        shown = status == PLAYER_DIRECTORY_STATUS.None ? all : [.. all.Where(info => info.Status == status)];
        FilterButton.SetDot(status != PLAYER_DIRECTORY_STATUS.None);
        NoneFound.Actor.ActiveSelf = shown.Count == 0;
        List.Init(shown.Count);
    }

    async Task Choose()
    {
        // No answer, or the filter already in use, leaves the list as it is.
        if (await Own(Stage.AskForFilter(filter)) is { } status && status != filter) Show(status);
        await Own(Stage.Close());
    }

    async Task Open(PlayerDirectoryProgressInfoValue info)
    {
        if (await this.Accept(Server.GetPlayerDirectoryProgressInfo(info.DirectoryId), Stage) is { } page) Page.Show(info, page);
        else await Own(Stage.Close());
    }
}
