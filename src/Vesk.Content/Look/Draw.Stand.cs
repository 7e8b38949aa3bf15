/*
 * Paints the pitch in front of a full stand, and a flat ring to mark a spot on it.
 * PitchBeforeStand sets up units in which the picture is 1920 high with x = 0 in its middle, and
 * the painters it calls rely on them. They go from back to front: stand, boards, grass with chalk
 * lines, then a shade at the bottom. The order matters, because the lowest row of the crowd hangs
 * over the foot of the stand and the boards cover it.
 */
using System.Text.Json;
using Kiln;
using SkiaSharp;
using Vesk.Town;

namespace Vesk.Content;

public static partial class Draw
{
    const float StandFoot = 290, PitchTop = 386;

    /// <summary>
    /// The whole pitch in front of a full stand, for people to be placed on. 1080 x 1920; in wider windows the stand and the grass go on.
    /// </summary>
    public static Picture PitchBeforeStand() => Keep(0, 1080, 1920, 0, (canvas, area) =>
    {
        canvas.Save();
        canvas.ClipRect(area);
        var scale = area.Height / 1920;
        canvas.Translate(area.MidX, area.Top);
        canvas.Scale(scale);
        // Half the visible width in these units: 540 for 1080 x 1920, 1080 for a window twice as
        // wide.
        var half = area.Width / scale / 2;
        PaintStand(canvas, half);
        PaintBoards(canvas, new(-half, StandFoot, half, PitchTop));
        PaintMownPitch(canvas, half);
        canvas.Fill(new SKRect(-half, 1500, half, 1920), 0, Fill.Down(Palette.Ink950.WithAlpha(0), Palette.Ink950.WithAlpha(0.55f)));
        canvas.Restore();
    });

    /// <summary>A ring around a spot on the pitch that is worth a look.</summary>
    public static Picture GroundRing() => Keep(0, 300, 216, 6, (canvas, area) =>
    {
        canvas.Save();
        canvas.Translate(area.MidX, area.MidY);
        // Squashes the circle to 300 x 216, and its line with it: 6 wide at the sides, about 4.3
        // at top and bottom.
        canvas.Scale(1, area.Height / area.Width);
        canvas.RingCircle(new(0, 0), area.Width / 2, 6, Palette.Chalk0);
        canvas.Restore();
    });

    static void PaintStand(SKCanvas canvas, float half)
    {
        const float step = 46, row = 46;
        canvas.Fill(new SKRect(-half, 0, half, StandFoot), 0, Color.Hex("0B4A3D"));
        var people = GameData.Installed.Read<JsonElement>("world/palettes.json").GetProperty("crowd");
        var (skin, cloth, random) = (List("skin"), List("cloth"), new SeededDice(7));
        for (var (i, y) = (0, -10f); y < StandFoot; y += row, i++)
            for (var x = -half - step * (0.5f + i % 2 * 0.5f); x < half + step; x += step)
            {
                // A free seat uses up one number, a taken one three, so another width or an extra
                // call changes the crowd after it.
                if (random.Next() < 0.05f) continue;
                canvas.Fill(SKRect.Create(x - 18, y + 14, 36, 46), 15, cloth[(int)(random.Next() * cloth.Length)]);
                canvas.FillCircle(new(x, y + 6), 12, skin[(int)(random.Next() * skin.Length)]);
            }
        // A title is shown in front of them.
        canvas.Fill(new SKRect(-half, 0, half, StandFoot), 0, Fill.Down(Palette.Ink900.WithAlpha(0.97f), Palette.Ink900.WithAlpha(0.5f)));

        Color[] List(string name) => [.. people.GetProperty(name).EnumerateArray().Select(color => Tokens.ToColor(color.GetString()!))];
    }

    static void PaintBoards(SKCanvas canvas, SKRect area)
    {
        const float every = 484, size = 74;
        canvas.Fill(area, 0, Tokens.Color("scene3d.stadium.board"));
        var (text, color) = (Words.Get("Label_Game_Name", "English")!.ToUpperInvariant(), Tokens.Color("scene3d.stadium.boardText"));
        // Starts a whole number of steps left of x = 30, so the boards stay in place when the
        // window widens. For a half width of 540, x is -938, -454, 30 and 514.
        for (var x = -every * MathF.Ceiling(area.Right / every) + 30; x < area.Right; x += every)
        {
            Lettering.Paint(canvas, new(x, area.Top, x + every, area.Bottom), text, size, color, -1, leans: false);
            var mark = SKRect.Create(x + Lettering.Measure(text, size) + 26, area.MidY - 26, 30, 52);
            canvas.Save();
            // Skews about the mark's own middle; about y = 0 it would slide some 135 to the left.
            canvas.Translate(0, mark.MidY);
            canvas.Skew(-0.4f, 0);
            canvas.Translate(0, -mark.MidY);
            canvas.Fill(mark, 0, color);
            canvas.Restore();
        }
    }

    static void PaintMownPitch(SKCanvas canvas, float half)
    {
        canvas.Fill(new SKRect(-half, PitchTop, half, 1920), 0, Color.Hex("54CB7F"));
        for (var (i, y) = (0, PitchTop); y < 1920; i++)
        {
            // Bands grow towards the viewer: 58, 59.6, 61.2 and so on.
            var band = 58 + i * 1.6f;
            if (i % 2 == 1) canvas.Fill(new SKRect(-half, y, half, y + band), 0, Color.Hex("43BA6E"));
            y += band;
        }
        // Seen from above and a little from behind the nearer goal.
        const float top = 478, bottom = 1752, far = 522, near = 700;
        using var lines = PitchLines(new(-500, 0, 500, 1000));
        var shrink = 1 - far / near;
        // Maps the 1000 x 1000 field so that its far edge lies at y = 478, 522 to each side, and
        // its near edge at 1752, 700 to each side. Points are divided by 1 - shrink * y / 1000,
        // which is 522 / 700 at the near edge; ScaleY multiplies bottom by the same factor to
        // cancel that.
        var matrix = new SKMatrix
        {
            ScaleX = far / 500,
            ScaleY = (bottom * (1 - shrink) - top) / 1000,
            TransY = top,
            Persp1 = -shrink / 1000,
            Persp2 = 1
        };
        canvas.Save();
        canvas.Concat(in matrix);
        // Set after Concat, so it is in field units: 4 beyond the edge keeps the outer 3.5 of the
        // line and cuts the corner circles.
        canvas.ClipRect(new(-504, -4, 504, 1004), antialias: true);
        canvas.Line(lines, 7, Color.White.WithAlpha(0.92f));
        canvas.Restore();
    }
}
