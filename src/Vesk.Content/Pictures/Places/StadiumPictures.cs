/*
 * Turns an icon name into a stadium picture. Icon reads the grade from the name and picks Whole or
 * Outline; both begin with Take, which renders the model under one fixed view, so a grade's
 * outline covers the same pixels as its picture. Outline then flattens that render to one tone and
 * puts a lock on it.
 */
using System.Globalization;
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>
/// Pictures of the stadium of each grade, and outlines for grades that haven't been reached yet. Each takes a good part of a frame, so
/// load them with <see cref="Assets.LoadAsync"/>.
/// </summary>
static class StadiumPictures
{
    const int Width = 600, Height = 466;

    /// <param name="name">"Stadium_Lv7" or "Secret_Stadium_Lv7"</param>
    public static Picture? Icon(string name)
    {
        var isSecret = name.StartsWith("Secret_", StringComparison.Ordinal);
        const string start = "Stadium_Lv";
        var rest = isSecret ? name[7..] : name;
        // Only digits pass, so a sign, a space or an empty rest fails here, and the next check can
        // index the first digit. "Stadium_Lv07" parses to 7 but is refused there for its leading
        // zero.
        if (!rest.StartsWith(start, StringComparison.Ordinal) || !int.TryParse(rest[start.Length..], NumberStyles.None, CultureInfo.InvariantCulture, out var grade)) return null;
        if (grade < 1 || grade > StadiumModel.Grades || rest[start.Length] == '0') return null;
        return isSecret ? Outline(grade) : Whole(grade);
    }

    static Picture Whole(int grade) => SkiaPictures.Bitmap(Take(grade));

    static Picture Outline(int grade)
    {
        using var stadium = Take(grade);
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        // SrcIn keeps the stadium's alpha and replaces its colours, which leaves a plain
        // silhouette.
        using var shade = SKColorFilter.CreateBlendMode(Palette.Chalk300.ToSk(), SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = shade };
        surface.Canvas.DrawImage(stadium, 0, 0, SKSamplingOptions.Default, paint);
        Draw.Disc("lock", Palette.Ink800, Palette.Chalk0, 10).PaintOn(surface.Canvas, Strokes.Around(new(Width / 2f, Height * 0.56f), 74));
        return SkiaPictures.Bitmap(surface.Snapshot());
    }

    static SKImage Take(int grade)
    {
        var view = new View(new Vector3(0, 4, 0), 150, 36, 24, 22, Height, new(Width / 2f, Height * 0.53f));
        return StadiumModel.Build(grade, Palette.Turf700).ToImage(view, new(0, 0, Width, Height), 2);
    }
}
