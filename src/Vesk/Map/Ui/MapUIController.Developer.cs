using System.Globalization;

namespace Vesk.Map;

/// <content>For developers: where the device is, and a stadium to try things with.</content>
sealed partial class MapUIController
{
    Label? position;

    void OfferTools()
    {
        if (!SystemSetting.IsDeveloper) return;
        position = Ui.Text(TextStyles.Caption.Right(), " ", Palette.TextOnDark).On(MainCanvas).Pin(Corner.TopRight, -40, -4, 900, 44);
        var button = Ui.HudButton(Icons.Mower, "Test").On(MainCanvas).Pin(Corner.TopRight, -40, -640);
        button.OnReactionComplete = _ => Errand.Begin(async () =>
        {
            MainCanvas.Actor.ActiveSelf = false;
            await Own(ZRMapMain.Instance!.PlaceTestStadium());
            MainCanvas.Actor.ActiveSelf = true;
        });
    }

    void ShowPosition()
    {
        if (position == null) return;
        var last = DeviceLocation.Last;
        position.Text = DeviceLocation.Status == LocationStatus.Running
            ? string.Create(CultureInfo.InvariantCulture, $"{last.Latitude:0.00000}  {last.Longitude:0.00000}  ±{last.HorizontalAccuracy:0} m  {Compass.TrueHeading:0}°")
            : "GPS not found.";
    }
}
