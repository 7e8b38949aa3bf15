namespace Vesk.Town;

/// <summary>A point on the earth, in degrees.</summary>
public readonly record struct Place(double Latitude, double Longitude)
{
    /// <summary>Radius of the sphere on which maps are drawn.</summary>
    internal const double EarthRadius = 6378137;

    internal const double Degree = Math.PI / 180;

    /// <summary>Metres along the ground.</summary>
    public double DistanceTo(Place other)
    {
        var north = Math.Sin((other.Latitude - Latitude) * Degree / 2);
        var east = Math.Sin((other.Longitude - Longitude) * Degree / 2);
        var chord = north * north + east * east * Math.Cos(Latitude * Degree) * Math.Cos(other.Latitude * Degree);
        return 2 * EarthRadius * Math.Asin(Math.Min(1, Math.Sqrt(chord)));
    }
}
