using System.Numerics;

namespace Vesk.Map;

/// <content>What the map asks of the head-up display.</content>
sealed partial class MapUIController
{
    /// <summary>Where the joystick points, seen on the screen: x right, y up, at most 1 long; zero while nobody holds it.</summary>
    public Vector2 StickDirection => Vector2.Zero;

    /// <summary>An item widens the radar.</summary>
    public bool HasZoneCandy => false;

    /// <summary>What has to be read before the user walks on. Ends when he has.</summary>
    public Task ShowNotices() => Task.CompletedTask;

    /// <summary>The device doesn't know where it is.</summary>
    public void OpenLocationNotFound() => Log.Warn("The map has no position yet.");

    public void CloseLocationNotFound()
    {
    }

    /// <summary>A stadium is too far away to be shown. Ends when that has been read.</summary>
    public Task OpenStadiumFocusDialog() => Dialogs.Instance!.Tell(GameText.GetText("StadiumOutOfRange"));
}
