using System.Text.Json;
using SkiaSharp;
using Vesk.Town;

namespace Vesk.Content.People;

/// <summary>Paints the textures of clothes. Their alpha holds the folds: below the middle a spot is pushed into shadow.</summary>
sealed partial class KitPainter
{
    const float FoldBlur = 1.7f;

    readonly JsonElement layout;
    readonly JsonElement patterns;
    readonly JsonElement folds;
    readonly JsonElement shoeArt;
    readonly JsonElement gloveArt;
    readonly SKPath crest;
    readonly SKTypeface digits;

    KitPainter(GameData data)
    {
        var file = data.Read<JsonElement>("footballer/kits.json");
        layout = file.GetProperty("layout");
        patterns = file.GetProperty("patterns");
        folds = file.GetProperty("folds");
        shoeArt = file.GetProperty("shoeArt");
        gloveArt = file.GetProperty("gloveArt");
        crest = SKPath.ParseSvgPathData(file.GetProperty("crest").GetString()!);
        using var font = data.Open("look/fonts/Display.ttf");
        digits = SKTypeface.FromStream(font);
    }

    public static KitPainter Installed { get; } = new(GameData.Installed);

    public Pixels Paint(ShirtColors colors, Print print) => Paint(layout.GetProperty("shirt"), new ShirtArt(this, colors, print));

    public Pixels Paint(ShortsColors colors, Print print) => Paint(layout.GetProperty("shorts"), new ShortsArt(this, colors, print));

    public Pixels Paint(SocksColors colors) => Paint(layout.GetProperty("socks"), new SocksArt(this, colors));

    public Pixels Paint(ShoeColors colors) => Paint(layout.GetProperty("shoes"), new ShoesArt(this, colors));

    public Pixels Paint(GloveColors colors) => Paint(layout.GetProperty("gloves"), new GlovesArt(this, colors));

    abstract class Art
    {
        public abstract void Paint(SKCanvas canvas, JsonElement place);

        public virtual void Fold(SKCanvas canvas, JsonElement place)
        {
        }
    }

    static Pixels Paint(JsonElement place, Art art)
    {
        var (width, height) = (place.GetProperty("size")[0].GetInt32(), place.GetProperty("size")[1].GetInt32());
        using var colors = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        art.Paint(colors.Canvas, place);
        using var shades = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        shades.Canvas.Clear(new SKColor(128, 128, 128));
        art.Fold(shades.Canvas, place);

        using var painted = colors.PeekPixels();
        using var folded = shades.PeekPixels();
        var bytes = painted.GetPixelSpan<byte>().ToArray();
        var grey = folded.GetPixelSpan<byte>();
        for (var i = 3; i < bytes.Length; i += 4) bytes[i] = grey[i - 1];
        return new(width, height, bytes);
    }

    static SKPaint Ink(string color) => new() { Color = SKColor.Parse(color), IsAntialias = true };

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

    /// <summary>Letters round a middle, with a line behind them if there is a colour for it.</summary>
    void Write(SKCanvas canvas, string text, float middle, float baseline, float size, string color, string? edge)
    {
        using var font = new SKFont(digits, size) { Hinting = SKFontHinting.None, Subpixel = true };
        if (edge != null)
        {
            using var line = Ink(edge);
            (line.Style, line.StrokeWidth, line.StrokeJoin) = (SKPaintStyle.Stroke, size * 0.07f, SKStrokeJoin.Round);
            canvas.DrawText(text, middle, baseline, SKTextAlign.Center, font, line);
        }
        using var ink = Ink(color);
        canvas.DrawText(text, middle, baseline, SKTextAlign.Center, font, ink);
    }

    void Crease(SKCanvas canvas, string where)
    {
        foreach (var fold in folds.GetProperty(where).EnumerateArray())
        {
            var n = fold.EnumerateArray().Select(number => number.GetSingle()).ToArray();
            var along = new SKPoint(n[4] - n[0], n[5] - n[1]);
            var push = n[6] / along.Length;
            var (x, y) = (-along.Y * push, along.X * push);
            using var builder = new SKPathBuilder();
            builder.MoveTo(n[0], n[1]);
            builder.QuadTo(n[2] + x, n[3] + y, n[4], n[5]);
            builder.QuadTo(n[2] - x, n[3] - y, n[0], n[1]);
            builder.Close();
            using var path = builder.Detach();
            var shade = (byte)(128 + 127 * n[7]);
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, FoldBlur);
            using var ink = new SKPaint { Color = new(shade, shade, shade), IsAntialias = true, MaskFilter = blur };
            canvas.DrawPath(path, ink);
        }
    }
}
