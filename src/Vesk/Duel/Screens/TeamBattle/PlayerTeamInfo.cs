namespace Vesk.Duel;

/// <summary>The user's street teams, a page for each. The page that is open plays.</summary>
sealed class PlayerTeamInfo : Component
{
    public const float Height = 560;

    Carousel? pages;
    IReadOnlyList<DeckValue> decks = [];

    public required Actor Room { get; init; }
    public required SimplePressButtonPane EditButton { get; init; }

    /// <summary>Null without a team.</summary>
    public DeckValue? SelectDeck => decks.ElementAtOrDefault(pages?.Page ?? 0);

    public static PlayerTeamInfo Build()
    {
        var card = Ui.Picture(Draw.SideCard(opponent: false), takesTouches: true);
        var room = Ui.Group("Teams").On(card);
        var edit = Ui.Button(ButtonKind.Secondary, ButtonSize.Small, GameText.GetText("Label_Team_Edit"), Icons.Edit).On(card).Pin(Corner.BottomRight, -32, 30);
        return card.Actor.Add(new PlayerTeamInfo { Room = room, EditButton = edit });
    }

    public void Show(Squad squad)
    {
        foreach (var last in Room.Children.ToArray()) last.Destroy();
        decks = squad.Street;
        if (decks.Count > 0)
        {
            pages = Ui.Carousel([.. decks.Select(deck => Page(deck, squad))]).On(Room).Fill(0, 50, 0, 56);
            return;
        }
        pages = null;
        var message = GameText.GetText("StreetBattle_CantBatle", GameText.GetText("Word_StreetBattle"));
        Ui.Text(TextStyles.Row.Centered(), message, Palette.TextOnDark).On(Room).Fill(80, 60, 80, 160);
    }

    static Actor Page(DeckValue deck, Squad squad)
    {
        var page = Ui.Group("Team");
        for (var i = 0; i < 3; i++)
        {
            var member = deck.Players?.ElementAtOrDefault(i);
            var isUser = member?.PlayerType == DUEL_PLAYER_TYPE.User;
            var player = isUser ? Footballer.Of(squad.User) : member != null && squad.Card(member.PlayerKey) is { } card ? Footballer.Of(card) : null;
            Ui.PlayerIcon(isUser ? Palette.Turf400 : null, 190).On(page).Pin(Corner.Top, (i - 1) * 290, -60).Setup(player);
        }
        return page;
    }
}
