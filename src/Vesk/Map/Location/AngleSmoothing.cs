namespace Vesk.Map;

/// <summary>Smooths a jittery direction: the newest value weighs most, each older one less.</summary>
/// <param name="smoothingFactor">Weight of the newest, 0 to 1.</param>
sealed class AngleSmoothing(double smoothingFactor = 0.5, int measurements = 5)
{
    const double Degree = Math.PI / 180;

    readonly CircularBuffer<double> angles = new(measurements);

    /// <param name="angle">In degrees.</param>
    public void Add(double angle) => angles.Add(angle);

    /// <returns>From 0 to below 360.</returns>
    public double Calculate()
    {
        var (sin, cos) = Math.SinCos(angles[^1] * Degree);
        for (var i = angles.Count - 2; i >= 0; i--)
        {
            var next = Math.SinCos(angles[i] * Degree);
            sin += smoothingFactor * (next.Sin - sin);
            cos += smoothingFactor * (next.Cos - cos);
        }
        return (Math.Round(Math.Atan2(sin, cos) / Degree, 2) + 360) % 360;
    }
}
