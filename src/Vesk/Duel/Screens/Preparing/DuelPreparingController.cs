namespace Vesk.Duel;

/// <summary>Prepares a duel with somebody at a stadium, or only shows the opponent if there is no game to play.</summary>
sealed class DuelPreparingController : PreparationController
{
    bool showsSkills;

    /// <summary>Shown while experience counts twice.</summary>
    public required Chip ExpBoost { get; init; }

    public required DuelistCard Opponent { get; init; }

    /// <summary>Between both cards.</summary>
    public required Chip Versus { get; init; }

    /// <summary>Shown instead if the user is only looking: a sentence about the opponent.</summary>
    public required Label Profile { get; init; }

    public required DuelistCard Mine { get; init; }
    public required SimplePressButtonPane ChangeButton { get; init; }
    public required SimplePressButtonPane EditButton { get; init; }
    public required SimplePressButtonPane DuelNextButton { get; init; }

    /// <summary>Skips the choice of items.</summary>
    public required SimplePressButtonPane StartButton { get; init; }

    static DuelPlayerData User => Duel.MyTeamData.Members[0];

    protected override async Task Open()
    {
        if (Duel.Mode == DuelMode.Invalid) await Own(SeededDuel.Prepare(SceneNames.DuelPreparing));
        if (Duel.MyTeamData.Members.Count == 0) Duel.MyTeamData.Members.Add(WorldManager.Instance!.GetUserDuelData());
        if (Duel.EnemyTeamData.Members.Count == 0) Duel.EnemyTeamData.Members.Add(WorldManager.CreateDummyDuelPlayerData(0));
        Opponent.Show(Duel.EnemyTeamData.Members[0]);
        Mine.Show(User);
        ShowSkills(false);
        var boost = Duel.FreezeItemValues.FirstOrDefault(DuelInformation.IsExpBoost);
        ExpBoost.Label.Text = MasterDataManager.Instance?.GetItemMaster(boost?.ItemId ?? 0)?.Names.ToLString() ?? "";
        ExpBoost.Actor.ActiveSelf = boost != null;
        DuelNextButton.Actor.ActiveSelf = StartButton.Actor.ActiveSelf = !Duel.IsSearchDuelTarget;
        if (Duel.IsSearchDuelTarget) Introduce();
        ChangeButton.OnReactionComplete = _ => ShowSkills(!showsSkills);
        EditButton.OnReactionComplete = _ => Errand.Begin(EditSkills);
        DuelNextButton.OnReactionComplete = _ => Errand.Begin(() => GoOn(ChooseItems));
        StartButton.OnReactionComplete = _ => Errand.Begin(() => GoOn(MayStart));
        Items.DuelItems.BoostersChosen = ShowBoosters;
        Menu.Window.Open();
        await Own(Menu.Window.Ended);
        if (!Duel.IsSearchDuelTarget)
        {
            // Only now that the page is at rest: this keeps all processors busy.
            DuelField.Prepare(Duel);
            await Own(Items.DuelItems.Setup());
        }
        IsInitialized = true;
    }

    /// <summary>Turns the page into one about the opponent.</summary>
    void Introduce()
    {
        var opponent = Duel.EnemyTeamData.Members[0];
        Menu.Frame.Title.SetText(opponent.Name);
        ChangeButton.Pin(Corner.Bottom, 0, 72, 992, 98);
        Profile.Text = Footballer.Of(opponent).Profile;
        if (Profile.Text.Length == 0) return;
        Versus.Actor.ActiveSelf = false;
        Mine.Rect.AnchoredPosition -= new System.Numerics.Vector2(0, Profile.Rect.Height);
    }

    void ShowSkills(bool isShown)
    {
        showsSkills = isShown;
        Opponent.ShowSkills(isShown);
        Mine.ShowSkills(isShown);
        EditButton.Actor.ActiveSelf = isShown && !Duel.IsSearchDuelTarget;
    }

    void ShowBoosters(int count)
    {
        var cp = User.EnergyParameter.TotalPower;
        Mine.ShowCp(cp, CPBooster.CalcCPBoostValue(cp, count) - cp);
    }

    static async Task GoOn(Func<bool, Task<bool>> isReady)
    {
        if (await isReady(true)) BeginDuel();
    }

    /// <summary>Lets the user change skills. The strength in this duel stays as the server set it.</summary>
    async Task EditSkills()
    {
        await Own(Doors.Visit(SceneNames.SpecialSkillSetting));
        if (await Own(ZRConnectionManager.Instance!.GetUserDetail()) is not { } detail) return;
        WorldManager.Instance!.UserDetail = detail;
        User.SpecialParameter = DuelPlayerData.Of(detail).SpecialParameter;
        Mine.Show(User);
        ShowBoosters(Duel.GetGameRoundUseItem(LocalItemUtility.CP_BOOSTER));
    }
}
