/*
 * Runs the award screen on top of an AwardList, which keeps the order and the filter, while this
 * class keeps the one page on display. OnMenuStart wires the buttons and then fetches the list.
 * Loading, sorting, flipping and turning pages end in ChangePage, and the cells read the page
 * through ScrollUpdate. A chosen award is confirmed, stored on the server and then shown in the
 * banner.
 */
namespace Vesk.Profile;

/// <summary>Pages through the awards, sorts and filters them, and shows the chosen one with the user's name.</summary>
sealed class AwardSettingController : MenuController
{
    AwardList awards = new([]);
    IReadOnlyList<EmblemValue> page = [];

    public required Image Medal { get; init; }
    public required Label NowAwardText { get; init; }
    public required SortRow SortRow { get; init; }
    public required AwardSortFilter SortFilter { get; init; }
    public required InfiniteScroll List { get; init; }
    public required Label NoneFound { get; init; }
    public required Pager Footer { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;
    static WorldManager World => WorldManager.Instance!;

    /// <summary>Shows an award of the current page in a cell.</summary>
    public void ScrollUpdate(int index, AwardSelect cell)
    {
        // Taken now rather than on the press, so the button opens this award even if the page has
        // been replaced since.
        var award = page[index];
        cell.Setup(award, () => Errand.Begin(() => OpenChangeDialog(award)));
    }

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        SortRow.Sort.OnReactionComplete = _ => Errand.Begin(SortAndFilter);
        SortRow.Order.OnReactionComplete = _ => Flip();
        Footer.Turned = ChangePage;
        NowUserAwardTextSetting();
        Menu.Window.Open();
        Errand.Begin(GetEmblemList);
    }

    async Task GetEmblemList()
    {
        if (await this.Accept(Server.GetEmblemList(EMBLEM_TYPE.None)) is not { } answer)
        {
            await Finish();
            return;
        }
        awards = new(answer.EmblemList ?? []);
        ChangePage(0);
    }

    void ChangePage(int number)
    {
        // The page is replaced before List.Init, since the cells look up their awards in it by
        // index.
        page = awards.PageOf(number);
        Footer.Set(number, awards.PageCount);
        List.Init(page.Count);
        // Only a filter that leaves nothing brings up the notice; a user without awards and
        // without a filter sees just an empty list.
        NoneFound.Actor.ActiveSelf = page.Count == 0 && awards.Filter.Count > 0;
    }

    async Task SortAndFilter()
    {
        if (await Own(SortFilter.Ask(awards))) ChangePage(0);
    }

    void Flip()
    {
        // Flipping isn't an errand itself, so it has to hold back while one runs, such as loading
        // the list or an open dialog.
        if (Errand.IsBusy) return;
        awards.Flip();
        SortRow.IsRising = awards.Order == SortFiltering.SortOrder.Ascend;
        ChangePage(0);
    }

    async Task OpenChangeDialog(EmblemValue award)
    {
        var (dialogs, name) = (Dialogs.Instance!, award.Name?.ToLString() ?? "");
        if (!await Own(dialogs.Ask(GameText.GetText("Award_ChangeMessage", name), GameText.GetText("Word_ChangeButton"), GameText.GetText("Word_Return"), icon: Icons.Trophy, asker: this))) return;
        // Without user details in the answer, the banner stays as it was and no success is told.
        if (await this.Accept(Server.SetEmblem(award.EmblemKey)) is not { UserDetail: { } user }) return;
        World.UserDetail = user;
        NowUserAwardTextSetting();
        await Own(dialogs.Tell(GameText.GetText("Award_ChangeFinish", name), icon: Icons.Trophy, sound: UiSound.Back));
    }

    void NowUserAwardTextSetting()
    {
        var (name, rank) = (World.UserDetail?.Emblem, World.UserDetail?.EmblemRank ?? EMBLEM_RANK.None);
        NowAwardText.Text = name?.ToLString() ?? "";
        Medal.Picture = rank == EMBLEM_RANK.None ? Draw.Icon(Icons.Trophy) : Draw.Award((int)rank);
    }
}
