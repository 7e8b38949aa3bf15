using System.Numerics;
using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content.Effects;

/// <summary>The pictures of particles. White ones take their particle's colour. All are square, because models show them that way.</summary>
static class Sprites
{
    /// <summary>Paper, leaning like everything that can be won.</summary>
    public static Picture Paper { get; } = Square(32, (canvas, area) =>
    {
        canvas.LeanAbout(area);
        canvas.Fill(area.Inset(5) with { Top = 9, Bottom = 23 }, 2, Color.White);
    });

    /// <summary>A blade of grass.</summary>
    public static Picture Grass { get; } = Square(32, (canvas, _) =>
    {
        using var outline = new SKPathBuilder();
        outline.MoveTo(10, 30);
        outline.QuadTo(9, 12, 22, 2);
        outline.QuadTo(20, 18, 16, 30);
        outline.Close();
        using var blade = outline.Detach();
        canvas.Fill(blade, Color.White);
    });

    /// <summary>A chalk line around a centre, a little worn.</summary>
    public static Picture Ring { get; } = Square(256, (canvas, area) =>
    {
        canvas.RingCircle(area.Middle(), 124, 20, Color.White.WithAlpha(0.28f));
        for (var i = 0; i < 24; i++) canvas.Arc(area.Middle(), 114, i % 3 == 0 ? 7 : 10, i * 15, 13.5f, Color.White.WithAlpha(i % 4 == 0 ? 0.75f : 1), round: false);
    });

    /// <summary>A shock wave in the air.</summary>
    public static Picture ThinRing { get; } = Square(256, (canvas, area) =>
    {
        canvas.RingCircle(area.Middle(), 126, 15, Color.White.WithAlpha(0.3f));
        canvas.RingCircle(area.Middle(), 124, 6, Color.White);
    });

    public static Picture Hexagon { get; } = Square(192, (canvas, area) =>
    {
        using var outline = Strokes.Polygon(6, i => Strokes.On(area.Middle(), 86, i * 60));
        canvas.Fill(outline, Color.White.WithAlpha(0.16f));
        canvas.Line(outline, 9, Color.White);
    });

    public static Picture Rays { get; } = Square(256, (canvas, area) =>
    {
        for (var i = 0; i < 14; i++)
        {
            var (long_, half) = (i % 2 == 0 ? 126f : 96f, i % 2 == 0 ? 5f : 3.5f);
            using var ray = Strokes.Polygon(Strokes.On(area.Middle(), 30, i * 360 / 14f), Strokes.On(area.Middle(), long_, i * 360 / 14f - half), Strokes.On(area.Middle(), long_, i * 360 / 14f + half));
            canvas.Fill(ray, Fill.Glow(0.5f, 0.5f, 0.5f, [Color.White, Color.White, Color.Clear], [0, 0.35f, 1]), area);
        }
    });

    /// <summary>A chalk circle on the ground, seen from a player's height.</summary>
    public static Picture GroundRing { get; } = Square(192, (canvas, area) =>
    {
        canvas.Translate(area.MidX, area.MidY);
        canvas.Scale(1, 0.26f);
        canvas.FillCircle(default, 80, Color.White.WithAlpha(0.14f));
        canvas.RingCircle(default, 94, 26, Color.White.WithAlpha(0.3f));
        canvas.RingCircle(default, 88, 14, Color.White);
    });

    /// <summary>Three tongues of flame, the middle one highest, on a base that fades into the next flame.</summary>
    public static Picture Flame { get; } = Square(64, (canvas, area) =>
    {
        using var outline = new SKPathBuilder();
        outline.MoveTo(6, 62);
        outline.QuadTo(4, 40, 15, 24);
        outline.QuadTo(16, 36, 22, 39);
        outline.QuadTo(22, 18, 38, 1);
        outline.QuadTo(36, 22, 44, 37);
        outline.QuadTo(49, 31, 50, 19);
        outline.QuadTo(62, 40, 58, 62);
        outline.Close();
        using var tongues = outline.Detach();
        canvas.Fill(tongues, Fill.Across(90, [Color.White.WithAlpha(0.95f), Color.White.WithAlpha(0.8f), Color.Clear], [0, 0.55f, 1]), area);
    });

    /// <summary>A handful of chalk crumbs.</summary>
    public static Picture Chalk { get; } = Square(64, (canvas, area) =>
    {
        canvas.FillCircle(area.Middle(), 30, Fill.Glow(0.5f, 0.5f, 0.5f, [Color.White.WithAlpha(0.5f), Color.Clear]));
        var random = new SeededDice(7);
        for (var i = 0; i < 46; i++)
        {
            var distance = 30 * MathF.Pow(random.Next(), 0.8f);
            canvas.FillCircle(Strokes.On(area.Middle(), distance, random.Next() * 360), 0.8f + 2.4f * random.Next() * (1 - distance / 40), Color.White.WithAlpha(0.5f + 0.5f * random.Next()));
        }
    });

    /// <summary>A single grain, round and soft.</summary>
    public static Picture Grain { get; } = Square(64, (canvas, area) =>
        canvas.FillCircle(area.Middle(), 30, Fill.Glow(0.5f, 0.5f, 0.5f, [Color.White, Color.White.WithAlpha(0.85f), Color.Clear], [0, 0.5f, 1])));

    /// <summary>Points up, like everything that a booster raises.</summary>
    public static Picture Triangle { get; } = Square(48, (canvas, area) =>
    {
        using var outline = Strokes.Polygon(3, i => Strokes.On(area.Middle() + new SKPoint(0, 3), 18, i * 120));
        canvas.Fill(outline, Color.White.WithAlpha(0.6f));
        canvas.Line(outline, 8, Color.White);
    });

    /// <summary>A glint with four points.</summary>
    public static Picture Glint { get; } = Square(48, (canvas, area) =>
    {
        using var star = Strokes.Polygon(8, i => Strokes.On(area.Middle(), i % 2 == 0 ? 23 : 5, i * 45));
        canvas.Fill(star, Color.White);
    });

    public static Picture Star { get; } = Icon("star");

    public static Picture Heart { get; } = Icon("heart");

    /// <summary>The sign of an energy, in a colour of its own.</summary>
    public static Picture Mark(POWER_TYPE power) => Square(64, (canvas, area) =>
    {
        Draw.PaintMark(canvas, area.Inset(3), power, Color.White);
        Draw.PaintMark(canvas, area.Inset(8), power, Palette.Energy(power).Base);
    });

    public static Picture Square(float size, Action<SKCanvas, SKRect> paint) => SkiaPictures.Draw(new Vector2(size), paint);

    static Picture Icon(string name) => Square(48, (canvas, area) => Draw.PaintIcon(canvas, area, name, Color.White, Color.White));
}
