using Kiln;
using SkiaSharp;

namespace Vesk.Content;

public static partial class Draw
{
    const float HairLine = 2;

    /// <summary>The leaning plate behind everything that can be counted or won.</summary>
    /// <param name="ring">Width of an edge around it, for plates over pictures.</param>
    /// <param name="edge">Its colour; white if left out.</param>
    public static Picture Plate(Fill fill, float radius = 18, float ring = 0, bool shadow = true, Color? edge = null) => Keep((fill, radius, ring, shadow, edge), 100, 100, (shadow ? Shadow.Plate.Reach : 0) + ring + LeanRoom, (canvas, area) =>
    {
        canvas.Save();
        canvas.LeanAbout(area);
        if (shadow) Shadow.Plate.PaintBelow(canvas, area, radius);
        PaintPlate(canvas, area, radius, fill, ring, edge ?? Palette.Chalk0);
        canvas.Restore();
    });

    /// <summary>A line of light around something that the user should notice or press.</summary>
    public static Picture Halo(float radius = 44) => Keep(radius, 100, 100, 26, (canvas, area) =>
    {
        canvas.Save();
        canvas.LeanAbout(area);
        canvas.Ring(area, radius, 26, Palette.Turf400.WithAlpha(0.3f));
        canvas.Ring(area, radius, 10, Palette.Chalk0);
        canvas.Restore();
    });

    /// <summary>One of many options that can be chosen together, such as the filters of a list.</summary>
    /// <param name="fill">The colour when chosen, if the option has one of its own.</param>
    public static Picture Choice(bool chosen, Color? fill = null) => Keep((chosen, fill), 100, 88, LeanRoom, (canvas, area) =>
    {
        canvas.Save();
        canvas.LeanAbout(area);
        if (chosen) PaintPlate(canvas, area, 18, fill ?? Palette.Ink800, fill == null ? 4 : 0, Palette.Turf500);
        else canvas.Fill(area, 18, Palette.Chalk100);
        canvas.Restore();
    });

    /// <summary>The dark plate of coins, timers and stocks.</summary>
    public static Picture Chip(bool shadow = true) => Keep(shadow, 100, 100, Shadow.Card.Reach + LeanRoom, (canvas, area) =>
    {
        var radius = area.Height * 0.24f;
        canvas.Save();
        canvas.LeanAbout(area);
        if (shadow) Shadow.Card.PaintBelow(canvas, area, radius);
        canvas.Fill(area, radius, Palette.Hud);
        canvas.Ring(area, radius, HairLine, Color.White.WithAlpha(0.14f));
        canvas.Restore();
    });

    /// <summary>How many there are of an item: lies over the lower right corner of its picture.</summary>
    public static Picture CountPlate() => Keep(0, 100, 100, LeanRoom, (canvas, area) =>
    {
        canvas.Save();
        canvas.LeanAbout(area);
        PaintPlate(canvas, area, area.Height * 0.3f, Palette.Ink800, 4, Palette.Chalk0);
        canvas.Restore();
    });

    /// <summary>Marks something new or waiting, on the control's upper right corner. Square for a dot or one digit, wider for more.</summary>
    public static Picture Badge() => Keep(0, 44, 44, Shadow.Card.Reach + 5, (canvas, area) =>
    {
        Shadow.Card.PaintBelow(canvas, area.Inset(-5), area.Height);
        canvas.Fill(area.Inset(-5), area.Height, Palette.Chalk0);
        canvas.Fill(area, area.Height / 2, Palette.Flare500);
    });

    /// <summary>The sash before a heading, in turf by default.</summary>
    public static Picture Sash(Color? color = null) => Keep(color ?? Palette.Turf500, 22, 44, LeanRoom, (canvas, area) =>
    {
        canvas.Save();
        canvas.LeanAbout(area);
        canvas.Fill(area, 5, color ?? Palette.Turf500);
        canvas.Restore();
    });

    /// <summary>How well a throw was timed, by the number of its grade: 1 bad, 2 good, 3 great, 4 excellent, 5 perfect.</summary>
    public static Picture GradePlate(int grade) => Plate(grade switch
    {
        1 => Palette.Flare500,
        2 => Palette.Chalk300,
        4 => Palette.Turf100,
        5 => Fill.Down(ButtonStyle.Primary.Top, ButtonStyle.Primary.Bottom),
        _ => Palette.Chalk0
    }, 18, 4);

    public static Color TextOnGrade(int grade) => grade == 1 ? Palette.TextOnDark : Palette.TextOnLight;

    /// <summary>Large, for somebody's level; in turf when it is new.</summary>
    public static Picture LevelPlate(bool isNew) => Keep(isNew, 320, 330, Shadow.Plate.Reach + 20 + LeanRoom, (canvas, area) =>
    {
        const float radius = 48, lip = 14;
        var ring = isNew ? 8 : 0;
        canvas.Save();
        canvas.LeanAbout(area);
        Shadow.Plate.PaintBelow(canvas, area, radius);
        canvas.Fill(area.Inset(-ring).Moved(0, lip), radius + ring, isNew ? Palette.Turf700 : Palette.Rival200);
        PaintPlate(canvas, area, radius, isNew ? Fill.Down(ButtonStyle.Primary.Top, ButtonStyle.Primary.Bottom) : Palette.Chalk0, ring, Palette.Chalk0);
        canvas.Restore();
    });

    /// <summary>The number of a place in a ranking: gold, silver, bronze, then plain.</summary>
    public static Picture PlacePlate(int place) => Plate(PlaceColor(place), 18, 4, shadow: false);

    public static Color PlaceColor(int place) => place switch
    {
        1 => Color.Hex("FFC93C"),
        2 => Color.Hex("DFE9EE"),
        3 => Color.Hex("E0A070"),
        _ => Palette.Chalk100
    };

    /// <summary>What somebody says in a chat. The corner next to their portrait is sharp.</summary>
    public static Picture Bubble(bool own) => Keep(own, 400, 100, Shadow.Card.Reach, (canvas, area) =>
    {
        const float round = 28, sharp = 6;
        Shadow.Card.PaintBelow(canvas, area, round);
        using var edge = new SKRoundRect();
        edge.SetRectRadii(area, [Corner(own ? round : sharp), Corner(own ? sharp : round), Corner(round), Corner(round)]);
        using var outline = new SKPathBuilder();
        outline.AddRoundRect(edge, SKPathDirection.Clockwise);
        using var shape = outline.Detach();
        canvas.Fill(shape, own ? Palette.Turf100 : Palette.Chalk0);

        static SKPoint Corner(float radius) => new(radius, radius);
    });

    /// <summary>The plate of a brief message that something is done.</summary>
    public static Picture Toast() => Plate(Palette.Ink800);

    /// <summary>Mown bands over a dark surface.</summary>
    public static Picture Stripes(float alpha = 0.03f) => Keep(alpha, 100, 100, 0, (canvas, area) => PaintStripes(canvas, area, alpha));

    static void PaintPlate(SKCanvas canvas, SKRect area, float radius, Fill fill, float ring, Color edge)
    {
        if (ring > 0) canvas.Fill(area.Inset(-ring), radius + ring, edge);
        canvas.Fill(area, radius, fill);
    }

    /// <summary>Bands 120 wide and as far apart, leaning like everything else.</summary>
    static void PaintStripes(SKCanvas canvas, SKRect area, float alpha, float width = 120)
    {
        canvas.Save();
        canvas.ClipRect(area, antialias: true);
        canvas.LeanAbout(area);
        var over = area.Height * Strokes.Lean / 2;
        for (var x = area.Left - MathF.Ceiling(over / (2 * width)) * 2 * width; x < area.Right + over; x += 2 * width)
            canvas.Fill(new SKRect(x, area.Top, x + width, area.Bottom), 0, Color.White.WithAlpha(alpha));
        canvas.Restore();
    }
}
