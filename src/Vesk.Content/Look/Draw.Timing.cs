using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content;

public static partial class Draw
{
    /// <summary>Half the size of the timing circle's zones at scale 1.</summary>
    public static readonly float TimingUnit = Tokens.Number("timingCircle.unit");

    /// <summary>The radius from which the white circle shrinks; a timing value of v leaves (1 - v) of it.</summary>
    public static float TimingReach => TimingUnit * 4.8f;

    /// <summary>Where a throw is bad: the outer ring with its dial, which turns. Its rectangle is twice <see cref="TimingUnit"/> times the scale of the bad zone.</summary>
    public static Picture TimingRing(POWER_TYPE power) => Keep(power, TimingUnit * 2, TimingUnit * 2, 0, (canvas, area) =>
    {
        var (middle, radius, colors) = (area.Middle(), area.Width / 2, Palette.Energy(power));
        var width = radius * 0.035f;
        canvas.FillCircle(middle, radius, Color.Lerp(colors.Dark, Palette.Ink950, 0.45f).WithAlpha(0.82f));
        canvas.RingCircle(middle, radius, width, colors.Light);
        for (var i = 0; i < 24; i++)
        {
            var (outer, inner) = i % 6 == 0 ? (0.925f, 0.8f) : (0.9f, 0.835f);
            using var tick = new SKPathBuilder();
            tick.MoveTo(Strokes.On(middle, radius * outer, i * 15));
            tick.LineTo(Strokes.On(middle, radius * inner, i * 15));
            using var line = tick.Detach();
            canvas.Line(line, radius * 0.014f, Color.White.WithAlpha(0.75f));
        }
    });

    /// <summary>Where a throw is good. Its radius is <see cref="TimingReach"/> times (1 - the border of the good zone).</summary>
    public static Picture TimingDisc(POWER_TYPE power) => Keep(power, TimingUnit * 2, TimingUnit * 2, 0, (canvas, area) =>
    {
        var (middle, radius, colors) = (area.Middle(), area.Width / 2, Palette.Energy(power));
        canvas.FillCircle(middle, radius, Color.Lerp(colors.Light, Color.White, 0.5f).WithAlpha(0.85f));
        canvas.FillCircle(middle, radius - 5, Color.Lerp(colors.Base, colors.Dark, 0.35f));
    });

    /// <summary>Perfect and, in the middle, excellent. Always of its natural size, since the rules never move it.</summary>
    public static Picture TimingCore() => Keep(0, 2 * TimingUnit * Tokens.Number("timingCircle.rings.perfectOuter"), 2 * TimingUnit * Tokens.Number("timingCircle.rings.perfectOuter"), 8, (canvas, area) =>
    {
        var (middle, radius) = (area.Middle(), area.Width / 2);
        canvas.FillCircle(middle, radius + 8, Palette.Chalk0);
        canvas.FillCircle(middle, radius, Tokens.Color("timingCircle.perfect"));
        canvas.FillCircle(middle, radius * Tokens.Number("timingCircle.rings.perfectInner") / Tokens.Number("timingCircle.rings.perfectOuter"), Tokens.Color("timingCircle.excellent"));
    });

    /// <summary>The circle that shrinks. Its rectangle is twice <see cref="TimingReach"/>; the line keeps its width.</summary>
    /// <param name="radius">From 1 to 0.</param>
    public static Picture TimingCircle(float radius) => Make(TimingReach * 2, TimingReach * 2, 30, (canvas, area) =>
    {
        var width = Tokens.Number("timingCircle.ringWidth");
        var r = MathF.Max(width / 2, area.Width / 2 * radius);
        canvas.RingCircle(area.Middle(), r + width * 1.25f, width * 2.5f, Color.White.WithAlpha(0.25f));
        canvas.RingCircle(area.Middle(), r + width / 2, width, Palette.Chalk0);
    });

    /// <summary>Shows the way to throw, at the top edge of the ring.</summary>
    public static Picture TimingArrow(POWER_TYPE power) => Keep(power, 88, 48, 6, (canvas, area) =>
    {
        using var shape = Strokes.Polygon(new(area.MidX, area.Top), new(area.Right, area.Bottom), new(area.Right - area.Width * 0.3f, area.Bottom),
            new(area.MidX, area.Top + area.Height * 0.62f), new(area.Left + area.Width * 0.3f, area.Bottom), new(area.Left, area.Bottom));
        canvas.Line(shape, 6, Palette.Energy(power).Dark);
        canvas.Fill(shape, Palette.Chalk0);
    });

    /// <summary>Darkens the pitch around the circle.</summary>
    public static Picture TimingShade() => Keep(0, 100, 100, 0, (canvas, area) =>
        canvas.Fill(area, 0, Fill.Glow(0.5f, 0.5f, 0.5f, [Palette.Ink950.WithAlpha(0.7f), Palette.Ink950.WithAlpha(0.6f), Palette.Ink950.WithAlpha(0)], [0, 0.55f, 1])));
}
