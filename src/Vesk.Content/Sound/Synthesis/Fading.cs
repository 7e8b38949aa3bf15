namespace Vesk.Content.Sound.Synthesis;

/// <summary>How loud a layer is at the beginning of each block.</summary>
struct Fading(Layer layer, float level)
{
    const double BlockSeconds = (double)Samples.Block / Samples.Rate;

    readonly float shrink = layer.Decay is { } decay ? (float)Math.Pow(10, -3 * BlockSeconds / decay) : 1;
    float left = level;
    double seconds;

    public float Next()
    {
        var now = left;
        if (layer.FadeIn > 0) now *= (float)Math.Min(1, seconds / layer.FadeIn);
        if (layer.Tremolo is [var hz, var depth]) now *= 1 - depth * (.5f + .5f * MathF.Sin((float)(2 * Math.PI * (hz * seconds % 1))));
        left *= shrink;
        seconds += BlockSeconds;
        return now;
    }
}
