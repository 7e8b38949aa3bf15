/*
 * Builds and fills one reusable row of the album list. Build lays out the card once and keeps the
 * parts that vary, and Setup then overwrites each of them for the page at hand. Because a row may
 * be given another page later, Setup has to set every varying part each time, including the hidden
 * tick.
 */
namespace Vesk.Team;

/// <summary>A page of the album in the list: its banner with the name over it, and how many of its footballers have been won.</summary>
sealed class PlayerDirectoryListMold : Component
{
    const float Width = 1008, BannerHeight = 264, Height = 378;

    public required SimplePressButtonPane Button { get; init; }
    public required Image Banner { get; init; }
    public required Label TitleText { get; init; }
    public required Image TitlePlate { get; init; }
    public required Image CheckMark { get; init; }
    public required AlbumGauge Gauge { get; init; }

    public static PlayerDirectoryListMold Build()
    {
        var card = Ui.Card(Width, Height);
        card.Actor.Add(new CardFace { Card = card });
        var window = Ui.Group("Banner").Add(new Mask { Radius = 30 }).On(card).Fill();
        var ground = Ui.Picture(Draw.Flat(Draw.PaleGround)).On(window).Across(0, BannerHeight, 0);
        var banner = Ui.Picture(null).On(ground).Fill();
        var plate = Ui.Picture(Draw.Plate(Palette.Ink900, 18, 4)).On(card);
        var title = Ui.Text(TextStyles.ButtonM.InOneLine(), "", Palette.TextOnDark).On(plate).Fill(30, 0, 30);
        // Starts at 264 + 34 = 298 and ends at 358, which leaves 20 below it in a card 378 high.
        var gauge = AlbumGauge.Build(onDark: false).On(card).Across(BannerHeight + 34, 60, 26);
        var tick = Ui.Picture(Draw.Tick(TickState.Received)).On(card).Pin(Corner.TopRight, 8, 12, 100, 100);
        return card.Actor.Add(new PlayerDirectoryListMold
        {
            Button = card.Actor.Add(new SimplePressButtonPane()),
            Banner = banner,
            TitleText = title,
            TitlePlate = plate,
            CheckMark = tick,
            Gauge = gauge
        });
    }

    public void Setup(PlayerDirectoryProgressInfoValue info, Action open)
    {
        var isComplete = info.Status == PLAYER_DIRECTORY_STATUS.Complete;
        TitleText.Text = info.Name?.ToLString() ?? "";
        // Measured after the text is set, since the plate follows the width of the name. A name
        // 300 wide gives a plate of 364, one 50 wide gets the minimum of 160, and a long one stops
        // at 972, so that 18 stays free on either side.
        TitlePlate.At(18, BannerHeight - 64, Math.Clamp(TitleText.PreferredWidth + 64, 160, Width - 36), 92);
        Banner.ShowLater(AlbumBanners.Of(info.Banner));
        // Assigned rather than added, so a reused row opens only the page it shows now.
        Button.OnReactionComplete = _ => open();
        CheckMark.Actor.ActiveSelf = isComplete;
        // A complete page is full, whatever the numbers say.
        Gauge.Show(isComplete ? info.MaxProgress : Math.Clamp(info.Progress, 0, info.MaxProgress), info.MaxProgress, isComplete);
    }
}
