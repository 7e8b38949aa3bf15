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

    /// <summary>
    /// Where a throw is bad: the outer ring with its dial, which turns. Its rectangle is twice <see cref="TimingUnit"/> times the scale of
    /// the bad zone. Give it that size instead of scaling it, or it is painted afresh in every frame.
    /// </summary>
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

    /// <summary>The zones of perfect and, in the middle, excellent throws. Always at their natural size, since the rules never change them.</summary>
    /// <param name="perfect">The timing from which a throw is perfect.</param>
    /// <param name="excellent">The timing from which it is excellent.</param>
    public static Picture TimingCore(float perfect, float excellent)
    {
        var size = 2 * TimingReach * (1 - perfect);
        return Keep((perfect, excellent), size, size, CoreRim, (canvas, area) =>
        {
            var (middle, radius) = (area.Middle(), area.Width / 2);
            canvas.FillCircle(middle, radius + CoreRim, Palette.Ink950);
            canvas.FillCircle(middle, radius, Tokens.Color("timingCircle.perfect"));
            canvas.FillCircle(middle, radius * (1 - excellent) / (1 - perfect), Tokens.Color("timingCircle.excellent"));
        });
    }

    const float CoreRim = 7;

    /// <summary>A glow below the core, at its natural size, shown while the circle is in the green.</summary>
    public static Picture TimingShine() => Keep(0, 260, 260, 0, (canvas, area) =>
        canvas.FillCircle(area.Middle(), area.Width / 2, Fill.Glow(0.5f, 0.5f, 0.5f, [Palette.Turf300, Palette.Turf300.WithAlpha(0.9f), Palette.Turf300.WithAlpha(0)], [0, 0.36f, 1])));

    /// <summary>The circle that shrinks: the one white thing, on a dark line. Its rectangle is twice <see cref="TimingReach"/>.</summary>
    /// <param name="radius">From 1 to 0. The line gets thinner as the circle shrinks, or it would hide the green.</param>
    public static Picture TimingCircle(float radius) => Make(TimingReach * 2, TimingReach * 2, 20, (canvas, area) =>
    {
        var unit = area.Width / 2 / TimingReach;
        var r = TimingReach * Math.Clamp(radius, 0.02f, 1);
        var line = Math.Clamp(r * 0.09f, 5, 16);
        Ring(line * 2.4f, Palette.Ink950.WithAlpha(0.4f));
        Ring(line, Palette.Chalk0);

        void Ring(float width, Color color) => canvas.RingCircle(area.Middle(), (r + width / 2) * unit, width * unit, color);
    });

    /// <summary>The last seconds counted down around the ring, in its rectangle: a player holding a card looks here, not at the clock.</summary>
    /// <param name="share">From 1 to 0.</param>
    public static Picture TimingClock(float share) => Make(TimingUnit * 2, TimingUnit * 2, 28, (canvas, area) =>
        canvas.Arc(area.Middle(), area.Width / 2 + 21, 10, 0, 360 * Math.Clamp(share, 0, 1), Palette.Flare500));

    /// <summary>Shows which way to throw, at the top edge of the ring.</summary>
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
