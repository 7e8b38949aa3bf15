using System.Numerics;
using Vesk.Town;

namespace Vesk.Map;

/// <content>The streets around the user, and the light in which they lie.</content>
sealed partial class ZRMapMain
{
    /// <summary>Metres a second: clouds cast their shadows on the town.</summary>
    static readonly Vector3 wind = new(7, 0, 3);

    Vector3 drift;

    void ShowTown()
    {
        var avatar = AvaterController.Position;
        Town.Show(ToPlace(plane.ToPlace(avatar)));
        Radar.Show(avatar, Hud == null ? 60 : Ranges.Entering, isCandy: Candy == MovingCandyState.Validity);
        Town.HasHouses = WorldManager.Instance?.UserInfomation.Settings.BatterySaver != true;
        MaterialValues.Everywhere.Set("_TownDrift", new Vector4(drift + wind * (float)Time.Now, Town.HasHouses ? 0 : 1));
        Light.FogCenter = avatar;
        AvaterController.MoveAvatar.Grow(MapOrbit.Zoom);
        UpdateDayNight();
    }

    /// <summary>Moves everything to its place on a new plane.</summary>
    /// <param name="moved">Where its origin lay on the old one.</param>
    void Settle(Vector3 moved)
    {
        drift += moved;
        Town.Settle();
        Stadiums.FloatingOriginAdjust(plane.ToWorld);
        SettleZones();
    }

    internal static Place ToPlace(LatLng place) => new(place.Latitude, place.Longitude);
}
