namespace Vesk.Duel;

/// <summary>Shows who will play, lets the user choose items and begins the duel. <see cref="WorldManager.DuelInformation"/> holds it all.</summary>
abstract class PreparationController : MenuController
{
    public required DuelItemsPage Items { get; init; }

    protected static DuelInformation Duel => WorldManager.DuelInformation;

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        Menu.Frame.Actor.Add(new OriginalFlickGesture { OnDownComplete = () => Errand.Begin(Finish) });
        Items.Frame.Actor.Add(new OriginalFlickGesture { OnDownComplete = () => Run(LeaveItems) });
        Errand.Begin(Open);
    }

    protected abstract Task Open();

    /// <summary>A flick leaves the items and the whole menu.</summary>
    async Task LeaveItems()
    {
        if (Items.Window.IsClose()) return;
        Items.Window.Close();
        await Finish();
    }

    /// <param name="needsRoom">Whether there must be room for a new teammate.</param>
    /// <returns>Whether the duel may begin; false when the user goes back.</returns>
    protected async Task<bool> ChooseItems(bool needsRoom)
    {
        while (await Own(Items.Ask()))
            if (await MayStart(needsRoom)) return true;
        return false;
    }

    /// <inheritdoc cref="DuelStartCheck.MayStart"/>
    protected Task<bool> MayStart(bool needsRoom) => Own(new DuelStartCheck(this, Items.DuelItems).MayStart(needsRoom));

    protected static void BeginDuel()
    {
        VuiUIManager.Instance?.OpenFlickeringPrevention(VuiUIManager.CoverTime, true);
        WorldManager.StopBGM();
        WorldManager.Instance!.RequestLoadScene(SceneNames.Duel);
    }
}
