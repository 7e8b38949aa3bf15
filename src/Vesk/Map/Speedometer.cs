using Vesk.Town;

namespace Vesk.Map;

/// <summary>Measures over some seconds how fast the device moves. Places, unlike points of the world, stay true when the world is laid anew.</summary>
sealed class Speedometer
{
    /// <summary>Kilometres an hour that nobody walks.</summary>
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
