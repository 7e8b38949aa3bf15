/*
 * Finds a player for one place of an eleven in two steps. Place lists the candidates and opens the
 * page, Take passes the pressed footballer on to PlayerCards, and its answer becomes the result of
 * Place.
 */
namespace Vesk.Team;

/// <summary>Those who can take a place of an eleven: first the footballers, then the cards of one.</summary>
sealed class PlayerSelectController : TeamPage
{
    TeamDraft draft = null!;
    int place;
    bool isPlaced;

    public required CardList<PlayerBustShotWindow> Players { get; init; }
    public required PlayerCards Cards { get; init; }

    public static PlayerSelectController Build(SortController panel)
    {
        var page = Ui.MenuPage(nameof(PlayerSelectController), GameText.GetText("Word_Game11vs11"));
        var players = CardList<PlayerBustShotWindow>.Build(panel, Ui.PlayerBustShot).On(page.Frame.Sheet);
        players.Order = new() { IsForTeam = true };
        return page.Window.Actor.Add(new PlayerSelectController { Page = page, Players = players, Cards = PlayerCards.Build(panel) });
    }

    /// <returns>Whether somebody stands there now.</returns>
    public async Task<bool> Place(TeamDraft team, int where)
    {
        (draft, place, isPlaced) = (team, where, false);
        Players.Show(team.CandidatesFor(where));
        await Open();
        return isPlaced;
    }

    protected override void Awake()
    {
        base.Awake();
        Players.Fill = (player, cell) => cell.ShowCandidate(player, draft, () => Errand.Begin(() => Take(player)));
        // An empty list has two causes: the squad has players but none for this place, or it has
        // none at all.
        Players.WhyEmpty = () => draft.Squad.Players.Count > 0 ? "Label_Team_NobodyThere" : "Label_Friend_Empty";
    }

    /// <summary>
    /// If no card was placed, the candidates are worked out again, because a visit to a card's
    /// details may have changed the squad.
    /// </summary>
    async Task Take(FriendDetailData player)
    {
        isPlaced = await Own(Cards.Place(draft, place, player));
        if (isPlaced) Leave();
        else Players.Refresh(draft.CandidatesFor(place));
    }
}
