using System.Numerics;

namespace Vesk.Duel;

/// <summary>The user's street teams, a page for each. The team on the open page plays.</summary>
sealed class PlayerTeamInfo : Component
{
    public const float Height = 560;

    /// <summary>The arrows stand beside the faces, where no long name reaches them.</summary>
    const float ArrowsAboveMiddle = 72;

    Carousel? pages;
    IReadOnlyList<DeckValue> decks = [];

    public required Actor Content { get; init; }
    public required SimplePressButtonPane EditButton { get; init; }

    /// <summary>Called with the key of the user or of a card.</summary>
    public Action<Ulid>? MemberPressed { get; set; }

    /// <summary>Null without a team.</summary>
    public DeckValue? SelectDeck => decks.ElementAtOrDefault(pages?.Page ?? 0);

    public static PlayerTeamInfo Build()
    {
        var card = Ui.Picture(Draw.SideCard(opponent: false), takesTouches: true);
        var room = Ui.Group("Teams").On(card);
        var edit = Ui.Button(ButtonKind.Secondary, ButtonSize.Small, GameText.GetText("Label_Team_Edit"), Icons.Edit).On(card).Pin(Corner.BottomRight, -32, 30);
        return card.Actor.Add(new PlayerTeamInfo { Content = room, EditButton = edit });
    }

    /// <summary>Shows the teams, keeping the open page.</summary>
    public void Show(Squad squad)
    {
        var page = pages?.Page ?? 0;
        foreach (var last in Content.Children.ToArray()) last.Destroy();
        decks = squad.Street;
        if (decks.Count > 0)
        {
            pages = Ui.Carousel([.. decks.Select(deck => Page(deck, squad))]).On(Content).Fill(0, 50, 0, 56);
            foreach (var arrow in new[] { pages.Back, pages.Next }) arrow.Rect.AnchoredPosition += new Vector2(0, ArrowsAboveMiddle);
            pages.Show(Math.Min(page, decks.Count - 1));
            return;
        }
        pages = null;
        var message = GameText.GetText("StreetBattle_CantBatle", GameText.GetText("Word_StreetBattle"));
        Ui.Text(TextStyles.Row.Centered(), message, Palette.TextOnDark).On(Content).Fill(80, 60, 80, 160);
    }

    Actor Page(DeckValue deck, Squad squad)
    {
        var page = Ui.Group("Team");
        var members = new PlayerIconWindow[3];
        for (var i = 0; i < members.Length; i++) members[i] = Ui.PlayerIcon(size: 190).On(page).Pin(Corner.Top, (i - 1) * 290, -60);
        page.Add(new PlayerTeamWindow { Member = members }).SetUp(deck, squad, key => MemberPressed?.Invoke(key));
        return page;
    }
}
