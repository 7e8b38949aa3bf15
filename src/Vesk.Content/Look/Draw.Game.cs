/*
 * Paints the game's icon and the two parts of the map's joystick, its base and its knob. None of
 * them takes an argument, so each gives Keep a constant key. The icon is laid out in fixed units
 * of 256 by 256, the joystick in shares of its radius.
 */
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

public static partial class Draw
{
    /// <summary>The game's icon, for the window and the desktop: a map pin with a ball in it.</summary>
    public static Picture GameIcon() => Keep(0, 256, 256, 0, (canvas, area) =>
    {
        canvas.Save();
        canvas.Fit(area, 256, 256);
        var tile = new SKRect(8, 8, 248, 248);
        canvas.Fill(tile, 56, Fill.Down(Color.Hex("2BE08C"), Color.Hex("0A8F5B")));
        using var edge = new SKRoundRect(tile, 56);
        canvas.Save();
        // Keeps the stripes inside the rounded corners. The inner Save and Restore end the clip
        // before the pin is painted.
        canvas.ClipRoundRect(edge, antialias: true);
        PaintStripes(canvas, tile, 0.14f, 40);
        canvas.Restore();
        canvas.FillOval(new(92, 214, 164, 232), Palette.Ink950.WithAlpha(0.35f));
        using var pin = SKPath.ParseSvgPathData("M128 224C98 184 56 152 56 104A72 72 0 0 1 200 104C200 152 158 184 128 224Z");
        // The line goes first, so that the fill covers its inner half and about 8 of the 16 stay
        // visible outside the pin.
        canvas.Line(pin, 16, Palette.Ink900);
        canvas.Fill(pin, Palette.Chalk0);
        canvas.FillCircle(new(128, 104), 60, Palette.Ink900);
        BallArt.Paint(canvas, new(128, 104), 54, 0);
        canvas.Restore();
    });

    /// <summary>What the map's joystick moves on, with an arrow to each side.</summary>
    public static Picture StickBase() => Keep(0, 300, 300, 0, (canvas, area) =>
    {
        var (middle, radius) = (area.Middle(), area.Width / 2);
        canvas.FillCircle(middle, radius, Palette.Ink900.WithAlpha(0.62f));
        canvas.RingCircle(middle, radius, radius * 0.04f, Palette.Flare500);
        for (var turn = 0; turn < 360; turn += 90)
        {
            // This is the arrow's centre. At a radius of 150 it lies 120 out, and the arrow's
            // first corner 15 further in the same direction, so each arrow points outwards.
            var tip = Strokes.On(middle, radius * 0.8f, turn);
            using var arrow = Strokes.Polygon(3, i => Strokes.On(tip, radius * 0.1f, turn + i * 120));
            canvas.Fill(arrow, Palette.Chalk0.WithAlpha(0.9f));
        }
    });

    /// <summary>The joystick's knob.</summary>
    public static Picture Stick() => Keep(0, 132, 132, 0, (canvas, area) =>
    {
        canvas.FillCircle(area.Middle(), area.Width / 2, Fill.Down(Palette.Flare300, Palette.Flare500));
        canvas.RingCircle(area.Middle(), area.Width / 2, area.Width * 0.05f, Palette.Chalk0);
    });
}
