/*
 * Borrows the tutorial's scene to choose a place, then puts a made-up stadium there.
 * PlaceTestStadium looks straight down and sends drags to the pointer until a place is taken or
 * the close button is pressed; either way it undoes this and returns to the orbit view.
 */
namespace Vesk.Map;

/// <content>For developers: puts up a stadium of any size that only this map knows, to see how it looks.</content>
sealed partial class ZRMapMain
{
    /// <summary>In metres from the user.</summary>
    const float TestRange = 50;

    public async Task PlaceTestStadium()
    {
        await Own(KilnSceneManager.Instance.LoadSceneWithSpindle(MapTutorialScene.SceneName));
        var controls = Scenes.First<MapTutorialController>()!;
        var isLeft = false;
        controls.CloseButton.OnReactionComplete = _ => isLeft = true;
        MapOrbit.SetVerticalMode();
        Touch.Dragged = (from, to) => controls.Pointer.Drag(MapOrbit.MainCamera, from, to);
        ShowForbidden(true);
        controls.Open();
        controls.OpenCreateStadiumMenu();
        (controls.Pointer.Place, controls.Pointer.IsHeld) = (AvaterController.Position, true);
        // Once closed, isLeft ends the wait before the controls are asked again.
        await Until(() => isLeft || controls.TakesPlace(CanBuildAt(controls.Pointer.Place, TestRange), Town.IsWater(controls.Pointer.Place)));
        // Read before the scene with the pointer is unloaded, and kept as coordinates because
        // points don't outlast a move of the plane.
        var place = plane.ToPlace(controls.Pointer.Place);
        Touch.Dragged = null;
        ShowForbidden(false);
        await Own(KilnSceneManager.Instance.UnloadScene(MapTutorialScene.SceneName));
        if (!isLeft) await ShowTestStadium(place);
        MapOrbit.SetOrbitMode();
    }

    async Task ShowTestStadium(LatLng place)
    {
        var stadium = new StadiumInfomation
        {
            StadiumKey = Ulid.NewUlid(),
            Type = STADIUM_TYPE.UserStadium,
            Name = "デバッグ配置スタジアム",
            Area = ASSOCIATION_AREA.AFC_OFC,
            Grade = Random.Shared.Next(1, 11),
            Level = Random.Shared.Next(1, 100),
            Latitude = place.Latitude,
            Longitude = place.Longitude
        };
        Stadiums.SetNewInfo([stadium], DistanceTo);
        // The icon is looked up only after placing has ended.
        await Until(() => !Stadiums.IsPlacing);
        await Celebrate(Stadiums.Find(stadium.StadiumKey));
    }
}
