namespace Vesk.Economy;

/// <summary>Fetches the missions, and hands out what they bring.</summary>
sealed class MissionSceneController : MenuController
{
    /// <summary>When the daily missions on the screen are replaced by new ones.</summary>
    DateTime validUntil;

    public required MissionUIController MissionUI { get; init; }
    public required PresentDialogsCtr Dialogs { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        MissionUI.AllReceiveButton.OnReactionComplete = _ => Errand.Begin(ReceiveAll);
        foreach (var (kind, page) in MissionUI.Pages)
            page.Chosen = mission => Errand.Begin(() => kind == MISSION_TYPE.Position ? OpenPositionMissionDetail(mission) : Receive(mission));
        Menu.Window.Open();
        Errand.Begin(() => ShowMissions(MISSION_TYPE.Tutorial));
        IsInitialized = true;
    }

    /// <summary>Fetches a new day's missions as soon as the user isn't doing anything else.</summary>
    protected override void OnUpdate()
    {
        if (Time.UtcNow >= validUntil) Errand.Begin(() => ShowMissions(MissionUI.SelectedType));
    }

    /// <returns>False if the server refused or didn't answer; then everything stays as it was.</returns>
    async Task<bool> ShowMissions(MISSION_TYPE type)
    {
        validUntil = MissionDailyProgress.NextReset;
        var missions = new List<MissionProgressViewModel>();
        foreach (var kind in MissionUIController.Kinds)
        {
            if (await Own(Server.GetMissionProgressList(kind)) is not { Ok: true } answer)
            {
                await Own(Dialogs.ShowRefused(ERROR_CODE.Error));
                return false;
            }
            if (kind == MISSION_TYPE.Tutorial) WorldManager.Instance!.TutorialMissionProgress = answer;
            missions.AddRange((answer.MissionList ?? []).Select(mission => new MissionProgressViewModel(mission, kind)));
        }
        MissionUI.Setup(missions, type);
        return true;
    }

    async Task OpenPositionMissionDetail(MissionProgressViewModel mission)
    {
        var stage = Dialogs.ItemBuyDialogs.Stage;
        if (await Own(stage.Ask(false, answer => PositionMissionDetail.Build(mission, () => answer(true))))) await Receive(mission);
        else await Own(stage.Close());
    }

    async Task Receive(MissionProgressViewModel mission)
    {
        var answer = await Own(Server.GetMissionReward(mission.MissionId));
        await ShowResult(answer, [mission.Reward], answer?.Rewards?.Sum(reward => reward.Present) ?? 0);
    }

    /// <summary>Receives all rewards. The list is fetched again first, since a new day may have begun.</summary>
    async Task ReceiveAll()
    {
        var type = MissionUI.SelectedType;
        if (!await ShowMissions(type)) return;
        var rewards = MissionUI.Accomplished(type).Select(mission => mission.Reward).ToArray();
        var answer = await Own(Server.GetAllMissionReward(type));
        await ShowResult(answer, rewards, answer?.NeedBag ?? 0, isAll: true);
    }

    /// <summary>Fetches the list again in any case: the server knows best what is left to receive.</summary>
    async Task ShowResult(APIResponse? answer, IReadOnlyList<PresentData> rewards, int kept, bool isAll = false)
    {
        if (answer is { Ok: true }) await Own(Dialogs.ShowReceived(rewards, kept));
        else await Own(Dialogs.ShowRefused(answer?.ErrorCode ?? ERROR_CODE.Error, isAll));
        await ShowMissions(MissionUI.SelectedType);
        await Own(WorldManager.Instance!.FetchPurse());
    }
}
