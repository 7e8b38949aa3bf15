/*
 * Paints the controls a user sets: toggle, slider and text field. The first two follow a number
 * that can change in every frame and go through Make; the text field has only its four states and
 * gives them to Keep as the key.
 */
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

public enum FieldState
{
    Idle,

    /// <summary>Being typed in.</summary>
    Focused,

    /// <summary>What was typed is refused; a line below says why.</summary>
    Refused,
    Disabled
}

public static partial class Draw
{
    /// <param name="on">From 0 (off) to 1 (on); in between while the knob slides.</param>
    public static Picture Toggle(float on, bool enabled = true) => Make(136, 76, 0, (canvas, area) =>
    {
        var radius = area.Height / 2;
        // Unlike the slider's value, this one isn't clamped here, and the knob's place uses it
        // too, so callers keep it from 0 to 1.
        var track = Color.Lerp(Palette.Chalk300, Palette.Turf500, on);
        canvas.Fill(area, radius, enabled ? track : Palette.DisabledFace);
        canvas.Ring(area, radius, 3, Palette.Ink950.WithAlpha(0.09f));
        // The knob's radius is 31 when the height is 76, which leaves 7 around it. At a width of
        // 136 its way is 60, so its middle runs from 38 to 98.
        var knob = area.Height * 62 / 76 / 2;
        var way = area.Width - area.Height;
        var middle = new SKPoint(area.Left + radius + way * on, area.MidY);
        if (enabled) Shadow.Card.PaintBelow(canvas, Strokes.Around(middle, knob), knob);
        canvas.FillCircle(middle, knob, enabled ? Palette.Chalk0 : Palette.Chalk50);
    });

    /// <summary>The whole slider. Its knob never leaves the rectangle.</summary>
    public static Picture Slider(float value, bool enabled = true) => Make(400, 72, Shadow.Card.Reach, (canvas, area) =>
    {
        const float track = 22, knob = 36;
        // The middle stays one knob radius inside both ends: at a width of 400 it runs from 36 to
        // 364, and a value of 0.5 gives 200.
        var x = area.Left + knob + (area.Width - 2 * knob) * Math.Clamp(value, 0, 1);
        var bar = new SKRect(area.Left, area.MidY - track / 2, area.Right, area.MidY + track / 2);
        canvas.Fill(bar, track / 2, Palette.Track);
        // The filled part ends at the knob's middle, so the knob painted later hides its end, even
        // at 0.
        if (enabled) canvas.Fill(new SKRect(bar.Left, bar.Top, x, bar.Bottom), track / 2, GaugeFill(GaugeKind.Turf));
        var middle = new SKPoint(x, area.MidY);
        Shadow.Card.PaintBelow(canvas, Strokes.Around(middle, knob), knob);
        canvas.FillCircle(middle, knob, enabled ? Palette.Turf500 : Palette.Chalk300);
        canvas.FillCircle(middle, knob - 6, Palette.Chalk0);
    });

    public static Picture TextField(FieldState state = FieldState.Idle) => Keep(state, 400, 100, 0, (canvas, area) =>
    {
        const float radius = 28;
        canvas.Fill(area, radius, state == FieldState.Disabled ? Palette.Chalk100 : Palette.Chalk0);
        switch (state)
        {
            case FieldState.Focused:
                canvas.Ring(area, radius, 5, Palette.Turf500);
                break;
            case FieldState.Refused:
                canvas.Ring(area, radius, 5, Palette.Flare500);
                break;
            // Idle and Disabled share this thinner edge; only the face painted above tells them
            // apart.
            default:
                canvas.Ring(area, radius, 4, Palette.Chalk300);
                break;
        }
    });
}
