using System.Globalization;
using Vesk.Social;

namespace Vesk.Map;

/// <summary>Keeps the user's corner and the marks of what is new up to date, and opens the screens that lie over the map.</summary>
sealed partial class MapUIController : BaseSceneController, IChatHost
{
    UserDetail? shownUser;

    public required Canvas MainCanvas { get; init; }
    public required UserPanel UserPanel { get; init; }
    public required Label PaidCoins { get; init; }
    public required Label FreeCoins { get; init; }
    public required SimplePressButtonPane MissionButton { get; init; }
    public required SimplePressButtonPane EventButton { get; init; }
    public required SimplePressButtonPane PresentButton { get; init; }
    public required SimplePressButtonPane MainMenuButton { get; init; }
    public required SimplePressButtonPane CheckInButton { get; init; }
    public required ChatController Chat { get; init; }

    /// <summary>Whether nothing lies over the map and the user has started nothing, so that they can walk and choose.</summary>
    public bool IsFree => !IsCovered && !Errand.IsBusy;

    protected override void OnMenuStart()
    {
        Bind(UserPanel.Button, SceneNames.MyPage);
        Bind(MissionButton, SceneNames.Mission);
        EventButton.OnReactionComplete = _ => Open(OpenEvents);
        Bind(PresentButton, SceneNames.PresentBox);
        Bind(MainMenuButton, SceneNames.MainMenu);
        Bind(WarpButton, SceneNames.WarpToStadium);
        Bind(CheckInButton, SceneNames.CheckInStadiumList);
        BuildingButton.OnReactionComplete = _ => SwitchBuildings();
        CurrentStadium.Button.OnReactionComplete = _ => ZRMapMain.Instance?.EnterGate();
        CompassButton.OnReactionComplete = _ => ZRMapMain.Instance?.MapOrbit.ChangeMapCompassMode();
        Run(UpdateNotificationIcons);
        Run(UpdateMissions);
        Run(FriendFaces.Load);
        OfferTools();
        IsInitialized = true;
    }

    protected override void OnUpdate()
    {
        CheckTimeError();
        UpdateItemTimers();
        if (WorldManager.Instance!.UserDetail is { } user && user != shownUser) Show(user);
        if (ZRConnectionManager.Instance is not { NeedUpdateMasterData: true } connection || !IsFree) return;
        connection.NeedUpdateMasterData = false;
        CommonDialogSceneController.Open(CommonDialogType.UpdateMaster);
    }

    void Bind(SimplePressButtonPane button, string sceneName) => button.OnReactionComplete = _ => Open(() => Visit(sceneName));

    /// <summary>Opens a page, as soon as the map has finished with the notice or page before. Anyone who has chosen a stadium or an opponent goes there instead.</summary>
    public void Open(Func<Task> page)
    {
        if (ZRMapMain.Instance is not { IsSettingOut: true }) Errand.BeginInTurn(page);
    }

    public async Task Visit(string sceneName)
    {
        await Own(Doors.Visit(sceneName));
        Run(Refresh);
        if (sceneName == SceneNames.Mission) await Tell(SceneNames.NewAwards);
    }

    async Task OpenEvents()
    {
        if (await this.Accept(ZRConnectionManager.Instance!.GetInformationUrl()) is { } pages)
            await Own(CommonWebViewDialog.Visit(MainCanvas, pages.GetEventListUrl(), GameText.GetText("Label_Map_Event")));
    }

    async Task Refresh()
    {
        if (await Own(ZRConnectionManager.Instance!.GetUserDetail(isLock: false)) is { } user)
            WorldManager.Instance!.UserDetail = user;
        await UpdateNotificationIcons();
        await UpdateMissions();
    }

    /// <summary>Called whenever the user's data has been fetched anew, even by a screen that lies over the map.</summary>
    void Show(UserDetail user)
    {
        shownUser = user;
        UserPanel.Show(user);
        PaidCoins.Text = Written(user.UserState?.PaidCoin);
        FreeCoins.Text = Written(user.UserState?.FreeCoin);
    }

    async Task UpdateNotificationIcons()
    {
        GetMapMenuInfo = await Own(ZRConnectionManager.Instance!.GetMapMenuInformation()) ?? GetMapMenuInfo;
        TakeMovingCandyTime();
        PresentButton.SetBadge(GetMapMenuInfo?.NewCounts is { PresentBoxCount: > 0 } ? "!" : "");
    }

    static string Written(int? coins) => (coins ?? 0).ToString("N0", CultureInfo.CurrentCulture);
}
