using Vesk.Content.Sound.Filters;

namespace Vesk.Content.Sound.Synthesis;

/// <summary>Gives white noise the colour of a layer.</summary>
static class Noise
{
    /// <summary>Below this, a frequency is a multiple of the note's.</summary>
    const double Relative = 20;

    public static void Filter(Span<float> noise, Layer layer, double hz, double shift)
    {
        if ((layer.BandPass ?? layer.LowPass) is not { } centre) return;
        if (centre < Relative) centre *= hz;
        centre *= shift;
        if (layer.Glide.Length > 0) Sweep(noise, layer, centre);
        else if (layer.HighPass is { } low) new FixedFilter(Colour(layer, centre), Section.SoftHighPass(low)).Run(noise);
        else new FixedFilter(Colour(layer, centre)).Run(noise);
    }

    static void Sweep(Span<float> noise, Layer layer, double centre)
    {
        var pitch = new Pitch(centre, layer.Glide);
        var filter = new SweptFilter();
        for (var i = 0; i < noise.Length; i += Samples.Block)
            filter.Run(noise.Slice(i, Samples.Block), Colour(layer, pitch.Next() * Samples.Rate));
        if (layer.HighPass is { } low) new FixedFilter(Section.SoftHighPass(low)).Run(noise);
    }

    static Section Colour(Layer layer, double hz) =>
        layer.BandPass != null ? Section.BandPass(hz, layer.Q) : Section.LowPass(hz, layer.Q);
}
