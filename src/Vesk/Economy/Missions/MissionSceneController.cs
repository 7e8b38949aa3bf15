namespace Vesk.Economy;

/// <summary>Fetches the missions, and hands out what they bring.</summary>
sealed class MissionSceneController : BaseSceneController
{
    static readonly MISSION_TYPE[] kinds = [MISSION_TYPE.Tutorial, MISSION_TYPE.Daily, MISSION_TYPE.Achievements, MISSION_TYPE.Position];

    public required TweenableUI Window { get; init; }
    public required SimplePressButtonPane CloseButton { get; init; }
    public required MissionUIController MissionUI { get; init; }
    public required DialogStage Stage { get; init; }
    public required StadiumMenuItemUseBuyDialogs ItemBuyDialogs { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    protected override void OnMenuStart()
    {
        CloseButton.OnReactionComplete = _ => Errand.Begin(FinishMenu);
        MissionUI.AllReceiveButton.OnReactionComplete = _ => Errand.Begin(ReceiveAll);
        foreach (var (kind, page) in MissionUI.Pages)
            page.Chosen = mission => Errand.Begin(() => kind == MISSION_TYPE.Position ? OpenPositionMissionDetail(mission) : Receive(mission));
        Window.Open();
        Errand.Begin(() => ShowMissions(MISSION_TYPE.Tutorial));
    }

    async Task ShowMissions(MISSION_TYPE type)
    {
        var missions = new List<MissionProgressViewModel>();
        foreach (var kind in kinds)
        {
            var answer = await Own(Server.GetMissionProgressList(kind));
            if (kind == MISSION_TYPE.Tutorial) WorldManager.Instance!.TutorialMissionProgress = answer;
            missions.AddRange((answer?.MissionList ?? []).Select(mission => new MissionProgressViewModel(mission, kind)));
        }
        MissionUI.Setup(missions, type);
    }

    async Task OpenPositionMissionDetail(MissionProgressViewModel mission)
    {
        var isWanted = await Own(Stage.Ask(false, answer => PositionMissionDetail.Build(mission, () => answer(true))));
        await Own(Stage.Close());
        if (isWanted) await Receive(mission);
    }

    async Task Receive(MissionProgressViewModel mission)
    {
        if (await Own(Server.GetMissionReward(mission.MissionId)) is { Ok: true }) await Tell(Ui.OneReceive((PRESENT_TYPE)mission.RewardType, mission.ItemId, mission.ItemCount, mission.RewardName));
        else await Own(Dialogs.Instance!.Tell(GameText.GetText("Label_Common_Failed")));
        await Refresh();
    }

    async Task ReceiveAll()
    {
        var type = MissionUI.SelectedType;
        var rewards = MissionUI.Accomplished(type).ToList();
        switch (await Own(Server.GetAllMissionReward(type)))
        {
            case { Ok: true }:
                foreach (var mission in rewards) await Tell(Ui.OneReceive((PRESENT_TYPE)mission.RewardType, mission.ItemId, mission.ItemCount, mission.RewardName));
                await Refresh();
                break;
            case { ErrorCode: ERROR_CODE.UserItemLimitOfItemNum }:
                await Own(Dialogs.Instance!.Tell(GameText.GetText("presentBox_CantReceiveItems_limit")));
                break;
            default:
                await OfferRoom();
                break;
        }
    }

    async Task OfferRoom()
    {
        var wantsRoom = new TaskCompletionSource<bool>();
        var dialog = Ui.LackOfSpace(() => wantsRoom.SetResult(false), () => wantsRoom.SetResult(true)).On(Stage);
        dialog.Open();
        var isWanted = await Own(wantsRoom.Task);
        dialog.Actor.Destroy();
        if (isWanted) await Own(ItemBuyDialogs.OpenBagExtensionItemChoiceDialog());
    }

    /// <summary>The rewards lie in the bag and the purse now.</summary>
    async Task Refresh()
    {
        await ShowMissions(MissionUI.SelectedType);
        await Own(WorldManager.Instance!.FetchPurse());
    }

    /// <summary>Ends when the user has closed it.</summary>
    async Task Tell(Dialog dialog)
    {
        dialog.On(Stage).Open();
        await Until(() => dialog.Panel.IsClose());
        dialog.Actor.Destroy();
    }

    async Task FinishMenu()
    {
        Window.Close();
        await Own(Window.Ended);
        RemoveScene();
    }
}
