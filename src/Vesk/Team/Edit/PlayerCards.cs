/*
 * Lets the user pick which card of a footballer takes a place in the team. Place stores the team,
 * the place and the footballer, opens the page and returns whether Put succeeded. A single card is
 * shown large with its own button, several as a list, and ShowCards switches between the two.
 * Looking at a card in detail reloads the squad, so the stored player is replaced afterwards.
 */
namespace Vesk.Team;

/// <summary>
/// The cards of one footballer, compared with the player whose place one of them is to take. Street team and eleven have a page each,
/// which remembers how its cards are sorted.
/// </summary>
sealed class PlayerCards : TeamPage
{
    const float FlagWidth = 104;

    TeamDraft draft = null!;
    FriendDetailData player = null!;
    int place;
    /// <summary>
    /// Key of the highlighted card. A key outlasts a reload of the squad, which an index would not.
    /// </summary>
    Ulid chosen;
    bool isPlaced;

    public required Image Country { get; init; }
    public required Chip Count { get; init; }
    public required CardList<PlayerWholeBodyWindow> Cards { get; init; }
    public required OneCard One { get; init; }
    public required SimplePressButtonPane ChooseButton { get; init; }
    public required Label Hint { get; init; }

    public static PlayerCards Build(SortController panel)
    {
        var page = Ui.MenuPage(nameof(PlayerCards), "");
        var country = Ui.Picture(null).On(page.Frame).At(52, 64, FlagWidth, 70);
        // The title starts at 52 + 104 + 26 = 182, to the right of the flag.
        page.Frame.Title.Rect.OffsetMin = page.Frame.Title.Rect.OffsetMin with { X = 52 + FlagWidth + 26 };
        var count = page.Frame.AddToHead(Ui.Tag("", Palette.Turf400, Palette.TextOnTurf, 72));
        var cards = CardList<PlayerWholeBodyWindow>.Build(panel, Ui.PlayerWholeBody).On(page.Frame.Sheet);
        cards.Rect.Fill(0, 0, 0, 110);
        cards.Order = new() { IsForTeam = true, IsOfCards = true };
        var choose = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Team_Choose"), Icons.Check);
        var one = OneCard.Build(choose).On(page.Frame.Sheet);
        var hint = Ui.Text(TextStyles.Body.Centered(), GameText.GetText("Label_Team_HoldCard"), Palette.TextOnLightSecond).On(page.Frame.Sheet).Pin(Corner.Bottom, 0, 36, 960, 56);
        return page.Window.Actor.Add(new PlayerCards { Page = page, Country = country, Count = count, Cards = cards, One = one, ChooseButton = choose, Hint = hint });
    }

    /// <returns>Whether one of the cards has taken the place.</returns>
    public async Task<bool> Place(TeamDraft team, int place, FriendDetailData player)
    {
        (draft, this.place, this.player, isPlaced) = (team, place, player, false);
        // Relies on the footballer having at least one card; name and country are taken from the
        // first.
        var footballer = Footballer.Of(player.PlayerDetailList[0]);
        Page.Frame.Title.SetText(footballer.Name);
        Country.Picture = LoadAssetUtility.LoadCountryIconNew(footballer.CountryId);
        Count.Label.Text = player.PlayerDetailList.Count.Show();
        chosen = player.GetPlayerDetail().FriendKey;
        ShowCards(fromStart: true);
        await Open();
        return isPlaced;
    }

    /// <summary>
    /// The button and the long press belong to the view of a single card, so the first in the list
    /// is the one meant. The player is read when they run, as the page serves one footballer after
    /// another.
    /// </summary>
    protected override void Awake()
    {
        base.Awake();
        Cards.Fill = FillCell;
        ChooseButton.OnReactionComplete = _ => Errand.Begin(() => Put(player.PlayerDetailList[0]));
        One.Card.OnLongPress = () => Errand.Begin(() => Look(player.PlayerDetailList[0]));
    }

    void ShowCards(bool fromStart)
    {
        var isOne = player.PlayerDetailList.Count == 1;
        (Cards.Actor.ActiveSelf, One.Actor.ActiveSelf) = (!isOne, isOne);
        // With a single card the hint moves up from 36 to 216.
        Hint.Pin(Corner.Bottom, 0, isOne ? 216 : 36);
        if (isOne) One.Show(player.PlayerDetailList[0], draft[place]);
        else if (fromStart) Cards.Show(player.Single());
        else Cards.Refresh(player.Single());
    }

    /// <summary>
    /// Each row carries its own card as the first of its list. The cell compares that card with
    /// whoever holds the place now.
    /// </summary>
    void FillCell(FriendDetailData row, PlayerWholeBodyWindow cell)
    {
        var card = row.PlayerDetailList[0];
        cell.Setup(Footballer.Of(card), draft[place], card.FriendKey == chosen, () => Choose(card), () => Errand.Begin(() => Put(card)), () => Errand.Begin(() => Look(card)));
    }

    /// <summary>
    /// Moves the highlight and leaves the draft as it is; Put makes the change.
    /// </summary>
    void Choose(FriendPlayerDetail card)
    {
        chosen = card.FriendKey;
        Cards.List.Refresh();
    }

    async Task Put(FriendPlayerDetail card)
    {
        // WhyNot gives the ID of a text, or null if the card may take the place. A refused card
        // leaves the page open for another choice.
        if (draft.WhyNot(place, card) is { } reason)
        {
            await Tell(GameText.GetText(reason));
            return;
        }
        draft.Put(place, card);
        isPlaced = true;
        Leave();
    }

    /// <summary>The card may come back stronger, or not at all.</summary>
    async Task Look(FriendPlayerDetail card)
    {
        await Own(Doors.Visit(SceneNames.FriendDetail, card.FriendKey));
        // The shared squad and the draft must both move on to the reloaded data before candidates
        // are sought, or the old cards would be offered again.
        var squad = WorldManager.Instance!.Squad = await Own(Squad.Load());
        draft.GoOn(squad, isKept: false);
        // The footballer is found again by his BaseId. If he is no longer a candidate the page
        // closes, and Place returns false.
        if (draft.CandidatesFor(place).FirstOrDefault(one => one.BasePlayer.BaseId == player.BasePlayer.BaseId) is not { } now)
        {
            Leave();
            return;
        }
        player = now;
        // If the highlighted card is gone, the highlight falls back to the one that Place would
        // start with.
        if (squad.Card(chosen) == null) chosen = player.GetPlayerDetail().FriendKey;
        ShowCards(fromStart: false);
    }
}
