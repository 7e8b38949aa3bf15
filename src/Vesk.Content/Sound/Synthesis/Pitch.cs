namespace Vesk.Content.Sound.Synthesis;

/// <summary>How far a wave turns in one sample. Worked out again for each block, since notes glide and have vibrato.</summary>
struct Pitch
{
    const double BlockSeconds = (double)Samples.Block / Samples.Rate;

    readonly double turns;
    readonly double shrinkFirst, shrinkSecond;
    double glideFirst, glideSecond;

    readonly double tremble, fadeIn, cos, sin;
    double depth, x, y;

    public Pitch(double hz, float[] glide, float[]? vibrato = null, double vibratoRate = 1)
    {
        turns = hz / Samples.Rate;
        if (glide.Length > 0) (glideFirst, shrinkFirst) = (glide[0], Math.Exp(-BlockSeconds / glide[1]));
        if (glide.Length > 2) (glideSecond, shrinkSecond) = (glide[2], Math.Exp(-BlockSeconds / glide[3]));
        if (vibrato is not [var rate, var cents, var seconds]) return;
        (sin, cos) = Math.SinCos(2 * Math.PI * rate * vibratoRate * BlockSeconds);
        tremble = cents / 100;
        fadeIn = seconds > 0 ? BlockSeconds / seconds : 1;
        x = 1;
    }

    public double Next()
    {
        var semitones = glideFirst + glideSecond + tremble * depth * y;
        glideFirst *= shrinkFirst;
        glideSecond *= shrinkSecond;
        depth = Math.Min(1, depth + fadeIn);
        (x, y) = (x * cos - y * sin, x * sin + y * cos);
        return turns * Ratio(semitones);
    }

    /// <summary>Nearly all steps are small enough to do without an exponential.</summary>
    static double Ratio(double semitones)
    {
        var x = semitones * (.6931471805599453 / 12);
        return Math.Abs(x) < .1 ? 1 + x * (1 + x * (.5 + x * (1 / 6.0 + x / 24))) : Math.Exp(x);
    }
}
