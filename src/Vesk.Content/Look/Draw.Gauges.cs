using Kiln;
using SkiaSharp;

namespace Vesk.Content;

public enum GaugeKind
{
    Turf,

    /// <summary>Friendship.</summary>
    Hearts,

    /// <summary>The opponent's.</summary>
    Rival
}

public static partial class Draw
{
    /// <param name="value">From 0 to 1.</param>
    public static Picture Gauge(float value, GaugeKind kind = GaugeKind.Turf, bool onDark = false) => Make(600, 26, 0, (canvas, area) =>
    {
        var radius = area.Height / 2;
        canvas.Fill(area, radius, onDark ? Palette.TrackOnDark : Palette.Track);
        if (value <= 0) return;
        // At least as wide as high, so that it stays round. The gradient grows with it.
        var width = MathF.Max(area.Height, area.Width * Math.Clamp(value, 0, 1));
        canvas.Fill(SKRect.Create(area.Left, area.Top, width, area.Height), radius, GaugeFill(kind));
    });

    /// <summary>Two sides that push against each other, the user's on the left.</summary>
    /// <param name="share">The user's part, from 0 to 1.</param>
    public static Picture TugGauge(float share) => Make(900, 44, LeanRoom, (canvas, area) =>
    {
        const float radius = 12, ring = 4;
        canvas.Save();
        canvas.LeanAbout(area);
        canvas.Fill(area.Inset(-ring), radius + ring, Palette.Chalk0);
        using var edge = new SKRoundRect(area, radius);
        canvas.ClipRoundRect(edge, antialias: true);
        var x = area.Left + area.Width * Math.Clamp(share, 0, 1);
        canvas.Fill(new SKRect(area.Left, area.Top, x, area.Bottom), 0, Fill.Down(ButtonStyle.Primary.Top, ButtonStyle.Primary.Bottom));
        canvas.Fill(new SKRect(x, area.Top, area.Right, area.Bottom), 0, Fill.Down(Palette.Rival400, Palette.Rival600));
        canvas.Fill(new SKRect(x - 4, area.Top, x + 4, area.Bottom), 0, Palette.Chalk0);
        canvas.Restore();
    });

    /// <summary>One half of a comparison bar: it grows outwards from the middle, where its end is straight.</summary>
    public static Picture HalfBar(bool isOpponent) => Keep(isOpponent, 220, 30, 0, (canvas, area) =>
    {
        SKPoint round = new(area.Height / 2, area.Height / 2), straight = new(3, 3);
        using var edge = new SKRoundRect();
        edge.SetRectRadii(area, isOpponent ? [straight, round, round, straight] : [round, straight, straight, round]);
        using var outline = new SKPathBuilder();
        outline.AddRoundRect(edge, SKPathDirection.Clockwise);
        using var shape = outline.Detach();
        canvas.Fill(shape, isOpponent ? Fill.Across(0, [Palette.Rival400, Palette.Rival600]) : GaugeFill(GaugeKind.Turf));
    });

    /// <summary>A level in equal pieces, such as that of a skill during a duel.</summary>
    public static Picture Steps(int full, int count, Fill fill, bool fromRight = false) => Keep((full, count, fill, fromRight), 360, 10, 0, (canvas, area) =>
    {
        var gap = area.Height * 0.5f;
        var width = (area.Width - gap * (count - 1)) / count;
        for (var i = 0; i < count; i++)
        {
            var isFull = fromRight ? i >= count - full : i < full;
            canvas.Fill(SKRect.Create(area.Left + i * (width + gap), area.Top, width, area.Height), area.Height / 2, isFull ? fill : Color.White.WithAlpha(0.16f));
        }
    });

    /// <summary>One arc, clockwise from the top.</summary>
    /// <param name="width">A share of the diameter.</param>
    public static Picture Ring(float value, Fill? fill = null, bool onDark = false, float width = 0.13f) => Make(136, 136, 0, (canvas, area) =>
        PaintRing(canvas, area.Middle(), area.Width / 2, area.Width * width, value, fill ?? Palette.Turf500, onDark ? Palette.TrackOnDark : Palette.Track));

    /// <summary>One circle for the shares of the three energies: clockwise from the top red, blue and yellow.</summary>
    /// <param name="limit">How far round its colours may go, from 0 to 1.</param>
    public static Picture Rings(float red, float blue, float yellow, bool onDark = false, float limit = 1) => Make(136, 136, 0, (canvas, area) =>
    {
        var (middle, radius, width) = (area.Middle(), area.Width / 2, area.Width * 0.2f);
        canvas.RingCircle(middle, radius, width, onDark ? Color.White.WithAlpha(0.14f) : Palette.Track);
        // Each covers the start of the one before.
        Band(red + blue + yellow, Palette.Yellow.Base);
        Band(red + blue, Palette.Blue.Base);
        Band(red, Palette.Red.Base);

        void Band(float end, Color color) => canvas.Arc(middle, radius - width / 2, width, 0, 360 * Math.Clamp(end, 0, limit), color, round: false);
    });

    internal static Fill GaugeFill(GaugeKind kind) => kind switch
    {
        GaugeKind.Hearts => Fill.Across(0, [Color.Hex("B01550"), Color.Hex("EE3F7E")]),
        GaugeKind.Rival => Fill.Across(0, [Palette.Rival600, Palette.Rival400]),
        _ => Fill.Across(0, [Palette.Turf600, Palette.Turf400])
    };

    static void PaintRing(SKCanvas canvas, SKPoint middle, float radius, float width, float value, Fill fill, Color track)
    {
        canvas.RingCircle(middle, radius, width, track);
        canvas.Arc(middle, radius - width / 2, width, 0, 360 * Math.Clamp(value, 0, 1), fill);
    }
}
