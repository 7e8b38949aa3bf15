using System.Globalization;

namespace Vesk.Map;

static class DistanceText
{
    const double Farthest = 999;

    /// <summary>"5.5m", "870m", "1.2km", "14km": a decimal only where it tells something. Beyond 999 km all is equally far.</summary>
    public static string Of(double metres)
    {
        var kilometres = metres / 1000;
        return metres < 1000 ? Written(Math.Max(0, metres)) + "m" : Written(Math.Min(kilometres, Farthest)) + "km";
    }

    static string Written(double number) => number.ToString(number < 10 && number % 1 >= 0.1 ? "0.0" : "0", CultureInfo.CurrentCulture);
}
