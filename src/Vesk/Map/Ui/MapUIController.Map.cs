using System.Numerics;

namespace Vesk.Map;

/// <content>What the map asks of the head-up display.</content>
sealed partial class MapUIController
{
    public required MapMovingController MapMovingController { get; init; }
    public required MovingCandyEffect MovingControllerEffect { get; init; }
    public required MovingCandyEffect WarpButtonEffect { get; init; }
    public required GPSBanner GPSBanner { get; init; }
    public required SetWorldCurrentStadiumName CurrentStadium { get; init; }
    public required SimplePressButtonPane CompassButton { get; init; }
    public required SimplePressButtonPane BuildingButton { get; init; }

    /// <summary>What the server last said of the map's menu; it knows the items that are in effect.</summary>
    public MapMenuInformationResponse? GetMapMenuInfo { get; private set; }

    /// <summary>Where the joystick points, seen on the screen: x right, y up, at most 1 long; zero while nobody holds it.</summary>
    public Vector2 StickDirection => MapMovingController.InputDirection;

    /// <summary>Houses come and go with the battery saver.</summary>
    static void SwitchBuildings()
    {
        var settings = WorldManager.Instance!.UserInfomation.Settings;
        settings.BatterySaver = !settings.BatterySaver;
        WorldManager.Instance.SaveUserInfomationSettings();
    }

    /// <summary>Says that a stadium is too far away to be shown. Completes when the user has read it.</summary>
    public Task OpenStadiumFocusDialog() => Dialogs.Instance!.Tell(GameText.GetText("StadiumOutOfRange"), sound: UiSound.Back);

    public Task StadiumFocus(Ulid stadiumKey) => ZRMapMain.Instance?.StadiumFocus(stadiumKey) ?? Task.CompletedTask;

    /// <summary>An open chat keeps the view from turning.</summary>
    public void ChatOpened(bool isOpen)
    {
        if (isOpen) ZRMapMain.Instance?.MapOrbit.SetFollowMode();
        else ZRMapMain.Instance?.MapOrbit.SetOrbitMode();
    }

    /// <summary>Called every frame.</summary>
    /// <param name="isSteered">The user walks by joystick.</param>
    public void ShowWalking(bool isSteered)
    {
        GPSBanner.Show(DeviceLocation.Status, DeviceLocation.Last.HorizontalAccuracy);
        if (!IsFree) return;
        MovingControllerEffect.Show(isSteered);
        WarpButtonEffect.Show(isSteered);
        if (!isSteered && WorldManager.Instance!.CheckMovingCandyEnable() == MovingCandyState.Invalid) Errand.Begin(NoticeMovingDisable);
    }
}
