namespace Vesk.Map;

/// <summary>Where and when the server was last asked for stadiums.</summary>
readonly record struct StadiumQuery(LatLng Place, DateTime Time)
{
    /// <summary>In metres.</summary>
    const double Way = 220;

    static readonly TimeSpan afterPush = TimeSpan.FromSeconds(10);

    /// <summary>The server announces half an hour ahead who will appear.</summary>
    static readonly TimeSpan longest = TimeSpan.FromMinutes(10);

    /// <param name="wasPushed">The server has said that something changed.</param>
    public bool IsOld(LatLng place, DateTime now, bool wasPushed) =>
        ZRMapMain.ToPlace(Place).DistanceTo(ZRMapMain.ToPlace(place)) >= Way || now - Time >= (wasPushed ? afterPush : longest) || now < Time;
}
