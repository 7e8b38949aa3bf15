namespace Vesk.Duel;

/// <summary>
/// Prepares three matches against another user's street team: a street battle with whoever stands at a stadium, or a practice game
/// with somebody the user follows. <see cref="DuelInformation.Opponent"/> names him.
/// </summary>
sealed class ChallengerBattleMenu : BaseSceneController
{
    UserDetail? opponent;

    /// <summary>The game on the server, and the team that it was begun with.</summary>
    (Ulid Game, Ulid Deck)? session;

    public required Canvas MainCanvas { get; init; }
    public required TweenableUI BaseWindow { get; init; }
    public required Label Header { get; init; }
    public required SimplePressButtonPane CloseButton { get; init; }
    public required OpponentCard Opponent { get; init; }
    public required PlayerTeamInfo PlayerTeamInfo { get; init; }
    public required SimplePressButtonPane NextButton { get; init; }
    public required DuelItemsPage Items { get; init; }
    public required OriginalFlickGesture FlickClose { get; init; }

    static DuelInformation Duel => WorldManager.DuelInformation;

    static bool IsPractice => Duel.Mode == DuelMode.Practice;

    protected override void OnMenuStart()
    {
        CloseButton.OnReactionComplete = _ => Errand.Begin(Leave);
        FlickClose.OnDownComplete = () => Errand.Begin(Leave);
        NextButton.OnReactionComplete = _ => Errand.Begin(ChooseItems);
        PlayerTeamInfo.EditButton.OnReactionComplete = _ => Errand.Begin(EditTeam);
        Errand.Begin(Open);
    }

    async Task Open()
    {
        if (Duel.Mode == DuelMode.Invalid) await Own(SeededDuel.Prepare(SceneNames.ChallengerBattleMenu));
        Header.Text = GameText.GetText(IsPractice ? "Word_PracticeGame" : "Word_StreetBattle");
        using (CallOverlay.Open())
        {
            opponent = Duel.Opponent is { } wanted ? await Own(ZRConnectionManager.Instance!.GetUserDetail(wanted.UserKey)) : null;
            await LoadTeams();
        }
        if (opponent?.OtherUserState?.Deck == null)
        {
            await Own(Dialogs.Instance!.Tell(GameText.GetText("Cant_PracticeGame_Enemy")));
            RemoveScene();
            return;
        }
        Opponent.Setup(opponent);
        BaseWindow.Open();
        await Own(BaseWindow.Ended);
        IsInitialized = true;
    }

    async Task LoadTeams()
    {
        var squad = WorldManager.Instance!.Squad = await Own(Squad.Load());
        PlayerTeamInfo.Show(squad);
        NextButton.Face().SetEnabled(squad.Street.Count > 0);
    }

    async Task EditTeam()
    {
        await Own(Doors.Visit(SceneNames.MyTeamEdit, MainCanvas));
        await LoadTeams();
    }

    async Task ChooseItems()
    {
        if (PlayerTeamInfo.SelectDeck is not { } deck || opponent == null) return;
        if (session?.Deck != deck.DeckKey && !await BeginSession(deck)) return;
        await Own(Items.DuelItems.Setup());
        while (await Own(Items.Ask()))
        {
            if (!await Own(new DuelStartCheck(this, MainCanvas, Items.DuelItems).MayStart(needsRoom: false))) continue;
            Start(deck, opponent);
            return;
        }
    }

    /// <summary>Another team needs another game.</summary>
    async Task<bool> BeginSession(DeckValue deck)
    {
        var server = ZRConnectionManager.Instance!;
        var wanted = Duel.Opponent!;
        using var overlay = CallOverlay.Open();
        var frozen = IsPractice ? null : await Own(server.FreezeUserItemEffect());
        Duel.FreezeItemValues = frozen?.FreezeData?.FreezeItemList ?? [];
        var started = await Own(server.GameSessionStart(new()
        {
            GameType = IsPractice ? GAME_TYPE.Practice : GAME_TYPE.Challenger,
            OpponentKey = IsPractice ? wanted.UserKey : wanted.ChallengerKey,
            StadiumKey = wanted.StadiumKey,
            UserDeckKey = deck.DeckKey,
            FollowerDeckKey = IsPractice ? opponent!.OtherUserState!.Deck!.DeckKey : default,
            FreezeKey = frozen?.FreezeData?.FreezeKey ?? default
        }, IsPractice ? "GameSessionStartForPractice" : "GameSessionStartForChallenger"));
        if (started is not { Ok: true })
        {
            await Own(Dialogs.Instance!.Tell(GameText.GetText("Label_Common_Failed")));
            return false;
        }
        session = (started.GameKey, deck.DeckKey);
        Duel.GameKey = started.GameKey;
        return true;
    }

    void Start(DeckValue deck, UserDetail other)
    {
        var squad = WorldManager.Instance!.Squad!;
        Duel.MyTeamData.Name = deck.DeckName ?? "";
        Duel.MyTeamData.Members.Clear();
        Duel.MyTeamData.Members.AddRange((deck.Players ?? []).Take(3).Select(member =>
            member != null && squad.Card(member.PlayerKey) is { } card ? DuelPlayerData.Of(card) : DuelPlayerData.Of(squad.User)));
        var theirs = other.OtherUserState!.Deck!;
        Duel.EnemyTeamData.Name = theirs.DeckName ?? "";
        Duel.EnemyTeamData.Members.Clear();
        Duel.EnemyTeamData.Members.AddRange((theirs.Players ?? []).Take(3).Select(member => member.PlayerMasterId == 0 ? DuelPlayerData.Of(other) : DuelPlayerData.Of(member)));
        if (IsPractice)
        {
            Duel.DuelArea = (ASSOCIATION_AREA)Random.Shared.Next(1, 6);
        }
        else
        {
            var stadium = WorldManager.GetCurrentStadiumInfo();
            (Duel.DuelArea, Duel.DuelDayNight) = (stadium.Area, stadium.DayNight);
        }
        VuiUIManager.Instance?.OpenFlickeringPrevention(0.2f, true);
        SoundManager.Instance?.StopBgm(FadeType.Fade);
        WorldManager.Instance.RequestLoadScene(SceneNames.Duel);
    }

    async Task Leave()
    {
        BaseWindow.Close();
        await Own(BaseWindow.Ended);
        RemoveScene();
    }
}
