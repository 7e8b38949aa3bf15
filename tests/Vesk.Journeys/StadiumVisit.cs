using System.Numerics;
using Kiln;
using Vesk.Duel;
using Vesk.Map;
using Vesk.Stadium;

namespace Vesk.Journeys;

/// <summary>From the street through a gate, to the footballers of the day and back.</summary>
public sealed class StadiumVisit : Journey
{
    static StadiumMenuController Visit => Scenes.First<StadiumMenuController>()!;

    [Fact]
    public void A_stadium_is_entered_looked_at_and_left()
    {
        Play(async () =>
        {
            await JoinIn();
            var place = await WalkToStadium();
            await See("Check-in bonus");
            await Press("Close");
            Assert.True(await Visitor.Waits(() => Visit.Figures.IsShown), "Nobody stands there.");
            await Visitor.Rests(1);
            Keep("Stadium");

            await Press("Training");
            await Visitor.Rests(6);
            Keep("Training");
            await Press("Clubhouse");
            await Visitor.Rests(6);
            Keep("Clubhouse");
            await Press("Stadium");
            await Visitor.Rests(1);

            await Press("Start duel");
            await Prepared();
            await PressIcon("close");
            Assert.True(await Visitor.Waits(() => !Visit.Errand.IsBusy), "The way back from a duel that wasn't played has no end.");
            Assert.Equal(0, Locks);
            Assert.True(Visit.Figures.IsShown, "Nobody stands there any more.");
            Keep("Back");

            await PressIcon("close");
            await See("Menu");
            Assert.True(await Visitor.Waits(() => Locks == 0), "The map takes no touches.");

            DeviceLocation.Walker.MoveTo(place.Latitude + 0.02, place.Longitude);
            Assert.True(await Visitor.Waits(() => WorldManager.Instance!.CurrentUserLocation.Latitude > place.Latitude + 0.01));
            WorldManager.Instance!.RequestLoadScene(SceneNames.StadiumMenu);
            await See("The gate is too far away from here. Walk up to it and try again.");
            await Press("Close");
            await See("Menu");
            Assert.True(await Visitor.Waits(() => Locks == 0), "The map takes no touches after a refusal.");
        });
        Assert.Empty(TakeErrors());
    }

    async Task Prepared()
    {
        await See("Choose items");
        Assert.True(await Visitor.Waits(() => Scenes.First<DuelPreparingController>() is { IsInitialized: true, Errand.IsBusy: false }), "The duel can't be prepared.");
        await Visitor.Rests(0.5);
    }

    async Task<LatLng> WalkToStadium()
    {
        Assert.True(await Visitor.Waits(() => ZRMapMain.Instance?.Stadiums.Icons.Any() == true), "There is no stadium.");
        var map = ZRMapMain.Instance!;
        var place = map.Stadiums.Icons.MinBy(icon => Vector3.Distance(icon.Transform.Position, map.AvaterController.Position))!.Place;
        DeviceLocation.Walker.MoveTo(place.Latitude, place.Longitude);
        Assert.True(await Visitor.Waits(() => map.Stadiums.Icons.Any(icon => icon.IsStadiumEnterable)), "No gate opens.");
        await Visitor.Rests(2);
        Keep("Gate");
        var gate = map.Stadiums.Icons.First(icon => icon.IsStadiumEnterable);
        var seen = map.MapOrbit.MainCamera.WorldToScreen(gate.Transform.Position + new Vector3(0, 4, 0));
        await Visitor.Touches(new(seen.X, seen.Y));
        return place;
    }
}
