/*
 * Reads SVG files into lists of shapes and paints them in the order of the file, so later shapes
 * cover earlier ones. Get parses a name on first use and then returns the same shared object; a
 * file that fails anywhere in parsing becomes a plain square. Paint fits the view box into an area
 * and leaves the rest to PaintHere, which filters by part and passes the slot colours on. Only
 * paths, their fills and gradients are read.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Xml.Linq;
using Kiln;
using SkiaSharp;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>One of the drawings of the data folder: named parts of filled shapes, some of them in colours that are known only at run time.</summary>
sealed class Drawing
{
    /// <summary>A plain square, shown where a drawing is missing.</summary>
    const string Missing = """<svg viewBox="0 0 100 100"><path d="M15 15H85V85H15z" fill="#9DB0A6"/></svg>""";

    /// <summary>
    /// Also keeps the square of a failed read, so a repaired file isn't picked up while the program
    /// runs.
    /// </summary>
    static readonly ConcurrentDictionary<string, Drawing> known = new();

    readonly Shape[] shapes;

    Drawing(XElement svg)
    {
        // Expects four numbers with single spaces between them; anything else throws and ends in
        // the catch of Read.
        var box = svg.Attribute("viewBox")!.Value.Split(' ').Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
        Box = SKRect.Create(box[0], box[1], box[2], box[3]);
        // Keyed the way a fill refers to it, such as "url(#a)", so the attribute's text finds its
        // gradient directly.
        var gradients = svg.Descendants().Where(e => e.Name.LocalName.EndsWith("Gradient", StringComparison.Ordinal)).ToDictionary(e => $"url(#{e.Attribute("id")!.Value})");
        shapes = [.. svg.Descendants(svg.Name.Namespace + "path").Select(path => new Shape(path, gradients))];
    }

    public SKRect Box { get; }

    public IEnumerable<string> Parts => shapes.Select(shape => shape.Part).Distinct();

    /// <param name="name">The name of its file, such as "crest-sash".</param>
    public static Drawing Get(string name) => known.GetOrAdd(name, Read);

    public static bool Exists(string name) => GameData.Installed.Has($"look/drawings/{name}.svg");

    static Drawing Read(string name)
    {
        try
        {
            return Parse(GameData.Installed.Text($"look/drawings/{name}.svg"));
        }
        catch (Exception e)
        {
            Log.Warn($"The drawing {name} can't be read: {e.Message}");
            return Parse(Missing);
        }
    }

    static Drawing Parse(string svg) => new(XDocument.Parse(svg).Root!);

    /// <summary>Paints the drawing in the middle of an area, as large as fits.</summary>
    /// <param name="slots">The colours that its first, second and third slot take.</param>
    /// <param name="shows">Whether a part is painted; null paints all.</param>
    public void Paint(SKCanvas canvas, SKRect area, ReadOnlySpan<Color> slots = default, Func<string, bool>? shows = null)
    {
        canvas.Save();
        canvas.Fit(area, Box.Width, Box.Height);
        // Moves the view box's corner to the origin: with a box that starts at 10 10, the point 10
        // 10 lands on 0 0.
        canvas.Translate(-Box.Left, -Box.Top);
        PaintHere(canvas, slots, shows);
        canvas.Restore();
    }

    /// <summary>Paints the drawing in its own units, for callers that move its parts.</summary>
    public void PaintHere(SKCanvas canvas, ReadOnlySpan<Color> slots = default, Func<string, bool>? shows = null)
    {
        foreach (var shape in shapes)
            if (shows == null || shows(shape.Part))
                shape.Paint(canvas, slots);
    }

    /// <summary>
    /// Gives the first path of the part and throws if there is none. The path belongs to the shared
    /// drawing, so callers must not change or dispose it.
    /// </summary>
    public SKPath Outline(string part) => shapes.First(shape => shape.Part == part).Path;

    sealed class Shape
    {
        readonly SKPaint paint = new() { IsAntialias = true };
        /// <summary>
        /// -1 means that the file fixes the colour or gradient.
        /// </summary>
        readonly int slot = -1;

        public Shape(XElement path, Dictionary<string, XElement> gradients)
        {
            // A path without an id takes that of its direct parent, so a group can name its paths
            // together.
            Part = (path.Attribute("id") ?? path.Parent!.Attribute("id"))?.Value ?? "";
            Path = SKPath.ParseSvgPathData(path.Attribute("d")!.Value);
            var fill = path.Attribute("fill")!.Value;
            if (fill.StartsWith("url", StringComparison.Ordinal)) paint.Shader = Gradient(gradients[fill]);
            else if (fill is "#000001" or "#000002" or "#000003") slot = fill[6] - '1';
            else paint.Color = SKColor.Parse(fill);
            // Comes after the colour is set, since it replaces the alpha. For a gradient or slot
            // it changes the paint's default black, whose alpha fades the shader or is read again
            // in Paint.
            paint.Color = paint.Color.WithAlpha(Alpha(path, "fill-opacity"));
        }

        public string Part { get; }
        public SKPath Path { get; }

        public void Paint(SKCanvas canvas, ReadOnlySpan<Color> slots)
        {
            if (slot < 0)
            {
                canvas.DrawPath(Path, paint);
                return;
            }
            // Works on a copy because the shape's paint is shared. The opacity comes from the
            // file, not from the slot's colour.
            using var own = paint.Clone();
            own.Color = (slot < slots.Length ? slots[slot] : Palette.Chalk300).ToSk().WithAlpha(paint.Color.Alpha);
            canvas.DrawPath(Path, own);
        }

        static SKShader Gradient(XElement e)
        {
            // Throws if the attribute is missing. Numbers are in the drawing's own units, so
            // percentages don't parse.
            float At(string name) => (float)e.Attribute(name)!;
            var colors = e.Elements().Select(stop => SKColor.Parse(stop.Attribute("stop-color")!.Value).WithAlpha(Alpha(stop, "stop-opacity"))).ToArray();
            var stops = e.Elements().Select(stop => (float)stop.Attribute("offset")!).ToArray();
            return e.Attribute("r") == null
                ? SKShader.CreateLinearGradient(new(At("x1"), At("y1")), new(At("x2"), At("y2")), colors, stops, SKShaderTileMode.Clamp)
                : SKShader.CreateRadialGradient(new(At("cx"), At("cy")), At("r"), colors, stops, SKShaderTileMode.Clamp);
        }

        /// <summary>
        /// Adding 0.5 rounds to the nearest: 0.5 gives 128, and a missing attribute counts as 1 and
        /// gives 255.
        /// </summary>
        static byte Alpha(XElement e, string name) => (byte)(255 * ((float?)e.Attribute(name) ?? 1) + 0.5f);
    }
}
