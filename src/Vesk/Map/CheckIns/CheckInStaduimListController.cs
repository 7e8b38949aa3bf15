/*
 * Fetches the checked-in stadiums and feeds them to a scrolling list of reusable cards. The window
 * opens after the first answer, successful or not. Pressing a card opens the stadium's details,
 * pressing its pass button starts the use of a pass, and both run as errands. Rows keep the order
 * of the server's answer.
 */
namespace Vesk.Map;

/// <summary>The latest visit first. Each stadium tells more about itself when it is pressed.</summary>
sealed class CheckInStaduimListController : MenuController
{
    CheckinStadiumInfo[] stadiums = [];

    /// <summary>
    /// Set in OnMenuStart before the first Load, which relies on it.
    /// </summary>
    InfiniteScroll list = null!;

    public required Empty Nowhere { get; init; }
    public required StadiumMenuItemUseBuyDialogs Purchases { get; init; }

    public DialogStage Dialogs => Purchases.Stage;

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        list = Ui.InfiniteList(CheckInStadiumUI.Build, ShowStadium).On(Menu.Frame.Sheet);
        Menu.Frame.Rows = list.View;
        Ui.PullClose(list.View, () => Errand.Begin(Finish));
        Errand.Begin(async () =>
        {
            var isKnown = await Load();
            Menu.Window.Open();
            if (!isKnown) await Own(Vesk.Dialogs.Instance!.Tell(GameText.GetText("Label_Common_Failed")));
        });
    }

    async Task<bool> Load()
    {
        // A missing or failed answer leaves the stadiums and rows from before untouched.
        if (await Own(ZRConnectionManager.Instance!.GetCheckinStadiumList()) is not { Ok: true } answer) return false;
        // Must be replaced before the refresh, because ShowStadium looks rows up in this array.
        stadiums = answer.StadiumList ?? [];
        Nowhere.Actor.ActiveSelf = stadiums.Length == 0;
        list.Refresh(stadiums.Length);
        return true;
    }

    void ShowStadium(int index, CheckInStadiumUI cell)
    {
        var stadium = stadiums[index];
        cell.SetUp(stadium, () => Errand.Begin(() => Own(Dialogs.OpenStadiumDetailDialog(stadium.StadiumKey))), () => Errand.Begin(() => UsePass(stadium.StadiumKey)));
    }

    /// <summary>A pass lets the user in there once more.</summary>
    async Task UsePass(Ulid stadium)
    {
        await Own(WorldManager.Instance!.FetchPurse());
        await Own(Purchases.OpenItemUseDialog(WorldManager.Instance!.ItemOf(ITEM_TYPE.CheckinPass).ItemId, "Word_ThisItemUseMessage", item => ZRConnectionManager.Instance!.UseItemOnStadium(stadium, item), BuyPlace.Global));
        // A second one is no use, so its button goes.
        await Load();
    }
}
