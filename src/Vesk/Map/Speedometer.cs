using Vesk.Town;

namespace Vesk.Map;

/// <summary>Measures over a few seconds how fast the device moves. It takes places, since points change whenever the map's origin moves.</summary>
sealed class Speedometer
{
    /// <summary>In km/h: faster than anybody walks.</summary>
    const double TooFast = 18;

    const double Window = 3;

    Place last;
    double measuredAt = double.NegativeInfinity;

    /// <param name="now">In seconds.</param>
    public bool IsTooFast(Place place, double now)
    {
        var seconds = now - measuredAt;
        if (seconds < Window) return false;
        var metres = last.DistanceTo(place);
        (last, measuredAt) = (place, now);
        return metres / seconds * 3.6 > TooFast;
    }
}
