using System.Numerics;
using Kiln;
using Vesk.Desktop;
using Vesk.Map;

namespace Vesk.Journeys;

static class Gate
{
    /// <summary>Carries the device to the nearest stadium on the map and touches it.</summary>
    /// <returns>Where it stands.</returns>
    public static async Task<LatLng> Enter(Visitor visitor, Action? before = null)
    {
        Assert.True(await visitor.Waits(() => ZRMapMain.Instance?.Stadiums.Icons.Any() == true), "There is no stadium.");
        var map = ZRMapMain.Instance!;
        var place = map.Stadiums.Icons.MinBy(icon => Vector3.Distance(icon.Transform.Position, map.AvaterController.Position))!.Place;
        DeviceLocation.Walker.MoveTo(place.Latitude, place.Longitude);
        Assert.True(await visitor.Waits(() => map.Stadiums.Icons.Any(icon => icon.IsStadiumEnterable)), "No gate opens.");
        await visitor.Rests(2);
        before?.Invoke();
        var gate = map.Stadiums.Icons.First(icon => icon.IsStadiumEnterable);
        var seen = map.MapOrbit.MainCamera.WorldToScreen(gate.Transform.Position + new Vector3(0, 4, 0));
        await visitor.Touches(new(seen.X, seen.Y));
        return place;
    }
}
