/*
 * Runs the page with the list of footballers and the panel with the cards of one of them.
 * OnMenuStart attaches the handlers and then begins Open, which fetches the data and shows the
 * page. Actions that need the server go through Errand.Begin, and what they change comes back by
 * Reload into Show, which redraws the list, the room and the open card panel together. The dialogs
 * share the one Stage of ItemBuyDialogs.
 */
namespace Vesk.Team;

/// <summary>The user's footballers and their cards. After every change they are fetched from the server again.</summary>
sealed class FriendController : MenuController
{
    /// <summary>How many cards there are, and how many there can be.</summary>
    public required Chip Room { get; init; }

    public required FriendGrid Players { get; init; }
    public required FriendCards Cards { get; init; }
    public required StadiumMenuItemUseBuyDialogs ItemBuyDialogs { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;
    static WorldManager World => WorldManager.Instance!;

    DialogStage Stage => ItemBuyDialogs.Stage;

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Leave(Players, () => Errand.Begin(Finish));
        Cards.Frame.Close.OnReactionComplete = _ => Leave(Cards.Grid, Cards.Close);
        Ui.PullClose(Players.Cards.List.View, () => Errand.Begin(Finish));
        Room.Plus!.OnReactionComplete = _ => Errand.Begin(Enlarge);
        Players.Chosen = Cards.Show;
        // A row of this grid stands for a single card, so its first entry is the card to visit.
        Cards.Grid.Chosen = row => Errand.Begin(() => Visit(row.PlayerDetailList[0].FriendKey));
        Cards.LookButton.OnReactionComplete = Cards.One.Card.OnReactionComplete = _ => BeginWithCard(card => Visit(card.FriendKey));
        Cards.ReleaseButton.OnReactionComplete = _ => BeginWithCard(card => LetGo([card]));
        // Each pass has its own grid variable, so each button releases the marks of its own grid.
        // They are read when the errand runs, not now.
        foreach (var grid in new[] { Players, Cards.Grid }) grid.DeleteRunButton.OnReactionComplete = _ => Errand.Begin(() => LetGo([.. grid.Marked]));
        // Hidden until ShowRoom knows the user's state.
        Room.Actor.ActiveSelf = false;
        Errand.Begin(Open);
    }

    /// <summary>Acts on the only card shown, unless its panel has been closed since the press.</summary>
    void BeginWithCard(Func<FriendPlayerDetail, Task> deed)
    {
        // The card is taken at the press and kept, so the deed still has it if the panel closes
        // meanwhile.
        if (Cards.Player is { PlayerDetailList: [var card, ..] }) Errand.Begin(() => deed(card));
    }

    /// <summary>Opens the list, and marks new cards as seen.</summary>
    async Task Open()
    {
        var menu = await Own(Server.GetMyFriendMenu());
        // Without an answer the known details stay, rather than being replaced by null.
        World.UserDetail = menu?.UserDetail ?? World.UserDetail;
        Show(menu?.FriendListResponse);
        Menu.Window.Open();
        // Comes after the list has been fetched and shown, so the new cards are still marked as
        // new this time. It isn't awaited, so the page doesn't wait for it.
        Run(Server.UpdateFriendListViewTime);
    }

    void Show(FriendListResponse? friends)
    {
        var players = FriendDetailData.Group(friends);
        Players.Show(players);
        // Counts cards, not footballers: two footballers with 3 cards and 1 card take 4 places.
        ShowRoom(players.Sum(player => player.PlayerDetailList.Count));
        if (Cards.Player is not { } shown) return;
        // The fetched objects are new, so the footballer is found again by his id. If his last
        // card was released he is missing, and the panel closes.
        var player = players.FirstOrDefault(player => player.BasePlayer.BaseId == shown.BasePlayer.BaseId);
        if (player != null) Cards.Show(player);
        else Cards.Close();
    }

    void ShowRoom(int cards)
    {
        var state = World.UserDetail?.UserState;
        Room.Actor.ActiveSelf = state != null;
        Room.Label.Text = $"<color=#{Palette.TextOnDarkAccent.ToHex()}>{cards.Show()}</color> / {state?.FriendPlayerMax.Show()}";
        // The plus stays only while the room can still grow: there at 100 of 300, gone at 300.
        // Without a state the comparison is false and it is hidden as well.
        Room.Plus!.Actor.ActiveSelf = state?.FriendPlayerMax < state?.FriendPlayerMaxLimit;
    }

    /// <summary>Leaves the release mode if it is on; otherwise closes the page.</summary>
    static void Leave(FriendGrid grid, Action close)
    {
        if (grid.IsLettingGo) grid.IsLettingGo = false;
        else close();
    }

    async Task Enlarge()
    {
        if (await Own(ItemBuyDialogs.OpenFriendExtensionDialog())) await Reload();
    }

    /// <summary>Shows here what has changed on the card's page.</summary>
    async Task Visit(Ulid friendKey)
    {
        await Own(Doors.Visit(SceneNames.FriendDetail, friendKey));
        // Reloads after each visit, since nothing reports back whether the page changed anything.
        await Reload();
    }

    async Task LetGo(FriendPlayerDetail[] cards)
    {
        if (cards.Length == 0) await Own(Stage.Tell(GameText.GetText("Transfer_Cant")));
        else if (await Own(Stage.Ask<bool>(false, answer => FriendDetailDialogs.LetGo(cards, answer))))
        {
            // Accept gives null if the release did not go through; then no proceeds are shown, but
            // the list is still fetched again.
            if (await this.Accept(Server.DropFriends([.. cards.Select(card => card.FriendKey)]), Stage) is { } gone) await Own(Stage.Ask<bool>(true, answer => FriendDialogs.Transfer(gone.FreeCoin, answer)));
            await Reload();
        }
        // Reached from each branch, so the stage closes after the notice for an empty choice,
        // after a no and after a release.
        await Own(Stage.Close());
    }

    async Task Reload() => Show(await Own(Server.GetFriendList()));
}
