using System.Globalization;
using System.Numerics;

namespace Vesk.Map;

/// <summary>Distances and directions between places on earth, and how they are written.</summary>
static class LocationUtility
{
    const double Degree = Math.PI / 180;
    const double Foot = 0.3048, Mile = 1609.344;

    /// <summary>A tenth of a mile: longer distances are given in miles.</summary>
    const int MostFeet = 528;

    const double MostKilometres = 999;

    static readonly string[] directions = ["北", "北東", "東", "南東", "南", "南西", "西", "北西"];

    /// <summary>The radius at the equator in metres, and how flat the earth is.</summary>
    static readonly (double Radius, double Eccentricity) wgs84 = (6378137, 0.00669438002301188), bessel = (6377397.155, 0.00667436061028297);

    /// <summary>In metres, good for places that aren't many hundred kilometres apart.</summary>
    /// <param name="isBessel">Uses the ellipsoid of older Japanese maps.</param>
    public static double GetDistance(LatLng from, LatLng to, bool isBessel = false)
    {
        var (radius, eccentricity) = isBessel ? bessel : wgs84;
        var (sin, cos) = Math.SinCos((from.Latitude + to.Latitude) / 2 * Degree);
        var flatness = 1 - eccentricity * sin * sin;
        var alongParallel = radius / Math.Sqrt(flatness);
        var alongMeridian = alongParallel * (1 - eccentricity) / flatness;
        return Math.Sqrt(Math.Pow((to.Latitude - from.Latitude) * Degree * alongMeridian, 2) + Math.Pow(East(from, to) * alongParallel * cos, 2));
    }

    /// <summary>The direction in which to set out: degrees clockwise from north, from 0 to below 360.</summary>
    public static double GetDirection(LatLng from, LatLng to)
    {
        var (sinFrom, cosFrom) = Math.SinCos(from.Latitude * Degree);
        var (sinTo, cosTo) = Math.SinCos(to.Latitude * Degree);
        var (sinEast, cosEast) = Math.SinCos(East(from, to));
        return (Math.Atan2(sinEast * cosTo, cosFrom * sinTo - sinFrom * cosTo * cosEast) / Degree + 360) % 360;
    }

    /// <summary>Where a place lies seen from another one: x to the east, z to the north.</summary>
    /// <param name="scale">Units for a metre.</param>
    public static Vector3 CalcLocationToPosition(LatLng from, LatLng to, double scale)
    {
        var distance = GetDistance(from, to) * scale;
        var (sin, cos) = Math.SinCos(GetDirection(from, to) * Degree);
        return new((float)(sin * distance), 0, (float)(cos * distance));
    }

    /// <summary>The name of a direction, in Japanese.</summary>
    public static string GetHougaku(double degree) =>
        double.IsNaN(degree) ? "ナゾ" : directions[(int)Math.Ceiling((Math.Clamp(degree, 0, 360) - 22.5) / 45) % directions.Length];

    public static double ConvToDecimal(double degree, double minute, double second) => degree + minute / 60 + second / 3600;

    public static (int Degree, int Minute, int Second) ConvToSexagesimal(double value)
    {
        var seconds = (long)Math.Round(value * 3600);
        var degree = Math.DivRem(seconds, 3600, out var rest);
        if (rest < 0) (degree, rest) = (degree - 1, rest + 3600);
        return ((int)degree, (int)rest / 60, (int)rest % 60);
    }

    /// <summary>"5.5m", "870m", "1.2km", "14km": a decimal only below 10, and never ".0". Stops at 999 km.</summary>
    public static string GetDistanceStringMeter(double metres)
    {
        var kilometres = Math.Min(metres / 1000, MostKilometres);
        return metres < 1000 ? Written(Math.Max(0, metres), metres < 10) + "m" : Written(kilometres, kilometres < 10) + "km";
    }

    /// <summary>"328ft", "0.6mi".</summary>
    /// <param name="round">Feet are rounded down to a multiple of this.</param>
    public static string GetDistanceStringMile(double metres, int round = 1)
    {
        var feet = metres / Foot;
        if (round > 1) feet = Math.Floor(feet / round) * round;
        return feet > MostFeet ? Written(metres / Mile, true) + "mi" : Written(feet, false) + "ft";
    }

    static string Written(double number, bool hasDecimal) => number.ToString(hasDecimal && number % 1 is >= 0.1 and < 0.95 ? "0.0" : "0", CultureInfo.CurrentCulture);

    static double East(LatLng from, LatLng to) => Math.IEEERemainder(to.Longitude - from.Longitude, 360) * Degree;
}
