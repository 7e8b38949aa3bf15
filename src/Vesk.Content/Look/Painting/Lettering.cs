using System.Collections.Concurrent;
using System.Text;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>
/// Words as shapes, for pictures that contain their own lettering: numbers on plates, marks of positions, the word on a win. Everything
/// that is only there to be read is a text of the interface instead.
/// </summary>
sealed class Lettering
{
    /// <summary>The size at which words are kept.</summary>
    const float Em = 200;

    const int MostWords = 2000;

    static readonly ConcurrentDictionary<(string, Script), Lettering> known = new();
    static readonly ConcurrentDictionary<string, Face> faces = new();

    Lettering(SKPath outline, float width)
    {
        Outline = outline;
        Width = width / Em;
    }

    /// <summary>In letters of size <see cref="Em"/>, upright, on a base line at 0.</summary>
    SKPath Outline { get; }

    /// <summary>For letters of size 1.</summary>
    float Width { get; }

    /// <summary>The height of capitals and digits, as a share of the size.</summary>
    public const float CapHeight = 0.7f;

    public static Lettering Get(string text, Script script = Script.Display)
    {
        if (known.Count > MostWords) known.Clear();
        return known.GetOrAdd((text, script), static key => Shape(key.Item1, key.Item2));
    }

    public static float Measure(string text, float size, Script script = Script.Display) => Get(text, script).Width * size;

    /// <summary>Paints a text with its capitals vertically centred, smaller if it would be too wide.</summary>
    /// <param name="align">-1 to the left, 0 in the middle, 1 to the right.</param>
    public static void Paint(SKCanvas canvas, SKRect area, string text, float size, Fill fill, float align = 0, bool leans = true, Script script = Script.Display, Fill? edge = null, float edgeWidth = 0)
    {
        var word = Get(text, script);
        size *= MathF.Min(1, area.Width / MathF.Max(1, word.Width * size));
        var left = area.Left + (area.Width - word.Width * size) * (align + 1) / 2;
        // East Asian characters reach a little lower and higher than capitals, around the same middle.
        var baseline = area.MidY + CapHeight * size / 2;
        canvas.Save();
        if (leans) canvas.LeanAbout(area.MidY);
        canvas.Translate(left, baseline);
        canvas.Scale(size / Em);
        if (edge != null) canvas.Line(word.Outline, edgeWidth * 2 * Em / size, edge);
        canvas.Fill(word.Outline, fill, new SKRect(0, -CapHeight * Em, word.Width * Em, 0));
        canvas.Restore();
    }

    static Lettering Shape(string text, Script script)
    {
        using var outline = new SKPathBuilder();
        var pen = 0f;
        foreach (var (run, face) in Runs(text, script))
        {
            var (glyphs, width) = face.Shape(run);
            foreach (var (glyph, at) in glyphs)
                if (glyph != null) outline.AddPath(glyph, pen + at.X, at.Y);
            pen += width;
        }
        return new(outline.Detach(), pen);
    }

    /// <summary>Splits the text into runs whose characters are all in one font file.</summary>
    static IEnumerable<(string, Face)> Runs(string text, Script script)
    {
        var run = new StringBuilder();
        Face? face = null;
        foreach (var letter in text.EnumerateRunes())
        {
            var next = face != null && Rune.IsWhiteSpace(letter) ? face : FaceFor(letter, script);
            if (next != face && run.Length > 0)
            {
                yield return (run.ToString(), face!);
                run.Clear();
            }
            face = next;
            run.Append(letter.ToString());
        }
        if (run.Length > 0) yield return (run.ToString(), face!);
    }

    static Face FaceFor(Rune letter, Script script)
    {
        string[] files = script switch
        {
            Script.DisplayChinese => ["Display", "ChineseTraditional-Bold", "Japanese-Bold"],
            Script.Text => ["Text-Bold", "Japanese-Bold", "ChineseTraditional-Bold"],
            _ => ["Display", "Japanese-Bold", "ChineseTraditional-Bold"]
        };
        foreach (var file in files)
            if (faces.GetOrAdd(file, static file => new(file)) is var face && face.Has(letter)) return face;
        return faces[files[0]];
    }

    sealed class Face
    {
        readonly Lock shaping = new();
        readonly SKFont font;
        readonly SKShaper shaper;

        public Face(string file)
        {
            var typeface = SKTypeface.FromFile(Path.Combine(GameData.Installed.Folder, "look", "fonts", file + ".ttf"));
            font = new(typeface, Em) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
            shaper = new(typeface);
        }

        public bool Has(Rune letter) => font.ContainsGlyph(letter.Value);

        public ((SKPath? Glyph, SKPoint At)[] Glyphs, float Width) Shape(string text)
        {
            lock (shaping)
            {
                var shaped = shaper.Shape(text, font);
                return ([.. shaped.Codepoints.Select((glyph, i) => (font.GetGlyphPath((ushort)glyph), shaped.Points[i]))], shaped.Width);
            }
        }
    }
}

/// <summary>The typeface of a word in a picture.</summary>
enum Script
{
    Display,

    /// <summary>Chinese forms before Japanese ones.</summary>
    DisplayChinese,
    Text
}
