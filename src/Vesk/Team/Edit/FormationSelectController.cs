/*
 * Shows the user's formations as pages to turn and starts a new eleven with the one in view.
 * BeginTeam loads the cards, opens the page and reports whether a team was saved; without any card
 * it returns before opening. The dropdown, the arrows and the pages all work on one index, which
 * also points into cards, so the two must be built from the same list in the same order. Choose
 * hands a fresh draft to the edit page and leaves once that draft has been saved.
 */
namespace Vesk.Team;

/// <summary>Begins a new eleven with one of the formations that the user has a card of.</summary>
sealed class FormationSelectController : TeamPage
{
    /// <summary>
    /// On a screen 1920 high the room for the pages starts 50 above the pitch, at 280, and ends 50
    /// below it, so it is 100 taller than the pitch.
    /// </summary>
    const float PitchTop = 330;

    IReadOnlyList<FormationCardData> cards = [];
    /// <summary>
    /// Null until cards have been loaded, and replaced with each load. The handlers therefore read
    /// the field when they run and do nothing while it is null.
    /// </summary>
    SnapScrollRect? pages;
    bool isSaved;

    public required OriginalDropdownController Names { get; init; }
    public required Label Index { get; init; }
    public required Actor Content { get; init; }
    public required SimplePressButtonPane ArrowLeft { get; init; }
    public required SimplePressButtonPane ArrowRight { get; init; }
    public required Label FormationName { get; init; }
    public required SimplePressButtonPane DecisionButton { get; init; }
    public required FormationEditController FormationEdit { get; init; }
    public required StadiumMenuItemUseBuyDialogs ItemBuyDialogs { get; init; }

    int Now => pages?.XIndex ?? 0;

    public static FormationSelectController Build(FormationEditController formationEdit, StadiumMenuItemUseBuyDialogs dialogs)
    {
        var page = Ui.MenuPage(nameof(FormationSelectController), "", hasSheet: false);
        var pane = Ui.Picture(Draw.Pane(radius: 24)).On(page.Frame).Pin(Corner.TopRight, -52, -198, 158, 100);
        var index = Ui.Text(TextStyles.Tab with { Size = 46, Wraps = false }, "", Palette.TextOnDark, readsTags: true).On(pane).Fill();
        var room = Ui.Group("Formations");
        room.SetParent(page.Frame.Actor);
        // With room for what lies over the pitch's edges.
        room.Fill(0, PitchTop - 50, 0, 1920 - PitchTop - DeckFrame.PitchHeight - 50);
        var name = Ui.Text(TextStyles.NumberL.InOneLine() with { Size = 84, MinSize = 50 }, "", Palette.TextOnDark).On(page.Frame).Pin(Corner.Bottom, 0, 240, 700, 110);
        // Some formations have somebody everywhere along the pitch's edges.
        var left = Ui.RoundButton(Icons.Back, RoundButtonKind.Dark).On(page.Frame).Pin(Corner.BottomLeft, 48, 238);
        var right = Ui.RoundButton(Icons.Next, RoundButtonKind.Dark).On(page.Frame).Pin(Corner.BottomRight, -48, 238);
        var choose = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Team_Choose"), Icons.Check).On(page.Frame).Pin(Corner.Bottom, 0, 76, 984, 124);
        choose.SEName = UiSound.Confirm;
        return page.Window.Actor.Add(new FormationSelectController
        {
            Page = page,
            Names = Ui.Dropdown().On(page.Frame).At(52, 198, 800, 104),
            Index = index,
            Content = room,
            ArrowLeft = left,
            ArrowRight = right,
            FormationName = name,
            DecisionButton = choose,
            FormationEdit = formationEdit,
            ItemBuyDialogs = dialogs
        });
    }

    /// <returns>Whether there is a new team now.</returns>
    public async Task<bool> BeginTeam()
    {
        // The page is used again for each new team, so the last result must not remain.
        isSaved = false;
        if (!await Own(LoadCards())) return false;
        await Open();
        return isSaved;
    }

    protected override void Awake()
    {
        base.Awake();
        Names.OnSelected = page => pages?.Turn(page);
        ArrowLeft.OnReactionComplete = _ => pages?.Turn(Now - 1);
        ArrowRight.OnReactionComplete = _ => pages?.Turn(Now + 1);
        DecisionButton.OnReactionComplete = _ => Errand.Begin(Choose);
    }

    /// <summary>Users without a card can buy one first.</summary>
    async Task<bool> LoadCards()
    {
        cards = FormationCardData.Of(await Own(Server.GetFormationCardList(DECK_TYPE.Game11)));
        // The list is fetched again after the dialog reports success, because the card must come
        // from the server's answer. If there is still none, the page doesn't open.
        if (cards.Count == 0 && await Own(ItemBuyDialogs.OpenFormationItemChoiceDialog()))
            cards = FormationCardData.Of(await Own(Server.GetFormationCardList(DECK_TYPE.Game11)));
        if (cards.Count == 0) return false;
        // Goes through a copy, since destroying a child may change the list being walked.
        foreach (var last in Content.Children.ToArray()) last.Destroy();
        pages = Ui.Pages([.. cards.Select(FormationCard.Build)]).On(Content).Fill();
        pages.OnTurn = Show;
        Names.ClearOptions();
        Names.Add([.. cards.Select(card => card.CardName)]);
        // This draft is made for its name alone and then dropped; Choose makes the one to be
        // edited.
        Page.Frame.Title.SetText(new TeamDraft(WorldManager.Instance!.Squad!, new(), cards[0].FormationMaster).Name);
        Show(0);
        return true;
    }

    /// <summary>
    /// Pages count from 0. Of three, page 0 reads "1 / 3" without a left arrow and page 2 reads "3
    /// / 3" without a right one.
    /// </summary>
    void Show(int page)
    {
        Names.Value = page;
        Index.Text = $"<color=#{Palette.TextOnDarkAccent.ToHex()}>{page + 1}</color> / {cards.Count}";
        FormationName.Text = cards[page].FormationMaster.Name.ToLString();
        ArrowLeft.Actor.ActiveSelf = page > 0;
        ArrowRight.Actor.ActiveSelf = page < cards.Count - 1;
    }

    /// <summary>A user who discards the new team can choose again.</summary>
    async Task Choose()
    {
        // A new draft for each try, so nothing of a discarded team comes back.
        var draft = new TeamDraft(WorldManager.Instance!.Squad!, new(), cards[Now].FormationMaster);
        await Own(FormationEdit.Edit(draft));
        // A key that is still default means that the draft was not saved. The page then stays
        // open.
        isSaved = draft.DeckKey != default;
        if (isSaved) Leave();
    }
}
