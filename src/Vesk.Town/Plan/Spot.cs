using static Vesk.Town.Place;

namespace Vesk.Town.Plan;

/// <summary>River, railway and density at a point on the earth. All of it is noise in space, sampled on the globe, so it has no seams.</summary>
readonly struct Spot
{
    const double Step = 16 / EarthRadius;

    readonly double sinLongitude, cosLongitude, sinLatitude, cosLatitude;

    /// <param name="longitude">In radians, like the latitude.</param>
    public Spot(double longitude, double latitude)
    {
        (sinLongitude, cosLongitude) = Math.SinCos(longitude);
        (sinLatitude, cosLatitude) = Math.SinCos(latitude);
    }

    /// <summary>Metres to the middle of the river: positive on one bank, negative on the other.</summary>
    public double RiverDistance => LevelLine(2600, 1);

    /// <summary>Half the river's width.</summary>
    public double RiverReach => Math.Max(11, 18 + 24 * Noise(1500, 2));

    /// <summary>Metres to the bank, negative in the water.</summary>
    public double WaterDistance => Math.Abs(RiverDistance) - RiverReach;

    /// <summary>Metres to the railway, signed like those to the river.</summary>
    public double RailDistance => LevelLine(7000, 3);

    /// <summary>From 0 in the suburbs to 1 in the centre.</summary>
    public double Density => Math.Clamp(0.52 + 1.25 * Noise(3300, 4), 0, 1);

    /// <summary>How far the street grid is pulled to the east and north, each from about -1 to 1.</summary>
    public (double East, double North) Pull => (Noise(2300, 5) / 0.7, Noise(2300, 6) / 0.7);

    double Noise(double wave, ulong seed, double east = 0, double north = 0)
    {
        var scale = EarthRadius / wave;
        var outwards = cosLatitude - north * sinLatitude;
        return Plan.Noise.At(
            (outwards * cosLongitude - east * sinLongitude) * scale,
            (outwards * sinLongitude + east * cosLongitude) * scale,
            (sinLatitude + north * cosLatitude) * scale, seed << 32);
    }

    /// <summary>Metres to the line on which the noise is 0, accurate only near that line.</summary>
    double LevelLine(double wave, ulong seed)
    {
        var here = Noise(wave, seed);
        var east = (Noise(wave, seed, east: Step) - here) / 16;
        var north = (Noise(wave, seed, north: Step) - here) / 16;
        return here / Math.Max(Math.Sqrt(east * east + north * north), 0.35 / wave);
    }
}
