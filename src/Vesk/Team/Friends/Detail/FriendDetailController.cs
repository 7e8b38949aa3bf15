namespace Vesk.Team;

/// <summary>What the user can do for one of their footballers. After every change his data is fetched from the server again.</summary>
sealed class FriendDetailController : BaseSceneController
{
    readonly NewFriend? newcomer = Doors.About<NewFriend>(SceneNames.FriendDetail);

    Ulid key = Doors.About<Ulid>(SceneNames.FriendDetail);

    /// <summary>The shown footballer with all his cards.</summary>
    FriendDetailData? player;

    public required FriendDetail Detail { get; init; }
    public required SimpleFlickGesture Flick { get; init; }
    public required PresentDialogsCtr Presents { get; init; }

    /// <summary>The tutorial shows new footballers before there is a connection.</summary>
    protected override bool NeedsConnection => !WorldManager.CheckTutorial;

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;
    static WorldManager World => WorldManager.Instance!;

    DialogStage Stage => Presents.ItemBuyDialogs.Stage;
    FriendPlayerDetail Card => Detail.Card!;
    int Hearts => player!.BasePlayer.Heart;

    protected override void OnMenuStart()
    {
        Detail.Page.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        Flick.OnDownComplete = _ => Errand.Begin(Finish);
        Flick.OnRightComplete = _ => Turn(-1);
        Flick.OnLeftComplete = _ => Turn(1);
        Detail.OtherCards.Turned = Turn;
        Detail.Favorite.OnReactionComplete = _ => Do(ChangeFavorite);
        Detail.Delete.OnReactionComplete = _ => Do(LetGo);
        Detail.FriendShipUp.OnReactionComplete = _ => Do(FriendShipUp);
        Detail.BreakThrough.OnReactionComplete = _ => Do(BreakThrough);
        Detail.Relation.OnReactionComplete = _ => Do(ReceiveTicket);
        Errand.Begin(Open);
    }

    async Task Open()
    {
        if (!await Own(Refresh()))
        {
            // A newcomer not yet in the list can be seen later.
            if (newcomer == null) await Own(Dialogs.Instance!.Tell(GameText.GetText("Label_Common_Failed")));
            RemoveScene();
            return;
        }
        var won = newcomer?.WonHearts ?? 0;
        // The list already counts them.
        if (won > 0) Detail.Show(Card, Math.Max(0, Hearts - won));
        if (newcomer != null) Detail.LockButtons(hidesButtons: newcomer.WonHearts == null);
        if (WorldManager.CheckTutorial || newcomer?.WonHearts != null) Detail.OnlyContinue().OnReactionComplete = _ => Errand.Begin(Finish);
        Detail.Figure.IsShown = true;
        Detail.Window.Open();
        await Own(Detail.Window.Ended);
        if (won > 0) Run(() => Detail.AddHearts(Math.Max(0, Hearts - won), won));
    }

    /// <returns>Whether the footballer is still there. Without an answer he stays as he is.</returns>
    async Task<bool> Refresh()
    {
        var friends = await AskForFriends();
        if (friends is not { Ok: true }) return player != null;
        player = FriendDetailData.Group(friends).FirstOrDefault(player => player.PlayerDetailList.Any(IsMeant));
        if (player == null) return false;
        Show(player.PlayerDetailList.Index().First(entry => IsMeant(entry.Item)).Index);
        return true;
    }

    /// <summary>In the tutorial, a lost answer mustn't cost the duel that has just been won.</summary>
    async Task<FriendListResponse?> AskForFriends()
    {
        try
        {
            return await Own(WorldManager.CheckTutorial ? Server.TutorialGetFriendList() : Server.GetFriendList());
        }
        catch (ZRAPIConnectionError) when (WorldManager.CheckTutorial)
        {
            return null;
        }
    }

    /// <summary>The tutorial knows only the footballer, not his card. If the game starts directly on this page, it shows the first card.</summary>
    bool IsMeant(FriendPlayerDetail card) => newcomer == null ? key == default || card.FriendKey == key
        : newcomer.Card.FriendKey == default ? card.MasterId == newcomer.Card.MasterId : card.FriendKey == newcomer.Card.FriendKey;

    /// <summary>To the next card, or back.</summary>
    void Turn(int step)
    {
        if (newcomer != null || Errand.IsBusy || player == null) return;
        var place = player.PlayerDetailList.Index().First(entry => entry.Item.FriendKey == key).Index + step;
        if (place >= 0 && place < player.PlayerDetailList.Count) Show(place);
    }

    /// <param name="place">Index of the card among those of the footballer. A newcomer is shown alone.</param>
    void Show(int place)
    {
        var cards = player!.PlayerDetailList;
        key = cards[place].FriendKey;
        Detail.Show(cards[place], Hearts);
        Detail.OtherCards.Show(place, newcomer == null ? cards.Count : 1);
    }

    /// <param name="deed">Says whether anything may have changed.</param>
    void Do(Func<Task<bool>> deed) => Errand.Begin(async () =>
    {
        var isDone = await deed();
        await Own(Stage.Close());
        if (isDone && !await Refresh()) await Finish();
    });

    async Task<bool> ChangeFavorite()
    {
        if (await Own(Server.LockFriend(key, !Card.Locked)) is not { Ok: true }) await Refuse();
        return true;
    }

    async Task<bool> LetGo()
    {
        if (!await Own(Stage.Ask<bool>(false, answer => FriendDetailDialogs.LetGo([Card], answer)))) return false;
        if (await Own(Server.DropFriends([key])) is { Ok: true } gone) await Own(Stage.Ask<bool>(true, answer => FriendDialogs.Transfer(gone.FreeCoin, answer)));
        else await Refuse();
        return true;
    }

    async Task<bool> FriendShipUp()
    {
        if (await Own(Stage.Ask<int>(0, answer => FriendDetailDialogs.FriendShipLevelUp(Card, Hearts, answer))) is not (> 0 and var hearts)) return false;
        var face = Footballer.Of(Card).Bust();
        if (await Own(Server.HeartToFriendshipPoint(key, hearts)) is { Ok: true, FriendBonds: { BeforeBonds: { } before, AfterBonds: { } after } })
        {
            var portrait = await Own(face);
            await Own(Stage.Ask<bool>(true, _ => GrowthDialogs.FriendShipLevelUpResult(portrait, before, after)));
        }
        else await Refuse();
        return true;
    }

    async Task<bool> BreakThrough()
    {
        var card = Card;
        await Own(World.FetchPurse());
        if (!await Own(Stage.Ask<bool>(false, answer => FriendDetailDialogs.BreakThroughCheck(card, World.GetItemInventryCount(card.LimitBreakItemId), answer)))) return false;
        if (await Own(Server.UseLimitBreakItem(key)) is { Ok: true })
            await Own(Stage.Ask<bool>(true, _ => GrowthDialogs.BreakThroughResult(card.BondsLevelLimit, card.BondsLevelNextLimit)));
        else await Refuse();
        return true;
    }

    /// <summary>Buys a ticket that invites the footballer once more.</summary>
    async Task<bool> ReceiveTicket()
    {
        if (Footballer.Of(Card).Master is not { } master) return false;
        if (!await Own(Stage.Ask<bool>(false, answer => FriendDetailDialogs.RelationCheck(master, Hearts, answer)))) return false;
        var answer = await Own(Server.GetInvitationTicket(key));
        if (answer is { Ok: true, InvitationTicket.Id: not 0 and var ticket }) await Own(Stage.Ask<bool>(true, seen => FriendDetailDialogs.RelationResult((int)ticket, seen)));
        else await Own(Presents.ShowRefused(answer?.ErrorCode ?? ERROR_CODE.Error));
        return true;
    }

    Task Refuse() => Own(Stage.Tell(GameText.GetText("Label_Common_Failed")));

    async Task Finish()
    {
        if (newcomer?.WonHearts != null)
        {
            // The duel is over: the way back begins here.
            VuiUIManager.Instance?.OpenFlickeringPrevention(VuiUIManager.CoverTime, true);
            await Seconds(VuiUIManager.CoverTime);
        }
        else
        {
            Detail.Window.Close();
            await Own(Detail.Window.Ended);
        }
        Detail.Figure.IsShown = false;
        RemoveScene();
    }
}
