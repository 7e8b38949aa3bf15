namespace Vesk.Stadium;

/// <content>Who is chosen, and the way to a duel and back.</content>
public sealed partial class StadiumMenuController
{
    const float StepSeconds = 0.25f;

    /// <summary>Where the user is on the way to a duel.</summary>
    enum Trip
    {
        Home,
        Starting,
        There,
        Back
    }

    Trip trip;
    bool isAtRevenge;

    /// <summary>Whom the user has gone to meet. That player is in front when the ring opens again, even in the visit after a duel.</summary>
    static readonly RunScoped<DuelPlayerPopSlot?> lastMet = new();

    IReadOnlyList<GameSessionHistoryValue> playerHistoryList = [];

    /// <summary>After a defeat, the user may try again once for each permit; each ticket adds one.</summary>
    public static DuelAvailability CheckRevenge(IEnumerable<GameSessionHistoryValue> histories, Ulid targetKey, int mostTickets) => histories.FirstOrDefault(history => history.TargetKey == targetKey) switch
    {
        null => DuelAvailability.Open,
        { LastGameResult: GAME_RESULT_STATUS.Win } => DuelAvailability.Won,
        { } history when history.RevengeCount < history.RevengePermits => DuelAvailability.Open,
        { } history => history.RevengePermits < mostTickets ? DuelAvailability.NeedsTicket : DuelAvailability.Lost
    };

    DuelAvailability AvailabilityOf(Ulid player) =>
        CheckRevenge(playerHistoryList, player, (MasterDataManager.Instance?.GetConfigDataValue()?.RevengeTicketCpBoosterRateList?.Length ?? 1) - 1);

    /// <summary>The unveiled player in front.</summary>
    public DuelPlayerPopSlot? Selected { get; private set; }

    void TakeHistories(GameSessionHistoryValue[]? histories)
    {
        playerHistoryList = histories ?? [];
        // The chosen player may just have won.
        ShowSelected();
    }

    void ShowSelected()
    {
        var availability = Selected is { } slot ? AvailabilityOf(slot.PlayerKey) : DuelAvailability.Open;
        Panel.Show(Selected, availability);
        Figures.Show(availability == DuelAvailability.Open ? Selected?.PlayerKey ?? default : default);
    }

    void Challenge(Func<DuelPlayerPopSlot, Task> way)
    {
        if (Selected is { } slot) Errand.Begin(() => way(slot));
    }

    async Task Duel(DuelPlayerPopSlot slot)
    {
        (trip, lastMet.Value) = (Trip.Starting, slot);
        try
        {
            if (await PrepareDuel(slot)) await GoThere();
            else
            {
                Programme.Ask();
                await Own(Vesk.Dialogs.Instance!.Tell(GameText.GetText(slot.IsAt(Time.UtcNow) ? "Label_Common_Failed" : "Revenge_Cancel")));
            }
        }
        finally
        {
            trip = Trip.Home;
        }
    }

    /// <summary>Only shows who would meet; no game is begun.</summary>
    async Task Look(DuelPlayerPopSlot slot)
    {
        (trip, lastMet.Value) = (Trip.Starting, slot);
        try
        {
            var duel = WorldManager.BeginDuel(new DuelInformation(DuelMode.Single)
            {
                IsSearchDuelTarget = true,
                RevengeUseCount = PermitsAgainst(slot)
            });
            if (WorldManager.Instance?.UserDetail is { } user) duel.MyTeamData.Members.Add(DuelPlayerData.Of(user));
            duel.EnemyTeamData.Members.Add(DuelPlayerData.Of(slot.Player));
            (duel.DuelArea, duel.DuelDayNight) = (Stadium.Area, Stadium.DayNight);
            await GoThere();
        }
        finally
        {
            trip = Trip.Home;
        }
    }

    /// <summary>Freezes the user's item effects and begins a game against the player. False if the server refuses; nothing is used up then.</summary>
    async Task<bool> PrepareDuel(DuelPlayerPopSlot slot)
    {
        var duel = WorldManager.BeginDuel(DuelMode.Single);
        if (await Own(Server.FreezeUserItemEffect()) is not { Ok: true } frozen) return false;
        duel.FreezeItemValues = frozen.FreezeData?.FreezeItemList ?? [];
        var game = await Own(Server.GameSessionStart(new()
        {
            GameType = GAME_TYPE.Friend,
            OpponentKey = slot.PlayerKey,
            StadiumKey = Stadium.StadiumKey,
            FreezeKey = frozen.FreezeData?.FreezeKey ?? default
        }));
        if (game is not { Ok: true, UserPlayers: [{ } user], OpponentPlayers: [{ } opponent] }) return false;
        (duel.GameKey, duel.RevengeUseCount) = (game.GameKey, game.UserBoost?.RevengeCount ?? 0);
        (duel.DuelArea, duel.DuelDayNight) = (Stadium.Area, Stadium.DayNight);
        duel.MyTeamData.Members.Add(DuelPlayerData.Of(user));
        duel.EnemyTeamData.Members.Add(DuelPlayerData.Of(opponent));
        return true;
    }

    /// <summary>Ends when the user comes back without a duel; a duel replaces this scene.</summary>
    async Task GoThere()
    {
        trip = Trip.There;
        await Own(Task.WhenAll(Bar.Slide.Open(), PageBar.Slide.Open(), Panel.Lower.Open()));
        CinemaBars.Open();
        // Shows players who can't be challenged, too.
        Figures.Show(lastMet.Value?.PlayerKey ?? default);
        await Own(Task.WhenAll(Panel.Left.Open(), Panel.Right.Open(), Cameras.Rise(up: true, StepSeconds).Over));
        await Own(Doors.Visit(SceneNames.DuelPreparing));
        CinemaBars.Close();
        await Own(Cameras.Rise(up: false, StepSeconds).Over);
        trip = Trip.Back;
        TakeHistories((await Own(Server.GameSessionHistory2(GAME_TYPE.Friend)))?.Histories);
        // Not awaited: the bars are in place long before they stop moving, and a press must count by then.
        Run(() => Task.WhenAll(Panel.Left.Close(), Panel.Right.Close(), Bar.Slide.Close(), PageBar.Slide.Close(), Panel.Lower.Close()));
    }

    /// <summary>Tells the user if somebody who has beaten them has left meanwhile.</summary>
    async Task MissOpponent()
    {
        if (lastMet.Value is not { } met || met.IsAt(Time.UtcNow)) return;
        lastMet.Value = null;
        if (AvailabilityOf(met.PlayerKey) is DuelAvailability.Open or DuelAvailability.Won) return;
        // The curtain is still opening.
        await Seconds(1);
        Ui.Toast(GameText.GetText("Label_Stadium_Left", Footballer.Of(DuelPlayerData.Of(met.Player)).Name), Icons.Info).On(Canvas).Pin(Corner.Top, 0, -1040);
    }

    int PermitsAgainst(DuelPlayerPopSlot slot) => playerHistoryList.FirstOrDefault(history => history.TargetKey == slot.PlayerKey)?.RevengePermits ?? 0;

    async Task Revenge(DuelPlayerPopSlot slot)
    {
        // The ring closes for this. If no ticket is used, it reopens with the same player in front.
        (isAtRevenge, lastMet.Value) = (true, slot);
        try
        {
            if (await Own(Items.OpenUseRevengeTicketDialog(slot, PermitsAgainst(slot))) is not { } histories) return;
            TakeHistories(histories);
            var isGreat = slot.PlayerClass >= ABILITY_ID.A;
            var wasSeen = isGreat && await Own(Staging.Play(slot));
            Figures.Show(slot.PlayerKey);
            // Players whose film was skipped are announced for as long as in the ring.
            await Own(wasSeen ? Figures.ComeOutOfLight() : Announce(slot, isGreat ? 2.5 : 2));
            await Duel(slot);
        }
        finally
        {
            isAtRevenge = false;
        }
    }

    async Task Announce(DuelPlayerPopSlot slot, double seconds)
    {
        Notice(RingNotice.Arrived, slot);
        await Seconds(seconds);
        Notice(RingNotice.None, null);
    }
}
