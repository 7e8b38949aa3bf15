/*
 * Brings the user to a stadium and through its gate for the journeys. Enter asks Nearest for the
 * icon closest to the avatar, moves the simulated device there and leaves the rest to Touch, which
 * waits until a gate can be entered and then touches it.
 */
using System.Numerics;
using Kiln;
using Vesk.Desktop;
using Vesk.Map;

namespace Vesk.Journeys;

static class Gate
{
    static ZRMapMain Map => ZRMapMain.Instance!;

    /// <summary>Carries the device to the nearest stadium on the map and touches it.</summary>
    /// <returns>Where it stands.</returns>
    public static async Task<LatLng> Enter(Visitor visitor, Action? before = null)
    {
        var place = (await Nearest(visitor)).Place;
        DeviceLocation.Walker.MoveTo(place.Latitude, place.Longitude);
        await Touch(visitor, before);
        return place;
    }

    public static async Task<StadiumIcon> Nearest(Visitor visitor)
    {
        Assert.True(await visitor.Waits(() => ZRMapMain.Instance?.Stadiums.Icons.Any() == true), "There is no stadium.");
        return Map.Stadiums.Icons.MinBy(icon => Vector3.Distance(icon.Transform.Position, Map.AvaterController.Position))!;
    }

    /// <summary>Touches the stadium at which the user stands, or soon will.</summary>
    public static async Task Touch(Visitor visitor, Action? before = null)
    {
        Assert.True(await visitor.Waits(() => Map.Stadiums.Icons.Any(icon => icon.IsStadiumEnterable)), "No gate opens.");
        await visitor.Rests(2);
        before?.Invoke();
        // Looked up after the rest and after the caller's action, so that the touch goes where the
        // gate is on the screen now, aimed four units above the icon's position.
        var gate = Map.Stadiums.Icons.First(icon => icon.IsStadiumEnterable);
        var seen = Map.MapOrbit.MainCamera.WorldToScreen(gate.Transform.Position + new Vector3(0, 4, 0));
        await visitor.Touches(new(seen.X, seen.Y));
    }
}
