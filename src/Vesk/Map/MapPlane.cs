using System.Numerics;

namespace Vesk.Map;

/// <summary>
/// The flat world around a place on earth, which is its origin: x to the east, z to the north, in metres that are exact at the
/// origin. Its points are valid on this plane only.
/// </summary>
readonly record struct MapPlane(LatLng Origin)
{
    const double EarthRadius = 6378137;
    const double Degree = Math.PI / 180;

    /// <summary>Where the town ends.</summary>
    public const double LastLatitude = 85;

    double Metres => EarthRadius * Math.Cos(Origin.Latitude * Degree);

    public Vector3 ToWorld(LatLng place) => new(
        (float)(Math.IEEERemainder(place.Longitude - Origin.Longitude, 360) * Degree * Metres), 0,
        (float)((Mercator(place.Latitude) - Mercator(Origin.Latitude)) * Metres));

    public LatLng ToPlace(Vector3 point) => new(
        Math.Clamp(Math.Atan(Math.Sinh(point.Z / Metres + Mercator(Origin.Latitude))) / Degree, -LastLatitude, LastLatitude),
        Math.IEEERemainder(Origin.Longitude + point.X / Metres / Degree, 360));

    static double Mercator(double latitude) => Math.Asinh(Math.Tan(latitude * Degree));
}
