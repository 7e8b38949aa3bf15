/*
 * Connects the menu's tiles to the screens behind them and keeps their marks up to date.
 * OnMenuStart wires the buttons before it opens the window, then starts loading the marks and the
 * friends' cards side by side, so that the menu waits for neither. Visits and the news page end by
 * loading the marks again. The close button, a touch on the background and a downward flick lead
 * to Finish, which plays the closing and removes the scene.
 */
namespace Vesk.Home;

/// <summary>Leads to everything that isn't played on the map, and marks where something is new. One screen opens at a time.</summary>
sealed class MainMenuController : BaseSceneController
{
    public required TweenableUI Window { get; init; }
    public required Image Background { get; init; }
    public required SimpleFlickGesture Flick { get; init; }

    /// <summary>Where the news page opens.</summary>
    public required Canvas ParentCanvas { get; init; }

    public required SimplePressButtonPane CloseButton { get; init; }
    public required SimplePressButtonPane FriendButton { get; init; }
    public required SimplePressButtonPane TeamButton { get; init; }
    public required SimplePressButtonPane BagButton { get; init; }
    public required SimplePressButtonPane ShopButton { get; init; }
    public required SimplePressButtonPane FollowerButton { get; init; }
    public required SimplePressButtonPane DirectoryButton { get; init; }
    public required SimplePressButtonPane NewsButton { get; init; }
    public required SimplePressButtonPane SettingButton { get; init; }

    static ZRConnectionManager Connection => ZRConnectionManager.Instance!;

    protected override void OnMenuStart()
    {
        Bind(BagButton, SceneNames.ItemBox);
        Bind(SettingButton, SceneNames.Option);
        Bind(ShopButton, SceneNames.Shop);
        Bind(FriendButton, SceneNames.MyFriends);
        Bind(FollowerButton, SceneNames.Followers);
        Bind(TeamButton, SceneNames.MyTeamEdit);
        Bind(DirectoryButton, SceneNames.PlayerDirectory);
        // Not bound like the others, because the news is a web page whose address has to be
        // fetched first.
        NewsButton.OnReactionComplete = _ => Errand.Begin(OpenNews);
        CloseButton.SEName = UiSound.Back;
        CloseButton.OnReactionComplete = _ => Errand.Leave(Finish);
        Background.Actor.Add(new SimplePressButtonPane { SEName = UiSound.Back, OnReactionComplete = _ => Errand.Leave(Finish) });
        Flick.OnDownComplete = _ => Errand.Begin(Finish);
        Background.FadeTo(1, Window.OpenTime);
        Window.Open();
        Run(UpdateNewIcons);
        Run(ShowFriends);
    }

    void Bind(SimplePressButtonPane button, string sceneName) => button.OnReactionComplete = _ => Errand.Begin(() => Visit(sceneName));

    async Task Visit(string sceneName)
    {
        // The marks are loaded again after the visit has completed, because what was new may have
        // been seen there.
        await Own(Doors.Visit(sceneName));
        Run(UpdateNewIcons);
    }

    async Task UpdateNewIcons()
    {
        // Without an answer or without counts the marks stay as they were.
        if ((await Own(Connection.GetMapMenuInformation()))?.NewCounts is not { } counts) return;
        Mark(BagButton, counts.ItemCount);
        Mark(FriendButton, counts.FriendCount);
        Mark(FollowerButton, counts.FollowRequestCount);
        Mark(NewsButton, counts.InformationNewsCount);
    }

    /// <summary>The large tiles carry larger marks than other controls.</summary>
    static void Mark(SimplePressButtonPane tile, int count)
    {
        // The number itself isn't shown: 3 gives "!", and 0 clears a mark left from an earlier
        // load.
        tile.SetBadge(count > 0 ? "!" : "");
        if (tile.Actor.Find("Badge") is { } badge) badge.Transform.LocalScale = new(56 / 44f);
    }

    async Task OpenNews()
    {
        if (await this.Accept(Connection.GetInformationUrl()) is not { } pages) return;
        // Not awaited, so the page opens without waiting for the server to note the time.
        Run(Connection.UpdateInformationViewTime);
        await Own(CommonWebViewDialog.Visit(ParentCanvas, pages.GetUpdateListUrl(), GameText.GetText("Label_Menu_News")));
        Run(UpdateNewIcons);
    }

    /// <summary>Shows some player cards on the tile that leads to them.</summary>
    async Task ShowFriends() => FriendButton.Get<TileFace>()!.Picture = Draw.Group(await Own(FriendFaces.Load()));

    async Task Finish()
    {
        Window.Close();
        // The fade is given the window's closing time and runs alongside it, so awaiting the fade
        // covers both. Removing the scene earlier would cut the closing short.
        await Own(Background.FadeTo(0, Window.CloseTime).Over);
        RemoveScene();
    }
}
