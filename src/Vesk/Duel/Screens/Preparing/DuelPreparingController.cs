namespace Vesk.Duel;

/// <summary>Prepares a duel with somebody at a stadium. Without a game the user only looks.</summary>
sealed class DuelPreparingController : PreparationController
{
    bool showsSkills;

    /// <summary>Shown while experience counts twice.</summary>
    public required Chip ExpBoost { get; init; }

    public required DuelistCard Opponent { get; init; }

    /// <summary>Between both cards.</summary>
    public required Chip Versus { get; init; }

    /// <summary>Stands there instead, for who only looks: a sentence on the opponent.</summary>
    public required Label Profile { get; init; }

    public required DuelistCard User { get; init; }
    public required SimplePressButtonPane ChangeButton { get; init; }
    public required SimplePressButtonPane EditButton { get; init; }
    public required SimplePressButtonPane DuelNextButton { get; init; }

    DuelPlayerData user = null!;
    DuelPlayerData opponent = null!;

    protected override async Task Open()
    {
        if (Duel.Mode == DuelMode.Invalid) await Own(SeededDuel.Prepare(SceneNames.DuelPreparing));
        user = Duel.MyTeamData.Members.FirstOrDefault() ?? WorldManager.Instance!.GetUserDuelData();
        opponent = Duel.EnemyTeamData.Members.FirstOrDefault() ?? WorldManager.CreateDummyDuelPlayerData(0);
        Opponent.Show(opponent);
        User.Show(user);
        ShowSkills(false);
        ExpBoost.Label.Text = MasterDataManager.Instance?.GetItemMaster(LocalItemUtility.EXP_BOOST)?.Names.ToLString() ?? "";
        ExpBoost.Actor.ActiveSelf = Duel.FreezeItemValues.Any(item => item.ItemId == LocalItemUtility.EXP_BOOST);
        DuelNextButton.Actor.ActiveSelf = !Duel.IsSearchDuelTarget;
        if (Duel.IsSearchDuelTarget) Introduce();
        ChangeButton.OnReactionComplete = _ => ShowSkills(!showsSkills);
        EditButton.OnReactionComplete = _ => Errand.Begin(EditSkills);
        DuelNextButton.OnReactionComplete = _ => Errand.Begin(GoOn);
        Items.DuelItems.BoostersChosen = ShowBoosters;
        Menu.Window.Open();
        if (!Duel.IsSearchDuelTarget)
        {
            DuelField.Prepare(Duel);
            await Own(Items.DuelItems.Setup());
        }
        IsInitialized = true;
    }

    void Introduce()
    {
        Menu.Frame.Title.Text = GameText.GetText("Label_Stadium_Look");
        Profile.Text = Footballer.Of(opponent).Profile;
        if (Profile.Text.Length == 0) return;
        Versus.Actor.ActiveSelf = false;
        User.Rect.AnchoredPosition -= new System.Numerics.Vector2(0, Profile.Rect.Height);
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
        await Own(Doors.Visit(SceneNames.SpecialSkillSetting));
        if (await Own(ZRConnectionManager.Instance!.GetUserDetail()) is not { } detail) return;
        WorldManager.Instance!.UserDetail = detail;
        user = DuelPlayerData.Of(detail);
        if (Duel.MyTeamData.Members.Count > 0) Duel.MyTeamData.Members[0] = user;
        User.Show(user);
        ShowBoosters(Duel.GetGameRoundUseItem(LocalItemUtility.CP_BOOSTER));
    }

    async Task GoOn()
    {
        if (!await ChooseItems(needsRoom: true)) return;
        if (Duel.MyTeamData.Members.Count == 0) Duel.MyTeamData.Members.Add(user);
        if (Duel.EnemyTeamData.Members.Count == 0) Duel.EnemyTeamData.Members.Add(opponent);
        BeginDuel();
    }
}
