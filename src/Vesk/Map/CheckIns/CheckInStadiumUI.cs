/*
 * Builds a list card once and refills it whenever the list assigns a stadium to it. Build lays out
 * the parts with blank texts; SetUp writes one stadium's data into them and starts a request for
 * the weekly count. Tick runs from SetUp and then on each Update, deriving the time text and the
 * pass button's visibility from the stored check-in limit.
 */
namespace Vesk.Map;

/// <summary>A stadium the user has checked in at: its picture, its distance, this week's check-ins and when the user was there.</summary>
sealed class CheckInStadiumUI : Component
{
    /// <summary>
    /// Check-in limit of the stadium now on the card, compared with UTC time in Tick.
    /// </summary>
    DateTime until;
    /// <summary>
    /// The running request for the weekly count, kept so that SetUp can stop it when the card
    /// passes to another stadium.
    /// </summary>
    Routine? counting;

    public required SimplePressButtonPane StadiumButton { get; init; }

    /// <summary>Shown only while another check-in there would bring nothing.</summary>
    public required SimplePressButtonPane PassButton { get; init; }

    public required Image StadiumImage { get; init; }
    public required AutoScrollText StadiumName { get; init; }
    public required Chip LevelText { get; init; }
    public required Image Country { get; init; }
    public required Label PlaceName { get; init; }
    public required Label UpdateText { get; init; }
    public required Label TimeText { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    static LatLng Here => WorldManager.Instance!.CurrentUserLocation;

    public static CheckInStadiumUI Build()
    {
        var card = Ui.Card(1008, 316);
        card.Actor.Add(new CardFace { Card = card });
        var picture = Ui.Picture(null).On(card).Pin(Corner.Left, 24, 0, 190, 148);
        picture.KeepsAspect = true;
        var level = Ui.Tag(" ", Palette.Ink600, Palette.TextOnDark, 60).On(card).At(238, 28, 130, 60);
        var name = Ui.Marquee(TextStyles.Row with { Size = 46 }, " ").On(card).At(388, 26, 520, 64);
        var country = Ui.Picture(null).On(card).At(240, 130, 60, 40);
        var place = Ui.Text(TextStyles.Chip.Left().InOneLine() with { Size = 38 }, " ").On(card).At(314, 124, 156, 52);
        Ui.Icon(Icons.People, 44, Palette.TextOnLightSecond).On(card).At(482, 128);
        var visits = Ui.Text(TextStyles.Chip.Left().InOneLine() with { Size = 38 }, " ").On(card).At(536, 124, 106, 52);
        // Without master data or the item's entry, the pass button gets an empty caption.
        var pass = MasterDataManager.Instance?.GetItemMaster(LocalItemUtility.CHECKIN_PASS)?.Names.ToLString() ?? "";
        Ui.Icon(Icons.Timer, 44, Palette.TextOnLightSecond).On(card).At(240, 218);
        var time = Ui.Text(TextStyles.Chip.Left().InOneLine() with { Size = 38 }, " ").On(card).At(296, 214, 176, 52);
        Ui.Icon(Icons.Next, 48).On(card).Pin(Corner.Right, -24);
        return card.Actor.Add(new CheckInStadiumUI
        {
            StadiumButton = card.Actor.Add(new SimplePressButtonPane()),
            PassButton = Ui.Button(ButtonKind.Row, ButtonSize.Small, pass, Icons.Ticket).On(card).At(482, 200, 396),
            StadiumImage = picture,
            StadiumName = name,
            LevelText = level,
            Country = country,
            PlaceName = place,
            UpdateText = visits,
            TimeText = time
        });
    }

    public void SetUp(CheckinStadiumInfo stadium, Action tapped, Action passTapped)
    {
        StadiumImage.ShowLater(Assets.LoadAsync<Picture>("StadiumInformation/Stadium_Lv" + stadium.Grade));
        StadiumName.Label.SetText(stadium.Name ?? "");
        StadiumName.ScrollStart();
        LevelText.Label.Text = GameText.GetText("Word_Level") + stadium.Level;
        LevelText.Label.Color = Palette.TextOnStadium(stadium.PowerFlag);
        LevelText.Icon.Picture = Draw.Plate(Palette.Stadium(stadium.PowerFlag), 15, 4, shadow: false);
        Country.Picture = LoadAssetUtility.LoadCountryIconNew(stadium.Country);
        // Measured from the user to the stadium's first location; the text stays empty if the list
        // is null or empty or starts with null.
        PlaceName.Text = stadium.Locations is [{ } place, ..] ? LocationUtility.GetDistanceStringMeter(ZRMapMain.ToPlace(Here).DistanceTo(new(place.Latitude, place.Longitude))) : "";
        until = stadium.CheckinLimit;
        // Sets text and pass button at once, so a reused card doesn't keep the previous stadium's
        // state until the next Update.
        Tick();
        // The old request is stopped before the text is cleared; otherwise a late answer could put
        // the previous stadium's count on this card.
        counting?.Stop();
        UpdateText.Text = "";
        counting = Run(async () => UpdateText.Text = (await Own(Server.GetStadiumCheckinInfo(stadium.StadiumKey, isLock: false)))?.WeeklyCount.Show() ?? "");
        // Both handlers are replaced rather than added, so a reused card no longer calls back for
        // its former stadium.
        StadiumButton.OnReactionComplete = _ => tapped();
        PassButton.OnReactionComplete = _ => passTapped();
    }

    protected override void Update() => Tick();

    /// <summary>How long until a check-in there brings something again, or when the user left.</summary>
    void Tick()
    {
        // A limit ten minutes ahead shows the pass button and a countdown. Once it has passed, the
        // button goes and the text becomes the limit's time of day if that was today, else its
        // day.
        var isWaiting = until > Time.UtcNow;
        PassButton.Actor.ActiveSelf = isWaiting;
        var text = isWaiting ? TimeLeft.Until(until) : until.IsToday() ? until.TimeHere() : until.DayHere();
        if (text != TimeText.Text) TimeText.Text = text;
    }
}
