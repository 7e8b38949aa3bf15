namespace Vesk.Duel;

/// <summary>The user's street teams, a page for each. The page that is open plays.</summary>
sealed class PlayerTeamInfo : Component
{
    public const float Height = 560;

    SnapScrollRect? pages;
    IReadOnlyList<DeckValue> decks = [];

    public required Actor Room { get; init; }
    public required Image Dots { get; init; }
    public required SimplePressButtonPane ArrowLeft { get; init; }
    public required SimplePressButtonPane ArrowRight { get; init; }
    public required SimplePressButtonPane EditButton { get; init; }

    /// <summary>Null without a team.</summary>
    public DeckValue? SelectDeck => decks.ElementAtOrDefault(pages?.XIndex ?? 0);

    public static PlayerTeamInfo Build()
    {
        var card = Ui.Picture(Draw.SideCard(opponent: false), takesTouches: true);
        var room = Ui.Group("Teams");
        room.SetParent(card.Actor);
        var dots = Ui.Picture(null).On(card).Pin(Corner.BottomLeft, 44, 60, 200, 20);
        dots.KeepsAspect = true;
        var left = Ui.RoundButton(Icons.Back, RoundButtonKind.Dark, 88).On(card).Pin(Corner.Left, 8, 40);
        var right = Ui.RoundButton(Icons.Next, RoundButtonKind.Dark, 88).On(card).Pin(Corner.Right, -8, 40);
        var edit = Ui.Button(ButtonKind.Secondary, ButtonSize.Small, GameText.GetText("Label_Team_Edit"), Icons.Edit).On(card).Pin(Corner.BottomRight, -32, 30);
        return card.Actor.Add(new PlayerTeamInfo { Room = room, Dots = dots, ArrowLeft = left, ArrowRight = right, EditButton = edit });
    }

    public void Show(Squad squad)
    {
        foreach (var last in Room.Children.ToArray()) last.Destroy();
        decks = squad.Street;
        pages = null;
        if (decks.Count == 0)
        {
            var message = GameText.GetText("StreetBattle_CantBatle", GameText.GetText("Word_StreetBattle"));
            Ui.Text(TextStyles.Row.Centered(), message, Palette.TextOnDark).On(Room).Fill(80, 60, 80, 160);
            Turn(0);
            return;
        }
        pages = Ui.Pages([.. decks.Select(deck => Page(deck, squad))]).On(Room).Fill(0, 50, 0, 130);
        pages.OnTurn = Turn;
        ArrowLeft.OnReactionComplete = _ => pages.Turn(pages.XIndex - 1);
        ArrowRight.OnReactionComplete = _ => pages.Turn(pages.XIndex + 1);
        Turn(0);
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

    void Turn(int page)
    {
        Dots.Picture = decks.Count > 1 ? Draw.Dots(page, decks.Count) : null;
        ArrowLeft.Actor.ActiveSelf = page > 0;
        ArrowRight.Actor.ActiveSelf = page < decks.Count - 1;
    }
}
