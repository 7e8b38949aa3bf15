namespace Vesk.Map;

/// <summary>The latest visit first. Each stadium tells more about itself when it is pressed.</summary>
sealed class CheckInStaduimListController : MenuController
{
    CheckinStadiumInfo[] stadiums = [];

    public required Empty Nowhere { get; init; }
    public required DialogStage Dialogs { get; init; }

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        var list = Ui.InfiniteList(CheckInStadiumUI.Build, ShowStadium).On(Menu.Frame.Sheet);
        Ui.PullClose(list.View, () => Errand.Begin(Finish));
        Errand.Begin(async () =>
        {
            var answer = await Own(ZRConnectionManager.Instance!.GetCheckinStadiumList());
            stadiums = answer?.StadiumList ?? [];
            Nowhere.Actor.ActiveSelf = answer is { Ok: true } && stadiums.Length == 0;
            list.Refresh(stadiums.Length);
            Menu.Window.Open();
            if (answer is not { Ok: true }) await Own(Vesk.Dialogs.Instance!.Tell(GameText.GetText("Label_Common_Failed")));
        });
    }

    void ShowStadium(int index, CheckInStadiumUI cell)
    {
        var stadium = stadiums[index];
        cell.SetUp(stadium, () => Errand.Begin(() => Own(Dialogs.OpenStadiumDetailDialog(stadium.StadiumKey))), () => Errand.Begin(OnTimeButton));
    }

    /// <summary>Tells what lets a user in once more.</summary>
    async Task OnTimeButton()
    {
        await Own(WorldManager.Instance!.FetchPurse());
        if (MasterDataManager.Instance!.GetItemMaster(LocalItemUtility.CHECKIN_PASS) is not { } pass) return;
        var item = new DialogItem(LoadAssetUtility.LoadItemIcon(pass.ItemId), pass.Names.ToLString(), pass.Descriptions.ToLString(), WorldManager.Instance.GetItemInventryCount(pass.ItemId));
        var (dialogs, closed) = (Vesk.Dialogs.Instance!, new TaskCompletionSource());
        dialogs.OpenItemOneButtonMessageDialog(item, new(SystemText.GetText("Close"), () => dialogs.CloseDialog()), bgCloseEnable: true, closed.SetResult);
        await Own(closed.Task);
    }
}
