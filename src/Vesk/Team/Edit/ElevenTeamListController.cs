/*
 * Lets the user leaf through the elevens, choose the first team, delete, edit or create one, and
 * buy room for more. Rebuild makes fresh drafts and pages from the current squad, and Show updates
 * everything around the pitch for the page in view. Each action awaits its dialog or server call
 * and then rebuilds, so no page outlives a change to the squad. Pages lie in the order of
 * Squad.Elevens, with the page for a new team last, and code that looks up a team by page number
 * relies on that.
 */
namespace Vesk.Team;

/// <summary>The user's elevens, a page for each and one for a new team. One of them is the first team.</summary>
sealed class ElevenTeamListController : TeamPage
{
    const float PitchTop = 420;

    ElevenPage[] elevens = [];
    SnapScrollRect? pages;

    /// <summary>How many teams there are, and how many there can be.</summary>
    public required Chip Count { get; init; }

    /// <summary>Details of a team; hidden on the page for a new one.</summary>
    public required Actor Details { get; init; }

    public required Label TeamName { get; init; }
    public required Chip ActiveMark { get; init; }
    public required SimplePressButtonPane ActiveButton { get; init; }
    public required SimplePressButtonPane DeleteButton { get; init; }
    public required TeamFacts Facts { get; init; }
    public required BenchBar Bench { get; init; }
    public required Actor Content { get; init; }
    public required SimplePressButtonPane ArrowLeft { get; init; }
    public required SimplePressButtonPane ArrowRight { get; init; }
    public required Image Dots { get; init; }
    public required SimplePressButtonPane EditButton { get; init; }
    public required FormationSelectController FormationSelect { get; init; }
    public required FormationEditController FormationEdit { get; init; }
    public required StadiumMenuItemUseBuyDialogs ItemBuyDialogs { get; init; }

    static Squad Squad => WorldManager.Instance!.Squad!;

    /// <summary>Makes room for more teams. Null while the shop doesn't sell it.</summary>
    static MD_ShopItemMaster? RoomOffer => MasterDataManager.Instance!.ShopItemMasterList.FirstOrDefault(item => item.ShopItemType == ITEM_TYPE.MyteamExtension);

    TeamDraft? Team => elevens[Now].Team;

    /// <summary>
    /// Zero until the first Rebuild has made the scroller.
    /// </summary>
    int Now => pages?.XIndex ?? 0;

    public static ElevenTeamListController Build(FormationSelectController formationSelect, FormationEditController formationEdit, StadiumMenuItemUseBuyDialogs dialogs)
    {
        var page = Ui.MenuPage(nameof(ElevenTeamListController), GameText.GetText("Word_ActiveTeamTitle"), hasSheet: false);
        var frame = page.Frame;
        var count = frame.AddToHead(Ui.Stock(null, "", 96));
        // Show writes the count with a colour tag, which would otherwise appear as plain text.
        count.Label.ReadsTags = true;
        var room = Ui.Group("Elevens");
        room.SetParent(frame.Actor);
        room.Fill(0, PitchTop, 0, 400);
        var left = Ui.RoundButton(Icons.Back, RoundButtonKind.Dark).On(frame).Pin(Corner.TopLeft, 12, -880);
        var right = Ui.RoundButton(Icons.Next, RoundButtonKind.Dark).On(frame).Pin(Corner.TopRight, -12, -880);
        var dots = Ui.Picture(null).On(frame).Pin(Corner.Top, 0, -1488, 984, 20);
        dots.KeepsAspect = true;

        // Holds what makes sense only for an existing team, so that one switch hides it all. The
        // facts and the edit button lie on the frame instead, because they also serve the page for
        // a new team.
        var details = Ui.Group("Details");
        details.SetParent(frame.Actor);
        var name = Ui.Text(TextStyles.Heading.Left().InOneLine() with { Size = 62 }, "", Palette.TextOnDark).On(details).At(52, 196, 480, 86);
        var delete = Ui.RoundButton(Icons.Trash, RoundButtonKind.Dark, 88).On(details).Pin(Corner.TopRight, -44, -196);
        var active = Ui.Button(ButtonKind.Secondary, ButtonSize.Small, GameText.GetText("Label_Team_MakeFirst")).On(details).Pin(Corner.TopRight, -152, -200, 360);
        var mark = Ui.Tag(GameText.GetText("Label_Team_First"), Palette.Turf500, Palette.TextOnTurf, 64).On(details).Pin(Corner.TopRight, -166, -208);
        return page.Window.Actor.Add(new ElevenTeamListController
        {
            Page = page,
            Count = count,
            Details = details,
            TeamName = name,
            ActiveMark = mark,
            ActiveButton = active,
            DeleteButton = delete,
            Facts = TeamFacts.Build(DeckFrame.Width).On(frame).At(40, 308),
            Bench = BenchBar.Build().On(details).Pin(Corner.Top, 0, -1548),
            Content = room,
            ArrowLeft = left,
            ArrowRight = right,
            Dots = dots,
            EditButton = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Team_Edit"), Icons.Edit).On(frame).Pin(Corner.Bottom, 0, 56, 984, 124),
            FormationSelect = formationSelect,
            FormationEdit = formationEdit,
            ItemBuyDialogs = dialogs
        });
    }

    /// <summary>Completes when the user goes back.</summary>
    public Task Ask()
    {
        // Each visit starts at the first page with fresh drafts.
        Rebuild(0);
        return Open();
    }

    protected override void Awake()
    {
        base.Awake();
        Count.Plus!.OnReactionComplete = _ => Errand.Begin(Enlarge);
        ActiveButton.OnReactionComplete = _ => Errand.Begin(RegistActiveDeck);
        DeleteButton.OnReactionComplete = _ => Errand.Begin(DeleteDeck);
        EditButton.OnReactionComplete = _ => Errand.Begin(Edit);
        // The page in view has been filled by Show, which ShowBench needs. The bar is hidden with
        // the details on the page for a new team.
        Bench.Button.OnReactionComplete = _ => elevens[Now].ShowBench(!elevens[Now].IsBenchOpen);
        ArrowLeft.OnReactionComplete = _ => pages?.Turn(Now - 1);
        ArrowRight.OnReactionComplete = _ => pages?.Turn(Now + 1);
    }

    /// <summary>
    /// Replaces all pages with new ones made from the squad as it is now, then shows the given page
    /// or the nearest that exists.
    /// </summary>
    void Rebuild(int page)
    {
        // Copied first, because destroying children while walking through them could change the
        // collection.
        foreach (var last in Content.Children.ToArray()) last.Destroy();
        var drafts = Squad.Elevens.Select(team => TeamDraft.OfEleven(Squad, team)).ToList<TeamDraft?>();
        // The page for a new team exists only while there is room: with a limit of 5, four teams
        // give five pages, and five teams give five as well. If the user state is missing, the
        // comparison is false and no page is added.
        if (drafts.Count < Squad.User.UserState?.DeckStockMax) drafts.Add(null);
        var built = drafts.ConvertAll(draft => ElevenPage.Build(draft, () => Errand.Begin(Edit)));
        elevens = [.. built.Select(actor => actor.Get<ElevenPage>()!)];
        pages = Ui.Pages([.. built]).On(Content).Fill();
        pages.OnTurn = Show;
        // The number may come from before a change. If page 4 was asked for and only four pages
        // remain, page 3 is shown.
        page = Math.Clamp(page, 0, elevens.Length - 1);
        // Scrolled before Show, because Show takes the team from Now, which follows the scroller,
        // and not from its argument.
        pages.ScrollImmediate(page, -1);
        // Called directly so that the first display doesn't depend on a turn being reported.
        Show(page);
    }

    /// <summary>
    /// Fills the page and its neighbours, then updates the controls around them. On page 2 of five,
    /// pages 1 to 3 are filled; on page 0, only 0 and 1.
    /// </summary>
    void Show(int page)
    {
        // The neighbours are seen as soon as a finger moves.
        for (var i = Math.Max(0, page - 1); i < Math.Min(elevens.Length, page + 2); i++) elevens[i].Fill();
        var state = Squad.User.UserState;
        Count.Label.Text = $"<color=#{Palette.TextOnDarkAccent.ToHex()}>{Squad.Elevens.Count}</color> / {state?.DeckStockMax}";
        // Shown only while the limit can still grow and the shop has an offer. A missing user
        // state makes the comparison false and hides it.
        Count.Plus!.Actor.ActiveSelf = state?.DeckStockMax < state?.DeckStockMaxLimit && RoomOffer != null;
        ArrowLeft.Actor.ActiveSelf = page > 0;
        ArrowRight.Actor.ActiveSelf = page < elevens.Length - 1;
        Dots.Picture = elevens.Length > 1 ? Draw.Dots(page, elevens.Length) : null;
        (EditButton.Face().Text, EditButton.Face().Icon) = Team == null ? (GameText.GetText("Label_Team_New"), Icons.Plus) : (GameText.GetText("Label_Team_Edit"), Icons.Edit);
        Details.ActiveSelf = Team != null;
        Facts.Show(Team);
        // The page for a new team has no entry in Squad.Elevens, so the lookup by page below must
        // not be reached for it.
        if (Team == null) return;
        TeamName.SetText(Team.Name);
        var isActive = Squad.Elevens[page].ActiveDeck;
        ActiveMark.Actor.ActiveSelf = isActive;
        ActiveButton.Actor.ActiveSelf = !isActive;
        Bench.Show(Team);
    }

    /// <summary>
    /// Serves both the edit button and a press on the pitch. A page with a team edits that draft,
    /// and the last one begins a new team.
    /// </summary>
    async Task Edit()
    {
        var page = Now;
        if (Team is { } team) await Own(FormationEdit.Edit(team));
        else await Own(FormationSelect.BeginTeam());
        // Runs whether or not anything was saved, so an abandoned draft is replaced by the squad's
        // own state. The page number was noted before the editor opened, and the user returns to
        // the same place.
        Rebuild(page);
    }

    async Task RegistActiveDeck()
    {
        // Held in a local, as Team follows the page in view and Rebuild replaces the drafts. It
        // can't be null here, because the button is hidden with the details.
        var team = Team!;
        await Own(Change(Server.SetGameActiveDeck(DECK_TYPE.Game11, team.DeckKey), Now, "MyTeamEdit_SetActiveDeck", team.Name));
    }

    async Task DeleteDeck()
    {
        var team = Team!;
        // The first team can't be deleted, so the user is told so before any question is asked.
        // Another must be made first beforehand.
        if (Squad.Elevens[Now].ActiveDeck) await Tell(GameText.GetText("MyTeamEdit_NonDelete"));
        else if (await IsSure(GameText.GetText("MyTeamEdit_Delete", team.Name), GameText.GetText("Delete"), GameText.GetText("Word_Return"), isDanger: true))
            await Own(Change(Server.DeleteGameDeck(DECK_TYPE.Game11, team.DeckKey), 0, "MyTeamEdit_Deleted", team.Name));
    }

    /// <param name="page">The page to show afterwards.</param>
    async Task Change(Task<APIResponse?> call, int page, string doneID, string teamName)
    {
        // The call is already running when it is passed in; this waits for its outcome. The pages
        // are rebuilt before the message, so the list behind it is up to date. After a failure the
        // user stays on the page in view.
        var isDone = await Own(Settle(call));
        Rebuild(isDone ? page : Now);
        await Tell(isDone ? GameText.GetText(doneID, teamName) : GameText.GetText("Label_Common_Failed"));
    }

    async Task Enlarge()
    {
        // Stops without an offer, or when the dialog doesn't report a purchase. The dialog isn't
        // opened at all in the first case.
        if (RoomOffer is not { } offer || !await Own(ItemBuyDialogs.OpenExtensionItemBuyDialog(offer.ShopItemId, ExtensionType.Team))) return;
        // The loaded squad must be in place before Rebuild, which reads the limit and the teams
        // from it. With a free place gained, the page for a new team appears.
        WorldManager.Instance!.Squad = await Own(Squad.Load());
        Rebuild(Now);
    }
}
