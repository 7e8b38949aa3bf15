/*
 * Paints pitches seen from above, the grass where a team lines up, and a shadow for feet. Pitch
 * clips to a rounded area, then PaintPitch lays the grass bands and PaintPitchLines strokes the
 * chalk over them. PitchLines only builds the outline for the field it is given; its corner
 * circles stick out, so whoever strokes it must clip first.
 */
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

public static partial class Draw
{
    static readonly Color lightGrass = Color.Hex("27AE6E"), darkGrass = Color.Hex("209E62"), chalkOnGrass = Color.White.WithAlpha(0.75f);

    /// <summary>A pitch from above, attacking upwards, for placing a team on it.</summary>
    public static Picture Pitch(float height = 1196) => Keep(height, 1000, height, Shadow.Button.Reach, (canvas, area) =>
    {
        const float radius = 40;
        Shadow.Button.PaintBelow(canvas, area, radius);
        using var edge = new SKRoundRect(area, radius);
        // The shadow falls outside the rounded area, so it comes before the clip; the ring waits
        // for Restore so that the clip can't cut it.
        canvas.Save();
        canvas.ClipRoundRect(edge, antialias: true);
        PaintPitch(canvas, area, area.Width * 0.027f, area.Width * 0.0065f);
        canvas.Restore();
        canvas.Ring(area, radius, 4, Color.White.WithAlpha(0.35f));
    });

    /// <summary>Where a team lines up for its picture: grass up to a chalk line, and a mown wall behind it.</summary>
    public static Picture Touchline(bool isEvening) => Keep(isEvening, 1008, 552, 0, (canvas, area) =>
    {
        var line = area.Top + area.Height * 0.75f;
        canvas.Fill(area, 0, isEvening ? Fill.Down(Color.Hex("0F5A4A"), Color.Hex("0D4A3F")) : Fill.Down(Color.Hex("1B9C6E"), Color.Hex("14805A")));
        PaintStripes(canvas, area, 0.06f, 110);
        // Hides the stripes below the line, so only the wall looks mown. At height 552 the grass
        // starts 414 down.
        canvas.Fill(new SKRect(area.Left, line, area.Right, area.Bottom), 0, Color.Hex("3FB96C"));
        canvas.Fill(new SKRect(area.Left, line - 4, area.Right, line + 3), 0, Color.White.WithAlpha(0.9f));
    });

    /// <summary>Below the feet of somebody who stands on grass.</summary>
    public static Picture StandingShadow() => Keep(0, 180, 30, 0, (canvas, area) => canvas.FillOval(area, Palette.Ink950.WithAlpha(0.3f)));

    internal static void PaintPitch(SKCanvas canvas, SKRect area, float margin, float line)
    {
        canvas.Fill(area, 0, lightGrass);
        var band = area.Height / 9;
        // Bands 1, 3, 5 and 7 of 0 to 8 turn dark, so both ends stay light.
        for (var i = 1; i < 9; i += 2) canvas.Fill(SKRect.Create(area.Left, area.Top + i * band, area.Width, band), 0, darkGrass);
        PaintPitchLines(canvas, area.Inset(margin), line, chalkOnGrass);
    }

    static void PaintPitchLines(SKCanvas canvas, SKRect field, float width, Color color)
    {
        using var lines = PitchLines(field);
        canvas.Save();
        // Cuts the corner circles to quarters, but leaves the outer half of the stroke that is
        // centred on the field's edge.
        canvas.ClipRect(field.Inset(-width / 2), antialias: true);
        canvas.Line(lines, width, color);
        canvas.Restore();
    }

    /// <summary>
    /// Radii follow the width alone, so circles stay round in any proportion. The caller disposes
    /// the path.
    /// </summary>
    static SKPath PitchLines(SKRect field)
    {
        using var lines = new SKPathBuilder();
        var (width, height, middle) = (field.Width, field.Height, field.Middle());
        lines.AddRect(field, SKPathDirection.Clockwise);
        lines.MoveTo(field.Left, middle.Y);
        lines.LineTo(field.Right, middle.Y);
        lines.AddCircle(middle.X, middle.Y, width * 0.135f, SKPathDirection.Clockwise);
        lines.AddCircle(middle.X, middle.Y, width * 0.004f, SKPathDirection.Clockwise);
        foreach (var (edge, way) in (ReadOnlySpan<(float, float)>)[(field.Top, 1), (field.Bottom, -1)])
        {
            Box(width * 0.265f, height * 0.157f);
            Box(width * 0.123f, height * 0.06f);
            var arc = Strokes.Around(new(middle.X, edge + way * height * 0.125f), width * 0.1f);
            // Angles run clockwise with y downwards: 28 to 152 bulges down from the top box, -152
            // to -28 up from the bottom one. Passing true starts a new contour; otherwise a line
            // would join box and arc.
            lines.ArcTo(arc, way > 0 ? 28 : -152, 124, true);
            foreach (var corner in (ReadOnlySpan<float>)[field.Left, field.Right])
                lines.AddCircle(corner, edge, width * 0.036f, SKPathDirection.Clockwise);

            // Three sides only, as the goal line closes the box.
            void Box(float half, float depth)
            {
                lines.MoveTo(middle.X - half, edge);
                lines.LineTo(middle.X - half, edge + way * depth);
                lines.LineTo(middle.X + half, edge + way * depth);
                lines.LineTo(middle.X + half, edge);
            }
        }
        return lines.Detach();
    }
}
