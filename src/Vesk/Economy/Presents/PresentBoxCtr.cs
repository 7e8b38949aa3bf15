/*
 * Fetches the user's presents, shows them in pages of 20 and receives them singly or all together.
 * OnMenuStart wires the controls, opens the window and loads the list; GetList replaces the
 * presents and redraws through ShowPage. Receiving asks the server first, then fetches the list
 * again and compares it with the earlier one to tell what was really handed out.
 */
namespace Vesk.Economy;

/// <summary>Shows the presents page by page. The user receives one or all of them; meanwhile the box stays open.</summary>
sealed class PresentBoxCtr : MenuController
{
    const int PageSize = 20;

    readonly List<ItemPresentWindow> windows = [];
    List<PresentItem> presents = [];

    public required DraggableScrollView List { get; init; }

    /// <summary>Shown when there are no presents.</summary>
    public required Actor None { get; init; }

    public required Pager Pager { get; init; }
    public required SimplePressButtonPane AllReceiveButton { get; init; }
    public required PresentDialogsCtr CtrDialogs { get; init; }

    static ZRConnectionManager Connection => ZRConnectionManager.Instance!;

    protected override void OnMenuStart()
    {
        None.ActiveSelf = false;
        AllReceiveButton.SEName = UiSound.Confirm;
        // Disabled until ShowPage finds at least one present, so it can't be used before the first
        // answer.
        AllReceiveButton.Face().SetEnabled(false);
        AllReceiveButton.OnReactionComplete = _ => Errand.Begin(ReceiveAll);
        Menu.Frame.Close.SEName = UiSound.Back;
        Menu.Frame.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        Ui.PullClose(List, () => Errand.Begin(Finish));
        Pager.Turned = _ => ShowPage();
        Menu.Window.Open();
        Errand.Begin(async () =>
        {
            Run(Connection.UpdatePresentBoxViewTime);
            if (!await GetList()) await Own(CtrDialogs.ShowRefused(ERROR_CODE.Error));
        });
    }

    /// <returns>False if the server refused or didn't answer; then everything stays as it was.</returns>
    async Task<bool> GetList()
    {
        if (await Own(Connection.GetPresentBoxList()) is not { Ok: true } answer) return false;
        presents = [.. answer.ItemList ?? []];
        ShowPage();
        return true;
    }

    async Task Receive(PresentItem present)
    {
        var answer = await Own(Connection.OpenPresentBox(present.PresentBoxKey));
        if (answer is { Ok: true }) await ShowReceived([present]);
        else await Refuse(answer, isAll: false);
    }

    /// <summary>Receives all presents. The server hands out what is there now, so the list is fetched again first.</summary>
    async Task ReceiveAll()
    {
        if (!await GetList())
        {
            await Own(CtrDialogs.ShowRefused(ERROR_CODE.Error));
            return;
        }
        // GetList assigns a new list instead of changing this one, so waiting keeps the earlier
        // amounts while ShowReceived fetches again.
        var waiting = presents;
        var answer = await Own(Connection.OpenAllPresentBox(dryRun: false));
        if (answer is { Ok: true }) await ShowReceived(waiting);
        else await Refuse(answer, isAll: true);
    }

    /// <summary>If the bag is full, part of a present stays in the box, so what is missing there now was received.</summary>
    async Task ShowReceived(IReadOnlyList<PresentItem> opened)
    {
        // The presents have been opened by now, so if the fetch fails they are taken out of the
        // old list here. The next line then finds 0 left of each, and all count as fully received.
        if (!await GetList()) presents = [.. presents.Except(opened)];
        // Matches by key what was opened with what is in the box now; a present that is gone has 0
        // left. If 10 were opened and 4 remain, the next line reports 6 as received, and a present
        // with all 10 remaining isn't reported.
        var left = opened.ToDictionary(present => present, present => presents.Find(other => other.PresentBoxKey == present.PresentBoxKey)?.Number ?? 0);
        var received = opened.Where(present => present.Number > left[present]).Select(present => DataOf(present) with { Amount = present.Number - left[present] });
        await Own(CtrDialogs.ShowReceived([.. received], left.Where(pair => pair.Key.Type == PRESENT_TYPE.Item).Sum(pair => pair.Value)));
    }

    async Task Refuse(APIResponse? answer, bool isAll)
    {
        await Own(CtrDialogs.ShowRefused(answer?.ErrorCode ?? ERROR_CODE.Error, isAll));
        await GetList();
    }

    void ShowPage()
    {
        List.Stop();
        List.Content.AnchoredPosition = default;
        // Rounds up: 41 presents give (41 + 19) / 20 = 3 pages, 40 give 2, and none give 0.
        Pager.Set(Pager.Page, (presents.Count + PageSize - 1) / PageSize);
        PresentItem[] page = [.. presents.Skip(Pager.Page * PageSize).Take(PageSize)];
        while (windows.Count < page.Length) windows.Add(ItemPresentWindow.Build().On(List.Content.Actor));
        // Rows are kept for later pages, and those beyond the current one are hidden. With 20 rows
        // and 3 presents on the last page, rows 3 to 19 are switched off.
        for (var i = 0; i < windows.Count; i++)
        {
            windows[i].Actor.ActiveSelf = i < page.Length;
            if (i >= page.Length) continue;
            // Declared inside the loop so that each button's action keeps its own present; i has
            // moved on by the time of a press.
            var present = page[i];
            windows[i].Show(DataOf(present), present.LimitTime, () => Errand.Begin(() => Receive(present)));
        }
        None.ActiveSelf = presents.Count == 0;
        AllReceiveButton.Face().SetEnabled(presents.Count > 0);
    }

    static PresentData DataOf(PresentItem present) => new(present.Type, present.Id, present.Number, present.Message?.ToLString() ?? "");
}
