/*
 * Shows one album page in a window with a gauge and a three-column grid of footballers. Show
 * stores the players and starts the scrolling list, which calls Fill with an index whenever a card
 * is needed. The players field is the link between the two, so it must match the count given to
 * the list.
 */
namespace Vesk.Team;

/// <summary>One page of the album over the list: a picture of everybody who was won, a shadow of everybody else.</summary>
sealed class PlayerDirectoryPage : Component
{
    const float SheetTop = 312;

    IReadOnlyList<PlayerDirectoryPlayerInfoValue> players = [];
    /// <summary>
    /// Set at the end of Build, because the list takes Fill of a page that must exist first.
    /// </summary>
    InfiniteScroll? list;

    public required TweenableUI Window { get; init; }
    public required MenuFrame Frame { get; init; }
    public required AlbumGauge Gauge { get; init; }

    public InfiniteScroll List => list!;

    public static PlayerDirectoryPage Build()
    {
        var frame = Ui.MenuFrame("").Upright();
        frame.Sheet.Fill(0, SheetTop);
        var gauge = AlbumGauge.Build(onDark: true).On(frame).Across(208, 60, 56);
        var ground = Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill();
        var window = Ui.Panel("Page", PanelMotion.Sheet, ground.Actor, frame.Actor);
        var page = window.Actor.Add(new PlayerDirectoryPage { Window = window, Frame = frame, Gauge = gauge });
        page.list = Ui.InfiniteList(Ui.AlbumCard, page.Fill, columns: 3, spacing: 24).On(frame.Sheet);
        return page;
    }

    /// <param name="info">The page's entry in the list.</param>
    public void Show(PlayerDirectoryProgressInfoValue info, PlayerDirectoryProgressInfoResponse page)
    {
        // Must come before List.Init, as Fill looks players up by index. A missing list counts as
        // empty and gives no cards.
        players = page.PlayerInfoList ?? [];
        Frame.Title.SetText(info.Name?.ToLString() ?? "");
        // Both sources must agree: the entry's numbers are full and the loaded page has the status
        // Complete. At 11 of 11 with another status, neither the gauge nor the toast reports
        // completion.
        var isComplete = info.Progress >= info.MaxProgress && page.ProgressInfo?.Status == PLAYER_DIRECTORY_STATUS.Complete;
        Gauge.Show(info.Progress, info.MaxProgress, isComplete);
        if (isComplete) Ui.Toast(GameText.GetText("Label_Album_Complete"), Icons.Trophy).On(Frame);
        List.Init(players.Count);
        Window.Open();
    }

    void Fill(int index, PlayerDirectoryFirendMold cell)
    {
        var player = players[index];
        cell.Setup(MasterDataManager.Instance!.GetPlayerMaster(player.MasterId), player.IsCaptured);
    }
}
