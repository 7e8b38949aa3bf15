/*
 * Works out the local hour, switches the music when day turns to night or back, and fades the
 * light between the two. Light, background and lamps are set again only when the minute or the
 * fade has changed.
 */
using Vesk.Content.Scenery;

namespace Vesk.Map;

/// <content>The light of the hour, where the user walks.</content>
sealed partial class ZRMapMain
{
    /// <summary>In seconds.</summary>
    const float NightFalls = 1;

    int shownMinute = -1;
    float shownNight = -1;

    public DayNightType DayNight { get; private set; }

    void UpdateDayNight()
    {
        // With a candy the user may be far from the device, so the hour shifts by longitude: 30
        // degrees east at 23:00 gives 1:00.
        var hour = HourAt(Time.Clock.GetLocalNow().TimeOfDay.TotalHours, HasPlace && Candy != MovingCandyState.None ? LatLng.Longitude - DevicePlace.Longitude : 0);
        var next = hour is >= 6 and < 18 ? DayNightType.Day : DayNightType.Night;
        if (next != DayNight) Begin(next);
        var target = next == DayNightType.Night ? 1 : 0;
        // The first call jumps straight to the target, as -1 means that nothing is shown yet.
        var night = shownNight < 0 ? target : shownNight + Math.Clamp(target - shownNight, -Time.Delta / NightFalls, Time.Delta / NightFalls);
        var minute = (int)(hour * 60);
        if (night == shownNight && minute == shownMinute) return;
        (shownNight, shownMinute) = (night, minute);
        var light = TownLight.At(hour, night);
        light.Shine(Light);
        MapOrbit.MainCamera.Background = Light.FogColor;
        Town.HasLamps = light.HasLamps;
    }

    void Begin(DayNightType next)
    {
        DayNight = next;
        if (next == DayNightType.Night) WorldManager.RequestPlayBGMMapNighttime();
        else WorldManager.RequestPlayBGMMapDaytime();
    }

    /// <summary>The hour at a place that lies this many degrees east of the device.</summary>
    internal static double HourAt(double hour, double degreesEast) => ((hour + Math.IEEERemainder(degreesEast, 360) / 15) % 24 + 24) % 24;
}
