/*
 * Shows whose cards are open and offers them either as a grid or, if there is just one, as a large
 * card with its own buttons. Build assembles the parts, and Show fills the head and switches
 * between the two views. Player also serves as the sign that the panel is open: FriendController
 * reads it to find the card for a press and to refresh the panel after a reload.
 */
namespace Vesk.Team;

/// <summary>The cards of one footballer, over the list of all. A single card is shown large.</summary>
sealed class FriendCards : Component
{
    const float FlagWidth = 104;

    public required TweenableUI Window { get; init; }
    public required MenuFrame Frame { get; init; }
    public required Image Country { get; init; }
    public required Chip Hearts { get; init; }
    public required Chip Count { get; init; }
    public required FriendGrid Grid { get; init; }
    public required OneCard One { get; init; }
    public required SimplePressButtonPane ReleaseButton { get; init; }
    public required SimplePressButtonPane LookButton { get; init; }

    /// <summary>Who is shown; null while the panel is closed.</summary>
    public FriendDetailData? Player { get; private set; }

    public static FriendCards Build(SortController panel)
    {
        var (window, frame) = Ui.MenuPage("Cards", "");
        var country = Ui.Picture(null).On(frame).At(52, 64, FlagWidth, 70);
        // Starts the title right of the flag: 52 + 104 + 26 = 182.
        frame.Title.Rect.OffsetMin = frame.Title.Rect.OffsetMin with { X = 52 + FlagWidth + 26 };
        var hearts = frame.AddToHead(Ui.Chip(Draw.Icon(Icons.Heart, 60, Palette.Flare500, Palette.Flare500), "", 72));
        var count = frame.AddToHead(Ui.Tag("", Palette.Turf400, height: 72));
        var grid = FriendGrid.Build(panel, Ui.FriendMaster).On(frame.Sheet);
        grid.Cards.Order = new() { IsOfCards = true };
        // OneCard places these two buttons, while the properties keep them in reach of ShowOne and
        // of FriendController, which attaches the handlers.
        var release = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Friend_Release"), Icons.Trash);
        var look = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Stadium_Look"), Icons.Eye);
        return window.Actor.Add(new FriendCards
        {
            Window = window,
            Frame = frame,
            Country = country,
            Hearts = hearts,
            Count = count,
            Grid = grid,
            One = OneCard.Build(release, look).On(frame.Sheet),
            ReleaseButton = release,
            LookButton = look
        });
    }

    /// <summary>
    /// Needs at least one card, as name and country are read from the first; they are the same for
    /// all cards of a footballer.
    /// </summary>
    public void Show(FriendDetailData player)
    {
        Player = player;
        var footballer = Footballer.Of(player.PlayerDetailList[0]);
        Frame.Title.SetText(footballer.Name);
        Country.Picture = LoadAssetUtility.LoadCountryIconNew(footballer.CountryId);
        Hearts.Label.Text = player.BasePlayer.Heart.Show();
        Count.Label.Text = player.PlayerDetailList.Count.Show();
        var isOne = player.PlayerDetailList.Count == 1;
        (Grid.Actor.ActiveSelf, One.Actor.ActiveSelf) = (!isOne, isOne);
        if (isOne) ShowOne(player.PlayerDetailList[0]);
        else Grid.Show(player.Single());
        // Also called after a reload while the panel is open, and then only the content may
        // change.
        if (!Window.IsOpen()) Window.Open();
    }

    /// <summary>A card that is in a team or protected can't be released.</summary>
    void ShowOne(FriendPlayerDetail card)
    {
        One.Show(card);
        var isBlocked = card.InDeck || card.Locked;
        // The same button serves one card after another, so the icon has to be set back to the bin
        // as well.
        ReleaseButton.Face().Icon = isBlocked ? Icons.Lock : Icons.Trash;
        ReleaseButton.Face().SetEnabled(!isBlocked);
    }

    public void Close()
    {
        // Cleared before the window begins to close, so that a late press or a reload finds no
        // footballer and doesn't bring the panel back.
        Player = null;
        Window.Close();
    }
}
