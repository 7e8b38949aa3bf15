using System.Globalization;

namespace Vesk.Map;

/// <summary>A stadium that the user knows: how it looks, how far away it is and when he was there.</summary>
sealed class CheckInStadiumUI : Component
{
    public required SimplePressButtonPane StadiumButton { get; init; }
    public required Image StadiumImage { get; init; }
    public required AutoScrollText StadiumName { get; init; }
    public required Chip LevelText { get; init; }
    public required Image Country { get; init; }
    public required Label PlaceName { get; init; }
    public required Label CheckInDateText { get; init; }

    public static CheckInStadiumUI Build()
    {
        var card = Ui.Card(1008, 196);
        card.Actor.Add(new CardFace { Card = card });
        var picture = Ui.Picture(null).On(card).Pin(Corner.Left, 24, 0, 190, 148);
        picture.KeepsAspect = true;
        var level = Ui.Tag(" ", Palette.Ink600, Palette.TextOnDark, 60).On(card).At(238, 28, 130, 60);
        var name = Ui.Marquee(TextStyles.Row with { Size = 46 }, " ").On(card).At(388, 26, 520, 64);
        var country = Ui.Picture(null).On(card).At(240, 116, 60, 40);
        var place = Ui.Text(TextStyles.Chip.Left().InOneLine() with { Size = 38 }, " ").On(card).At(318, 110, 200, 52);
        var date = Ui.Text(TextStyles.Caption.InOneLine().Right(), " ", Palette.TextOnLightSecond).On(card).At(520, 114, 388, 44);
        Ui.Icon(Icons.Next, 48).On(card).Pin(Corner.Right, -24);
        return card.Actor.Add(new CheckInStadiumUI
        {
            StadiumButton = card.Actor.Add(new SimplePressButtonPane { SEName = "01" }),
            StadiumImage = picture,
            StadiumName = name,
            LevelText = level,
            Country = country,
            PlaceName = place,
            CheckInDateText = date
        });
    }

    public void SetUp(CheckinStadiumInfo stadium, Action tapped)
    {
        StadiumImage.ShowLater(Assets.LoadAsync<Picture>("StadiumInformation/Stadium_Lv" + stadium.Grade));
        StadiumName.Label.SetText(stadium.Name ?? "");
        StadiumName.ScrollStart();
        LevelText.Label.Text = GameText.GetText("Word_Level") + stadium.Level;
        LevelText.Label.Color = stadium.PowerFlag is POWER_TYPE_FLAG.Yellow or POWER_TYPE_FLAG.None ? Palette.TextOnLight : Palette.TextOnDark;
        LevelText.Icon.Picture = Draw.Plate(Palette.Stadium(stadium.PowerFlag), 15, 4, shadow: false);
        Country.Picture = LoadAssetUtility.LoadCountryIconNew(stadium.Country);
        PlaceName.Text = stadium.Locations is [{ } place, ..] ? LocationUtility.GetDistanceStringMeter(ZRMapMain.ToPlace(Here).DistanceTo(new(place.Latitude, place.Longitude))) : "";
        CheckInDateText.Text = stadium.CheckinLimit.ToLocalTime().ToString("g", CultureInfo.CurrentCulture);
        StadiumButton.OnReactionComplete = _ => tapped();
    }

    static LatLng Here => WorldManager.Instance!.CurrentUserLocation;
}
