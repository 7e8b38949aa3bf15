namespace Vesk.Team;

/// <summary>The cards of one footballer, over the list of all.</summary>
sealed class FriendCards : Component
{
    const float FlagWidth = 104;

    public required TweenableUI Window { get; init; }
    public required MenuFrame Frame { get; init; }
    public required Image Country { get; init; }
    public required Chip Hearts { get; init; }
    public required Chip Count { get; init; }
    public required FriendGrid Grid { get; init; }

    /// <summary>Who is shown; null while the panel is closed.</summary>
    public FriendDetailData? Player { get; private set; }

    public static FriendCards Build(SortController panel)
    {
        var (window, frame) = Ui.MenuPage("Cards", "");
        var country = Ui.Picture(null).On(frame).At(52, 64, FlagWidth, 70);
        frame.Title.Rect.OffsetMin = frame.Title.Rect.OffsetMin with { X = 52 + FlagWidth + 26 };
        var hearts = frame.AddToHead(Ui.Chip(Draw.Icon(Icons.Heart, 60, Palette.Flare500, Palette.Flare500), "", 72));
        var count = frame.AddToHead(Ui.Tag("", Palette.Turf400, height: 72));
        var grid = FriendGrid.Build(panel, Ui.FriendMaster).On(frame.Sheet);
        return window.Actor.Add(new FriendCards { Window = window, Frame = frame, Country = country, Hearts = hearts, Count = count, Grid = grid });
    }

    public void Show(FriendDetailData player)
    {
        Player = player;
        var footballer = Footballer.Of(player.PlayerDetailList[0]);
        Frame.Title.SetText(footballer.Name);
        Country.Picture = LoadAssetUtility.LoadCountryIconNew(footballer.CountryId);
        Hearts.Label.Text = player.BasePlayer.Heart.Show();
        Count.Label.Text = player.PlayerDetailList.Count.Show();
        Grid.Show(player.Single());
        if (!Window.IsOpen()) Window.Open();
    }

    public void Close()
    {
        Player = null;
        Window.Close();
    }
}
