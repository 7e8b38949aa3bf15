/*
 * Computes gradient noise. At finds the unit cube around a point, takes a slope at each of its
 * eight corners and blends the results. Nothing is stored, so equal points and seeds give equal
 * values.
 */
namespace Vesk.Town.Plan;

/// <summary>Smooth random numbers in space, about -0.7 to 0.7, with hills and hollows about one unit apart.</summary>
static class Noise
{
    /// <summary>
    /// Sixteen directions of three numbers, one for each value of the four bits that Slope takes
    /// from the hash.
    /// </summary>
    static ReadOnlySpan<double> Slopes =>
    [
        1, 1, 0, -1, 1, 0, 1, -1, 0, -1, -1, 0, 1, 0, 1, -1, 0, 1, 1, 0, -1, -1, 0, -1,
        0, 1, 1, 0, -1, 1, 0, 1, -1, 0, -1, -1, 1, 1, 0, -1, 1, 0, 0, -1, 1, 0, -1, -1,
    ];

    public static double At(double x, double y, double z, ulong seed)
    {
        double floorX = Math.Floor(x), floorY = Math.Floor(y), floorZ = Math.Floor(z);
        x -= floorX;
        y -= floorY;
        z -= floorZ;
        // Going through long lets negative floors wrap around. Adding a step gives the same number
        // the neighbouring cube computes for that corner, so values meet without seams.
        var corner = seed + (ulong)(long)floorX * StepX + (ulong)(long)floorY * StepY + (ulong)(long)floorZ * StepZ;
        double u = Fade(x), v = Fade(y), w = Fade(z);
        var low = Mix(
            Mix(Slope(corner, x, y, z), Slope(corner + StepX, x - 1, y, z), u),
            Mix(Slope(corner + StepY, x, y - 1, z), Slope(corner + StepX + StepY, x - 1, y - 1, z), u), v);
        corner += StepZ;
        var high = Mix(
            Mix(Slope(corner, x, y, z - 1), Slope(corner + StepX, x - 1, y, z - 1), u),
            Mix(Slope(corner + StepY, x, y - 1, z - 1), Slope(corner + StepX + StepY, x - 1, y - 1, z - 1), u), v);
        return Mix(low, high, w);
    }

    const ulong StepX = 0x9E3779B97F4A7C15, StepY = 0xC2B2AE3D27D4EB4F, StepZ = 0x165667B19E3779F9;

    static double Slope(ulong corner, double x, double y, double z)
    {
        var slope = (int)(Dice.Scramble(corner) >> 60) * 3;
        return Slopes[slope] * x + Slopes[slope + 1] * y + Slopes[slope + 2] * z;
    }

    /// <summary>
    /// Flat at 0 and 1, so slopes don't break at cube borders.
    /// </summary>
    static double Fade(double t) => t * t * t * (t * (t * 6 - 15) + 10);

    static double Mix(double a, double b, double t) => a + (b - a) * t;
}
