using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Kiln;

/// <summary>One font file, for drawing and for shaping. Lengths are fractions of the font size.</summary>
sealed class TextFace
{
    public TextFace(SKTypeface typeface)
    {
        Typeface = typeface;
        using var stream = typeface.OpenStream(out var index);
        using var blob = stream == null ? Blob.Empty : stream.ToHarfBuzzBlob();
        using var face = new Face(blob, index);
        face.MakeImmutable();
        UnitsPerEm = Math.Max(1, face.UnitsPerEm);
        Shaper = new(face);
        Shaper.SetScale(UnitsPerEm, UnitsPerEm);
        Shaper.SetFunctionsOpenType();
        using var font = new SKFont(typeface, 100);
        CapHeight = font.Metrics.CapHeight > 0 ? font.Metrics.CapHeight / 100 : 0.7f;
    }

    public SKTypeface Typeface { get; }
    public HarfBuzzSharp.Font Shaper { get; }
    public int UnitsPerEm { get; }
    public float CapHeight { get; }

    public bool Has(int letter) => Shaper.TryGetNominalGlyph(letter, out _);

    /// <param name="lean">How far the top leans to the right, as a fraction of the height.</param>
    public SKFont At(float size, float lean) => new(Typeface, size, 1, -lean)
    {
        Edging = SKFontEdging.Antialias,
        Hinting = SKFontHinting.None,
        Subpixel = true,
        LinearMetrics = true
    };
}
