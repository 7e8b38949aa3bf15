/*
 * Gives developers a location source, a readout of it and a button that places a test stadium, and
 * does nothing for other users.
 */
namespace Vesk.Map;

/// <content>For developers: where the device is, and a stadium to try things with.</content>
sealed partial class MapUIController
{
    void OfferTools()
    {
        if (!SystemSetting.IsDeveloper) return;
        Actor.Scene!.Add(LocationManager.Build().Actor);
        DebugLocationUI.Build().On(MainCanvas).Pin(Corner.TopRight, -40, -4, 900, 44);
        var button = Ui.HudButton(Icons.Mower, "Test").On(MainCanvas).Pin(Corner.TopRight, -40, -640);
        button.OnReactionComplete = _ => Errand.Begin(async () =>
        {
            // Hides the display, this button included, until the stadium has been placed.
            MainCanvas.Actor.ActiveSelf = false;
            await Own(ZRMapMain.Instance!.PlaceTestStadium());
            MainCanvas.Actor.ActiveSelf = true;
        });
    }
}
