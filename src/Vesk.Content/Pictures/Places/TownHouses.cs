/*
 * Paints a house from its footprint and height through a given view. Paint picks colours by the
 * house's Id, paints the walls and then closes the top with a pitched or flat roof. Walls and
 * slopes turned away from the view are skipped, so the faces of one house need no sorting, but the
 * caller must order the houses. All shapes end in Face, which projects and fills them.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>Paints one house at a time: the walls that show, their windows, the roof.</summary>
sealed class TownHouses(TownColors colors, View view, bool night)
{
    const float Bay = 3.4f, Floor = 3.1f;

    /// <summary>
    /// Points towards the light. TownPicture casts its shadows the opposite way, so the two have to
    /// change together.
    /// </summary>
    static readonly Vector3 light = Vector3.Normalize(new(-0.5f, 0.78f, -0.38f));

    readonly Color[] walls = colors.List("wall"), flat = colors.List("flatRoof"), pitched = colors.List("pitchedRoof");
    readonly Color shade = colors["wallShade"], window = colors["window"], rim = colors["roofRim"];

    public void Paint(SKCanvas canvas, Building house, Vector2[] footprint, float height)
    {
        // Taken from the Id, so a house keeps its colours and window pattern each time it is
        // painted.
        var pick = (int)(house.Id % 97);
        for (var i = 0; i < footprint.Length; i++) PaintWall(canvas, footprint[i], footprint[(i + 1) % footprint.Length], height, walls[pick % walls.Length], pick * 7 + i);
        // The pitched roof needs exactly four corners. The test uses the house's own height, since
        // the one passed in may be lowered and would give tall buildings a pitched roof.
        if (footprint.Length == 4 && house.Height < 10.5f && AreaOf(footprint) < 210) PaintPitchedRoof(canvas, footprint, height, pitched[pick % pitched.Length]);
        else PaintFlatRoof(canvas, footprint, height, flat[pick % flat.Length]);
    }

    void PaintWall(SKCanvas canvas, Vector2 a, Vector2 b, float height, Color color, int seed)
    {
        // Footprints run anticlockwise, so outside lies to the right.
        var along = b - a;
        var normal = Vector3.Normalize(new(along.Y, 0, -along.X));
        if (!view.Faces(new(a.X, 0, a.Y), normal)) return;
        // Goes from 0 at a dot product of -0.25 to 1 at 0.42: a wall facing -X is fully lit, one
        // facing +X fully shaded.
        var lit = Math.Clamp((Vector3.Dot(normal, light) + 0.25f) / 0.67f, 0, 1);
        var tone = color * Color.Lerp(shade, Color.White, lit);
        Face(canvas, tone, At(a, 0), At(b, 0), At(b, height), At(a, height));

        var length = along.Length();
        // A wall 10 long and 9 high gets 2 bays and 2 floors; one too small for either stays
        // blank.
        var (bays, floors) = ((int)(length / Bay), (int)((height - 0.8f) / Floor));
        var scale = view.ScaleAt(At((a + b) / 2, height / 2));
        if (bays == 0 || floors == 0 || scale < 1.1f) return;
        // Windows fade in between scales 1.1 and 2.3, so they don't appear abruptly with distance.
        var faded = Math.Clamp((scale - 1.1f) / 1.2f, 0, 1);
        var random = new Scatter(seed);
        for (var floor = 0; floor < floors; floor++)
            for (var bay = 0; bay < bays; bay++)
            {
                var from = (bay + 0.28f) / bays;
                var to = (bay + 0.72f) / bays;
                // Floors count down from the top, and the 0.8 taken off above keeps the lowest
                // sill at least 1.35 above the ground.
                var y = height - (floor + 0.82f) * Floor;
                var isDark = night && random.Next() > 0.4f;
                var pane = isDark ? Color.Lerp(tone, Color.Black, 0.25f) : Color.Lerp(tone, window, night ? 0.95f : 0.45f);
                Face(canvas, pane.WithAlpha(faded), At(Vector2.Lerp(a, b, from), y), At(Vector2.Lerp(a, b, to), y), At(Vector2.Lerp(a, b, to), y + 1.6f), At(Vector2.Lerp(a, b, from), y + 1.6f));
            }
    }

    void PaintFlatRoof(SKCanvas canvas, Vector2[] footprint, float height, Color color)
    {
        Face(canvas, rim, [.. footprint.Select(point => At(point, height))]);
        var middle = footprint.Aggregate(Vector2.Zero, (sum, point) => sum + point) / footprint.Length;
        // Moves each corner inwards by 1.3, or by a third of its way to the middle on small roofs,
        // so the inner face can't turn inside out. The rim shows around it.
        Face(canvas, color, [.. footprint.Select(point => At(point + Vector2.Normalize(middle - point) * MathF.Min(1.3f, Vector2.Distance(point, middle) / 3), height))]);
    }

    /// <summary>Four slopes that meet in a ridge along the longer side.</summary>
    void PaintPitchedRoof(SKCanvas canvas, Vector2[] foot, float height, Color color)
    {
        // Makes Corner(0) to Corner(1) a shorter side, so the ridge follows the longer one. For a
        // width of 8 the ridge lies 2.72 above the walls and starts 2.8 in from each end.
        var first = Vector2.Distance(foot[0], foot[1]) < Vector2.Distance(foot[1], foot[2]) ? 0 : 1;
        Vector2 Corner(int i) => foot[(first + i) % 4];
        var (start, end) = ((Corner(0) + Corner(1)) / 2, (Corner(2) + Corner(3)) / 2);
        var width = Vector2.Distance(Corner(0), Corner(1));
        var inset = Vector2.Normalize(end - start) * width * 0.35f;
        var ridge = height + width * 0.34f;
        Span<(Vector3[] Corners, Vector2 Out)> slopes =
        [
            ([At(Corner(0), height), At(Corner(1), height), At(start + inset, ridge)], start - end),
            ([At(Corner(1), height), At(Corner(2), height), At(end - inset, ridge), At(start + inset, ridge)], Corner(1) - Corner(0)),
            ([At(Corner(2), height), At(Corner(3), height), At(end - inset, ridge)], end - start),
            ([At(Corner(3), height), At(Corner(0), height), At(start + inset, ridge), At(end - inset, ridge)], Corner(0) - Corner(1))
        ];
        foreach (var (corners, out_) in slopes)
        {
            // Scaling the upward part by the length of out_ gives each slope the same tilt,
            // whatever the size of the house.
            var normal = Vector3.Normalize(new Vector3(out_.X, out_.Length() * 1.5f, out_.Y));
            if (view.Faces(corners[0], normal)) Face(canvas, color * Color.Lerp(shade, Color.White, Math.Clamp((Vector3.Dot(normal, light) - 0.3f) / 0.5f, 0, 1)), corners);
        }
    }

    void Face(SKCanvas canvas, Color color, params Vector3[] corners)
    {
        using var shape = Strokes.Polygon(corners.Length, i => view.Project(corners[i]));
        canvas.Fill(shape, color);
    }

    static Vector3 At(Vector2 point, float height) => new(point.X, height, point.Y);

    /// <summary>
    /// Half the sum of the corners' cross products; the absolute value makes the direction of the
    /// footprint irrelevant.
    /// </summary>
    static float AreaOf(Vector2[] footprint)
    {
        var sum = 0f;
        for (var i = 0; i < footprint.Length; i++)
        {
            var (a, b) = (footprint[i], footprint[(i + 1) % footprint.Length]);
            sum += a.X * b.Y - b.X * a.Y;
        }
        return MathF.Abs(sum) / 2;
    }
}
