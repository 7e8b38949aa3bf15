namespace Vesk.Economy;

sealed class ItemBoxController : MenuController
{
    /// <summary>How many items there are, and how many fit into the bag.</summary>
    public required Chip Room { get; init; }

    public required ItemShelves Shelves { get; init; }
    public required ItemBoxDialogs Dialogs { get; init; }

    static WorldManager World => WorldManager.Instance!;

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Run(Finish);
        Ui.PullClose(Shelves.List, () => Run(Finish));
        Room.Plus!.OnReactionComplete = _ => Errand.Begin(VisitShop);
        Shelves.Chosen = item => Errand.Begin(() => Open(item.ItemId));
        Room.Actor.ActiveSelf = false;
        Menu.Window.Open();
        Errand.Begin(ShowItems);
    }

    /// <summary>Shows the items as the server has them now. After that, new ones count as seen.</summary>
    async Task ShowItems()
    {
        await Own(World.FetchPurse());
        var box = World.UserInfomation.ItemBox;
        Room.Actor.ActiveSelf = true;
        Room.Label.Text = $"<color=#{Palette.TextOnDarkAccent.ToHex()}>{box.GetTotalNumber().Show()}</color> / {box.Capacity.Show()}";
        Room.Plus!.Actor.ActiveSelf = box.Capacity < World.UserDetail?.UserState?.ItemBoxMaxLimit;
        Shelves.Show(box.List);
        Run(ZRConnectionManager.Instance!.UpdateItemListViewTime);
    }

    async Task VisitShop()
    {
        await Own(Doors.Visit(SceneNames.Shop));
        await ShowItems();
    }

    /// <summary>Opens an item, which is open again after a visit to the shop.</summary>
    async Task Open(int itemID)
    {
        while (await Own(Dialogs.Open(itemID)) is var choice and not ItemChoice.Leave)
        {
            if (choice == ItemChoice.Shop) await Own(Doors.Visit(SceneNames.Shop));
            await ShowItems();
            if (choice != ItemChoice.Shop) return;
        }
    }
}
