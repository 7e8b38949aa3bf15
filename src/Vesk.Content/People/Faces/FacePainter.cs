/*
 * Paints a FaceLook with an expression into RGBA pixels through SkiaSharp. The constructor parses
 * the shapes of noses, beards, marks, eyes, brows and mouths from JSON into dictionaries, while
 * blushes and freckles are read from the JSON at each painting. Layers go over the skin in a fixed
 * order: blush, freckles, marks, beard, nose, mouth, eyes and brows, then the marks that lie over
 * the brows. Shapes carry colour names, which FaceColors resolves for the look, so the same paths
 * serve differently coloured faces. The dictionaries are only read after construction, and each
 * painting gets its own surface.
 */
using System.Text.Json;
using Kiln;
using SkiaSharp;
using Vesk.Town;

namespace Vesk.Content.People;

/// <summary>Draws eyes, brows, nose, mouth and everything else on a face, in its six expressions.</summary>
sealed class FacePainter
{
    /// <summary>
    /// PaintAll takes the cell from the expression's number, so three by two cells hold the numbers
    /// 0 to 5. A seventh expression would land in a third row, below the surface, unless Rows grows
    /// too.
    /// </summary>
    public const int Columns = 3;
    public const int Rows = 2;

    readonly JsonElement file;
    /// <summary>
    /// Side of the visible square in the units of the paths, whose origin is the middle of the
    /// picture.
    /// </summary>
    readonly float window;
    readonly Dictionary<string, Drawing[]> noses;
    readonly Dictionary<string, Drawing[]> beards;
    readonly Dictionary<string, Drawing[]> marks;
    /// <summary>
    /// Keys look like "F/eyes/A03"; Feature looks them up with names that Paint puts together in
    /// the same way.
    /// </summary>
    readonly Dictionary<string, Dictionary<Expression, Drawing[]>> features = [];

    FacePainter(JsonElement file)
    {
        this.file = file;
        window = file.GetProperty("window").GetProperty("size").GetSingle();
        noses = Named("noses");
        beards = Named("beards");
        marks = Named("marks");
        // Below each sex the data nests kind, design and expression. Enum.Parse throws on a name
        // that Expression lacks, so a misspelt one shows when the painter is made and not at some
        // later painting.
        foreach (var sex in (ReadOnlySpan<string>)["M", "F"])
            foreach (var kind in file.GetProperty(sex).EnumerateObject())
                foreach (var design in kind.Value.EnumerateObject())
                    features[$"{sex}/{kind.Name}/{design.Name}"] = design.Value.EnumerateObject().ToDictionary(each => Enum.Parse<Expression>(each.Name), each => Drawings(each.Value));
    }

    public static FacePainter Installed { get; } = new(GameData.Installed.Read<JsonElement>("footballer/faces.json"));

    /// <param name="IsClipped">Shows only inside the opening of the eye or mouth.</param>
    /// <param name="IsTwin">Drawn once on each side of the face.</param>
    /// <param name="IsOver">Lies over the brows.</param>
    sealed record Drawing(string Color, SKPath Path, float Alpha, bool IsClipped, float Stroke, float Blur, bool IsTwin, bool IsOver, Gaze Gaze);

    /// <summary>
    /// The data gives these as the numbers 0, 1 and 2 in "g", which are cast straight to the enum,
    /// so the order here must stay.
    /// </summary>
    enum Gaze
    {
        None,

        /// <summary>Moves with the gaze.</summary>
        Follows,

        /// <summary>Moves, too, but lies on the same side in both eyes: a reflection.</summary>
        Reflects
    }

    Dictionary<string, Drawing[]> Named(string list) => file.GetProperty(list).EnumerateObject().ToDictionary(each => each.Name, each => Drawings(each.Value));

    static Drawing[] Drawings(JsonElement list) => [.. list.EnumerateArray().Select(layer =>
    {
        var read = new SolidReader(layer);
        var path = SKPath.ParseSvgPathData(read.Text("d")!)!;
        // Worked out now, since several threads will share the path.
        _ = path.Bounds;
        return new Drawing(read.Text("c")!, path, read.Number("a", 1), read.Flag("clip"), read.Number("w"), read.Number("blur"), read.Flag("sym"), read.Flag("over"), (Gaze)(int)read.Number("g"));
    })];

    /// <summary>One expression.</summary>
    public Pixels Paint(FaceLook look, Expression expression, int size) => Paint(size, size, canvas => Paint(canvas, look, expression, size));

    /// <summary>All expressions, three in a row, each of the given size.</summary>
    public Pixels PaintAll(FaceLook look, int size) => Paint(size * Columns, size * Rows, canvas =>
    {
        foreach (var expression in Enum.GetValues<Expression>())
        {
            canvas.Save();
            // With a size of 256, expression 4 goes to column 1 and row 1, that is to (256, 256).
            canvas.Translate((int)expression % Columns * size, (int)expression / Columns * size);
            // Each face begins with a Clear, which fills the whole clip. Without this limit it
            // would wipe the cells painted before.
            canvas.ClipRect(new(0, 0, size, size));
            Paint(canvas, look, expression, size);
            canvas.Restore();
        }
    });

    static Pixels Paint(int width, int height, Action<SKCanvas> paint)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        paint(surface.Canvas);
        using var painted = surface.PeekPixels();
        // The span looks into the surface's own memory, which is freed when the method returns,
        // hence the copy.
        return new(width, height, painted.GetPixelSpan<byte>().ToArray());
    }

    void Paint(SKCanvas canvas, FaceLook look, Expression expression, int size)
    {
        canvas.Clear(Ink(look.Skin));
        // Puts the origin in the middle, which lets a scale of -1 mirror one half of the face onto
        // the other. If the window were 128 units and the size 256 pixels, x = 10 would land on
        // pixel 148.
        canvas.Translate(size / 2f, size / 2f);
        canvas.Scale(size / window);
        var sex = look.IsFemale ? "F" : "M";
        foreach (var blush in file.GetProperty("base").GetProperty(sex).EnumerateArray()) Blush(canvas, blush);
        if (look.Freckles)
            foreach (var freckle in file.GetProperty("freckles").EnumerateArray()) Freckle(canvas, freckle);

        var colors = new FaceColors(look);
        // Names that the data lacks add nothing. A lookup gives an empty sequence for an absent
        // key, so a face without marks needs no special case.
        var marked = look.Marks.Split(' ').SelectMany(name => marks.GetValueOrDefault(name) ?? []).ToLookup(mark => mark.IsOver);
        Mark(canvas, marked[false], colors);
        if (look.Beard != null && beards.TryGetValue(look.Beard, out var beard)) On(canvas, "mouth", () => Draw(canvas, beard, colors.OfSkin));
        // A nose that is not found becomes the one stored under "M" or "F", so the data must keep
        // both entries.
        On(canvas, "nose", () => Draw(canvas, noses.GetValueOrDefault(look.Nose) ?? noses[sex], colors.OfSkin));
        On(canvas, "mouth", () => Draw(canvas, Feature($"{sex}/mouths/{look.Mouth}", expression), colors.OfMouth));
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            canvas.Save();
            canvas.Scale(side, 1);
            // The canvas is mirrored when side is -1, so the gaze is negated as well: a gaze of 2
            // becomes -2 there, and both eyes still move to the viewer's right.
            On(canvas, "eye", () => Draw(canvas, Feature($"{sex}/eyes/{look.Eyes}", expression), colors.OfEyes, look.Gaze * side, side));
            On(canvas, "brow", () => Draw(canvas, Feature($"{sex}/brows/{look.Brows}", expression), colors.OfBrows));
            canvas.Restore();
        }
        Mark(canvas, marked[true], colors);
    }

    static void Mark(SKCanvas canvas, IEnumerable<Drawing> marks, FaceColors colors)
    {
        foreach (var mark in marks)
        {
            Draw(canvas, [mark], colors.OfSkin);
            if (!mark.IsTwin) continue;
            canvas.Save();
            canvas.Scale(-1, 1);
            Draw(canvas, [mark], colors.OfSkin);
            canvas.Restore();
        }
    }

    /// <summary>
    /// An expression that a design lacks is drawn as Normal, so a design may leave out any but that
    /// one. An unknown design gives no drawings, and the feature is missing from the face.
    /// </summary>
    Drawing[] Feature(string name, Expression expression) =>
        features.TryGetValue(name, out var faces) ? faces.GetValueOrDefault(expression) ?? faces[Expression.Normal] : [];

    /// <summary>
    /// Moves before it scales, so "at" is in units of the window whatever the feature's scale.
    /// Features without an entry in "scale" keep their size.
    /// </summary>
    void On(SKCanvas canvas, string feature, Action draw)
    {
        var at = file.GetProperty("at").GetProperty(feature);
        canvas.Save();
        canvas.Translate(at[0].GetSingle(), at[1].GetSingle());
        if (file.GetProperty("scale").TryGetProperty(feature, out var scale)) canvas.Scale(scale.GetSingle());
        draw();
        canvas.Restore();
    }

    static void Draw(SKCanvas canvas, Drawing[] drawings, Func<string, Color> colorOf, float gaze = 0, int side = 1)
    {
        // The opening of an eye or mouth, for what lies inside it.
        var opening = drawings.FirstOrDefault(drawing => drawing.Color is "white" or "inner")?.Path;
        foreach (var drawing in drawings)
        {
            using var ink = new SKPaint { Color = Ink(colorOf(drawing.Color), drawing.Alpha), IsAntialias = true };
            if (drawing.Stroke > 0) (ink.Style, ink.StrokeWidth, ink.StrokeCap, ink.StrokeJoin) = (SKPaintStyle.Stroke, drawing.Stroke, SKStrokeCap.Round, SKStrokeJoin.Round);
            using var blur = drawing.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, drawing.Blur) : null;
            ink.MaskFilter = blur;
            canvas.Save();
            if (drawing.IsClipped) canvas.ClipPath(opening, antialias: true);
            // Comes after the clip, so the opening stays in place while what lies inside slides
            // behind its edge.
            if (drawing.Gaze != Gaze.None) canvas.Translate(gaze, 0);
            // In the mirrored eye this second flip cancels the first, so a highlight left of the
            // pupil stays left of it in both eyes.
            if (drawing.Gaze == Gaze.Reflects) canvas.Scale(side, 1);
            canvas.DrawPath(drawing.Path, ink);
            canvas.Restore();
        }
    }

    /// <summary>
    /// A spot is an array: x, y, horizontal and vertical radius, colour, opacity. A unit circle is
    /// stretched to that ellipse, and its gradient with it: full strength up to 0.4 of the radius,
    /// then fading to nothing at the rim.
    /// </summary>
    static void Blush(SKCanvas canvas, JsonElement spot)
    {
        var color = Ink(Color.Hex(spot[4].GetString()!), spot[5].GetSingle());
        using var fade = SKShader.CreateRadialGradient(default, 1, [color, color, color.WithAlpha(0)], [0, 0.4f, 1], SKShaderTileMode.Clamp);
        using var ink = new SKPaint { Shader = fade, BlendMode = SKBlendMode.Multiply };
        canvas.Save();
        canvas.Translate(spot[0].GetSingle(), spot[1].GetSingle());
        canvas.Scale(spot[2].GetSingle(), spot[3].GetSingle());
        canvas.DrawCircle(0, 0, 1, ink);
        canvas.Restore();
    }

    /// <summary>
    /// A freckle is an array: x, y, radius, colour, opacity. Multiplying darkens the skin beneath
    /// instead of covering it.
    /// </summary>
    static void Freckle(SKCanvas canvas, JsonElement freckle)
    {
        using var ink = new SKPaint { Color = Ink(Color.Hex(freckle[3].GetString()!), freckle[4].GetSingle()), IsAntialias = true, BlendMode = SKBlendMode.Multiply };
        canvas.DrawCircle(freckle[0].GetSingle(), freckle[1].GetSingle(), freckle[2].GetSingle(), ink);
    }

    static SKColor Ink(Color color, float alpha = 1) => (SKColor)new SKColorF(color.R, color.G, color.B, alpha);
}
