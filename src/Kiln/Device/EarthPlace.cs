namespace Kiln;

/// <summary>A position in degrees that can be moved by metres. Neither coordinate is ever exactly 0, which callers read as "no position".</summary>
readonly record struct EarthPlace
{
    const double MetresPerDegree = 6378137 * Math.PI / 180;
    const double FarthestNorth = 85;
    const double Nearly = 1e-7;

    public EarthPlace(double latitude, double longitude)
    {
        Latitude = NotZero(double.IsFinite(latitude) ? Math.Clamp(latitude, -FarthestNorth, FarthestNorth) : 0);
        Longitude = NotZero(double.IsFinite(longitude) ? Math.IEEERemainder(longitude, 360) : 0);
    }

    public double Latitude { get; }
    public double Longitude { get; }

    public EarthPlace Moved(double east, double north) =>
        new(Latitude + north / MetresPerDegree, Longitude + east / (MetresPerDegree * Shrinking));

    /// <summary>The offset to another place nearby, in metres.</summary>
    public (double East, double North) To(EarthPlace other) =>
        (Math.IEEERemainder(other.Longitude - Longitude, 360) * MetresPerDegree * Shrinking, (other.Latitude - Latitude) * MetresPerDegree);

    double Shrinking => Math.Cos(Latitude * Math.PI / 180);

    static double NotZero(double degrees) => Math.Abs(degrees) < Nearly ? Nearly : degrees;
}
