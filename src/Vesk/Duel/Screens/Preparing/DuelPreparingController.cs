namespace Vesk.Duel;

/// <summary>
/// Shows both who will meet, lets the user choose his items, and begins the duel. <see cref="WorldManager.DuelInformation"/> names
/// the two and the game; without a game the user only looks.
/// </summary>
sealed class DuelPreparingController : BaseSceneController
{
    bool showsSkills;

    public required Canvas MainCanvas { get; init; }
    public required TweenableUI Window { get; init; }

    /// <summary>Shown while experience counts twice.</summary>
    public required Actor ExpBoost { get; init; }

    public required DuelistCard Opponent { get; init; }
    public required DuelistCard User { get; init; }
    public required SimplePressButtonPane CloseButton { get; init; }
    public required SimplePressButtonPane ChangeButton { get; init; }
    public required SimplePressButtonPane EditButton { get; init; }
    public required SimplePressButtonPane DuelNextButton { get; init; }
    public required DuelItemsPage Items { get; init; }
    public required OriginalFlickGesture FlickGestureClose { get; init; }

    static DuelInformation Duel => WorldManager.DuelInformation;

    DuelPlayerData user = null!;
    DuelPlayerData opponent = null!;

    protected override void OnMenuStart() => Errand.Begin(Open);

    async Task Open()
    {
        if (Duel.Mode == DuelMode.Invalid) await Own(SeededDuel.Prepare(SceneNames.DuelPreparing));
        user = Duel.MyTeamData.Members.FirstOrDefault() ?? WorldManager.Instance!.GetUserDuelData();
        opponent = Duel.EnemyTeamData.Members.FirstOrDefault() ?? WorldManager.CreateDummyDuelPlayerData(0);
        Opponent.Show(opponent);
        User.Show(user);
        ShowSkills(false);
        ExpBoost.ActiveSelf = Duel.FreezeItemValues.Any(item => item.ItemId == LocalItemUtility.EXP_BOOST);
        DuelNextButton.Actor.ActiveSelf = !Duel.IsSearchDuelTarget;
        ChangeButton.OnReactionComplete = _ => ShowSkills(!showsSkills);
        CloseButton.OnReactionComplete = _ => Errand.Begin(Leave);
        FlickGestureClose.OnDownComplete = () => Errand.Begin(Leave);
        EditButton.OnReactionComplete = _ => Errand.Begin(EditSkills);
        DuelNextButton.OnReactionComplete = _ => Errand.Begin(ChooseItems);
        Items.DuelItems.BoostersChosen = ShowBoosters;
        Window.Open();
        if (!Duel.IsSearchDuelTarget) await Own(Items.DuelItems.Setup());
        IsInitialized = true;
    }

    void ShowSkills(bool isShown)
    {
        showsSkills = isShown;
        Opponent.ShowSkills(isShown);
        User.ShowSkills(isShown);
        EditButton.Actor.ActiveSelf = isShown && !Duel.IsSearchDuelTarget;
    }

    void ShowBoosters(int count)
    {
        var cp = user.EnergyParameter.TotalPower;
        User.ShowCp(cp, CPBooster.CalcCPBoostValue(cp, count) - cp);
    }

    /// <summary>The user comes back with other skills.</summary>
    async Task EditSkills()
    {
        await Own(Doors.Visit(SceneNames.SpecialSkillSetting, MainCanvas));
        if (await Own(ZRConnectionManager.Instance!.GetUserDetail()) is not { } detail) return;
        WorldManager.Instance!.UserDetail = detail;
        user = DuelPlayerData.Of(detail);
        if (Duel.MyTeamData.Members.Count > 0) Duel.MyTeamData.Members[0] = user;
        User.Show(user);
        ShowBoosters(Duel.GetGameRoundUseItem(LocalItemUtility.CP_BOOSTER));
    }

    async Task ChooseItems()
    {
        while (await Own(Items.Ask()))
        {
            if (!await Own(new DuelStartCheck(this, MainCanvas, Items.DuelItems).MayStart(needsRoom: true))) continue;
            Start(Duel, user, opponent);
            return;
        }
    }

    static void Start(DuelInformation duel, DuelPlayerData user, DuelPlayerData opponent)
    {
        if (duel.MyTeamData.Members.Count == 0) duel.MyTeamData.Members.Add(user);
        if (duel.EnemyTeamData.Members.Count == 0) duel.EnemyTeamData.Members.Add(opponent);
        VuiUIManager.Instance?.OpenFlickeringPrevention(0.2f, true);
        SoundManager.Instance?.StopBgm(FadeType.Fade);
        WorldManager.Instance!.RequestLoadScene(SceneNames.Duel);
    }

    async Task Leave()
    {
        Window.Close();
        await Own(Window.Ended);
        RemoveScene();
    }
}
