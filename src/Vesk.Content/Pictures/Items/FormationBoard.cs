/*
 * Paints a rounded pitch and then a dot for each place, in the colour of its position. All sizes
 * are shares of the area or the pitch, and without places the pitch stays empty.
 */
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content;

/// <summary>A small pitch with a dot for each place of a formation.</summary>
static class FormationBoard
{
    public static void Paint(SKCanvas canvas, SKRect area, FormationPositionValue[] places)
    {
        // The pitch is taller than the area: for 100 by 100 it is 82 wide and runs from -7 to 107.
        var pitch = SKRect.Create(area.MidX - area.Width * 0.41f, area.Top - area.Height * 0.07f, area.Width * 0.82f, area.Height * 1.14f);
        var radius = pitch.Width * 0.09f;
        using var edge = new SKRoundRect(pitch, radius);
        canvas.Save();
        canvas.ClipRoundRect(edge, antialias: true);
        Draw.PaintPitch(canvas, pitch, pitch.Width * 0.06f, pitch.Width * 0.018f);
        canvas.Restore();
        canvas.Ring(pitch, radius, pitch.Width * 0.02f, Palette.TextOnLight);
        foreach (var place in places)
        {
            // Positions are shares of the pitch; downwards, 0 to 1 becomes 0.02 to 0.98.
            var dot = new SKPoint(pitch.Left + pitch.Width * (float)place.UiXPos, pitch.Top + pitch.Height * (0.02f + 0.96f * (float)place.UiYPos));
            canvas.FillCircle(dot, pitch.Width * 0.088f, Palette.Chalk0);
            canvas.FillCircle(dot, pitch.Width * 0.066f, Palette.Position(place.Position));
        }
    }
}
