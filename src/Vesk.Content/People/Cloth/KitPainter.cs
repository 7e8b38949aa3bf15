/*
 * Turns colour records into RGBA textures for clothes. Each public Paint wraps its colours in an
 * Art and passes it to the private Paint, which draws the colours, fetches or draws the folds, and
 * merges both into one buffer. Layout, patterns, crest and font are loaded once in the constructor
 * and shared by all the art classes. Only the cache of folds grows later, and it is a concurrent
 * dictionary because several threads may paint at once.
 */
using System.Collections.Concurrent;
using System.Text.Json;
using SkiaSharp;
using Vesk.Town;

namespace Vesk.Content.People;

/// <summary>Paints the textures of clothes. Their alpha channel holds the folds: values below the middle push a spot into shadow.</summary>
sealed partial class KitPainter
{
    const float FoldBlur = 0.9f;
    /// <summary>
    /// A share of the letters' size. The stroke is centred on the contour and the letter covers its
    /// inner half, so about 0.085 stays visible.
    /// </summary>
    const float LetterLine = 0.17f;

    readonly JsonElement layout;
    readonly JsonElement patterns;
    readonly JsonElement folds;
    readonly JsonElement shoeArt;
    readonly JsonElement gloveArt;
    readonly SKPath crest;
    readonly SKTypeface digits;
    /// <summary>
    /// The arrays are shared by all textures of the same kind and shrink, so they may be read but
    /// not changed.
    /// </summary>
    readonly ConcurrentDictionary<(string Kind, int Shrink), byte[]> allFolds = new();

    KitPainter(GameData data)
    {
        var file = data.Read<JsonElement>("footballer/kits.json");
        layout = file.GetProperty("layout");
        patterns = file.GetProperty("patterns");
        folds = file.GetProperty("folds");
        shoeArt = file.GetProperty("shoeArt");
        gloveArt = file.GetProperty("gloveArt");
        crest = SKPath.ParseSvgPathData(file.GetProperty("crest").GetString()!);
        // Worked out now, since several threads will share the path.
        _ = crest.Bounds;
        using var font = data.Open("look/fonts/Display.ttf");
        digits = SKTypeface.FromStream(font);
    }

    public static KitPainter Installed { get; } = new(GameData.Installed);

    /// <param name="shrink">How many times smaller than usual, for smaller figures.</param>
    public Pixels Paint(ShirtColors colors, Print print, int shrink = 1) => Paint("shirt", new ShirtArt(this, colors, print), shrink);

    public Pixels Paint(ShortsColors colors, Print print, int shrink = 1) => Paint("shorts", new ShortsArt(this, colors, print), shrink);

    public Pixels Paint(SocksColors colors, int shrink = 1) => Paint("socks", new SocksArt(this, colors), shrink);

    public Pixels Paint(ShoeColors colors, int shrink = 1) => Paint("shoes", new ShoesArt(this, colors), shrink);

    public Pixels Paint(GloveColors colors, int shrink = 1) => Paint("gloves", new GlovesArt(this, colors), shrink);

    abstract class Art
    {
        public abstract void Paint(SKCanvas canvas, JsonElement place);

        /// <summary>
        /// Art that does not override this, as for shoes and gloves, leaves the fold canvas at its
        /// even grey, which means no shading.
        /// </summary>
        public virtual void Fold(SKCanvas canvas, JsonElement place)
        {
        }
    }

    Pixels Paint(string kind, Art art, int shrink)
    {
        var place = layout.GetProperty(kind);
        // Whole-number division drops any remainder, and a shrink of 0 throws. The canvas is
        // scaled by the same factor, so art is drawn in full-size units whatever the shrink.
        var (width, height) = (place.GetProperty("size")[0].GetInt32() / shrink, place.GetProperty("size")[1].GetInt32() / shrink);
        var bytes = Paint(width, height, SKColorType.Rgba8888, canvas =>
        {
            canvas.Scale(1f / shrink);
            art.Paint(canvas, place);
        });
        // The folds are the same in all colours.
        var folds = allFolds.GetOrAdd((kind, shrink), _ => Paint(width, height, SKColorType.Gray8, canvas =>
        {
            canvas.Clear(new SKColor(128, 128, 128));
            canvas.Scale(1f / shrink);
            art.Fold(canvas, place);
        }));
        // Folds have one byte per pixel and colours four, so the fold of pixel 5 goes to byte 23,
        // its alpha. The colours need no adjusting: they were painted on an opaque ground, where
        // premultiplied and plain values are equal.
        for (var i = 0; i < folds.Length; i++) bytes[i * 4 + 3] = folds[i];
        return new(width, height, bytes);
    }

    /// <summary>
    /// Returns a copy, since the pixels belong to the surface and are gone once it is disposed.
    /// </summary>
    static byte[] Paint(int width, int height, SKColorType type, Action<SKCanvas> paint)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, type, type == SKColorType.Gray8 ? SKAlphaType.Opaque : SKAlphaType.Premul));
        paint(surface.Canvas);
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan<byte>().ToArray();
    }

    static SKPaint Ink(string color) => new() { Color = SKColor.Parse(color), IsAntialias = true };

    /// <summary>
    /// The four numbers are left, top, width and height, not right and bottom.
    /// </summary>
    static SKRect Rect(JsonElement r) => SKRect.Create(r[0].GetSingle(), r[1].GetSingle(), r[2].GetSingle(), r[3].GetSingle());

    static void Fill(SKCanvas canvas, SKRect area, string color)
    {
        using var ink = Ink(color);
        canvas.DrawRect(area, ink);
    }

    static void Fill(SKCanvas canvas, string path, string color)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var ink = Ink(color);
        canvas.DrawPath(shape, ink);
    }

    /// <summary>Writes centred text, with an outline behind it if there is a colour for one.</summary>
    /// <param name="width">The width of the outline, as a share of the letters' size.</param>
    void Write(SKCanvas canvas, string text, float middle, float baseline, float size, string color, string? edge, float width = LetterLine)
    {
        using var font = new SKFont(digits, size) { Hinting = SKFontHinting.None, Subpixel = true };
        if (edge != null)
        {
            // The outline goes first; drawn after the letters it would eat into them. Round joins
            // keep sharp corners from growing spikes.
            using var line = Ink(edge);
            (line.Style, line.StrokeWidth, line.StrokeJoin) = (SKPaintStyle.Stroke, size * width, SKStrokeJoin.Round);
            canvas.DrawText(text, middle, baseline, SKTextAlign.Center, font, line);
        }
        using var ink = Ink(color);
        canvas.DrawText(text, middle, baseline, SKTextAlign.Center, font, ink);
    }

    /// <summary>
    /// Each fold is eight numbers: start, control point and end of a curve, then width and shade.
    /// Two curves between the same ends, bent to opposite sides, enclose a thin leaf that tapers at
    /// both tips.
    /// </summary>
    void Crease(SKCanvas canvas, string where)
    {
        foreach (var fold in folds.GetProperty(where).EnumerateArray())
        {
            var n = fold.EnumerateArray().Select(number => number.GetSingle()).ToArray();
            var along = new SKPoint(n[4] - n[0], n[5] - n[1]);
            // Makes (x, y) a vector at right angles to the fold and n[6] long, so start and end
            // must differ. From (0, 0) to (0, 100) with a width of 4 it is (-4, 0). A quadratic
            // curve goes half as far as its control point, so the leaf is 4 wide in the middle.
            var push = n[6] / along.Length;
            var (x, y) = (-along.Y * push, along.X * push);
            using var builder = new SKPathBuilder();
            builder.MoveTo(n[0], n[1]);
            builder.QuadTo(n[2] + x, n[3] + y, n[4], n[5]);
            builder.QuadTo(n[2] - x, n[3] - y, n[0], n[1]);
            builder.Close();
            using var path = builder.Detach();
            // n[7] runs from -1 to 1: -1 gives 1, the deepest shadow, 0 gives the neutral 128 and
            // 1 gives 255. Values beyond that would not fit a byte.
            var shade = (byte)(128 + 127 * n[7]);
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, FoldBlur);
            using var ink = new SKPaint { Color = new(shade, shade, shade), IsAntialias = true, MaskFilter = blur };
            canvas.DrawPath(path, ink);
        }
    }
}
