/*
 * Edits a street team: three places above, the user's footballers below. The field chosen links
 * the two halves, since a footballer pressed in the list goes to that place by way of PlayerCards.
 * Places can also be dragged, which reorders the board's items, so places are counted by
 * Board.Items and not by Places. Swaps and picks end in Show, which draws both halves from the
 * draft.
 */
namespace Vesk.Team;

/// <summary>The three who play street battles and, below them, everyone the user could pick.</summary>
sealed class StreetTeamEditController : DraftPage
{
    /// <summary>
    /// The save button reaches 56 + 124 = 180 from the bottom, so a foot of 186 keeps the list
    /// clear of it. The fade covers the lowest 60 of the list.
    /// </summary>
    const float SheetTop = 636, FootHeight = 186, FadeHeight = 60;

    /// <summary>Where the next footballer goes.</summary>
    int chosen;

    public required IReadOnlyList<StreetPlace> Places { get; init; }
    public required CardList<PlayerBustShotWindow> Players { get; init; }
    public required PlayerCards Cards { get; init; }

    /// <summary>Leads to the other street teams.</summary>
    public required SimplePressButtonPane TeamsButton { get; init; }

    public required StreetTeamListController Teams { get; init; }

    public static StreetTeamEditController Build(SortController panel, StreetTeamListController teams)
    {
        var page = Ui.MenuPage(nameof(StreetTeamEditController), GameText.GetText("Label_Team_Street"));
        var sheet = page.Frame.Sheet.Fill(0, SheetTop);
        var players = CardList<PlayerBustShotWindow>.Build(panel, Ui.PlayerBustShot).On(sheet);
        players.List.Fill(0, 146, 0, FootHeight);
        players.Order = new() { IsForTeam = true };
        // The list ends softly.
        Ui.Picture(Draw.Flat(Fill.Down(Palette.Chalk50.WithAlpha(0), Palette.Chalk50))).On(sheet).Pin(Corner.Bottom, 0, FootHeight, 1080, FadeHeight);
        var save = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Team_Save"), Icons.Check).On(sheet).Pin(Corner.Bottom, 0, 56, 984, 124);

        var board = Ui.Picture(null).On(page.Frame).Fill();
        var places = new StreetPlace[3];
        // Offsets from the middle are -346, 0 and 346.
        for (var i = 0; i < places.Length; i++) places[i] = StreetPlace.Build().On(board).Pin(Corner.Top, (i - 1) * StreetPlace.Step, -206);
        return page.Window.Actor.Add(new StreetTeamEditController
        {
            Page = page,
            SaveButton = save,
            Board = Ui.DragAndDrop(board, places),
            Places = places,
            Players = players,
            Cards = PlayerCards.Build(panel),
            TeamsButton = page.Frame.AddToHead(Ui.RoundButton(Icons.People)),
            Teams = teams
        });
    }

    protected override void Awake()
    {
        base.Awake();
        Players.Fill = (player, cell) => cell.ShowCandidate(player, Draft, () => Errand.Begin(() => Take(player)));
        TeamsButton.OnReactionComplete = _ => Errand.Begin(ChangeTeam);
        // The board leaves the keys to the list of players while that one uses them.
        Board.HasKeys = () => !Players.Keys.IsActive;
        Board.PlaceChosen = Choose;
        Board.Swapped = (one, other) =>
        {
            Draft.Swap(one, other);
            Show();
        };
        // The index is looked up at each press, because a drag may have moved the card since.
        foreach (var place in Places) place.Button.OnReactionComplete = _ => Choose(IndexOf(place));
    }

    protected override void Begin()
    {
        chosen = NextPlace();
        Players.Show(Draft.Squad.Players);
    }

    protected override void Show()
    {
        base.Show();
        Choose(chosen);
        Players.Refresh(Draft.Squad.Players);
    }

    /// <summary>A free place if there is one; never the user's own.</summary>
    int NextPlace()
    {
        // Free places rank 0, other players 1 and the user 2, and equal ranks keep their order.
        // User, player, free gives place 2; user, player, player gives place 1. Draft.Count must
        // not be 0, or First throws.
        var places = Enumerable.Range(0, Draft.Count);
        return places.OrderBy(place => Draft[place] is { } player ? player.IsUser ? 2 : 1 : 0).First();
    }

    int IndexOf(StreetPlace place) => Board.Items.ToList().IndexOf(place);

    /// <summary>
    /// Marks the place and draws all of them again, so it also serves as the redraw after a swap.
    /// </summary>
    void Choose(int place)
    {
        Board.Chosen = chosen = place;
        // Whoever was dragged has taken his card along.
        var i = 0;
        foreach (var item in Board.Items) ((StreetPlace)item).Setup(Draft[i], i++ == chosen);
    }

    /// <summary>Going back shows the same team again, if it still exists.</summary>
    async Task ChangeTeam()
    {
        // Unsaved changes are settled before the list opens, as the draft is replaced afterwards.
        if (!await Own(MayLoseChanges())) return;
        // This local is a team and hides the field of the same name, which is a place.
        var chosen = await Own(Teams.Choose());
        var squad = WorldManager.Instance!.Squad!;
        // Takes the first that exists: the team just chosen, the one edited until now, the first
        // street team, an empty one. The squad is read after the list closes, since teams can be
        // renamed or deleted there.
        Take(new TeamDraft(squad, chosen ?? squad.Street.FirstOrDefault(team => team.DeckKey == Draft.DeckKey) ?? squad.Street.FirstOrDefault() ?? new()));
    }

    async Task Take(FriendDetailData player)
    {
        // Moves on while the team has gaps. Once it is complete the mark stays, so the next pick
        // replaces the same place.
        if (await Own(Cards.Place(Draft, chosen, player)) && !Draft.IsComplete) chosen = NextPlace();
        Show();
    }
}
