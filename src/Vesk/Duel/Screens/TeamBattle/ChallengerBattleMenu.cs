/*
 * Takes the user from the opponent's card to the start of a duel. Open loads the opponent and the
 * user's teams, chooses where and when the duel is played, and opens the window. Both buttons then
 * run GoOn, which begins a game on the server if needed, fills the teams into the shared Duel and
 * lets the items or the start check decide. The session remembers which team the game was begun
 * with, so that a second press does not begin another one.
 */
namespace Vesk.Duel;

/// <summary>
/// Prepares three matches against another user's street team: a street battle with somebody at a stadium, or a practice game with
/// somebody the user follows. <see cref="DuelInformation.Opponent"/> names the opponent.
/// </summary>
sealed class ChallengerBattleMenu : PreparationController
{
    /// <summary>
    /// Null until Open has loaded it. GoOn does nothing without it, and BeginSession and FillTeams
    /// rely on that check.
    /// </summary>
    UserDetail? opponent;

    /// <summary>The game on the server, and the team that it was begun with.</summary>
    (Ulid Game, Ulid Deck)? session;

    public required StadiumMenuExpBoostTime ExpBoost { get; init; }
    public required OpponentCard Opponent { get; init; }
    public required PlayerTeamInfo PlayerTeamInfo { get; init; }
    public required SimplePressButtonPane NextButton { get; init; }

    /// <summary>Skips the choice of items.</summary>
    public required SimplePressButtonPane StartButton { get; init; }

    static bool IsPractice => Duel.Mode == DuelMode.Practice;

    protected override void OnMenuStart()
    {
        NextButton.OnReactionComplete = _ => Errand.Begin(() => GoOn(ChooseItems));
        StartButton.OnReactionComplete = _ => Errand.Begin(() => GoOn(MayStart));
        PlayerTeamInfo.EditButton.OnReactionComplete = _ => Errand.Begin(() => Visit(SceneNames.MyTeamEdit));
        // The pressed key belongs either to the user, which leads to the user's own skills, or to
        // a card, which leads to the friend's details.
        PlayerTeamInfo.MemberPressed = key => Errand.Begin(() => key == WorldManager.Instance!.Squad!.User.Key ? Visit(SceneNames.MyPage, UserInfoKind.OwnSkills) : Visit(SceneNames.FriendDetail, key));
        base.OnMenuStart();
    }

    protected override void OnUpdate()
    {
        ExpBoost.Tick();
        // Checked in each update, because the figure has to vanish whenever another scene or the
        // items window lies over the card.
        Opponent.Figure.IsShown = !IsCovered && !Items.Window.IsOpen();
    }

    protected override async Task Open()
    {
        // No duel has been chosen in mode Invalid, so one is prepared first; everything below
        // reads Duel.
        if (Duel.Mode == DuelMode.Invalid) await Own(SeededDuel.Prepare(SceneNames.ChallengerBattleMenu));
        Menu.Frame.Title.Text = GameText.GetText(IsPractice ? "Word_PracticeGame" : "Word_StreetBattle");
        using (CallOverlay.Open())
        {
            opponent = Duel.Opponent is { } wanted ? await Own(ZRConnectionManager.Instance!.GetUserDetail(wanted.UserKey)) : null;
            await LoadTeams();
            // Preparing the duel keeps all processors busy, so the figure comes first.
            if (opponent?.OtherUserState?.Deck != null) await Own(Opponent.Setup(opponent));
        }
        // Not waited for, so a slow answer does not hold up the menu. A practice game does not ask
        // for the boost at all.
        if (!IsPractice) Run(async () => ExpBoost.UpdateExpBoostTime(await Own(ZRConnectionManager.Instance!.GetMapMenuInformation())));
        // An opponent without a team cannot be played: the user is told and the scene closes,
        // without ever being marked as initialized.
        if (opponent?.OtherUserState?.Deck == null)
        {
            await Own(Dialogs.Instance!.Tell(GameText.GetText("Cant_PracticeGame_Enemy")));
            RemoveScene();
            return;
        }
        // Played anywhere in the world.
        Duel.DuelArea = (ASSOCIATION_AREA)Random.Shared.Next((int)ASSOCIATION_AREA.AFC_OFC, (int)ASSOCIATION_AREA.CAF + 1);
        // A practice game is played by day; a street battle takes the time of day from its
        // stadium.
        Duel.DuelDayNight = IsPractice ? DayNightType.Day : WorldManager.GetCurrentStadiumInfo().DayNight;
        Menu.Window.Open();
        await Own(Menu.Window.Ended);
        DuelField.Prepare(Duel);
        IsInitialized = true;
    }

    async Task LoadTeams()
    {
        // Stored in WorldManager too, where the member buttons and FillTeams look for it.
        var squad = WorldManager.Instance!.Squad = await Own(Squad.Load());
        PlayerTeamInfo.Show(squad);
        // Without a street team there is nothing to start with, so both buttons are switched off.
        foreach (var button in new[] { NextButton, StartButton }) button.Face().SetEnabled(squad.Street.Count > 0);
    }

    async Task Visit(string sceneName, object? about = null)
    {
        await Own(Doors.Visit(sceneName, about));
        // A game already begun has the old team.
        session = null;
        // The visit may have changed the teams, so they are read again before the user can go on.
        await LoadTeams();
    }

    async Task GoOn(Func<bool, Task<bool>> isReady)
    {
        if (PlayerTeamInfo.SelectDeck is not { } deck || opponent == null) return;
        // Without a session the left side is null, which differs from any key, so a game is begun.
        // Pressing again with team A keeps A's game; turning the page to team B begins a new one.
        if (session?.Deck != deck.DeckKey && !await BeginSession(deck)) return;
        FillTeams(deck, opponent);
        // Open prepared the field before the teams were filled in here, so it is prepared again
        // with the members now known.
        DuelField.Prepare(Duel);
        await Own(Items.DuelItems.Setup());
        // After a no the user stays in the menu, and the session is kept for the next press.
        if (await isReady(false)) BeginDuel();
    }

    /// <summary>Begins a game with this team. Another team needs another game.</summary>
    async Task<bool> BeginSession(DeckValue deck)
    {
        var server = ZRConnectionManager.Instance!;
        var wanted = Duel.Opponent!;
        // Only a street battle freezes the item effects. It has to come before the start, which
        // sends the freeze key along.
        var frozen = IsPractice ? null : await Own(server.FreezeUserItemEffect());
        Duel.FreezeItemValues = frozen?.FreezeData?.FreezeItemList ?? [];
        var started = await this.Accept(server.GameSessionStart(new()
        {
            GameType = IsPractice ? GAME_TYPE.Practice : GAME_TYPE.Challenger,
            OpponentKey = IsPractice ? wanted.UserKey : wanted.ChallengerKey,
            StadiumKey = wanted.StadiumKey,
            UserDeckKey = deck.DeckKey,
            FollowerDeckKey = IsPractice ? opponent!.OtherUserState!.Deck!.DeckKey : default,
            FreezeKey = frozen?.FreezeData?.FreezeKey ?? default
        }, IsPractice ? "GameSessionStartForPractice" : "GameSessionStartForChallenger"));
        // Null means that the game was not begun. The session is left alone, so the next press
        // tries again.
        if (started == null) return false;
        session = (started.GameKey, deck.DeckKey);
        Duel.GameKey = started.GameKey;
        return true;
    }

    /// <summary>Names a team after its captain if it has only a number.</summary>
    static string NameOf(string? team, DuelPlayerData captain) => team is { Length: > 0 } && !team.StartsWith('#') ? team : captain.Name;

    static void FillTeams(DeckValue deck, UserDetail other)
    {
        var squad = WorldManager.Instance!.Squad!;
        // The user counts as captain, whoever stands first in the team. A team called "#2" or
        // nothing at all therefore gets the user's name.
        Duel.MyTeamData.Name = NameOf(deck.DeckName, DuelPlayerData.Of(squad.User));
        // The lists live on in Duel between presses; without clearing, a second press would leave
        // six members.
        Duel.MyTeamData.Members.Clear();
        Duel.MyTeamData.Members.AddRange((deck.Players ?? []).Take(3).Select(member =>
            member != null && squad.Card(member.PlayerKey) is { } card ? DuelPlayerData.Of(card) : DuelPlayerData.Of(squad.User)));
        var theirs = other.OtherUserState!.Deck!;
        Duel.EnemyTeamData.Name = NameOf(theirs.DeckName, DuelPlayerData.Of(other));
        Duel.EnemyTeamData.Members.Clear();
        // A member with master ID 0 is the opponent in person, not a card.
        Duel.EnemyTeamData.Members.AddRange((theirs.Players ?? []).Take(3).Select(member => member.PlayerMasterId == 0 ? DuelPlayerData.Of(other) : DuelPlayerData.Of(member)));
    }
}
